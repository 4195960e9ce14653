/*
 * The current product of one open page. Everything on the page reads from it, and every purchase
 * is built from it. A change that needs the back end leaves a `request`, which the page then sends.
 */
import { readNumber } from '@/foundation/numbers';
import type { ProductDetailPayload } from '@/foundation/payloads/catalogue';
import type { ProductDetailRecord, ProductVariantValue } from '@/foundation/records/product';
import { asText, joinPresent } from '@/foundation/text';
import {
  isSingleLevel,
  pickedIn,
  pickedProductId,
  picksAfter,
  SIZE_ROW,
  sizesOf,
  variantRowsOf,
  type Picks,
} from './variants';

interface Choice {
  /** What was opened: the route's product, or a member of its set. */
  sku: string;
  picks: Picks;
  /** The rows in which the shopper, not the back end, has picked. */
  tappedRows: readonly string[];
}

export interface DetailRequest {
  purpose: 'open' | 'pick' | 'reload';
  payload: ProductDetailPayload;
  /** Holds once the response is there. */
  choice: Choice;
}

/** `missing` if the shop doesn't know the product. */
export type LoadProblem = 'missing' | 'failed';

export interface CurrentProduct {
  record?: ProductDetailRecord;
  /** Always that of `record`: a pick joins it together with its response. */
  choice: Choice;
  request?: DetailRequest;
  quantity: number;
  /** Of the latest request. */
  problem?: LoadProblem;
  /** A purchase was tried without a size. */
  lacksSize: boolean;
  /** The product ids that a back-in-stock notice was promised for. */
  notified: readonly string[];
}

/** The same, once there is something to show. */
export type ShownProduct = CurrentProduct & { record: ProductDetailRecord };

export const isShown = (current: CurrentProduct): current is ShownProduct =>
  current.record !== undefined;

const untouched = (sku: string): Choice => ({ sku, picks: new Map(), tappedRows: [] });

export const notLoaded = (sku: string): CurrentProduct => ({
  choice: untouched(sku),
  quantity: 1,
  lacksSize: false,
  notified: [],
});

/** What the shopper has asked for last, be it still on its way. */
const latestChoice = ({ request, choice }: CurrentProduct) => request?.choice ?? choice;

/** The marks follow a tap at once; those of a product that is being opened are not known yet. */
export const markedPicks = (current: CurrentProduct) =>
  (current.request?.purpose === 'pick' ? current.request.choice : current.choice).picks;

/** The back end may have preselected it. */
export const sizeOf = ({ record, choice }: ShownProduct) =>
  pickedIn({ id: SIZE_ROW, values: sizesOf(record) }, choice.picks)?.displayValue;

/** "Navy, S" or "Size: 7", or the name of a product that leaves no choice. */
export function choiceText(shown: ShownProduct) {
  const { record, choice } = shown;
  const values = variantRowsOf(record).map((row) => pickedIn(row, choice.picks)?.value);
  const size = sizeOf(shown);
  const others = joinPresent(values, ', ');
  if (size && !others) return `Size: ${size}`;
  return joinPresent([others, size], ', ') || titleOf(shown);
}

/** The record on show is about to be replaced by another, so it must not be bought. */
export const isChanging = ({ request }: CurrentProduct) =>
  request !== undefined && request.purpose !== 'reload';

/** The stock unit on show. */
export const productIdOf = ({ record, choice }: ShownProduct) =>
  pickedProductId(record, choice.picks) ?? record.sku;

export const titleOf = ({ record, choice }: ShownProduct) =>
  (choice.tappedRows.length > 0 ? record.name : record.genericName) || record.name;

const asking = (current: CurrentProduct, request: DetailRequest): CurrentProduct => ({
  ...current,
  request,
  problem: undefined,
});

export const opened = (current: CurrentProduct, sku: string) =>
  asking(current, { purpose: 'open', payload: { productID: sku }, choice: untouched(sku) });

/** `isRefresh` follows a change of the wishlist. A request under way is repeated, never lost. */
export function reloaded(current: CurrentProduct, isRefresh?: true): CurrentProduct {
  const { request, choice } = current;
  if (request) {
    const payload = { ...request.payload, ...(isRefresh && { isRefresh }) };
    return asking(current, { ...request, payload });
  }
  if (!isShown(current)) return choice.sku ? opened(current, choice.sku) : current;
  const payload = { productID: productIdOf(current), ...(isRefresh && { isRefresh }) };
  return asking(current, { purpose: 'reload', payload, choice });
}

function pickPayload(
  record: ProductDetailRecord,
  { sku, picks, tappedRows }: Choice,
  rowId: string,
  { productId }: ProductVariantValue,
): ProductDetailPayload {
  const pairs = [...picks].map(([id, { value }]): [string, string] => [id, asText(value)]);
  const variants = pairs.filter(([id]) => id !== SIZE_ROW);
  const size = pairs.filter(([id]) => id === SIZE_ROW);
  if (rowId === SIZE_ROW) {
    return { productID: productId, selectedValues: variants.length > 0 ? variants : size };
  }
  if (isSingleLevel(record)) return { productID: productId, selectedValues: variants };
  return {
    productID: pickedIn({ id: SIZE_ROW, values: sizesOf(record) }, picks)?.productId ?? sku,
    selectedValues: tappedRows.includes(SIZE_ROW) ? [...variants, ...size] : variants,
  };
}

/** Builds on the picks that are still on their way, so that quick taps in two rows both count. */
export function picked(current: CurrentProduct, rowId: string, value: ProductVariantValue) {
  if (!isShown(current) || current.request?.purpose === 'open') return current;
  const before = latestChoice(current);
  const choice = {
    sku: before.sku,
    picks: new Map(before.picks).set(rowId, value),
    tappedRows: [...new Set([...before.tappedRows, rowId])],
  };
  const payload = pickPayload(current.record, choice, rowId, value);
  return asking({ ...current, lacksSize: false }, { purpose: 'pick', payload, choice });
}

/** After a problem all is as it was before the request. */
export function received(
  current: CurrentProduct,
  request: DetailRequest,
  record: ProductDetailRecord | LoadProblem,
): CurrentProduct {
  if (current.request !== request) return current;
  if (typeof record === 'string') return { ...current, request: undefined, problem: record };
  const choice = { ...request.choice, picks: picksAfter(record, request.choice.picks) };
  const stock = readNumber(record.quantity) ?? current.quantity;
  const quantity = request.purpose === 'open' ? 1 : Math.min(current.quantity, Math.max(stock, 1));
  return { ...notLoaded(choice.sku), record, choice, quantity };
}
