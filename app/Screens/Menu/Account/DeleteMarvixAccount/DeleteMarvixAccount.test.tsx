/*
 * Runs the deletion of an account through the whole app against a simulated shop, from the page
 * over the sheet to the sign-in page. A refusal has to appear exactly once: under the password
 * while the sheet is open, in a snackbar after it was closed. A deletion that succeeded must leave
 * nothing of the customer in storage or in later calls, even if the success shows only indirectly.
 * Calls are held, failed or lost to bring these moments about.
 */
import { screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import * as storage from '@/foundation/storage/accessors';
import { DeleteAccountAPIAction } from '@/state/actions/account';
import { currentRoute, goTo, openApp, openPages } from '@/testing/openApp';
import { until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { REMOTE_LOG } from '@/testing/sessionCalls';
import { fillIn, press } from '@/testing/shopper';

const DELETION = { path: '/api/v1/account/accountDelete' };
const DELETED = 'Your account has been successfully deleted';

const openPage = () => openApp({ as: 'complete', at: ['DeleteMarvixAccount'] });

/**
 * Goes the whole way from the page's button to the request, including the consent, without which
 * the last button stays disabled.
 */
async function confirmWith(password: string) {
  await press('Continue');
  await fillIn({ Password: password });
  await press(/^I understand/, 'checkbox');
  await press('Delete My Account');
}

it('needs a password and consent, and forgets both when the sheet closes', async () => {
  const { shop } = await openPage();
  // Two blanks count as no password. The consent is given here, so the message can only be about
  // the password.
  await confirmWith('  ');
  expect(screen.getByText('Please enter Password or Pin.')).toBeOnTheScreen();

  await press('Close');
  await press('Continue');
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('');
  expect(screen.getByRole('button', { name: 'Delete My Account' })).toBeDisabled();
  expect(shop.receivedCalls(DELETION)).toEqual([]);
});

it('trims only the ends of the password', async () => {
  const { callReceived } = await openPage();
  await confirmWith(' two words ');

  expect((await callReceived(DELETION)).body).toEqual({
    username: 'olivia@example.com',
    password: 'two words',
  });
});

it('names the account by its present e-mail address', async () => {
  const { shop, callReceived, networkIdle } = await openApp({ as: 'complete' });
  // The address changes at the shop after the app has started, so a name remembered from the start
  // would show up in the request.
  shop.customer({ customer: 'complete' }).email = 'liv@example.com';
  await goTo('DeleteMarvixAccount');
  await networkIdle();
  await confirmWith('Sparkle123');

  expect((await callReceived(DELETION)).body).toMatchObject({ username: 'liv@example.com' });
});

// The first body has no message, so a fixed text stands in; the second brings its own reason.
it.each([
  [{}, /^PIN\/ Password number was incorrect/],
  [{ message: 'You have open payments.' }, 'You have open payments.'],
])('tells a refusal with %j once, under the password', async (body, reason) => {
  const { shop, networkIdle } = await openPage();
  shop.stubCall({ ...DELETION, status: 400, body });
  await confirmWith('Sparkle123');

  expect(await screen.findByText(reason)).toBeOnTheScreen();
  await networkIdle();
  // The empty list shows that the reason under the password is not repeated in a snackbar. The
  // typed password stays for another try.
  expect(messagesOnShow()).toEqual([]);
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('Sparkle123');
});

// Both responses arrive with a 200 but do not confirm the deletion, so the customer must stay
// signed in.
it.each([
  [{ message: 'You have open payments.' }, 'You have open payments.'],
  [{ data: {} }, AlertMessage.ServiceOff],
])('stays signed in after %j', async (body, message) => {
  const { shop, networkIdle } = await openPage();
  shop.stubCall({ ...DELETION, body });
  await confirmWith('Sparkle123');

  expect(await screen.findByText(message)).toBeOnTheScreen();
  await networkIdle();
  expect(messagesOnShow()).toEqual([]);
  expect(screen.getByLabelText('Password')).toBeOnTheScreen();
  expect(await storage.getIsLogin()).toBe(true);
});

// The same reason arrives as a refusal and as an unconfirmed 200, with the sheet closed or the
// whole page left. Each way has to end in a single snackbar.
it.each([
  ['the sheet', ['Close'], { status: 400 }],
  ['the sheet', ['Close'], { status: 200 }],
  ['the page', ['Close', 'Back'], { status: 200 }],
])('says once why nothing was deleted after %s was closed', async (_what, ways, { status }) => {
  const { shop, callReceived, networkIdle } = await openPage();
  const body = { message: 'You have open payments.' };
  // Held until the sheet or page is closed, because otherwise the answer could arrive while the
  // form is still there to show it.
  shop.holdCall(DELETION);
  shop.stubCall({ ...DELETION, status, body });
  await confirmWith('Sparkle123');
  await callReceived(DELETION);
  for (const way of ways) await press(way);
  shop.releaseCalls();
  await networkIdle();

  expect(messagesOnShow()).toEqual(['snackbar: You have open payments.']);
});

it('does not invite a second try if the account may be gone', async () => {
  const { shop } = await openPage();
  // The shop may have deleted the account although no response came, so the text must not be that
  // of an ordinary failure.
  shop.loseResponse(DELETION);
  await confirmWith('Sparkle123');

  expect(await screen.findByText(AlertMessage.DeletionUnconfirmed)).toBeOnTheScreen();
});

it('leads who has no password to a new one, and back', async () => {
  await openPage();
  await press('Continue');
  await press('Forgot Password / PIN?');
  await screen.findByLabelText('Email Address');
  await press('Back');

  expect(currentRoute().name).toBe('DeleteMarvixAccount');
});

it('deletes once, and sends nothing of the customer afterwards', async () => {
  const { shop, store, callReceived, networkIdle } = await openPage();
  await networkIdle();
  // The stored id contains "olivia", so the search at the end also notices if it is sent after the
  // deletion.
  await storage.setDYidServer('visitor-of-olivia');
  shop.holdCall(DELETION);
  await confirmWith('Sparkle123');
  await callReceived(DELETION);
  // Clears the record after the first deletion has been received. Any deletion found at the end
  // must therefore come from the second dispatch below.
  shop.forgetCalls();
  void store.dispatch(DeleteAccountAPIAction({ password: 'Sparkle123' }));
  shop.releaseCalls();
  await until('the sign-in page', () => currentRoute().name === 'Login');
  await networkIdle();

  expect(openPages()).toEqual(['DrawerNavigation', 'Login']);
  expect([...shop.receivedCalls(DELETION), ...shop.receivedCalls(REMOTE_LOG)]).toEqual([]);
  expect(JSON.stringify(shop.receivedCalls())).not.toContain('olivia');
});

it('forgets the customer when only the end of the session shows that a deletion succeeded', async () => {
  const { shop } = await openPage();
  await storage.setRememberMe('rememberMe');
  await storage.setUsernameLogin('olivia@example.com');
  // Fails the first try alone with a 503, which leaves open whether the account was deleted.
  shop.failCall({ ...DELETION, status: 503, message: 'Try later.', times: 1 });
  await confirmWith('Sparkle123');
  await screen.findByText('Try later.');

  // With the sessions ended and the refresh refused, the second try cannot get through. After the
  // doubtful first one this is taken as a sign of success, so the remembered user name has to go.
  shop.endSessions();
  shop.failCall({ path: '/api/v1/auth/refreshToken', status: 401 });
  await press('Delete My Account');
  await until('the sign-in page', () => currentRoute().name === 'Login');
  expect(await storage.getUsernameLogin()).toBeUndefined();
});

it('forgets the customer when the page was left and a 401 has signed out first', async () => {
  const { shop, callReceived, networkIdle } = await openPage();
  await storage.setUsernameLogin('olivia@example.com');
  shop.holdCall(DELETION);
  await confirmWith('Sparkle123');
  await callReceived(DELETION);
  await press('Close');
  await press('Back');
  await callReceived(REMOTE_LOG);
  shop.releaseCalls();
  // The message shows that the released deletion has been dealt with; checking the storage earlier
  // could be too soon.
  await until('the message', () => messagesOnShow().includes(`snackbar: ${DELETED}`));
  await networkIdle();

  expect(openPages()).toEqual(['DrawerNavigation', 'Login']);
  expect(await storage.getUsernameLogin()).toBeUndefined();
});
