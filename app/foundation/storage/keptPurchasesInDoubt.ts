import { createEntry } from './entry';
import { json } from './forms';

/** What may have been bought without being confirmed. A sign-out removes it. */
export const keptPurchasesInDoubt = createEntry<readonly string[]>('purchasesInDoubt', {
  form: json,
});
