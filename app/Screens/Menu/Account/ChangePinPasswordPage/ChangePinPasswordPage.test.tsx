/*
 * Runs the change of a password or PIN through the whole app against a simulated shop. The tests
 * fill in the form as a customer would, then check the request body, the messages and the pages
 * left open. A confirmed change must end signed out at the home tabs, while a refused or
 * unconfirmed one keeps the page open unless the session has ended. Several tests hold or lose the
 * response, to cover a page that was left and a result that nobody knows.
 */
import { screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { getIsLogin } from '@/foundation/storage/accessors';
import { ChangePinPasswordAction } from '@/state/actions/authentication';
import { goTo, openApp, openPages, renderApp } from '@/testing/openApp';
import { type OpenedShop, openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { LOGOUT, REMOTE_LOG } from '@/testing/sessionCalls';
import { fillIn, press } from '@/testing/shopper';

const CHANGE = { path: '/api/v1/auth/changePassword' };

const openPage = () => openApp({ as: 'complete', at: ['ChangePinPassword'] });

/**
 * `confirmation` repeats `next` unless given, so only a test of a mismatch has to pass it.
 */
async function change(existing = 'Sparkle123', next = 'Sapphire9', confirmation = next) {
  await fillIn({
    'Existing Password / PIN': existing,
    'New Password': next,
    'Confirm Password': confirmation,
  });
  await press('Change Password');
}

/**
 * Sign-out is not awaited by the page, so this first waits for the stack to shrink to one entry
 * and for the network to rest. Only then does it mean something that no logout or log call was
 * sent.
 */
async function expectSignedOutAtHome({ shop, networkIdle }: OpenedShop) {
  await until('the tabs alone', () => openPages()?.length === 1);
  await networkIdle();
  expect(openPages()).toEqual(['DrawerNavigation']);
  expect(await getIsLogin()).not.toBe(true);
  expect([...shop.receivedCalls(LOGOUT), ...shop.receivedCalls(REMOTE_LOG)]).toEqual([]);
}

it('changes a PIN when the existing secret is one', async () => {
  const opened = await openApp({ as: 'pin', at: ['ChangePin'] });
  // "2468" has four digits and switches the form to PIN mode. The password hints are then gone,
  // and the five digits of "13579" break the limit of four.
  await fillIn({ 'Existing Password / PIN': '2468', 'New Pin': '13579', 'Confirm Pin': '1357' });
  expect(screen.queryByText('1 Number')).toBeNull();
  expect(screen.getByText('At most 4 digits')).toBeOnTheScreen();

  // A fifth digit makes the existing secret a password again. The new value "13579" stays in its
  // field and now ticks the "1 Number" hint. The labels change too, which is why the next step
  // looks for "Existing Password".
  await fillIn({ 'Existing Pin': '24680' });
  expect(screen.getByRole('checkbox', { name: '1 Number' })).toBeChecked();

  await fillIn({ 'Existing Password': '2468', 'New Pin': '1357' });
  await press('Change Pin');
  expect((await opened.callReceived(CHANGE)).body).toEqual({
    oldPassword: '2468',
    newPassword: '1357',
    confirmPassword: '1357',
    isPin: true,
  });
  await expectSignedOutAtHome(opened);
  expect(messagesOnShow()).toEqual(['snackbar: Your PIN has been changed.']);
});

// Each row fails on another rule: a sign that is not accepted, seven characters, eighteen
// characters where twelve are allowed, and a confirmation that differs.
it.each([
  ['Sapphire-9', 'Sapphire-9', /^Use only letters, numbers and the signs/],
  ['Sapphi9', 'Sapphi9', 'Please enter a valid new Password.'],
  ['Sparkling4Diamonds', 'Sparkling4Diamonds', 'At most 12 characters'],
  ['Sapphire9', 'Sapphire', 'New Password and Confirm Password is not matched.'],
])('refuses %s, %s', async (next, confirmation, message) => {
  const { shop, networkIdle } = await openPage();
  await change('Sparkle123', next, confirmation);
  // Waits for the network to rest, since a request sent late would otherwise escape the check that
  // none was received.
  await networkIdle();

  expect(screen.getByText(message)).toBeOnTheScreen();
  expect(shop.receivedCalls(CHANGE)).toEqual([]);
});

it('refreshes an expired token first', async () => {
  const opened = await openShop({ as: 'complete', tokenSeconds: 60 });
  const { shop, networkIdle } = opened;
  shop.setTokenLifetime({ seconds: 60 });
  await renderApp(opened, ['ChangePinPassword']);
  await networkIdle();
  shop.expireTokens();
  await change();

  await expectSignedOutAtHome(opened);
  // The password held by the shop proves that the change itself went through after the token had
  // expired.
  expect(shop.customer({ customer: 'complete' }).password).toBe('Sapphire9');
});

it('sends one change, and signs out even if the page has been left', async () => {
  const opened = await openPage();
  opened.shop.holdCall(CHANGE);
  await change();
  const { body } = await opened.callReceived(CHANGE);
  // Dispatches the same change again while the first is held, as a second tap could. The count at
  // the end shows that it caused no second call.
  void opened.store.dispatch(ChangePinPasswordAction(body as never));
  await press('Back');
  await goTo('Account');
  opened.shop.releaseCalls();

  await expectSignedOutAtHome(opened);
  expect(opened.shop.receivedCalls(CHANGE)).toHaveLength(1);
});

// A 401 and this one message on a 400 both count as the end of the session. The count of one call
// rules out a repeat after a token refresh.
it.each([{ status: 401 }, { status: 400, message: 'Redirect to Login page' }])(
  'signs out after %j, without a second attempt',
  async (failure) => {
    const opened = await openPage();
    opened.shop.failCall({ ...CHANGE, ...failure });
    await change();

    await expectSignedOutAtHome(opened);
    expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.PasswordUnchanged}`]);
    expect(opened.shop.receivedCalls(CHANGE)).toHaveLength(1);
  },
);

it('does not call a change failed whose response was lost', async () => {
  const { shop } = await openPage();
  // Only the first response is lost. The shop has made the change by then, so the second press
  // sends an old password that no longer fits, and the refusal is shown together with the doubt
  // about the first try.
  shop.loseResponse({ ...CHANGE, times: 1 });
  await change();
  expect(await screen.findByText(AlertMessage.PasswordUnconfirmed)).toBeOnTheScreen();

  await press('Change Password');
  const refusal = 'Your current password or PIN is incorrect.';
  const both = `${refusal} ${AlertMessage.PasswordUnconfirmed}`;
  expect(await screen.findByText(both)).toBeOnTheScreen();
});

it('blames no field for a refusal', async () => {
  const { shop } = await openPage();
  // With an `errorCode`, even `status: true` is no success: a success would have put the message
  // in a snackbar and signed out.
  const body = { data: { status: true }, message: 'Too soon.', errorCode: 'E1' };
  shop.stubCall({ ...CHANGE, body });
  await change();

  expect(await screen.findByText('Too soon.')).toBeOnTheScreen();
  expect(screen.getByLabelText('Existing Password').props['aria-invalid']).toBe(false);
  expect(messagesOnShow()).toEqual([]);
});

// Neither body confirms the change with `status: true`. The shop's message is shown if there is
// one, and the general text if not.
it.each([
  [{ data: { status: false }, message: 'Used before.' }, 'Used before.'],
  [{ data: null }, AlertMessage.PasswordUnconfirmed],
])('stays after %j', async (body, message) => {
  const { shop } = await openPage();
  shop.stubCall({ ...CHANGE, body });
  await change();

  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(messagesOnShow()).toEqual([]);
  expect(openPages()).toContain('ChangePinPassword');
  expect(await getIsLogin()).toBe(true);
});

it('says so in a snackbar if an unconfirmed change was left', async () => {
  const { shop, callReceived, networkIdle } = await openPage();
  shop.holdCall(CHANGE);
  shop.stubCall({ ...CHANGE, body: { data: null } });
  await change();
  await callReceived(CHANGE);
  // Leaves while the call is held, so the answer finds no open page to show its text and a
  // snackbar has to do it.
  await press('Back');
  shop.releaseCalls();
  await networkIdle();

  expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.PasswordUnconfirmed}`]);
});
