import type { WishlistCollection } from '@/foundation/records/wishlist';
import { createEntry } from '@/foundation/storage/entry';
import { json } from '@/foundation/storage/forms';

// Collections belong to the device, so a sign-out leaves them alone.
const entry = createEntry<WishlistCollection[]>('collection', { form: json, failure: 'passed' });

/** Oldest first. Rejects if they cannot be read, so that they are not overwritten. */
export async function readCollections() {
  const collections = (await entry.getOrThrow()) ?? [];
  if (!Array.isArray(collections)) throw new Error('The stored collections are not a list.');
  return collections;
}

export const writeCollections = (collections: WishlistCollection[]) => entry.set(collections);

export async function addCollection(collection: WishlistCollection) {
  await writeCollections([...(await readCollections()), collection]);
}
