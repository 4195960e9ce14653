/*
 * Runs sign-out and the storing of a sign-in against a simulated shop, then checks what is left on
 * the device, in the store and among the calls the shop received. A test usually opens the shop,
 * holds, drops or fails some calls to fix the order of events, and lets them go once the session
 * has changed. `signOut` resolves when the stored session is removed, while the guest sign-in goes
 * on behind it, so tests await `networkIdle` before they look at the final state.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import * as storage from '@/foundation/storage/accessors';
import { auctionCartSelection, bidHistorySelection } from '@/foundation/storage/selections';
import { note } from '@/platform/journal';
import { AuthenticationAction, LogoutUserAction } from '@/state/actions/authentication';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { DYCustomCodeAction } from '@/state/actions/personalisation';
import { ProductGetWishlistAPIAction } from '@/state/actions/product';
import { told } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { LOGIN, LOGOUT, REFRESH } from '@/testing/sessionCalls';
import { APIService } from '../api/APIService';
import { signOut } from './signOut';
import { readSession, readVisitorIds, storeValueInDataManager } from './storedSession';

const HOME = { path: '/api/v1/home' };
const CAMPAIGNS = { path: '*/choose' };
const FAST_BUY = { path: '/api/v1/placeorder/fastbuy' };
const order = { productId: '1', quantity: 1, isBuyAll: false, isStavio: false };

/**
 * Sorted, so that expectations don't depend on the order in which entries were written.
 */
const storedKeys = async () => [...(await AsyncStorage.getAllKeys())].sort();

/**
 * Adds to the signed-in session what different parts of the app store, so that a removal that
 * misses one entry shows up. The walkthrough flag is the one value here that has to outlive a
 * sign-out.
 */
async function rememberCustomer() {
  await storage.setIsWalkthrough(true);
  await storage.setUsernameLogin('olivia@example.com');
  await storage.setPasswordLogin('Sparkle123');
  await storage.setRecentSearch([{ suggestion: 'opal', link: 'opal' }]);
  await auctionCartSelection.set([]);
  await bidHistorySelection.set([]);
  await storage.setSocialAllDetails({ authProvider: 'Google', email: 'olivia@example.com' });
  await AsyncStorage.setItem('data', '{"orderNumber":"M1"}');
}

