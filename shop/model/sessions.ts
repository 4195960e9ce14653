/*
 * Issues signed tokens and turns them back into sessions. `loginData` signs claims that name a
 * session, its generation and, for a customer, the email; when the token comes back, `lookUp`
 * checks the signature, takes the session from the shop's map or rebuilds it from the claims, and
 * works out whether the token has expired. The callers differ in strictness: `findSession` ignores
 * expiry, while `sessionOf` refuses an expired token unless told otherwise.
 */
import { createHmac } from 'node:crypto';
import type { LoginData } from '@/foundation/records/session';
import { SECOND } from '../core/clock.ts';
import { refuse } from '../core/refusal.ts';
import { createGuest, findCustomer, isCustomer, isPin, type Shopper } from './customers.ts';
import type { ShopState } from './state.ts';

export interface Session {
  id: string;
  shopper: Shopper;
  /** Tokens of an earlier generation count as expired. */
  generation: number;
  hasEnded: boolean;
  oneTimeCode?: { code: string; sentAt: number };
  /** When a one-time code was last entered correctly. */
  verifiedAt?: number;
}

interface Claims {
  sid: string;
  /** Makes every token a different one. */
  jti: string;
  generation: number;
  email?: string;
  iat: number;
  exp: number;
}

const encoded = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

const signature = (shop: ShopState, content: string) =>
  createHmac('sha256', shop.settings.apiKey).update(content).digest('base64url');

/**
 * Undefined when the third part is not the HMAC of the first two, as for a token that has no third
 * part. The content is parsed after this check, so `JSON.parse` sees nothing that the shop's key
 * has not signed.
 */
function claimsOf(shop: ShopState, token: string): Claims | undefined {
  const [header, claims = '', signed] = token.replace(/^Bearer /, '').split('.');
  if (signed !== signature(shop, `${header}.${claims}`)) return undefined;
  return JSON.parse(Buffer.from(claims, 'base64url').toString());
}

function openSession(shop: ShopState, id: string, shopper?: Shopper) {
  const session: Session = {
    id,
    shopper: shopper ?? createGuest(shop, `guest-${id}`),
    generation: 0,
    hasEnded: false,
  };
  shop.sessions.set(id, session);
  return session;
}

/** Without a shopper, for a new guest. */
export const startSession = (shop: ShopState, shopper?: Shopper) =>
  openSession(shop, `${shop.clock.now().toString(36)}-${shop.nextId('session')}`, shopper);

/** A restarted shop honours its earlier tokens, so that a developer's browser stays signed in. */
function resumeSession(shop: ShopState, { sid, email }: Claims) {
  // A guest's email is undefined and `JSON.stringify` leaves it out, so its absence marks a
  // guest's token. A customer who can no longer be found gets no session.
  if (email === undefined) return openSession(shop, sid);
  const customer = findCustomer(shop, email);
  return customer && openSession(shop, sid, customer);
}

function lookUp(shop: ShopState, token = '') {
  const claims = claimsOf(shop, token);
  // An ended session is still in the map, so it is found here and turned away below instead of
  // being rebuilt from its claims.
  const session = claims && (shop.sessions.get(claims.sid) ?? resumeSession(shop, claims));
  if (!claims || !session || session.hasEnded) return undefined;
  // Claims count in seconds, the clock in milliseconds. A token whose expiry equals the present
  // moment has already expired.
  const isExpired =
    claims.exp * SECOND <= shop.clock.now() || claims.generation < session.generation;
  return { session, isExpired };
}

export const findSession = (shop: ShopState, token?: string) => lookUp(shop, token)?.session;

export function sessionOf(shop: ShopState, token?: string, { mayBeExpired = false } = {}) {
  const found = lookUp(shop, token) ?? refuse('Your session has ended.', 401);
  if (found.isExpired && !mayBeExpired) refuse('Your session has expired.', 401);
  return found.session;
}

export const sessionsOf = (shop: ShopState, shopper?: Shopper) =>
  [...shop.sessions.values()].filter((session) => !shopper || session.shopper === shopper);

export function endSession(session: Session) {
  // Flagged, not deleted: with its id gone from the map, `lookUp` would resume the session from
  // any token that still names it.
  session.hasEnded = true;
}

/** A new token, with everything else that the client stores of a session. */
export function loginData(
  shop: ShopState,
  { id, shopper, generation }: Session,
  lifetime = shop.tokenLifetime,
): LoginData {
  // One reading serves both times. Rounding down can end a token up to a second early: issued at
  // 10,900 ms for 2,000 ms, it gets `iat` 10 and `exp` 12, so it expires at 12,000 ms.
  const issued = shop.clock.now();
  const claims: Claims = {
    sid: id,
    jti: shop.nextId('token'),
    generation,
    email: isCustomer(shopper) ? shopper.email : undefined,
    iat: Math.floor(issued / SECOND),
    exp: Math.floor((issued + lifetime) / SECOND),
  };
  const content = `${encoded({ alg: 'HS256', typ: 'JWT' })}.${encoded(claims)}`;
  return {
    authToken: `${content}.${signature(shop, content)}`,
    cookie: `sid=${id}`,
    webcookie: `websid=${id}`,
    userId: shopper.userId,
    tokenInitTime: claims.iat,
    tokenExpiryTime: claims.exp,
    ...(isCustomer(shopper) && {
      customerNo: shopper.customerNo,
      email: shopper.email,
      firstName: shopper.firstName,
      lastName: shopper.lastName,
      phoneHome: shopper.phone,
      isPinLogin: isPin(shopper.password ?? ''),
      isCanadaResident: shopper.isCanadaResident,
    }),
  };
}
