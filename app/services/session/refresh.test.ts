/*
 * Checks how API calls renew an expiring or rejected session, and when a failed renewal ends it.
 * Each test opens a test shop, makes its tokens expire or its refresh fail, sends requests through
 * `APIService` or `Method`, and then compares the calls received with the stored session. The
 * later tests hold a response back while another sign-in takes place, so the order of holding,
 * waiting and releasing matters in them. A spy on the navigation, cleared before each test, shows
 * whether the shopper was sent to the sign-in page.
 */
import { navigationService } from '@/foundation/navigation/navigationService';
import * as storage from '@/foundation/storage/accessors';
import { AuthenticationAction } from '@/state/actions/authentication';
import { toldInOrder } from '@/testing/journal';
import { openShop, until, type OpenedShop } from '@/testing/openShop';
import { LOGIN, REFRESH, REMOTE_LOG } from '@/testing/sessionCalls';
import { ACCOUNTS } from '../../../shop/seed/accounts.ts';
import { APIService } from '../api/APIService';
import { Method } from '../http/Method';

const HOME = { path: '/api/v1/home' };
/**
 * The token is still accepted, but so near its end that a request refreshes it first. Without this
 * option the refresh has to be provoked by a 401.
 */
const SHORT = { tokenSeconds: 200 };

const navigate = jest.spyOn(navigationService, 'navigate');
beforeEach(() => navigate.mockClear());

/**
 * Shortens each call to the last part of its path and its status: '/api/v1/home' answered with 200
 * becomes 'home 200'.
 */
const traffic = (shop: OpenedShop['shop']) =>
  shop
    .receivedCalls({ path: '/api/*' })
    .map(({ path, status }) => `${path.split('/').at(-1)} ${status}`);

describe('a token that is about to expire', () => {
  it('is refreshed once for three requests, which all leave with the new one', async () => {
    const { shop, session } = await openShop({ as: 'complete', ...SHORT });

    await Promise.all([APIService.homeAPI(), APIService.homeAPI(), APIService.homeAPI()]);

    const token = await storage.getAuthToken();
    const sent = shop.receivedCalls(HOME).map(({ headers }) => headers);
    // The order matters here: the refresh comes first, so no request has left with the old token.
    expect(traffic(shop)).toEqual(['refreshToken 200', 'home 200', 'home 200', 'home 200']);
    expect(token).not.toBe(session?.authToken);
    expect(sent).toMatchObject(Array(3).fill({ authtoken: token, authorization: token }));
    // Sharing one refresh must not make the three requests share an id.
    expect(new Set(sent.map((headers) => headers['x-request-id'])).size).toBe(3);
  });

  it('is replaced together with the cookie and the ids', async () => {
    const { shop } = await openShop({ as: 'complete', ...SHORT });
    const data = { authToken: 't', cookie: 'c', userId: 'u', customerNo: 'n' };
    shop.stubCall({ ...REFRESH, data });
    shop.stubCall(HOME);

    await APIService.homeAPI();

    expect(shop.receivedCalls(HOME)[0]?.headers).toMatchObject({
      authtoken: 't',
      cookie: 'c',
      mobilecookie: 'c',
      userid: 'u',
      customerno: 'n',
    });
  });

  // The number covers the refresh ahead of the call as well as the one after its 401. So 2 means
  // that both took place, and 0 that a sign-in or sign-out causes neither.
  it.each([
    ['/api/v1/auth/login', 0],
    ['api/v1/auth/register', 1],
    ['/api/v1/auth/changePassword', 1],
    ['api/v1/auth/logout', 0],
    ['api/v1/auth/forgotPassword', 1],
    ['api/v1/auth/resetPassword', 2],
  ])('before %s and its 401 causes %i refreshes', async (path, refreshes) => {
    const { shop, networkIdle } = await openShop(SHORT);
    shop.failCall({ path, status: 401 });

    await expect(Method.dataPost(path, {})).rejects.toMatchObject({ status: 8 });
    // Also counts a refresh that the rejected call did not wait for.
    await networkIdle();

    expect(shop.receivedCalls(REFRESH)).toHaveLength(refreshes);
  });
});

