/** What the reports read of a placed order. */
export interface ReportedOrder {
  orderNumber?: string | null;
  orderSummary?: { totalPrice?: number | string | null } | null;
}