describe('signing out', () => {
  it('leaves nothing of the customer on the device, also without a connection', async () => {
    const { shop, networkIdle } = await openShop({ as: 'complete' });
    await rememberCustomer();
    // Drops the guest sign-in too. Otherwise the new guest's token would be among the stored keys
    // checked below.
    shop.dropCall({ path: '*' });

    await signOut();
    await networkIdle();

    expect(await storedKeys()).toEqual(['walkthrough']);
    // The key list covers AsyncStorage alone, so these values are also read through their
    // accessors.
    expect(await storage.getSocialAllDetails()).toBeUndefined();
    expect(await storage.getPasswordLogin()).toBeUndefined();
    expect(told('webView', 'clearCookies')).toHaveLength(1);
  });

  // Either setting alone is enough to keep the username.
  it.each([
    ['Remember Me', () => storage.setRememberMe('rememberMe')],
    ['the biometric sign-in', () => storage.setFingerPrintLogin('BiometricLoginEnable')],
  ])('keeps the username for %s, and no password', async (_, switchOn) => {
    const { networkIdle } = await openShop({ as: 'complete' });
    await rememberCustomer();
    await switchOn();

    await signOut();
    await networkIdle();

    expect(await storage.getUsernameLogin()).toBe('olivia@example.com');
    expect(await storage.getPasswordLogin()).toBeUndefined();
  });

  it('of a deleted account takes the credentials too, but not the new guest’s token', async () => {
    const { networkIdle } = await openShop({ as: 'complete' });
    await rememberCustomer();

    await signOut({ accountDeleted: true });
    await networkIdle();

    expect(await storage.getUsernameLogin()).toBeUndefined();
    expect(await storage.getPasswordLogin()).toBeUndefined();
    // The guest sign-in is chained to the end of the removal, so the removal can't take the token
    // that it stores.
    expect(await storage.getAuthToken()).toBeDefined();
  });

  it('of a deleted account keeps a late response from storing the visitor id again', async () => {
    const { shop, store, callReceived, networkIdle } = await openShop({ as: 'complete' });
    const visitor = { server: 'olivia', session: 'her-visit' };
    await storage.setDYidServer(visitor.server);
    // The response has to arrive after the removal. By then the request's id 'olivia' no longer
    // matches the stored one, which is gone, so `storeVisitorIds` writes nothing.
    shop.holdCall(CAMPAIGNS);
    void store.dispatch(DYCustomCodeAction({ type: 'OTHER', data: [], selectors: [], ...visitor }));
    await callReceived(CAMPAIGNS);

    await signOut({ accountDeleted: true });
    shop.releaseCalls();
    await networkIdle();
    expect(await readVisitorIds()).toEqual({});

    // A request that carried no id passes that check, so a new visitor can still be given one.
    await store.dispatch(DYCustomCodeAction({ type: 'OTHER', data: [], selectors: [] }));
    expect((await readVisitorIds()).server).toBeDefined();
  });

  it('tells the server as the customer, and sends nothing of his afterwards', async () => {
    const { shop, store, session, networkIdle } = await openShop({ as: 'complete' });
    await rememberCustomer();
    // The guest's token is then due for renewal as soon as it is issued, which is why REFRESH
    // comes between LOGIN and the home resources below.
    shop.setTokenLifetime({ seconds: 200 });

    // Dispatched before the sign-out and not awaited: a request made after it would wait at the
    // gate and go out as the guest.
    void store.dispatch(LogoutUserAction());
    await signOut();
    await store.dispatch(HomeResourcesAPIAction());
    await networkIdle();

    const [logout, ...later] = shop.receivedCalls();
    expect(logout).toMatchObject({
      ...LOGOUT,
      status: 200,
      headers: { authtoken: session?.authToken },
    });
    expect(later.slice(0, 3)).toMatchObject([LOGIN, REFRESH, { path: '/api/v1/home/resources' }]);
    const sent = later.flatMap(({ headers }) => Object.values(headers));
    const { authToken, cookie, webcookie, userId, customerNo, email } = session ?? {};
    for (const value of [authToken, cookie, webcookie, userId, customerNo, email, 'Sparkle123']) {
      expect(sent).not.toContain(value);
    }
  });

  it('holds requests until the guest is in, and lets no purchase cross', async () => {
    const { shop, callReceived } = await openShop({ as: 'complete' });
    // While this call is held the guest sign-in can't settle, so the gate stays closed.
    shop.holdCall(LOGIN);

    void signOut();
    const home = APIService.homeAPI();
    // A purchase is refused at once instead of waiting, because after the wait it would be sent as
    // the guest.
    await expect(APIService.fastBuyPlaceOrderAPI(order)).rejects.toMatchObject({ status: 8 });
    await callReceived(LOGIN);
    expect(shop.receivedCalls()).toHaveLength(1);

    shop.releaseCalls();
    await home;
    expect(shop.receivedCalls()).toMatchObject([
      LOGIN,
      { ...HOME, headers: { authtoken: await storage.getAuthToken() } },
    ]);
  });

  it('lets requests go on when the guest sign-in fails', async () => {
    const { shop } = await openShop({ as: 'complete' });
    // Only the first attempt fails. The gate opens when the guest sign-in settles, even with an
    // error, and a later LOGIN can get through.
    shop.dropCall({ ...LOGIN, times: 1 });

    await signOut();

    await expect(APIService.homeAPI()).resolves.toMatchObject({ status: 1 });
  });

  it('never replays the customer’s purchase as the guest', async () => {
    const { shop, callReceived, networkIdle } = await openShop({ as: 'complete' });
    shop.failCall({ ...FAST_BUY, status: 401 });
    shop.holdCall(FAST_BUY);
    const purchase = APIService.fastBuyPlaceOrderAPI(order);
    await callReceived(FAST_BUY);

    await signOut();
    // Makes sure that the guest is signed in before the 401 arrives, when a retry would have a
    // valid token to go out with. The purchase belongs to the former epoch, so it is neither
    // refreshed nor repeated.
    await APIService.homeAPI();
    shop.releaseCalls();

    await expect(purchase).rejects.toMatchObject({ status: 8 });
    await networkIdle();
    expect(shop.receivedCalls()).toMatchObject([FAST_BUY, LOGIN, HOME]);
  });

  it('lets no late response bring the customer back, to the store or to the phone', async () => {
    const { shop, store, session, callReceived, networkIdle } = await openShop({ as: 'complete' });
    const wishlist = { path: '/api/v1/wishlist/get' };
    shop.stubCall({ ...wishlist, message: 'Olivia’s wishlist' });
    shop.holdCall(wishlist);
    // Two late responses are prepared: the wishlist could reach the store, and the refreshed token
    // could reach the phone's storage.
    shop.holdCall(REFRESH);
    void store.dispatch(ProductGetWishlistAPIAction({ page: 0, pageSize: 20 }));
    await callReceived(wishlist);
    shop.expireTokens();
    // The outcome of this request doesn't matter; it is there to trigger the refresh. The catch
    // prevents an unhandled rejection.
    void APIService.homeAPI().catch(() => {});
    await callReceived(REFRESH);

    await signOut();
    await callReceived(LOGIN);
    shop.releaseCalls();
    await networkIdle();

    expect(JSON.stringify(store.getState())).not.toContain('Olivia');
    // The pattern is anchored, so a guest id that merely contains the customer's, such as 123 and
    // 12, still passes.
    expect(await readSession()).toMatchObject({
      customerNo: undefined,
      userId: expect.not.stringMatching(`^${session?.userId}$`),
    });
  });
});

