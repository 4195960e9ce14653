import { createEntry } from './entry';
import { json } from './forms';

/** What may have been bought without being confirmed. */
export const keptPurchasesInDoubt = createEntry<readonly string[]>('purchasesInDoubt', {
  form: json,
});
