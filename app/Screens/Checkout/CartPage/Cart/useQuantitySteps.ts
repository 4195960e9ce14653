import { useRef, useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { CartLine, CartUpdateRequest } from '@/foundation/records/cart';
import { idsOf, wholeNumber } from './cartRules';

const PAUSE_MS = 600;

export type Wanted = Pick<CartUpdateRequest, 'isStavio' | 'quantity'>;

const keyOf = (line: CartLine) => Object.values(idsOf(line)).join(' ');

/**
 * Shows each step of a quantity at once, and sends only the last of several quick ones. An update
 * contains both the quantity and the price mode.
 */
export function useQuantitySteps(update: (request: CartUpdateRequest) => Promise<unknown>) {
  /** By line. Shown instead of the line's own values until the server has responded. */
  const [wanted, setWanted] = useState<Partial<Record<string, Wanted>>>({});
  const unsent = useRef(new Map<string, CartUpdateRequest>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const wantedOf = (line: CartLine): Wanted =>
    wanted[keyOf(line)] ?? {
      isStavio: line.product?.isStavio,
      quantity: wholeNumber(line.quantity) || undefined,
    };

  const withdraw = (key: string, request: CartUpdateRequest | undefined) =>
    setWanted((current) => (current[key] === request ? { ...current, [key]: undefined } : current));

  async function send(key: string, request: CartUpdateRequest) {
    await update(request);
    withdraw(key, request);
  }

  /** Sends the pending changes now. */
  function flush() {
    clearTimeout(timer.current);
    const requests = [...unsent.current];
    unsent.current.clear();
    requests.forEach(([key, request]) => void send(key, request));
  }

  function want(line: CartLine, change: Partial<Wanted>) {
    const key = keyOf(line);
    const request = { ...wantedOf(line), ...change, ...idsOf(line) };
    unsent.current.set(key, request);
    setWanted((current) => ({ ...current, [key]: request }));
    clearTimeout(timer.current);
    timer.current = setTimeout(flush, PAUSE_MS);
  }

  useOnFocus(() => flush);

  return {
    wantedOf,
    setQuantity: (line: CartLine, quantity: number) => want(line, { quantity }),
    setPriceMode(line: CartLine, isStavio: boolean) {
      want(line, { isStavio });
      flush();
    },
    /** Discards the pending changes of a line that is being removed. */
    forget(line: CartLine) {
      const key = keyOf(line);
      withdraw(key, unsent.current.get(key));
      unsent.current.delete(key);
    },
    flush,
    pending: Object.values(wanted).some(Boolean),
  };
}
