import { useState } from 'react';
import type { ApiResponse } from '@/foundation/records/common';
import type { RequestCreator } from '@/state/actionRecords';
import type { Result } from '@/state/requests';
import { useRequest } from '@/state/useRequest';

type CartRead = 'API_CART' | 'GET_AUCTION_CART_LIST';

/** Reads a cart. A refusal or a response without `data` is a failure, not an empty cart. */
export function useCartLoad<F extends CartRead>(
  creator: RequestCreator<F>,
  onLoaded: (result: Result<F>) => void,
) {
  const [hasFailed, setHasFailed] = useState(false);
  const request = useRequest(creator, {
    onSuccess: ({ result }) => {
      const response: ApiResponse = result;
      const hasCart = Boolean(response.data);
      setHasFailed(!hasCart);
      if (hasCart) onLoaded(result);
    },
    onSettled: ({ kind }) => setHasFailed(kind === 'refused' || kind === 'failure'),
  });
  return { ...request, hasFailed: hasFailed && !request.pending };
}
