/* What can be bought on the page, and as what. */
import type { FastBuyItem } from '@/features/fastBuy/fastBuyRules';
import { shortItemName, type CommerceEvent } from '@/foundation/analytics/firebaseEvents';
import { toCents, toDollars } from '@/foundation/money';
import { readNumber } from '@/foundation/numbers';
import type { CartAddItem } from '@/foundation/records/cart';
import type { ProductDetailRecord } from '@/foundation/records/product';
import { joinPresent } from '@/foundation/text';
import { isChanging, productIdOf, sizeOf, titleOf, type ShownProduct } from './currentProduct';
import { rowsOf, SIZE_ROW, sizesOf, variantRowsOf } from './variants';

/** The product on show at one moment. Later picks and responses don't change it. */
export interface Purchase {
  productId: string;
  quantity: number;
  size?: string;
  record: ProductDetailRecord;
}

export const purchaseOf = (shown: ShownProduct): Purchase => ({
  productId: productIdOf(shown),
  quantity: shown.quantity,
  size: sizeOf(shown),
  record: shown.record,
});

export const fastBuyItemOf = ({ productId, quantity, size, record }: Purchase): FastBuyItem => ({
  order: { productId, quantity, isBuyAll: false },
  name: joinPresent([record.name, size && `Size: ${size}`], ', '),
  price: record.price?.current,
  stavio: record.stavio,
  destination: record.delivery?.location,
});

export const canBuy = (shown: ShownProduct) =>
  shown.record.isAvailable === true && !isChanging(shown);

/** Fast Buy has no cart in which the shopper would learn the price. */
export const canFastBuy = (shown: ShownProduct) =>
  canBuy(shown) && toCents(shown.record.price?.current) > 0;

export function needsVariant({ record, choice }: ShownProduct) {
  const rows = variantRowsOf(record).filter(({ values }) => values?.length > 0);
  return rows.length > 0 && !rows.some(({ id }) => choice.picks.has(id));
}

export const needsSize = ({ record, choice }: ShownProduct) =>
  sizesOf(record).length > 0 && !choice.picks.has(SIZE_ROW);

/** What the action bar offers. */
export function offerOf(record?: ProductDetailRecord) {
  if (record?.isOnAir) return 'live TV';
  if (!record?.multiLevelBaseOptions || rowsOf(record).length > 0) return 'purchase';
  const stock: unknown = record.quantity;
  return stock === '' || readNumber(stock) === 0 ? 'notice' : 'purchase';
}

/** The event names the first line only, at the price on show. */
export function addToCartEvent(shown: ShownProduct, [line]: CartAddItem[]): CommerceEvent {
  const price = toDollars(shown.record.price?.current);
  const item = {
    item_id: line?.productId,
    item_name: shortItemName(titleOf(shown)) ?? '',
    quantity: line?.quantity,
    price,
  };
  return { currency: 'USD', value: price, items: [{ item_list_id: 'FPC', ...item }] };
}
