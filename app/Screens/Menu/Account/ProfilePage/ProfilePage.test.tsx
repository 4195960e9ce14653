/*
 * Tests the profile page against a simulated shop, from loading to saving. The main concern is
 * what stays on screen when responses are late, refused or lost: saved changes, drafts of the
 * date, and queued changes. Most tests open the loaded page first and then hold, stub or drop
 * calls, so the first load is not affected. `networkIdle` marks the point at which nothing is
 * under way and the final state can be checked.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { getFirstName } from '@/foundation/storage/accessors';
import { openApp, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';
import { ACCOUNTS } from '../../../../../shop/seed/accounts.ts';

const LOAD = { path: '/api/v1/profile/get' };
const UPDATE = { path: '/api/v1/profile/update' };
/**
 * As a response body this is an answer that says no, which the page must treat differently from a
 * lost response.
 */
const REFUSAL = { data: null, message: 'Not today.', errorCode: 'E1' };

const valueOf = (label: string) => screen.getByLabelText(label).props.value;
const box = (name: string) => screen.getByRole('checkbox', { name });

/**
 * The name field appears only with the loaded profile, so waiting for it keeps the tests from
 * acting too early.
 */
async function openProfile() {
  const opened = await openApp({ as: 'complete', at: ['Profile'] });
  await screen.findByLabelText('Name');
  return opened;
}

/**
 * This returns without waiting for the save, so a test can look at the state in between or wait
 * for an idle network. The last name is not touched.
 */
async function rename(firstName: string) {
  await press('Edit Name');
  await fillIn({ 'First Name': firstName });
  await press('Done');
}

it('reports its page view', async () => {
  const { shop, networkIdle } = await openProfile();
  await networkIdle();

  const location = `${AppConfiguration.deepLinkBseUrl}/profile`;
  expect(shop.receivedCalls().map(({ body }) => body)).toContainEqual(
    expect.objectContaining({
      context: { channel: 'APP', page: { type: 'OTHER', data: [], location } },
    }),
  );
});

it('keeps a saved change while the profile reloads, and a typed date after that', async () => {
  const { shop, callReceived, networkIdle } = await openProfile();
  // The first load is over by now, so this holds the reload that follows the saved checkbox.
  shop.holdCall(LOAD);
  await press('Email', 'checkbox');
  await fillIn({ 'Date Of Birth': '2012' });
  // The second load is under way, so the box and the typed digits are checked while older data
  // could still overwrite them.
  await callReceived(LOAD, 2);

  expect(shop.receivedCalls(UPDATE)[0]?.body).toEqual({ isDefault: true, byEmail: false });
  expect(box('Email')).not.toBeChecked();

  shop.releaseCalls();
  await networkIdle();
  expect(box('Email')).not.toBeChecked();
  // The four typed digits have got their slash, and the reload has not replaced them with the
  // saved date.
  expect(valueOf('Date Of Birth')).toBe('20/12');
});

it('says that a typed date is not saved until it is confirmed, also by ear', async () => {
  const { callReceived, networkIdle } = await openProfile();
  const speak = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  // Other announcements are filtered out, so that only the notice about the date is counted.
  const heard = () => speak.mock.calls.filter(([text]) => text.includes('Not saved yet'));
  await fillIn({ 'Date Of Birth': '20121990' });
  const field = screen.getByLabelText('Date Of Birth');
  expect(screen.getByText(/^December 20, 1990: Not saved yet/)).toBeOnTheScreen();
  expect(field).toHaveProp('accessibilityHint', expect.stringMatching('Not saved yet'));
  // The notice is visible while typing but is not announced until the field is left.
  await fireEvent(field, 'blur');
  await waitFor(() => expect(heard()).toHaveLength(1));

  await fireEvent(field, 'submitEditing');
  // The notice is already gone while the save is running, not only after it.
  expect(screen.queryByText(/Not saved yet/)).toBeNull();
  expect((await callReceived(UPDATE)).body).toEqual({ isDefault: true, birthday: '1990-12-20' });
  await networkIdle();
  expect(screen.queryByText(/Not saved yet/)).toBeNull();
  // The count is still one: saving has not caused the notice to be spoken again.
  expect(heard()).toHaveLength(1);
});

