import { SECOND } from '../core/clock.ts';
import { refuse } from '../core/refusal.ts';
import { findCustomer } from '../model/customers.ts';
import { endSession, loginData, sessionsOf, startSession } from '../model/sessions.ts';
import type { ShopState } from '../model/state.ts';
import { ACCOUNTS, type AccountName } from '../seed/accounts.ts';

/** A seeded account's name, or any customer's e-mail address. */
export type CustomerName = AccountName | `${string}@${string}`;

export interface ForCustomer {
  customer: CustomerName;
}

export function namedCustomer(shop: ShopState, name: CustomerName) {
  const email = Object.hasOwn(ACCOUNTS, name) ? ACCOUNTS[name as AccountName].email : `${name}`;
  return findCustomer(shop, email) ?? refuse(`There is no customer "${name}".`);
}

/** Where a command's customer is optional, leaving it out means everybody, guests included. */
export function sessionCommands(shop: ShopState) {
  const optional = (name?: CustomerName) => name && namedCustomer(shop, name);

  return {
    /** A session as a sign-in would give it; without a customer, a guest's. */
    signIn({ customer, tokenSeconds }: Partial<ForCustomer> & { tokenSeconds?: number } = {}) {
      const lifetime = tokenSeconds === undefined ? undefined : tokenSeconds * SECOND;
      return loginData(shop, startSession(shop, optional(customer)), lifetime);
    },

    /** Of the tokens issued from now on. With 300 or less the client refreshes before each call. */
    setTokenLifetime({ seconds }: { seconds: number }) {
      shop.tokenLifetime = seconds * SECOND;
    },

    /** Calls are answered 401 until the token has been refreshed. */
    expireTokens({ customer }: Partial<ForCustomer> = {}) {
      for (const session of sessionsOf(shop, optional(customer))) session.generation += 1;
    },

    /** Calls are answered 401, and so is the refresh. */
    endSessions({ customer }: Partial<ForCustomer> = {}) {
      sessionsOf(shop, optional(customer)).forEach(endSession);
    },

    setMaintenance({ on }: { on: boolean }) {
      shop.underMaintenance = on;
    },

    releaseVersion({ version, mustUpdate = false }: { version: string; mustUpdate?: boolean }) {
      shop.storeVersion = { currentVersion: version, mustUpdate };
    },

    /** The account itself: a test may also change it. */
    customer: ({ customer }: ForCustomer) => namedCustomer(shop, customer),

    mails: () => shop.mails,
  };
}
