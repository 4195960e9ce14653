import type { CartType } from '@/foundation/constants/kinds';
import { showAmount, toCents } from '@/foundation/money';
import type { CartParams } from '@/foundation/navigation/params/cart';
import type { AuctionCartLine, CartLine } from '@/foundation/records/cart';
import { readDate } from '@/foundation/time';

const RETURNS_FROM = ['PaymentOrder', 'ProductDetail', 'ZelvaAuction', 'Wishlist'];

/** The shopper comes back from a page that the cart had opened. */
const isReturn = ({ screen = '' }: CartParams) => RETURNS_FROM.includes(screen);

export function tabFor(params: CartParams): CartType {
  if (params.cartType) return params.cartType;
  return params.screen === 'auction' || isReturn(params) ? 'auction' : 'fpc';
}

export const traceNameFor = ({ screen }: CartParams) =>
  screen === 'auction' || screen === 'ZelvaAuction' ? 'ZACartPage' : 'FPCCartPage';

export interface LineIds {
  productId?: string;
  entryId?: string;
}

/** How a request names a line. */
export const idsOf = ({ product, entryId }: CartLine): LineIds => ({
  productId: product?.sku || undefined,
  entryId: entryId || undefined,
});

export function isRequestFor(line: CartLine, request: LineIds) {
  const { productId, entryId } = idsOf(line);
  return request.productId === productId && request.entryId === entryId;
}

/** NaN for what is no number. */
export const wholeNumber = (value: unknown) => Number.parseInt(String(value), 10);

/** "5 X $19.99", or `undefined` if the line offers no instalments. */
export function instalmentOfferOf({ product }: CartLine) {
  const isOffered = product?.numberOfEmi > 0 && toCents(product.emiPrice) > 0;
  return isOffered ? `${product.numberOfEmi} X ${showAmount(product.emiPrice)}` : undefined;
}

export const isSameWin = (one: AuctionCartLine, other: AuctionCartLine) =>
  one.product?.sku === other.product?.sku;

/** "02H : 05M : 09S", or `undefined` once less than a second is left. The hours are not capped. */
export function timeLeftToPay({ product }: AuctionCartLine, now: number) {
  const deadline = readDate(product?.expirationTime)?.getTime() ?? now;
  const seconds = Math.floor((deadline - now) / 1000);
  if (seconds <= 0) return undefined;
  const formatTime = (units: number) => String(Math.floor(units)).padStart(2, '0');
  return `${formatTime(seconds / 3600)}H : ${formatTime((seconds / 60) % 60)}M : ${formatTime(seconds % 60)}S`;
}
