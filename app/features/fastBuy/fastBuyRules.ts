import {
  centsToText,
  formatCents,
  plainAmount,
  readCents,
  showAmount,
  sumCents,
  toCents,
} from '@/foundation/money';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { Amount } from '@/foundation/records/common';
import type { FastBuyOrderRequest, OrderingDefaults } from '@/foundation/records/fastBuy';
import type { ProductDetailRecord } from '@/foundation/records/product';

interface Figures {
  price?: Amount | null;
  stavio?: {
    count?: number | string | null;
    price?: Amount | null;
    status?: boolean | null;
  } | null;
}

/** What one tap buys, with the figures that were on show at that moment. */
export interface FastBuyItem extends Figures {
  order: Omit<FastBuyOrderRequest, 'isStavio' | 'signifydFingerprint'>;
  name?: string | null;
  /** Of the item on air: the order of a bundle names only its members. */
  sku?: string;
  /** Of a bundle sold below it: what its members cost one by one. */
  membersPrice?: Amount;
  /** Its delivery in the back end's words: a place, or a shipping method. */
  destination?: string | null;
}

export type PaymentChoice = 'singlePay' | 'stavio';

/** The last order of the same item, if another one may be unintended. */
export type EarlierOrder = 'unconfirmed' | 'justPlaced';

/** Fast Buy and Auto Pay can be switched only when both addresses and a card are set. */
export const hasAllDefaults = (status?: Partial<OrderingDefaults>) =>
  status?.isShippingAddressSelected === true &&
  status?.isBillingAddressSelected === true &&
  status?.isPaymentMethodSelected === true;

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

export const isDearer = (now: FastBuyItem, seen: FastBuyItem) =>
  toCents(now.price) > toCents(seen.price);

/** The delivery has changed since, as by an order from another device. */
export const goesElsewhere = (now: FastBuyItem, seen: FastBuyItem) =>
  Boolean(seen.destination && now.destination) && now.destination !== seen.destination;

/** Orders of items that have left the air repeat the figures on their card. */
function withFigures(item: FastBuyItem, { price, stavio }: Figures): FastBuyItem {
  const { order } = item;
  if (order.currentPrice === undefined) return { ...item, price, stavio };
  const told = {
    currentPrice: plainAmount(price),
    stavioNumber: stavio?.count?.toString(),
    stavioAmount: stavio ? plainAmount(stavio.price) : undefined,
  };
  return { ...item, order: { ...order, ...told }, price, stavio };
}

/** The item as its records say now, one for each product. Nothing if they lack a price. */
export function withRecords(
  item: FastBuyItem,
  records: Pick<ProductDetailRecord, 'price' | 'stavio' | 'isOnAir' | 'delivery'>[],
): FastBuyItem | undefined {
  const prices = records.map(({ price }) => price?.current);
  if (prices.some((price) => readCents(price) === undefined)) return undefined;
  if (!item.order.isBuyAll) {
    const destination = records[0]?.delivery?.location;
    return withFigures({ ...item, destination }, { ...records[0], price: prices[0] });
  }

  // No record tells a bundle's own price. On air, or once a member costs more, it may be the sum.
  const total = sumCents(prices);
  const holds = total <= toCents(item.membersPrice) && !records.some(({ isOnAir }) => isOnAir);
  return holds ? item : withFigures(item, { price: centsToText(total) });
}

export const placedMessage = ({ orderNumber }: PlacedOrder) =>
  `Your order ${orderNumber} has been placed.`;