describe('storing a sign-in', () => {
  it('keeps what the response lacks, except the customer number', async () => {
    const { session } = await openShop({ as: 'complete' });

    // Absent values are skipped, but a missing customer number removes the stored one, so that a
    // new token is never paired with the former customer's number.
    await storeValueInDataManager({ authToken: 'next', isPinLogin: false });

    expect(await readSession()).toMatchObject({
      authToken: 'next',
      webcookie: session?.webcookie,
      customerNo: undefined,
    });
    expect(await storage.getPhoneHomeNumber()).toBe(session?.phoneHome);
  });

  it('is never seen half done by a request', async () => {
    const { shop } = await openShop({ as: 'complete' });
    const { authToken, cookie, userId } = shop.signIn();
    // Delays the first write only; the inner call reaches the usual mock again. Without the queue
    // in `inTurn`, the read below would overtake this write and mix old and new values.
    jest.mocked(AsyncStorage.setItem).mockImplementationOnce(async (key, text) => {
      await new Promise((resume) => setImmediate(resume));
      await AsyncStorage.setItem(key, text);
    });

    void storeValueInDataManager({ authToken, cookie, userId });

    expect(await readSession()).toMatchObject({ authToken, cookie, userId, customerNo: undefined });
  });

  it('goes on past a write that fails', async () => {
    await openShop({ as: 'nobody' });
    // Absent identity values are not written, so the first write is the expiry time. It fails, and
    // the init time is still stored because the writes are settled independently.
    jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full.'));

    await storeValueInDataManager({ tokenExpiryTime: 2, tokenInitTime: 1 });

    expect(await storedKeys()).toEqual(['tokenInitTime']);
  });
});

// The two ways clear the guest's traces through separate code, `storeCustomerSignIn` and
// `signOut`, so both are run against the same expectations.
it.each(['in', 'out'])('signing %s leaves nothing of the shopper before', async (way) => {
  const { store, networkIdle } = await openShop();
  await storage.setguestEmail('ada@example.com');
  await AsyncStorage.setItem('addShippingAddressPaymentpage', '{"firstName":"Ada"}');
  note('engagement', 'identify', 'ada@example.com');

  const credentials = { username: 'olivia@example.com', password: 'Sparkle123' };
  await (way === 'in' ? store.dispatch(AuthenticationAction(credentials)) : signOut());
  await networkIdle();

  expect(await storage.getguestEmail()).toBeUndefined();
  expect(await storedKeys()).not.toContain('addShippingAddressPaymentpage');
  expect(told('engagement', 'identify')).toEqual([]);
});
