import type { ResolvedEnvelope } from '@/foundation/resultEnvelope';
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
