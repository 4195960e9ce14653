export interface OrderHistoryPayload {
  /** A `filterId`, or empty for all orders. */
  filter: string;
  /** From 1. */
  page: number;
  size: number;
}

export interface StavioOrderHistoryPayload extends OrderHistoryPayload {
  isStavio: boolean;
}

/** The code wins over the id. */
export interface OrderDetailPayload {
  id?: string;
  code?: string;
}
