import type { PagePayload } from './catalogue';

export interface AuctionDetailPayload {
  /** The auction's id. */
  productId: string;
}

export interface BidHistoryPayload extends PagePayload {
  perPageProduct: number;
  timeFilter: number;
  statusFilter: string;
}
