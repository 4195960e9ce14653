import type { ProductDetailRecord } from '../records/product';
import { withoutHearts } from '../withoutHearts';
import { createEntry } from './entry';
import { json } from './forms';

const MOST_KEPT = 30;

// Not among the keys that a sign-out removes: the list belongs to the phone.
const entry = createEntry<ProductDetailRecord[]>('recentlyViewedItems', { form: json });

let lastWrite = Promise.resolve();

async function readList() {
  const stored = await entry.get();
  return Array.isArray(stored) ? stored.filter((record) => record?.sku) : [];
}

/** The variants of a product have skus of their own, but one page in the web shop. */
const isSameProduct = (one: ProductDetailRecord, other: ProductDetailRecord) =>
  one.sku === other.sku || (Boolean(one.link) && one.link === other.link);

/** The records of the products that were opened on this phone, newest first. Never fails. */
export const getRecentlyViewedItems = () => lastWrite.then(readList);

/** Puts a record first. Updates take turns, so that none overwrites another. */
export function updateRecentlyViewedItems(record: ProductDetailRecord) {
  lastWrite = lastWrite.then(async () => {
    const others = (await readList()).filter((other) => !isSameProduct(other, record));
    await entry.set([withoutHearts(record), ...others].slice(0, MOST_KEPT));
  });
  return lastWrite;
}