describe('an authorisation failure', () => {
  it('is refreshed and replayed, once for three requests', async () => {
    const { shop } = await openShop({ as: 'complete' });
    // The phone can't tell that its token is no longer accepted, so all three requests leave and
    // get a 401 before anything is refreshed.
    shop.expireTokens();

    await Promise.all([APIService.homeAPI(), APIService.homeAPI(), APIService.homeAPI()]);

    // Sorted, because the order in which parallel calls arrive is not part of the rule.
    expect(traffic(shop).sort()).toEqual([
      ...Array(3).fill('home 200'),
      ...Array(3).fill('home 401'),
      'refreshToken 200',
    ]);
  });

  it('that comes after the refresh is replayed without another', async () => {
    const { shop, callReceived } = await openShop();
    shop.expireTokens();
    // Holds the first home call only. The second one gets its 401, refreshes and is replayed, all
    // while the first is still waiting.
    shop.holdCall({ ...HOME, times: 1 });
    const slow = APIService.homeAPI();
    await callReceived(HOME);
    await APIService.homeAPI();

    // The slow call now learns of its 401 when the newer token is already stored, so it needs a
    // replay but no second refresh.
    shop.releaseCalls();

    await expect(slow).resolves.toMatchObject({ status: 1 });
    expect(shop.receivedCalls(REFRESH)).toHaveLength(1);
  });

  // A 401 counts by itself, a 403 only with the matching code, and a 200 not even with it. The
  // failure stays in force for the replay too, so the first two rows also show that a request is
  // replayed once and not in a loop.
  it.each([
    [401, undefined, ['home 401', 'refreshToken 200', 'home 401']],
    [403, 'UNAUTHORIZED.401', ['home 403', 'refreshToken 200', 'home 403']],
    [403, 'FORBIDDEN', ['home 403']],
    [200, 'UNAUTHORIZED.401', ['home 200']],
  ])('of HTTP %i with the code %s leads to %j', async (status, errorCode, expected) => {
    const { shop } = await openShop({ as: 'complete' });
    shop.failCall({ ...HOME, status, errorCode });

    await Promise.allSettled([APIService.homeAPI()]);

    expect(traffic(shop)).toEqual(expected);
    // A replay that fails after an accepted refresh does not sign the customer out.
    expect(await storage.getIsLogin()).toBe(true);
  });

  it('replays a request that has headers of its own with the new token', async () => {
    const { shop } = await openShop({ as: 'complete' });
    const address = { path: '/api/v1/address' };
    shop.stubCall(address);
    // Fails the first attempt only, so the replay gets the stubbed answer.
    shop.failCall({ ...address, status: 401, times: 1 });

    await APIService.deleteAddress('a1');

    const [, replay] = shop.receivedCalls(address);
    expect(replay).toMatchObject({
      body: { addressId: 'a1' },
      headers: { authtoken: await storage.getAuthToken() },
    });
    // The replay keeps the body and takes the new token, but must not carry this header.
    expect(replay?.headers['x-api-key']).toBeUndefined();
  });

  it('is what starts the refresh of a token that cannot be decoded', async () => {
    const { shop, session } = await openShop();
    // No expiry can be read from such a token, so the request leaves with it and the 401 is the
    // first sign of trouble.
    await storage.setAuthToken('garbled');
    // Answers with the session the phone started with, whose token the shop still accepts.
    shop.stubCall({ ...REFRESH, data: session });

    await APIService.homeAPI();

    expect(traffic(shop)).toEqual(['home 401', 'refreshToken 200', 'home 200']);
  });

  it('gets a phone without any token a guest session, not the sign-in page', async () => {
    const { shop } = await openShop({ as: 'nobody' });

    await APIService.homeAPI();

    // With no session to renew, the 401 leads to a guest sign-in in place of a refresh, and the
    // request is then replayed.
    expect(traffic(shop)).toEqual(['home 401', 'login 200', 'home 200']);
    expect(navigate).not.toHaveBeenCalled();
  });
});

describe('remembered credentials', () => {
  const password = { username: 'olivia@example.com', password: 'Sparkle123' };
  const social = { authprovider: 'Google', email: 'o@example.org', externalid: 'g1' };

  // The password and the social identity are both stored in every row, so only the recorded status
  // and the login flag decide. A guest sends neither, even with 'SocialLogin' recorded, because
  // `credentialHeaders` looks at the login flag first.
  it.each([
    ['complete', 'normalLogin', password],
    ['complete', 'SocialLogin', social],
    ['complete', undefined, {}],
    ['guest', 'SocialLogin', {}],
  ] as const)('go with the refresh of %s after a %s as %j', async (as, status, expected) => {
    const { shop } = await openShop({ as, ...SHORT });
    await storage.setUsernameLogin(password.username);
    await storage.setPasswordLogin(password.password);
    await storage.setIsSocialLoginUser(status);
    await storage.setSocialAllDetails({
      firstName: 'O',
      lastName: 'B',
      isGuestCartAvailable: false,
      authProvider: 'Google',
      email: social.email,
      externalId: 'g1',
    });

    await APIService.homeAPI();

    const [refresh] = shop.receivedCalls(REFRESH);
    // Besides the five credential headers, this lets 'authorization' and 'webcookie' through the
    // filter, so the comparison fails if the refresh sends either.
    const optional = [...Object.keys({ ...password, ...social }), 'authorization', 'webcookie'];
    const sent = Object.entries(refresh?.headers ?? {}).filter(([name]) => optional.includes(name));
    expect(Object.fromEntries(sent)).toEqual(expected);
    expect(refresh?.body).toEqual({});
  });
});

