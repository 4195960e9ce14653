import { showFailure } from '@/foundation/messages/failures';
import { showSnackbar, type MessageLength } from '@/foundation/messages/messages';
import type { CartData } from '@/foundation/records/cart';
import type { ApiResponse } from '@/foundation/records/common';
import type { RequestCreator } from '@/state/actionRecords';
import type { Family } from '@/state/actionTypes';
import type { Success } from '@/state/outcome';
import type { Result } from '@/state/requests';
import { useRequest } from '@/state/useRequest';

/** The requests that respond with the whole cart. */
type CartFamily = { [F in Family]: Result<F> extends ApiResponse<CartData> ? F : never }[Family];

interface CartChangeOptions<F extends CartFamily> {
  /** The change was made, and `result.data` is the new cart. */
  onChanged: (success: Success<F>) => void;
  /** Shows a refusal under the field that caused it, in place of a snackbar. */
  onRefused?: (message: string) => void;
  /** Neither refused nor answered with a cart: the change may have been made. */
  onInDoubt?: () => void;
  /** Shows the response's message in a snackbar of this length. */
  confirm?: MessageLength;
}

/** `useRequest` for a change of a cart. A refusal leaves the cart as it was. */
export function useCartChange<F extends CartFamily>(
  creator: RequestCreator<F>,
  { onChanged, onRefused = showFailure, onInDoubt, confirm }: CartChangeOptions<F>,
) {
  return useRequest(creator, {
    onSuccess: (success) => {
      const response: ApiResponse = success.result;
      if (!response.data) return onInDoubt?.();
      onChanged(success);
      if (confirm && response.message) showSnackbar(response.message, { length: confirm });
    },
    onFailure: ({ kind, message }) => {
      if (kind === 'refused') return onRefused(message);
      showFailure(message);
      onInDoubt?.();
    },
  });
}
