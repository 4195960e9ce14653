/*
 * Tests sign-in, registration, session lifetime, password changes, PIN resets and the config route
 * by sending requests to a shop made afresh for each test. The helpers read the shared shop
 * variable when they are called, so a test may replace the shop halfway. Sessions are mostly
 * prepared through shop.control, which skips the login route, and then probed with changePassword
 * or refresh.
 */
import type { ConfigData, LoginData, RefreshData } from '@/foundation/records/session';
import type { Shop } from '../createShop.ts';
import { ACCOUNTS } from '../seed/accounts.ts';
import { OPENING_TIME, stillShop, visit, withToken } from '../testing/visit.ts';

const { complete, pin } = ACCOUNTS;
const newcomer = {
  firstName: 'Ada',
  lastName: 'Lane',
  email: 'ada@example.com',
  password: 'Garnet123',
  phone: '',
  dob: '',
  isCanadaResident: false,
};
const changeTo = (newPassword: string) => ({ newPassword, confirmPassword: newPassword });

let shop: Shop;
beforeEach(() => {
  shop = stillShop();
});

const logIn = (body: object) => withToken(shop).post<LoginData>('auth/login', body);
const refresh = (token: string) =>
  withToken(shop, token).post<RefreshData>('auth/refreshToken', {});
/**
 * A probe for the session: the default old password is wrong, so 400 means that the token was
 * accepted and the password check reached, 401 that the token was turned away. Pass the right old
 * password to make a real change.
 */
const changePassword = (token?: string, oldPassword = 'Wrong1234') =>
  withToken(shop, token).post('auth/changePassword', { oldPassword, ...changeTo('Garnet123') });

describe('signing in', () => {
  it('gives a guest a decodable token and no customer number', async () => {
    const { data, errorCode } = await logIn({ isGuestLogin: true });
    // The middle of the token's three parts holds the claims. Their exp is in seconds and
    // OPENING_TIME in milliseconds, hence the division; the token must outlast the opening by more
    // than five minutes.
    const claims = JSON.parse(Buffer.from(data.authToken.split('.')[1]!, 'base64url').toString());

    expect(errorCode).toBeNull();
    expect(data).not.toHaveProperty('customerNo');
    expect(claims.exp - OPENING_TIME / 1000).toBeGreaterThan(300);
  });

  it.each([
    ['an e-mail address in any case', 'Olivia@Example.com', complete.password, 200],
    ['a phone number and a PIN', pin.phone, pin.password, 200],
    ['a wrong password', complete.email, pin.password, 400],
    ['an unknown address', 'nobody@example.com', complete.password, 400],
  ])('with %s', async (_case, username, password, status) => {
    expect(await logIn({ username, password })).toMatchObject({
      status,
      message: expect.any(String),
    });
  });

  it('knows an Apple customer again without the e-mail address', async () => {
    const apple = { authProvider: 'Apple', externalId: 'a1', firstName: 'Ada', lastName: 'Lane' };
    const first = await logIn({ ...apple, email: newcomer.email });

    expect((await logIn({ ...apple, email: '' })).data.customerNo).toBe(first.data.customerNo);
    // An unknown id without an address offers nothing to find or register a customer by.
    expect((await logIn({ ...apple, externalId: 'a2', email: '' })).status).toBe(400);
  });

  it('registers an address once', async () => {
    const guest = visit(shop);

    expect((await guest.post<LoginData>('auth/register', newcomer)).data.customerNo).toBeTruthy();
    expect(await guest.post('auth/register', newcomer)).toMatchObject({
      status: 400,
      message: 'An account already exists for this email address.',
    });
  });
});

describe('a session', () => {
  it('is needed, and must be a real one', async () => {
    // Joins a customer's claims to a guest's signature. The pieces are genuine but do not belong
    // together, so the answer is 401; an intact guest token gets 403, because the session is valid
    // but not a customer's.
    const [header, , signature] = shop.control.signIn().authToken.split('.');
    const [, claims] = shop.control.signIn({ customer: 'complete' }).authToken.split('.');

    expect(await changePassword()).toMatchObject({ status: 401, errorCode: 'UNAUTHORIZED.401' });
    expect((await changePassword(`${header}.${claims}.${signature}`)).status).toBe(401);
    expect((await changePassword(shop.control.signIn().authToken)).status).toBe(403);
  });

  it.each([
    ['by time', () => shop.control.advanceClock({ days: 1 })],
    ['on command', () => shop.control.expireTokens()],
  ])('expires %s, and the old token refreshes it again and again', async (_how, expire) => {
    const { authToken } = shop.control.signIn({ customer: 'complete' });
    expire();

    expect((await changePassword(authToken)).status).toBe(401);
    // Both refreshes use the old token, one after the other, so the first must not use it up. The
    // 400s that follow show that each new token opens the session again.
    const [first, second] = [await refresh(authToken), await refresh(authToken)];
    expect((await changePassword(first.data.authToken)).status).toBe(400);
    expect((await changePassword(second.data.authToken)).status).toBe(400);
  });

  it('cannot be refreshed after signing out', async () => {
    const { authToken } = shop.control.signIn({ customer: 'complete' });
    await withToken(shop, authToken).get('auth/logout');

    expect((await refresh(authToken)).status).toBe(401);
  });

  it('survives a restart of the shop', async () => {
    const { authToken, customerNo } = shop.control.signIn({ customer: 'complete' });
    // A second shop plays the restarted one; it has to recognise the customer from a token that it
    // did not issue itself.
    shop = stillShop();

    expect((await refresh(authToken)).data.customerNo).toBe(customerNo);
  });

  it('ends on other devices when the password changes', async () => {
    const here = shop.control.signIn({ customer: 'complete' }).authToken;
    const there = shop.control.signIn({ customer: 'complete' }).authToken;
    await changePassword(here, complete.password);

    // The asking device keeps its session and can still refresh, while the other one gets 401.
    expect([(await refresh(here)).status, (await refresh(there)).status]).toEqual([200, 401]);
    expect((await logIn({ username: complete.email, password: 'Garnet123' })).status).toBe(200);
  });
});

it('resets a PIN once, through the link in the mail', async () => {
  const guest = visit(shop);
  await guest.post('auth/forgotPassword', { email: pin.email });
  const link = new URL(shop.control.mails()[0]!.link).searchParams;
  // Uses the address from the link unless the test names another.
  const reset = async (newPin: string, loginId = link.get('email')) => {
    const body = { token: link.get('Token'), loginId, isPin: true, ...changeTo(newPin) };
    return (await guest.post('auth/resetPassword', body)).status;
  };

  expect(link.get('isPin')).toBe('true');
  // The order counts: a PIN of three digits and a login id of another customer are refused without
  // spending the token, 1357 then succeeds, and 9999 fails because that success cleared the token.
  expect(await reset('135')).toBe(400);
  expect(await reset('1357', complete.email)).toBe(400);
  expect(await reset('1357')).toBe(200);
  expect(await reset('9999')).toBe(400);
  expect((await logIn({ username: pin.email, password: '1357' })).status).toBe(200);
});

it('tells of maintenance and updates without a token, but not without the API key', async () => {
  shop.control.setMaintenance({ on: true });
  shop.control.releaseVersion({ version: '9.0.0', mustUpdate: true });

  expect((await withToken(shop).get<ConfigData>('config')).data).toMatchObject({
    underMaintanance: true,
    versionConfig: { ipa: { currentVersion: '9.0.0', mustUpdate: true } },
  });
  // Injected directly, without the headers that the helpers add, so the API key is absent.
  expect((await shop.api.inject('/api/v1/config')).statusCode).toBe(403);
});
