/*
 * Mails a six-digit code, keeps it on the session, and marks the session as verified once the same
 * code is entered in time. `sendCode` has to come before `verifyCode`.
 */
import { SECOND } from '../core/clock.ts';
import { refuse } from '../core/refusal.ts';
import type { Customer } from './customers.ts';
import type { Session } from './sessions.ts';
import type { ShopState } from './state.ts';

/** How long a code can be entered, and how long the session then needs no other. */
const LIFETIME = 600 * SECOND;

export const isVerified = (shop: ShopState, { verifiedAt }: Session) =>
  verifiedAt !== undefined && shop.clock.now() < verifiedAt + LIFETIME;

/** Replaces any earlier code. */
export function sendCode(shop: ShopState, session: Session, customer: Customer) {
  // The remainder is below 900000, so there are six digits without padding: id 3 gives 1148193,
  // then 248193, then 348193.
  const code = `${100000 + ((Number(shop.nextId('code')) * 382731) % 900000)}`;
  session.oneTimeCode = { code, sentAt: shop.clock.now() };
  shop.sendMail({ to: customer.email, subject: `Your code is ${code}`, link: shop.settings.url });
  return code;
}

export function verifyCode(shop: ShopState, session: Session, code: string) {
  const sent = session.oneTimeCode;
  if (sent?.code !== code) refuse('That code is not correct. Please try again.');
  if (shop.clock.now() >= sent.sentAt + LIFETIME) refuse('That code has expired.');
  // A code works once; the verified period starts now, not when it was sent.
  session.oneTimeCode = undefined;
  session.verifiedAt = shop.clock.now();
}
