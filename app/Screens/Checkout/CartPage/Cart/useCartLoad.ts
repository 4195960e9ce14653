import { useState } from 'react';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import { refusalOf } from '@/foundation/refusal';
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
      const refusal = refusalOf(response);
      const hasCart = !refusal && Boolean(response.data);
      if (refusal) showSnackbar(refusal, { length: 'long' });
      setHasFailed(!hasCart);
      if (hasCart) onLoaded(result);
    },
    onFailure: () => setHasFailed(true),
  });
  return { ...request, hasFailed: hasFailed && !request.pending };
}
