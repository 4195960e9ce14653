/* What the cart page and the checkout read from a cart. Any field may be missing from a response. */
import type { AmountRow } from '@/components/content/amountRows';
import { readCents, showAmount, toCents } from '@/foundation/money';
import { readNumber } from '@/foundation/numbers';
import type { AnyCartLine, CartData, OrderSummaryFormatted } from '@/foundation/records/cart';
import { countOf } from '@/foundation/text';

type AnyCart<Line extends AnyCartLine = AnyCartLine> = Partial<CartData<Line>> | undefined;

export const linesOf = <Line extends AnyCartLine>(cart: AnyCart<Line>): Line[] =>
  Array.isArray(cart?.products) ? cart.products : [];

/** "3 Items", where two of one product are two. Nothing if the response doesn't say. */
export function itemCountOf(cart: AnyCart) {
  const count = readNumber(cart?.deliveryItems);
  return count === undefined ? undefined : countOf(count, 'Item');
}

export const hasStavioLine = (cart: AnyCart) =>
  linesOf(cart).some((line) => line.isSvEntry === true);

export const totalOf = (cart: AnyCart) =>
  showAmount(cart?.orderSummary?.formattedTotalPrice) || showAmount(cart?.orderSummary?.totalPrice);

/** What is charged now: the total, or today's payment when there are instalments. */
export const amountDueOf = (cart: AnyCart) =>
  hasStavioLine(cart) ? showAmount(cart?.orderSummary?.fullPayableAmount) : totalOf(cart);

const lineFacts = ({ product, quantity, totalPrice, isSvEntry }: AnyCartLine) =>
  [product?.sku, Number(quantity), readCents(totalPrice?.value), isSvEntry === true].join(' ');

/** What an order of this cart would buy, and for how much: equal for equal orders. */
export const contentsOf = (cart: AnyCart) => ({
  items: linesOf(cart).map(lineFacts).sort().join(),
  total: `${totalOf(cart)} ${amountDueOf(cart)}`,
});

/** Store credit can cover the whole total. */
export const needsPayment = (cart: AnyCart) =>
  hasStavioLine(cart) || readCents(totalOf(cart)) !== 0;

/** Only a cart with instalments has one. */
export function todaysPaymentOf(cart: AnyCart) {
  if (!hasStavioLine(cart)) return undefined;
  const isMixed = linesOf(cart).some((line) => line.isSvEntry === false);
  const note = isMixed ? '(Sub total non SV + 1st EMI + S&H + Taxes)' : '(1st EMI + S&H + Taxes)';
  return { amount: amountDueOf(cart), note };
}

const SUMMARY_ROWS = new Map<string, { label: string; hiddenAt?: string }>([
  ['SubTotal', { label: 'Subtotal' }],
  ['Tax', { label: 'Estimated Tax' }],
  ['S&H', { label: 'Shipping & Handling' }],
  ['storeCreditUsed', { label: 'Store Credit Used', hiddenAt: '0' }],
  ['Discount', { label: 'Discount', hiddenAt: '$0.00' }],
]);

interface SummaryRow extends AmountRow {
  key: string;
}

/** In the order in which they arrived. */
export function summaryRowsOf(summary?: Partial<OrderSummaryFormatted> | null): SummaryRow[] {
  return Object.entries(summary ?? {}).flatMap(([key, value]) => {
    const row = SUMMARY_ROWS.get(key);
    const amount = showAmount(value);
    if (!row || amount === '' || String(value) === row.hiddenAt) return [];
    return [{ key, label: row.label, amount, isDiscount: key === 'Discount' }];
  });
}

/** The delivery mode in force and the list that holds it. The last match wins. */
export function deliveryChoiceOf(cart: AnyCart) {
  const lists = Object.values(cart?.shippingData ?? {}).filter((list) => Array.isArray(list));
  const choices = lists.flatMap((modes) => modes.map((mode) => ({ mode, modes })));
  return choices.filter(({ mode }) => mode.id && mode.id === cart?.deliveryMode).at(-1);
}

/** Only the first voucher counts. It is applied if it has an `id`; its code shows either way. */
export function couponOf(cart: AnyCart) {
  const voucher = cart?.voucherCode?.[0];
  return { code: voucher?.couponCode || undefined, id: voucher?.couponLineItemID || undefined };
}

/** A balance below $1 counts as none. */
export const hasStoreCredit = (cart: AnyCart) => toCents(cart?.storeCredit) >= 100;

/** The dollars of "$12.50" or "12,50", or `undefined` if it is no amount. 0 takes the credit back. */
export function readCreditAmount(typed: string) {
  const text = typed
    .trim()
    .replace(/^\$\s*/, '')
    .replace(/,(?=\d{3}\b)/g, '')
    .replace(',', '.');
  return /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(text) ? Number(text) : undefined;
}

interface Stocked {
  sku?: unknown;
  /** Won auctions have none. */
  stock?: { stockLevel?: number };
}

/** A number or a text. Without a level a product counts as in stock. */
const stockLevelOf = (product?: Stocked) => Number.parseFloat(String(product?.stock?.stockLevel));

export const isSoldOut = (product?: Stocked) => stockLevelOf(product) === 0;

export const hasSoldOutLine = (cart: AnyCart) =>
  linesOf(cart).some(({ product }) => isSoldOut(product));

/** Of some product there are fewer than the cart asks for, or none. */
export const exceedsStock = (cart: AnyCart) =>
  linesOf(cart).some(({ product, quantity }) => stockLevelOf(product) < Number(quantity ?? 1));
