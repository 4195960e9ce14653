import { createEntry } from './entry';
import { json } from './forms';

interface KeptPurchases {
  /** What may have been bought without being confirmed. */
  subjects: readonly string[];
  boughtAt?: Readonly<Record<string, number>>;
}

export const keptPurchases = createEntry<KeptPurchases>('purchases', { form: json });
