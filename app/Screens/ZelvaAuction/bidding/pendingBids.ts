/* At most one bid per auction is under way, whichever screen sent it and by whichever client. */
import { useSyncExternalStore } from 'react';
import type { Bid, BidMethod } from './bidRules';

const pending = new Map<string, BidMethod>();
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Resolves with nothing, and sends nothing, while another bid on the auction is under way. */
export async function unlessPending<Result>({ lot, method }: Bid, send: () => Promise<Result>) {
  if (pending.has(lot.auctionId)) return undefined;
  pending.set(lot.auctionId, method);
  listeners.forEach((listener) => listener());
  try {
    return await send();
  } finally {
    pending.delete(lot.auctionId);
    listeners.forEach((listener) => listener());
  }
}

export const usePendingBid = (auctionId: string) =>
  useSyncExternalStore(subscribe, () => pending.get(auctionId));
