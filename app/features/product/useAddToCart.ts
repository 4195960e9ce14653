import type { Action } from '@reduxjs/toolkit';
import { useRef, useState } from 'react';
import { logAddToCartEvent, type CommerceEvent } from '@/foundation/analytics/firebaseEvents';
import type { RequestCreator } from '@/state/actionRecords';
import { ProductAddToCartAction, ProductAddToCartDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import type { Payload } from '@/state/requests';
import { useRequest } from '@/state/useRequest';

type AddFamily = 'API_PRODUCT_ADDTOCART' | 'API_LIVETV_ADDTOCART';

interface AddActions<F extends AddFamily> {
  ProductAddToCartAction: RequestCreator<F>;
  ProductAddToCartDataClearAction: () => Action;
}

/** For a screen that sells one product: one request at a time. */
export const useAddToCart = () =>
  useCartAdditions({ ProductAddToCartAction, ProductAddToCartDataClearAction });

/** Adds lines to the cart: one request at a time for each card, while other cards wait their turn. */
export function useCartAdditions<F extends AddFamily>(actions: AddActions<F>) {
  const dispatch = useAppDispatch();
  const { family } = actions.ProductAddToCartAction;
  const request = useRequest(actions.ProductAddToCartAction, { queue: family });
  const [busyCards, setBusyCards] = useState<unknown[]>([]);
  // A second tap can come before the button is drawn busy.
  const adding = useRef(new Set<unknown>());

  /** Resolves with the response if the lines are in the cart. If not, the shopper has been told. */
  async function add(payload: Payload<F>, event: CommerceEvent, card?: unknown) {
    if (adding.current.has(card)) return undefined;
    adding.current.add(card);
    setBusyCards([...adding.current]);
    logAddToCartEvent(event);
    const outcome = await request.send(payload);
    adding.current.delete(card);
    setBusyCards([...adding.current]);
    if (outcome.kind !== 'success') return undefined;

    dispatch(actions.ProductAddToCartDataClearAction());
    return outcome.result;
  }

  return { add, pending: request.pending, busyCards };
}