// The name is typed with spaces around it and shown without them after the save.
it('shows the version of the back end once a change is saved', async () => {
  const { networkIdle } = await openProfile();
  await rename(' Liv ');
  await networkIdle();

  expect(valueOf('Name')).toBe('Liv Bennett');
});

it('keeps a last name that another device has changed', async () => {
  const { shop, networkIdle } = await openProfile();
  // The shop's record changes after the page has loaded "Bennett". As the form sends only the
  // first name, "Stone" is kept and comes back with the saved profile.
  shop.customer({ customer: 'complete' }).lastName = 'Stone';
  await rename('Liv');
  await networkIdle();

  expect(valueOf('Name')).toBe('Liv Stone');
});

it('keeps a refused date as a draft', async () => {
  const { shop, networkIdle } = await openProfile();
  // There is no `times` here, so the refusal is not limited to one update.
  shop.stubCall({ ...UPDATE, body: REFUSAL });
  await fillIn({ 'Date Of Birth': '20121990' });
  await fireEvent(screen.getByLabelText('Date Of Birth'), 'submitEditing');
  await networkIdle();

  expect(valueOf('Date Of Birth')).toBe('20/12/1990');
  expect(screen.getByText(/Not saved yet/)).toBeOnTheScreen();
});

it('finds a date again that was typed and lost its session', async () => {
  const { shop } = await openProfile();
  // The session ends before the date is confirmed, so the save leads to the login instead.
  shop.endSessions();
  await fillIn({ 'Date Of Birth': '20121990' });
  await fireEvent(screen.getByLabelText('Date Of Birth'), 'submitEditing');
  const { email, password } = ACCOUNTS.complete;
  await fillIn({ 'Email Address / Phone Number': email, 'Password / PIN': password });
  await press('Log In');

  // The typed date was kept as a draft, so it returns after the login with its notice and still
  // has to be confirmed.
  expect(await screen.findByText(/^December 20, 1990: Not saved yet/)).toBeOnTheScreen();
  expect(valueOf('Date Of Birth')).toBe('20/12/1990');
});

it('takes back a refused change and keeps the one queued behind it', async () => {
  const { shop, networkIdle } = await openProfile();
  shop.holdCall(UPDATE);
  await press('Email', 'checkbox');
  // "Email" has to reach the shop before the other boxes are pressed. Only then does the single
  // refusal below meet "Text Message", the next in the queue.
  await until('the first update', () => shop.receivedCalls(UPDATE).length === 1);
  await press('Text Message', 'checkbox');
  await press('Mail', 'checkbox');
  shop.stubCall({ ...UPDATE, body: REFUSAL, times: 1 });
  shop.releaseCalls();
  await networkIdle();

  expect(messagesOnShow()).toEqual(['snackbar: Not today.']);
  // The refused box goes back to off, while "Mail", sent after it, is saved as if nothing had
  // happened.
  expect(box('Text Message')).not.toBeChecked();
  expect(box('Mail')).toBeChecked();
});

it('keeps a refused name in its sheet, with the reason', async () => {
  const { shop, networkIdle } = await openProfile();
  shop.stubCall({ ...UPDATE, body: REFUSAL, times: 1 });
  await rename('Liv');
  await networkIdle();

  expect(screen.getByText('Not today.')).toBeOnTheScreen();
  // The reason appears in the sheet alone, without a second message in a snackbar.
  expect(messagesOnShow()).toEqual([]);
  expect(valueOf('First Name')).toBe('Liv');
  // The stored first name must not run ahead of the save, so it is still the old one after a
  // refusal.
  expect(await getFirstName()).toBe('Olivia');

  // The refusal was good for one call, so the same input is now accepted and the sheet closes.
  await press('Done');
  await networkIdle();
  expect(screen.queryByLabelText('First Name')).toBeNull();
  expect(valueOf('Name')).toBe('Liv Bennett');
});

it('shows a change that was made although its response was lost', async () => {
  const { shop, networkIdle } = await openProfile();
  const getProfileInformation = { firstName: 'Olivia', receivingOffersBy: { email: 'false' } };
  // From now on the profile loads with e-mail offers off, as if the shop had made the change whose
  // response is dropped below.
  shop.stubCall({ ...LOAD, data: { getProfileInformation } });
  shop.dropCall(UPDATE);
  await press('Email', 'checkbox');
  await networkIdle();

  // The box was on before the press. It stays off because the page takes over the reloaded profile
  // instead of undoing the change.
  expect(box('Email')).not.toBeChecked();
});

