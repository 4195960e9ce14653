import type { LoginPayload } from '@/foundation/payloads/account';
import type { LoginData, RefreshData } from '@/foundation/records/session';
import * as storage from '@/foundation/storage/accessors';
import {
  removeDeletedAccountValues,
  removeLocalValues,
  removeStoredValues,
} from '@/foundation/storage/removers';
import { auctionCartSelection, bidHistorySelection } from '@/foundation/storage/selections';
import { credentialHeaders, disownCredentials, keepCredentials } from './credentials';
import { gateOpen, isGateClosed, sessionEpoch } from './sessionGate';

/** Who a request is sent as. */
export interface Session extends Partial<RefreshData> {
  webcookie?: string;
  epoch: number;
  /** Which sign-in opened it. A refresh keeps this, a guest's becoming a customer does not. */
  opening: number;
}

export const hasEnded = ({ epoch }: Pick<Session, 'epoch'>) => epoch !== sessionEpoch();

let openings = 0;
let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * A session is several entries. Readers and writers take turns in the order they ask, so that no
 * request leaves with half of one session and half of the next.
 */
function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => {});
  return turn;
}

export function readSession(): Promise<Session> {
  const epoch = sessionEpoch();
  return inTurn(async () => {
    const [cookie, webcookie, authToken, userId, customerNo] = await Promise.all([
      storage.getCookiesValue(),
      storage.getWebCookiesValue(),
      storage.getAuthToken(),
      storage.getUserId(),
      storage.getCustomerNumber(),
    ]);
    return { epoch, opening: openings, cookie, webcookie, authToken, userId, customerNo };
  });
}

/** Waits for the guest sign-in, if one is due. Nothing when a sign-out comes in between. */
export async function sessionPastGate(): Promise<Session | undefined> {
  const epoch = sessionEpoch();
  if (isGateClosed()) await gateOpen();
  return hasEnded({ epoch }) ? undefined : readSession();
}

/** What renews this very session: nothing once another has taken its place. */
export const credentialsOf = (session: Session) =>
  inTurn(async () => ((await isStored(session)) ? credentialHeaders() : {}));

/** Keeps the session of a sign-in answer. Never fails, and a failed write stops no other. */
export const storeValueInDataManager = (data: Partial<LoginData> | null | undefined) =>
  inTurn(async () => {
    if (data) await storeAnswer(data);
  });

/** Keeps a customer's session and what it was opened with, both in one turn. Never fails. */
export const storeCustomerSignIn = (data: LoginData, signIn: LoginPayload) =>
  inTurn(async () => {
    await disownCredentials();
    await Promise.allSettled([storeAnswer(data), storage.setIsLogin(true)]);
    await keepCredentials(signIn);
  });

/** Does nothing when the token that was refreshed is no longer the stored one. */
export const storeRefreshedValues = (refreshed: Session, data: Partial<RefreshData>) =>
  inTurn(async () => {
    if (await isStored(refreshed)) await storeIdentity(data);
  });

/** Never fails. */
export const forgetSession = ({ accountDeleted }: { accountDeleted: boolean }) =>
  inTurn(async () => {
    // Should the removal fail, the next start must still find the customer signed out.
    await storage.setIsLogin(false).catch(() => {});
    await Promise.all([
      accountDeleted ? removeDeletedAccountValues() : removeLocalValues(),
      removeStoredValues(['webcookiesValue']),
      auctionCartSelection.remove(),
      bidHistorySelection.remove(),
    ]);
  });

const isStored = async (session: Session) =>
  !hasEnded(session) && (await storage.getAuthToken()) === session.authToken;

async function storeAnswer(data: Partial<LoginData>) {
  openings += 1;
  await Promise.allSettled([
    storeIdentity(data),
    data.customerNo ? undefined : removeStoredValues(['customerNumber']),
    storePresent(storage.setWebCookiesValue, data.webcookie),
    storePresent(storage.setEmailId, data.email),
    storePresent(storage.setPhoneHomeNumber, data.phoneHome),
    storePresent(storage.setPhoneBusinessNumber, data.phoneBusiness),
    storePresent(storage.setFirstName, data.firstName),
    storePresent(storage.setLastName, data.lastName),
    storePresent(storage.setIsPinLogin, data.isPinLogin),
    storePresent(storage.setIsCanadaResident, data.isCanadaResident),
    storePresent(storage.setExpiryTimeOfToken, data.tokenExpiryTime),
    storePresent(storage.setInitTimeOfToken, data.tokenInitTime),
  ]);
}

// These four setters skip an absent value by themselves.
const storeIdentity = ({ authToken, cookie, userId, customerNo }: Partial<RefreshData>) =>
  Promise.all([
    storage.setAuthToken(authToken),
    storage.setCookiesValue(cookie),
    storage.setUserId(userId),
    storage.setCustomerNumber(customerNo),
  ]);

const storePresent = <Value>(set: (value: Value) => Promise<void>, value?: Value | null) =>
  value === undefined || value === null ? undefined : set(value);
