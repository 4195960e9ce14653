import type { ResolvedEnvelope } from '@/foundation/resultEnvelope';
import { silent } from '../runner/notices';
import type { Concurrency } from '../runner/worker';

/* What several rows have in common. */

/** Reads what is the same for everybody, so a sign-out need not leave its page empty. */
export const catalogue = { atSignOut: 'resend' } as const;

/** Goes to a partner service, which knows nothing of the session. */
export const partner = { atSignOut: 'continue' } as const;

/** Must not happen twice: a second request is ignored while one is in flight. */
export const neverTwice = { concurrency: (): Concurrency => 'ignore' };

/** Spends money. `usePurchase` shows the outcome, so the worker shows nothing. */
export const purchase = { ...neverTwice, notifyFail: silent, notify: silent };

export const placesOrder = { ...purchase, failureEvent: 'purchase_failed' } as const;

/** The screens of these requests read the code and the HTTP answer themselves. */
export const wholeEnvelope = {
  result: <Body>(envelope: ResolvedEnvelope<Body>) => envelope,
  failsWith: 'envelope',
} as const;
