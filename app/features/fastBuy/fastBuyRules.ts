import { formatCents, showAmount, toCents } from '@/foundation/money';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { Amount } from '@/foundation/records/common';
import type { FastBuyOrderRequest, OrderingDefaults } from '@/foundation/records/fastBuy';

/** What one tap buys, with the figures that were on show at that moment. */
export interface FastBuyItem {
  order: Omit<FastBuyOrderRequest, 'isStavio' | 'signifydFingerprint'>;
  /** For `follow`: the order of a bundle names only its members. */
  sku?: string;
  price?: Amount | null;
  stavio?: {
    count?: number | string | null;
    price?: Amount | null;
    status?: boolean | null;
  } | null;
}

export type PaymentChoice = 'singlePay' | 'stavio';

/** Fast Buy and Auto Pay can be switched only when both addresses and a card are set. */
export const hasAllDefaults = (status?: Partial<OrderingDefaults>) =>
  status?.isShippingAddressSelected === true &&
  status.isBillingAddressSelected === true &&
  status.isPaymentMethodSelected === true;

export const asksHowToPay = ({ stavio }: FastBuyItem) =>
  Number(stavio?.count) > 0 && stavio?.status !== false;

/** An item's figures are those of one piece. */
const forAllPieces = (amount: Amount | null | undefined, { order: { quantity } }: FastBuyItem) =>
  quantity > 1 && toCents(amount) > 0
    ? formatCents(toCents(amount) * quantity)
    : showAmount(amount);

export const singlePayLabel = (item: FastBuyItem) =>
  `1 Payment of ${forAllPieces(item.price, item) || '$'}`;

/** "4 X $17.50", or nothing where the plan lacks a count or an amount. */
export const stavioLabel = (item: FastBuyItem) =>
  asksHowToPay(item) && toCents(item.stavio?.price) > 0
    ? `${item.stavio?.count} X ${forAllPieces(item.stavio?.price, item)}`
    : undefined;

export const placedMessage = ({ orderNumber }: PlacedOrder) =>
  `Your order ${orderNumber} has been placed.`;
