import type { SavedCard } from '@/foundation/records/wallet';

export type OrderHistoryParams = {
  /** 1: Orders, 2: Stavio Orders. */
  orderTab?: 1 | 2;
  /** Accepted and ignored: the page keeps its own filter. */
  filterSelectedValue?: string;
};

export type OrderDetailsParams = {
  id?: string;
  /** An order code as typed into the search bar. It is used instead of `id`. */
  code?: string;
  orderID?: string;
  orderDate?: string;
  orderItemType?: { orderType: 'Stavio' | ''; orderStatus?: string };
  filterSelectedValue?: string;
  /** The card that was picked on "SavePayment" for the next instalment. */
  CardData?: SavedCard;
};
