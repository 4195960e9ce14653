import { setCurrentCustomer } from '@/foundation/customer';
import { claimDrafts } from '@/foundation/drafts';
import type { LoginPayload } from '@/foundation/payloads/account';
import type { LoginData, RefreshData } from '@/foundation/records/session';
import * as storage from '@/foundation/storage/accessors';
import { lastOrder } from '@/foundation/storage/lastOrder';
import { ownMaxima } from '@/foundation/storage/ownMaxima';
import {
  removeDeletedAccountValues,
  removeGuestCheckoutValues,
  removeLocalValues,
  removeStoredValues,
} from '@/foundation/storage/removers';
import { auctionCartSelection, bidHistorySelection } from '@/foundation/storage/selections';
import { clearJournal } from '@/platform/journal';
import { reloadOtherTabs } from '@/platform/otherTabs';
import {
  credentialHeaders,
  disownCredentials,
  forgetUnwantedCredentials,
  keepCredentials,
} from './credentials';
import { gateOpen, isGateClosed, sessionEpoch } from './sessionGate';

/** The identity that a request is sent with. */
export interface Session extends Partial<RefreshData> {
  webcookie?: string;
  epoch: number;
  /** Identifies the sign-in that opened it: unchanged by a refresh, changed by a new sign-in. */
  opening: number;
}

interface VisitorIds {
  server?: string;
  session?: string;
}

export const hasEnded = ({ epoch }: Pick<Session, 'epoch'>) => epoch !== sessionEpoch();

let openings = 0;
let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * A session spans several storage entries. Reads and writes are serialised, so that no request
 * is sent with half of one session and half of the next.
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

/** Waits for a pending guest sign-in. Returns nothing if a sign-out happens meanwhile. */
export async function sessionPastGate(): Promise<Session | undefined> {
  const epoch = sessionEpoch();
  if (isGateClosed()) await gateOpen();
  return hasEnded({ epoch }) ? undefined : readSession();
}

/** The credentials that refresh this session, or nothing once it has been replaced. */
export const credentialsOf = (session: Session) =>
  inTurn(async () => ((await isStored(session)) ? credentialHeaders() : {}));

/** Stores the session of a sign-in response. Never fails; one failed write stops no other. */
export const storeValueInDataManager = (data: Partial<LoginData> | null | undefined) =>
  inTurn(async () => {
    if (data) await storeResponse(data);
  });

/**
 * Does nothing when another tab has signed in meanwhile: the cart there belongs to its session.
 * Never fails.
 */
export const storeGuestSignIn = (data: LoginData | null | undefined, formerToken?: string) =>
  inTurn(async () => {
    if (data && (await storage.getAuthToken()) === formerToken) await storeResponse(data);
  });

/** Stores a customer's session, and any credentials to keep, in one step. Never fails. */
export const storeCustomerSignIn = (data: LoginData, signIn?: LoginPayload) =>
  inTurn(async () => {
    clearJournal();
    await Promise.all([disownCredentials(), removeGuestCheckoutValues()]);
    await Promise.allSettled([storeResponse(data), storage.setIsLogin(true)]);
    if (signIn) await keepCredentials(signIn);
    setCurrentCustomer(data.customerNo);
    claimDrafts();
    reloadOtherTabs();
  });

/** Does nothing when the token that was refreshed is no longer the stored one. */
export const storeRefreshedValues = (refreshed: Session, data: Partial<RefreshData>) =>
  inTurn(async () => {
    if (await isStored(refreshed)) await storeIdentity(data);
  });

/** Never fails. */
export const forgetSession = ({ accountDeleted }: { accountDeleted: boolean }) =>
  inTurn(async () => {
    // If the removal fails, the next start must still find the customer signed out.
    await storage.setIsLogin(false).catch(() => {});
    await Promise.all([
      accountDeleted ? removeDeletedAccountValues() : removeLocalValues(),
      removeStoredValues(['webcookiesValue']),
      forgetUnwantedCredentials(),
      auctionCartSelection.remove(),
      bidHistorySelection.remove(),
      lastOrder.remove(),
      ownMaxima.remove(),
    ]);
    reloadOtherTabs();
  });

/** An iPhone's keychain outlives the app, so a new installation can find the former customer's. */
export const forgetStrayCredentials = () =>
  inTurn(async () => {
    if (!(await storage.getAuthToken())) await forgetUnwantedCredentials();
  });

/** The personalisation service's ids, read after a removal that a deleted account has started. */
export const readVisitorIds = () =>
  inTurn(async () => {
    const [server, session] = await Promise.all([
      storage.getDYidServer(),
      storage.getDYidSession(),
    ]);
    return { server, session };
  });

/** Does nothing if the id that the request carried has been removed or replaced since. */
export const storeVisitorIds = (sentAs: VisitorIds, { server, session }: VisitorIds) =>
  inTurn(async () => {
    if (sentAs.server && sentAs.server !== (await storage.getDYidServer())) return;
    if (server) await storage.setDYidServer(server);
    if (session) await storage.setDYidSession(session);
  });

const isStored = async (session: Session) =>
  !hasEnded(session) && (await storage.getAuthToken()) === session.authToken;

async function storeResponse(data: Partial<LoginData>) {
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
