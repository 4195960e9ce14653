import { useRef } from 'react';
import { logAddToCartEvent } from '@/foundation/analytics/firebaseEvents';
import { showSnackbar } from '@/foundation/messages/messages';
import type { CartAddItem } from '@/foundation/records/cart';
import { refusalOf } from '@/foundation/refusal';
import { ProductAddToCartAction, ProductAddToCartDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { isChanging, isShown, type CurrentProduct } from './model/currentProduct';
import { addToCartEvent } from './model/purchase';

/** The page's one way into the cart: for the product itself, its set and its tiers. */
export function useAddToCart(current: CurrentProduct) {
  const dispatch = useAppDispatch();
  const request = useRequest(ProductAddToCartAction);
  // A second tap can come before the loader is drawn.
  const isAdding = useRef(false);

  /** Resolves true if the lines are in the cart. The shopper has been told either way. */
  async function add(lines: CartAddItem[]) {
    if (isAdding.current || !isShown(current) || isChanging(current)) return false;
    isAdding.current = true;
    logAddToCartEvent(addToCartEvent(current, lines));
    const outcome = await request.send(lines);
    isAdding.current = false;
    if (outcome.kind !== 'success') return false;

    const { message } = outcome.result;
    const refusal = refusalOf(outcome.result);
    dispatch(ProductAddToCartDataClearAction());
    if (refusal) showSnackbar(refusal, { length: 'long' });
    else if (message) showSnackbar(message, { length: 'long', maxLines: 1 });
    return !refusal;
  }

  return { add, pending: request.pending };
}