describe('a refused refresh', () => {
  // The last column is how many requests reach the shop before the refusal: none if the refresh
  // comes first, and all three if their 401 causes it.
  it.each([
    ['before the requests', SHORT, 0],
    ['after their 401', {}, 3],
  ])('%s ends in one sign-out and sends nothing as the guest', async (_when, token, sent) => {
    const { shop, networkIdle } = await openShop({ as: 'complete', ...token });
    shop.endSessions();

    const changes = ['1', '2', '3'].map((productCode) =>
      APIService.productAddToWishlistAPI({ productCode }),
    );

    expect(await Promise.allSettled(changes)).toMatchObject(
      Array(3).fill({ reason: { status: 8 } }),
    );
    await networkIdle();
    // A change repeated with the guest's session would appear here as a further 'add' line. The
    // one 'login 200' is the guest sign-in that follows the sign-out.
    expect(traffic(shop).sort()).toEqual([
      ...Array(sent).fill('add 401'),
      'login 200',
      'logs 200',
      'refreshToken 401',
    ]);
    expect(shop.receivedCalls(LOGIN)[0]?.body).toEqual({ isGuestLogin: true });
    expect(shop.receivedCalls(REMOTE_LOG)[0]?.body).toEqual({
      Error: 'On Refresh Token API line no 277',
      Email: ACCOUNTS.complete.email,
    });
    // The log call still has a cookie, although the customer's session is being ended.
    expect(shop.receivedCalls(REMOTE_LOG)[0]?.headers.cookie).toBeTruthy();
    expect(navigate.mock.calls).toEqual([['Login', { sessionEnded: 'customer' }]]);
    expect(toldInOrder('social')).toEqual([['signOutOfFacebook']]);
    expect(await storage.getCustomerNumber()).toBeUndefined();
    // The sign-out leaves a working guest session behind, so later requests succeed.
    await expect(APIService.homeAPI()).resolves.toMatchObject({ status: 1 });
  });

  it.each([
    ['of HTTP 400', 400, SHORT],
    ['of HTTP 403', 403, SHORT],
    ['of HTTP 500', 500, SHORT],
    ['that brings no new token in place of a rejected one', 200, {}],
  ])('is also one %s', async (_name, status, token) => {
    const { shop } = await openShop({ as: 'complete', ...token });
    // Only the last row needs its token rejected, since the others refresh ahead of the request.
    // With the old token refused and no new one in the answer, nothing is left to go on with.
    if (token !== SHORT) shop.expireTokens();
    shop.stubCall({ ...REFRESH, status, data: null });

    await expect(APIService.homeAPI()).rejects.toMatchObject({ status: 8 });

    expect(navigate).toHaveBeenCalledTimes(1);
  });

  // None of these answers says that the session is over, and the old token has not run out yet.
  // Even a 200 without data is harmless here, unlike after a 401 in the test above.
  it.each([200, 204, 429, 502, 503, 504, 'a lost connection'] as const)(
    'is not %s: the customer goes on with the old token',
    async (status) => {
      const { shop, session } = await openShop({ as: 'complete', ...SHORT });
      if (typeof status === 'number') shop.stubCall({ ...REFRESH, status, data: null });
      else shop.dropCall(REFRESH);

      await expect(APIService.homeAPI()).resolves.toMatchObject({ status: 1 });

      expect(await storage.getAuthToken()).toBe(session?.authToken);
      expect(await storage.getIsLogin()).toBe(true);
      expect(navigate).not.toHaveBeenCalled();
    },
  );
});

it.each(['api/v1/auth/register', 'api/v1/auth/forgotPassword'])(
  'a guest whose session has ended stays on the page, and a second try at %s is heard',
  async (path) => {
    const { shop, networkIdle } = await openShop();
    shop.endSessions();

    // The first try meets the ended session and gets a 401. The second must get past that with a
    // new guest session, so that the endpoint itself answers the empty body with a 400.
    for (const status of [401, 400]) {
      await Promise.allSettled([Method.dataPost(path, {})]);
      await networkIdle();
      expect(shop.receivedCalls({ path: `/${path}` }).at(-1)?.status).toBe(status);
    }
    expect(navigate).not.toHaveBeenCalled();
  },
);

