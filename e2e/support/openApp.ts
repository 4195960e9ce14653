import { randomBytes } from 'node:crypto';
import type { LoginData } from '@/foundation/records/session';
import type { StorageKey } from '@/foundation/storage/keys';
import { encrypt, SALT_LENGTH } from '../../app/foundation/storage/saltedCipher.ts';
import { localSettings } from '../../scripts/settings.ts';
import type { Control } from '../../shop/control/createControl.ts';
import type { AccountName } from '../../shop/seed/accounts.ts';
import { inBrowser, type Page } from './page.ts';

interface Options {
  /** A seeded customer. Without one the app signs in as a guest by itself. */
  as?: AccountName;
}

export type OpenApp = (address?: string, options?: Options) => Promise<void>;

type Stored = Partial<Record<StorageKey, string>>;

const passphrase = localSettings().MARVIX_STORAGE_PASSPHRASE ?? '';

const sealed = (value: unknown) =>
  value ? encrypt(JSON.stringify(value), passphrase, randomBytes(SALT_LENGTH)) : undefined;

/** What a sign-in leaves on the device. */
const storedSession = (session: LoginData): Stored => ({
  isLogin: 'true',
  authToken: sealed(session.authToken),
  cookiesValue: sealed(session.cookie),
  webcookiesValue: sealed(session.webcookie),
  userId: sealed(session.userId),
  customerNumber: sealed({ customerNumber: session.customerNo }),
  emailId: sealed(session.email),
  firstName: sealed(session.firstName),
  lastName: sealed(session.lastName),
  phoneHomeNumber: JSON.stringify(session.phoneHome),
  phoneBusinessNumber: JSON.stringify(session.phoneBusiness),
  isPinLogin: JSON.stringify(session.isPinLogin),
  isCanadaResident: JSON.stringify(session.isCanadaResident),
  tokenInitTime: JSON.stringify(session.tokenInitTime),
  expiryTimeToken: JSON.stringify(session.tokenExpiryTime),
});

/** What the device keeps of an earlier visit, by this customer if one is named. */
const storedVisit = (shop: Control, customer?: AccountName): Stored => ({
  walkthrough: 'true',
  ...(customer && storedSession(shop.signIn({ customer }))),
});

/** Written once, not at every load: a sign-out has to outlast a reload. */
async function store(page: Page, values: Stored) {
  const entries = Object.entries(values).filter(([, text]) => text !== undefined);
  if (!inBrowser(page)) return entries.forEach(([key, text]) => page.phone?.stored.set(key, text));
  await page.goto('/metadata.json');
  await page.evaluate(
    (all) => all.forEach(([key, text]) => localStorage.setItem(key, text)),
    entries,
  );
}

/** Opens the app past the walkthrough, at an address as a link would name it. */
export function appOpener(page: Page, shop: Control): OpenApp {
  return async (address = '/', { as } = {}) => {
    await store(page, storedVisit(shop, as));
    await page.goto(address);
  };
}
