import { useRef } from 'react';
import { logAddToCartEvent, type CommerceEvent } from '@/foundation/analytics/firebaseEvents';
import { showSnackbar } from '@/foundation/messages/messages';
import type { CartAddItem } from '@/foundation/records/cart';
import { refusalOf } from '@/foundation/refusal';
import { ProductAddToCartAction, ProductAddToCartDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';

/** Adds lines to the cart, one request at a time. */
export function useAddToCart() {
  const dispatch = useAppDispatch();
  const request = useRequest(ProductAddToCartAction);
  // A second tap can come before the button is drawn busy.
  const isAdding = useRef(false);

  /** Resolves with the response if the lines are in the cart. If not, the shopper has been told. */
  async function add(lines: CartAddItem[], event: CommerceEvent) {
    if (isAdding.current) return undefined;
    isAdding.current = true;
    logAddToCartEvent(event);
    const outcome = await request.send(lines);
    isAdding.current = false;
    if (outcome.kind !== 'success') return undefined;

    dispatch(ProductAddToCartDataClearAction());
    const refusal = refusalOf(outcome.result);
    if (!refusal) return outcome.result;
    showSnackbar(refusal, { length: 'long' });
    return undefined;
  }

  return { add, pending: request.pending };
}
