/* The products that were left for one of their recommendations, oldest first. */
import { createEntry } from '@/foundation/storage/entry';
import { entryRules, localStorageKeys } from '@/foundation/storage/keys';

interface LeftProduct {
  previousTitle: string;
  previousSku: string;
}

const chain = createEntry<(LeftProduct & { id: number })[]>(
  localStorageKeys.productDetailNavigationBack,
  entryRules.productDetailNavigationBack,
);

/**
 * Numbers the new entry one above the last: an empty chain starts at 1, and one ending in 4 gets
 * 5. Stored data that isn't an array counts as an empty chain.
 */
export async function addProductToArray(left: LeftProduct) {
  const stored = await chain.get();
  const earlier = Array.isArray(stored) ? stored : [];
  await chain.set([...earlier, { id: (earlier.at(-1)?.id ?? 0) + 1, ...left }]);
}

export const forgetProductChain = chain.remove;
