import type { ResolvedEnvelope } from '@/foundation/resultEnvelope';
import type { LoadAction } from '@/state/actionRecords';
import type { Family } from '@/state/actionTypes';
import type { Result } from '@/state/requests';
import { isCustomer } from '@/state/signInFlag';
import type { AppDispatch } from '@/state/storeTypes';
import type { Concurrency } from '../runner/worker';

/* Options that several workers share. */

export const load = { isLoad: true } as const;

/** Public data: after a sign-out the request is resent as the guest, so its page still loads. */
export const catalogue = { ...load, atSignOut: 'resend' } as const;

/** Goes to a partner service, so a sign-out does not affect it. Only its screen may show a failure. */
export const partner = { atSignOut: 'continue', isSilent: true } as const;

/** Must not happen twice: a second request is ignored while one is in flight. */
export const neverTwice = { concurrency: (): Concurrency => 'ignore' };

export const placesOrder = { failureEvent: 'purchase_failed' } as const;

/** For screens that read the result code and the HTTP response themselves. */
export const wholeEnvelope = {
  result: <Body>(envelope: ResolvedEnvelope<Body>) => envelope,
  failsWith: 'envelope',
} as const;

/**
 * For a customer's change that `read` shows. If its response is lost, `find` takes its result from
 * what has been read, or nothing if the change was not made.
 */
export const shownBy =
  <Read extends Family, Payload, Lost>(
    read: () => LoadAction<Read>,
    find: (current: Result<Read>, sent: Payload) => Lost | false | undefined,
  ) =>
  async ({ payload, dispatch }: { payload: Payload; dispatch: AppDispatch }) => {
    if (!isCustomer()) return undefined;
    // An owner of its own, or another read of the same data would replace it and drop its outcome.
    const meta = { ticket: { owner: Symbol() } };
    const outcome = await dispatch<Read>({ ...read(), meta });
    // Some back ends say so of an empty list.
    if (outcome.kind === 'refused' && outcome.httpStatus === 404) return undefined;
    if (outcome.kind !== 'success') {
      throw new Error('Nothing tells whether it was made.', { cause: outcome.kind });
    }
    try {
      return find(outcome.result, payload) || undefined;
    } catch {
      // An empty list can come as null.
      return undefined;
    }
  };
