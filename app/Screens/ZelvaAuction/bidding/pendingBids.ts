/* At most one bid per auction is under way, whichever screen sent it and by whichever client. */
import { useSyncExternalStore } from 'react';
import { createListeners } from '@/foundation/listeners';
import type { Bid, BidMethod } from './bidRules';

const pending = new Map<string, BidMethod>();
const listeners = createListeners();

/** Resolves with nothing, and sends nothing, while another bid on the auction is under way. */
export async function unlessPending<Result>({ lot, method }: Bid, send: () => Promise<Result>) {
  if (pending.has(lot.auctionId)) return undefined;
  pending.set(lot.auctionId, method);
  listeners.notify();
  try {
    return await send();
  } finally {
    pending.delete(lot.auctionId);
    listeners.notify();
  }
}

export const usePendingBid = (auctionId: string) =>
  useSyncExternalStore(listeners.subscribe, () => pending.get(auctionId));
