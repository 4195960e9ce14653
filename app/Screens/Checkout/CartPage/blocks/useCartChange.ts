import { showFailure } from '@/foundation/messages/failures';
import { showSnackbar, type MessageLength } from '@/foundation/messages/messages';
import type { CartData } from '@/foundation/records/cart';
import type { ApiResponse } from '@/foundation/records/common';
import type { PayloadArguments, RequestCreator } from '@/state/actionRecords';
import type { Family } from '@/state/actionTypes';
import type { Success } from '@/state/outcome';
import type { Payload, Result } from '@/state/requests';
import { useRequest } from '@/state/useRequest';

/** The requests that respond with the whole cart. */
type CartFamily = { [F in Family]: Result<F> extends ApiResponse<CartData> ? F : never }[Family];

interface CartChangeOptions<F extends CartFamily> {
  /** The change was made, and `result.data` is the new cart. */
  onChanged: (success: Success<F>) => void;
  /** Shows a refusal under the field that caused it, in place of a snackbar. */
  onRefused?: (message: string) => void;
  /** The same for a failure. */
  onFailure?: () => void;
  /** The cart on show may be out of date. Resolves with the one that the back end holds. */
  onInDoubt?: () => Promise<CartData | undefined>;
  /** Tells from that cart whether the change was made, so that no failure is shown. */
  isMade?: (current: CartData, sent: Payload<F>) => boolean;
  /** Shows the response's message in a snackbar of this length. */
  confirm?: MessageLength;
}

/** `useRequest` for a change of a cart. `send` resolves with whether it was made. */
export function useCartChange<F extends CartFamily>(
  creator: RequestCreator<F>,
  { onChanged, onRefused, onFailure, onInDoubt, isMade, confirm }: CartChangeOptions<F>,
) {
  const show = (message: string) => showFailure(message, creator.family);

  const request = useRequest(creator, {
    onSuccess: (success) => {
      const response: ApiResponse = success.result;
      if (!response.data) return void onInDoubt?.();
      onChanged(success);
      if (confirm && response.message) showSnackbar(response.message, { length: confirm });
    },
    showsFailure: true,
  });

  async function send(...payload: PayloadArguments<F>) {
    const outcome = await request.send(...payload);
    if (outcome.kind === 'refused') {
      (onRefused ?? show)(outcome.message);
      void onInDoubt?.();
    }
    if (outcome.kind !== 'failure') return outcome.kind === 'success';

    const reread = onInDoubt?.();
    const current = isMade && (await reread);
    if (current && isMade(current, outcome.payload)) return true;
    if (onFailure) onFailure();
    else show(outcome.message);
    return false;
  }

  return { ...request, send };
}
