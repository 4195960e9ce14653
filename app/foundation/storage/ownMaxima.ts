import { createEntry } from './entry';
import { json } from './forms';

/** By auction: the customer's latest maximum bid, which no record tells. A sign-out removes them. */
export const ownMaxima = createEntry<Readonly<Record<string, number>>>('ownMaxima', { form: json });
