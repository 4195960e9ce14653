import AsyncStorage from '@react-native-async-storage/async-storage';
import { getAuthToken, getCustomerNumber, getIsLogout } from '@/foundation/storage/accessors';
import {
  AuthenticationAction,
  LogoutUserAction,
  RegisterAuthenticationAction,
} from '@/state/actions/authentication';
import { customEvents, told } from '@/testing/journal';
import { openShop } from '@/testing/openShop';
import { messagesOnShow, recordActions } from '@/testing/recorders';
import { LOGIN } from '@/testing/sessionCalls';
import { ACCOUNTS } from '../../../shop/seed/accounts.ts';
import { signOut } from '../session/signOut';

const signInOf = (account: keyof typeof ACCOUNTS, password: string = ACCOUNTS[account].password) =>
  AuthenticationAction({ username: ACCOUNTS[account].email, password });

const joining = (email: string) =>
  RegisterAuthenticationAction({
    email,
    password: 'Sapphire1!',
    firstName: 'Ada',
    lastName: 'Stone',
    dob: '',
    phone: '',
    isCanadaResident: false,
  });

/** Stops the device's next write until the returned function is called. */
function holdNextWrite() {
  const setItem = jest.mocked(AsyncStorage.setItem);
  const write = setItem.getMockImplementation();
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  setItem.mockImplementationOnce((...entry) => released.then(() => write?.(...entry)));
  return release;
}

it('signs a guest in', async () => {
  const { store } = await openShop({ as: 'nobody' });

  await store.dispatch(AuthenticationAction());

  const { loginData, customerNo } = store.getState().AuthenticationReducer;
  expect(await getAuthToken()).toEqual(expect.any(String));
  expect(await getAuthToken()).toBe(loginData?.data.authToken);
  expect(customerNo).toBeNull();
});

it("stores a customer's session before the store hears of it", async () => {
  const { store, networkIdle } = await openShop();
  const { types } = recordActions(store);
  const finishWriting = holdNextWrite();

  const signingIn = store.dispatch(signInOf('complete'));
  await networkIdle();
  expect(types()).toEqual(['API_LOGIN_LOAD']);

  finishWriting();
  await signingIn;
  expect(await getCustomerNumber()).toEqual(expect.any(String));
  expect(store.getState().AuthenticationReducer).toMatchObject({
    onLoad: false,
    customerNo: await getCustomerNumber(),
  });
});

it('lets a newer sign-in wait for one that is being stored', async () => {
  const { store, networkIdle } = await openShop();
  const finishWriting = holdNextWrite();
  const first = store.dispatch(signInOf('complete'));
  await networkIdle();

  const second = store.dispatch(signInOf('empty'));
  finishWriting();

  expect(await first).toMatchObject({ kind: 'success' });
  expect(await second).toMatchObject({
    result: { data: { email: ACCOUNTS.empty.email, authToken: await getAuthToken() } },
  });
});

it('counts and tells a wrong password', async () => {
  const { store } = await openShop();

  const outcome = await store.dispatch(signInOf('complete', 'wrong'));

  const message = outcome.kind === 'refused' ? outcome.message : undefined;
  const report = { failed_message: message, request_id: expect.any(String) };
  expect(messagesOnShow()).toEqual([`snackbar: ${message}`]);
  expect(customEvents('login_failed')).toEqual([report]);
  expect(told('sessionRecording', 'logEvent')).toEqual([['login_failed', report]]);
});

describe("a guest sign-in behind a customer's", () => {
  it.each([
    ['sign-in', signInOf('complete')],
    ['registration', joining('ada@example.com')],
  ])('is not sent when the %s succeeds', async (_name, customer) => {
    const { store, shop, networkIdle } = await openShop();

    store.dispatch(customer);
    const guest = await store.dispatch(AuthenticationAction({}));
    await networkIdle();

    expect(guest.kind).toBe('dropped');
    expect(shop.receivedCalls()).toHaveLength(1);
    expect(await getCustomerNumber()).toEqual(expect.any(String));
  });

  it('is sent when that fails', async () => {
    const { store, shop } = await openShop({ as: 'nobody' });

    void store.dispatch(signInOf('complete', 'wrong'));
    const guest = await store.dispatch(AuthenticationAction({}));

    expect(guest.kind).toBe('success');
    expect(shop.receivedCalls(LOGIN).map(({ status }) => status)).toEqual([400, 200]);
  });
});

it("sends a guest sign-in again when the customer's that replaced it fails", async () => {
  const { store, shop, callReceived } = await openShop({ as: 'nobody' });
  shop.holdCall({ ...LOGIN, times: 1 });
  const guest = store.dispatch(AuthenticationAction({}));
  await callReceived(LOGIN);

  void store.dispatch(signInOf('complete', 'wrong'));

  expect(await guest).toMatchObject({ kind: 'success' });
  expect(await getAuthToken()).toEqual(expect.any(String));
});

it.each([
  ["a customer's", signInOf('complete')],
  ["another guest's", AuthenticationAction({})],
])('never stores a guest session that is answered after %s', async (_name, newer) => {
  const { store, shop, callReceived, networkIdle } = await openShop({ as: 'nobody' });
  shop.holdCall({ ...LOGIN, times: 1 });
  const guest = store.dispatch(AuthenticationAction({}));
  await callReceived(LOGIN);

  void store.dispatch(newer);
  // Whoever waited for the first session finds the newer one in its place.
  await guest;
  const token = store.getState().AuthenticationReducer.loginData?.data.authToken;
  shop.releaseCalls();
  await networkIdle();

  expect(token).toEqual(expect.any(String));
  expect(await getAuthToken()).toBe(token);
});

it("hears the back end's confirmation of a sign-out that has already happened here", async () => {
  const { store, networkIdle } = await openShop({ as: 'complete' });

  const confirmed = store.dispatch(LogoutUserAction());
  await signOut();

  expect(await confirmed).toMatchObject({ kind: 'success', result: true });
  await networkIdle();
  expect(await getIsLogout()).toBe(true);
});
