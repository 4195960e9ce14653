import { useRef, useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { CartLine, CartUpdateRequest } from '@/foundation/records/cart';
import { idsOf, wholeNumber } from './cartRules';

const PAUSE_MS = 600;

export type Wanted = Pick<CartUpdateRequest, 'isStavio' | 'quantity'>;

const keyOf = (line: CartLine) => Object.values(idsOf(line)).join(' ');

/**
 * Counts every tap on a quantity at once, and sends only the number at which the taps end. An
 * update carries both quantity and price mode, so either goes with what is wanted of the other.
 */
export function useQuantitySteps(update: (request: CartUpdateRequest) => Promise<unknown>) {
  /** Shown in place of the line's own until the shop has responded. */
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

  /** Sends at once what waits for a pause. */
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
    /** For a line that is about to go. */
    forget(line: CartLine) {
      const key = keyOf(line);
      withdraw(key, unsent.current.get(key));
      unsent.current.delete(key);
    },
    flush,
    pending: Object.values(wanted).some(Boolean),
  };
}
