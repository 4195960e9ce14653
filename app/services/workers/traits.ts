import type { ResolvedEnvelope } from '@/foundation/resultEnvelope';
import { snackbar } from '../runner/notices';
import type { Meeting } from '../runner/worker';

/* What several rows have in common. */

/** Reads what is the same for everybody, so a sign-out need not leave its page empty. */
export const catalogue = { atSignOut: 'is asked again' } as const;

/** Goes to a partner service, which knows nothing of the session. */
export const partner = { atSignOut: 'goes on' } as const;

/** Costs money: a second press must not be a second purchase. */
export const neverTwice = { meets: (): Meeting => 'is ignored' };

export const placesOrder = {
  ...neverTwice,
  failureEvent: 'purchase_failed',
  tell: snackbar,
} as const;

/** The screens of these requests read the code and the HTTP answer themselves. */
export const wholeEnvelope = {
  result: <Body>(envelope: ResolvedEnvelope<Body>) => envelope,
  failsWith: 'the envelope',
} as const;
