import { useState } from 'react';
import type { ApiResponse } from '@/foundation/records/common';
import type { PayloadArguments, RequestCreator } from '@/state/actionRecords';
import { useAppDispatch } from '@/state/hooks';
import type { Result } from '@/state/requests';
import { useRequest } from '@/state/useRequest';
import { whenSettled } from '@/state/whenSettled';
import { CART_CHANGES } from '../blocks/cartChanges';

type CartRead = 'API_CART' | 'GET_AUCTION_CART_LIST';

const hasCart = (response: ApiResponse) => Boolean(response.data);

/**
 * Loads a cart after all pending changes to it. A response without `data` is a failure, not an empty
 * cart. The page shows a failure in place of the cart or its total.
 */
export function useCartLoad<F extends CartRead>(
  creator: RequestCreator<F>,
  onLoaded: (result: Result<F>) => void,
) {
  const dispatch = useAppDispatch();
  const [waiting, setWaiting] = useState(0);
  const { send, reset, result, failure, ...request } = useRequest(creator, {
    onSuccess: (success) => hasCart(success.result) && onLoaded(success.result),
    showsFailure: true,
  });

  /** Resolves with the response if that has a cart. */
  async function load(...payload: PayloadArguments<F>) {
    setWaiting((count) => count + 1);
    await dispatch(whenSettled(CART_CHANGES));
    setWaiting((count) => count - 1);
    const outcome = await send(...payload);
    return outcome.kind === 'success' && hasCart(outcome.result) ? outcome.result : undefined;
  }

  const pending = waiting > 0 || request.pending;
  return {
    load,
    /** Discards a load in flight, because the response to a change has brought a newer cart. */
    supersede: reset,
    pending,
    hasFailed: !pending && (failure !== undefined || (result !== undefined && !hasCart(result))),
  };
}
