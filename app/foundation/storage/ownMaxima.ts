import { createEntry } from './entry';
import { json } from './forms';

type Maxima = Readonly<Record<string, number>>;

const entry = createEntry<Maxima>('ownMaxima', { form: json });
let maxima: Maxima = {};

/**
 * By auction: the customer's latest maximum bid, which no record tells. It outlives the app, but not a
 * sign-out. It is also held in memory, so that no bid waits for the device's storage.
 */
export const ownMaxima = {
  /** Call it before the first bid. */
  async load() {
    maxima = { ...(await entry.get()), ...maxima };
  },
  of: (auctionId: string) => maxima[auctionId],
  set(auctionId: string, amount: number) {
    maxima = { ...maxima, [auctionId]: amount };
    return entry.set(maxima);
  },
  remove() {
    maxima = {};
    return entry.remove();
  },
};