it('stores a new first name once it is saved, even if the page has been left', async () => {
  const { shop, callReceived, networkIdle } = await openProfile();
  shop.holdCall(UPDATE);
  await rename('Liv');
  await callReceived(UPDATE);
  // The sheet and then the page are closed while the update is held, so nothing of the form is
  // left when the response arrives.
  await press('Close');
  await press('Back');
  expect(await getFirstName()).toBe('Olivia');

  shop.releaseCalls();
  await networkIdle();
  await press('Menu');
  // The greeting in the menu uses the new name, so storing it did not depend on the page.
  expect(await screen.findByText('Hello, Liv')).toBeOnTheScreen();
});

it('sends no invalid date, and cancelling the calendar brings back the saved one', async () => {
  const { shop, networkIdle } = await openProfile();
  // April has 30 days, so 31/04/2001 has the right form but is no real date.
  await fillIn({ 'Date Of Birth': '31042001' });
  await fireEvent(screen.getByLabelText('Date Of Birth'), 'submitEditing');
  expect(screen.getByText(/^Please enter a valid date/)).toBeOnTheScreen();

  await press('Choose a date');
  // A disabled button shows that the calendar opened at the last month it allows.
  expect(screen.getByRole('button', { name: 'Next month' })).toBeDisabled();
  // The pattern finds the first day of whichever month is shown, so the test does not depend on
  // today's date. That day cannot lie after the latest one allowed in its month.
  await press(/^1 \w+ \d{4}$/, 'radio');
  await press('Cancel');
  await networkIdle();

  expect(valueOf('Date Of Birth')).toBe('14/06/1984');
  // Neither the invalid date nor the picked and cancelled one has been sent.
  expect(shop.receivedCalls(UPDATE)).toEqual([]);
});

it('shows a sparse profile, and asks for a missing name part', async () => {
  const opened = await openShop({ as: 'complete' });
  // These values stand in for missing data: the word "undefined" as a name, "Invalid date" as a
  // birthday, and a provider that is in no list. The shipping id is text here but a number in the
  // list, and must still match.
  const getProfileInformation = {
    firstName: 'undefined',
    lastName: 'Stone',
    phoneNumber: null,
    birthday: 'Invalid date',
    provider: 'gone',
    shipping: '2',
    isFirstNameEditable: true,
  };
  const shippingList = [{ id: 2, text: 'Express' }];
  opened.shop.stubCall({
    ...LOAD,
    data: { getProfileInformation, shippingList, providerList: '' },
  });
  await renderApp(opened, ['Profile']);
  await screen.findByLabelText('Name');

  // Only the last name is shown, and the other two fields are empty instead of repeating the odd
  // values.
  expect(['Name', 'Phone Number', 'Date Of Birth'].map(valueOf)).toEqual(['Stone', '', '']);
  // Without a matching choice the button is named by its label alone, whereas the shipping button
  // below includes "Express".
  expect(screen.getByRole('button', { name: 'Cable Provider' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Preferred Shipping, Express' })).toBeOnTheScreen();

  await press('Edit Name');
  await press('Done');
  // The word "undefined" was not taken over as a first name, so the required check stops the form.
  expect(screen.getByText('Please enter First Name.')).toBeOnTheScreen();
});

it('explains a name that cannot be changed', async () => {
  await openApp({ as: 'canadian', at: ['Profile'] });

  expect(await screen.findByText(/to change your name/)).toBeOnTheScreen();
  // The explanation takes the place of the edit button, which is missing for this account.
  expect(screen.queryByRole('button', { name: 'Edit Name' })).toBeNull();
});

// A failing status and a refusal in the body must both lead to the retry. The response is used
// once, so the second load gets the real profile.
it.each([{ status: 500 }, { body: REFUSAL }])('offers a retry after %j', async (response) => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.stubCall({ ...LOAD, ...response, times: 1 });
  await renderApp(opened, ['Profile']);
  await press('Try Again');

  expect(await screen.findByDisplayValue('Olivia Bennett')).toBeOnTheScreen();
});