it.each(['accepted', 'refused'])(
  'ignores a refresh that is %s after a newer sign-in',
  async (outcome) => {
    const { shop, store, callReceived, networkIdle } = await openShop(SHORT);
    // Ends the sessions before the sign-in below, so that the customer's new one stays valid and
    // only the held refresh is refused.
    if (outcome === 'refused') shop.endSessions();
    shop.holdCall(REFRESH);
    const home = APIService.homeAPI();
    await callReceived(REFRESH);
    const { email, password } = ACCOUNTS.complete;
    await store.dispatch(AuthenticationAction({ username: email, password }));
    // Read while the refresh is still held, so this is the token from the sign-in. Neither a late
    // success nor a late refusal may replace it.
    const token = await storage.getAuthToken();

    shop.releaseCalls();
    await home;
    await networkIdle();

    expect(await storage.getAuthToken()).toBe(token);
    expect(navigate).not.toHaveBeenCalled();
  },
);

describe('a guest whose refresh is refused', () => {
  // The last column counts the sign-in calls. If the shopper's own succeeds, the home request uses
  // that session and 1 is enough. If it fails, a guest sign-in has to follow, which makes 2.
  it.each([
    ['succeeds', ACCOUNTS.complete.password, 'success', 1],
    ['fails', 'wrong', 'refused', 2],
  ])('keeps a sign-in under way, which %s', async (_name, password, kind, signIns) => {
    const { shop, store, callReceived, networkIdle } = await openShop();
    shop.endSessions();
    shop.holdCall({ ...LOGIN, times: 1 });
    const username = ACCOUNTS.complete.email;
    const signingIn = store.dispatch(AuthenticationAction({ username, password }));
    await callReceived(LOGIN);
    // Turns a rejection into a value, because nothing awaits this promise until the end of the
    // test.
    const home = APIService.homeAPI().catch((rejection: unknown) => rejection);
    // The sign-in is released only after the refresh has been refused, so the refusal always meets
    // a sign-in that is still under way.
    await until('the refusal', () => shop.receivedCalls(REFRESH)[0]?.status === 401);

    shop.releaseCalls();
    await networkIdle();

    expect(await signingIn).toMatchObject({ kind });
    expect(await home).toMatchObject({ status: 1 });
    expect(shop.receivedCalls(LOGIN)).toHaveLength(signIns);
    expect(navigate).not.toHaveBeenCalled();
  });

  it('is sent to the sign-in page once, and gets further sessions quietly', async () => {
    const { shop, networkIdle } = await openShop();
    shop.endSessions();
    await expect(APIService.homeAPI()).rejects.toMatchObject({ status: 8 });
    await networkIdle();
    // The guest has already been sent to the sign-in page once, so this second ending must be
    // repaired without another visit and without failing the request.
    shop.endSessions();

    await expect(APIService.homeAPI()).resolves.toMatchObject({ status: 1 });

    expect(navigate.mock.calls).toEqual([['Login', { sessionEnded: 'guest' }]]);
  });

  it('is signed out again after becoming a customer', async () => {
    const { shop, store, networkIdle } = await openShop();
    const { email: username, password } = ACCOUNTS.complete;
    // Stays in force for the whole test, so the refresh is refused to the guest and later to the
    // customer.
    shop.failCall({ ...REFRESH, status: 401 });
    shop.expireTokens();
    await expect(APIService.homeAPI()).rejects.toMatchObject({ status: 8 });
    await networkIdle();
    await store.dispatch(AuthenticationAction({ username, password }));
    shop.expireTokens();

    await expect(APIService.homeAPI()).rejects.toMatchObject({ status: 8 });

    // One visit for the guest and one for the customer: the first must not use up the second,
    // since the customer has to learn of the sign-out.
    expect(navigate).toHaveBeenCalledTimes(2);
    expect(await storage.getIsLogin()).toBeUndefined();
  });
});

it('never replays a guest’s order as the customer who has signed in meanwhile', async () => {
  const { shop, store, callReceived } = await openShop();
  const placeOrder = { path: '/api/v1/placeorder' };
  shop.failCall({ ...placeOrder, status: 401 });
  // Holds the 401 back until the customer has signed in. A replay at that point would place the
  // guest's order with the customer's session.
  shop.holdCall(placeOrder);
  const order = APIService.cartPlaceOrderAPI({ cartType: 'Regular', orderType: 'CREDIT_CARD' });
  await callReceived(placeOrder);
  const { email, password } = ACCOUNTS.complete;
  await store.dispatch(AuthenticationAction({ username: email, password }));

  shop.releaseCalls();

  await expect(order).rejects.toMatchObject({ status: 8 });
  // A single entry proves that there was no replay, and its missing customer number that the order
  // left as the guest's.
  expect(shop.receivedCalls(placeOrder).map(({ headers }) => headers.customerno)).toEqual([
    undefined,
  ]);
});
