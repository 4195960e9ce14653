import type { ResolvedEnvelope } from '@/foundation/resultEnvelope';
import { snackbar } from '../runner/notices';
import type { Concurrency } from '../runner/worker';

/* What several rows have in common. */

/** Reads what is the same for everybody, so a sign-out need not leave its page empty. */
export const catalogue = { atSignOut: 'resend' } as const;

/** Goes to a partner service, which knows nothing of the session. */
export const partner = { atSignOut: 'continue' } as const;

/** Costs money: a second press must not be a second purchase. */
export const neverTwice = { concurrency: (): Concurrency => 'ignore' };

export const placesOrder = {
  ...neverTwice,
  failureEvent: 'purchase_failed',
  notify: snackbar,
} as const;

/** The screens of these requests read the code and the HTTP answer themselves. */
export const wholeEnvelope = {
  result: <Body>(envelope: ResolvedEnvelope<Body>) => envelope,
  failsWith: 'envelope',
} as const;
