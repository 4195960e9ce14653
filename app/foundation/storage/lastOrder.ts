import type { PlacedOrder } from '../records/checkout';
import { createEntry } from './entry';
import { json } from './forms';

/** The order that was confirmed last. A sign-out removes it. */
export const lastOrder = createEntry<PlacedOrder>('data', { form: json });
