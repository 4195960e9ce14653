/*
 * Drives the address book through the rendered app, against the test shop that `openShop` returns.
 * Tests hold, drop, fail or stub calls, act on the screen by its labels, and then compare what is
 * on show with the calls and records of the shop. A held call stays open until `releaseCalls`,
 * which is how a certain order of events is forced. Changing the shop's customer records directly
 * plays the part of another device. A new or edited shipping address may need a one-time code,
 * whereas the billing ones here are saved without it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { goTo, renderApp } from '@/testing/openApp';
import { openShop, until, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';

/**
 * Loading, adding and editing share one path and differ in the method alone, so a hold or a count
 * meant for one of them has to name it.
 */
const LIST = { path: '/api/v1/address', method: 'GET' } as const;
const ADD = { ...LIST, method: 'POST' } as const;
const EDIT = { ...LIST, method: 'PUT' } as const;
const DEFAULT = { path: '/api/v1/address/default' };
const CODE = { path: '/api/v1/mfa/request' };
const VERIFY = { path: '/api/v1/mfa/verify' };
const SEARCH = { path: '/address/search/v1' };

const ADA = {
  'First Name': 'Ada',
  'Last Name': 'Stone',
  'Street Address': '1 Mill Lane',
  ZIP: '80302',
  City: 'Boulder',
  STATE: 'CO',
};

/**
 * Sets no `status`, so the response looks like a success to HTTP and the refusal shows in the body
 * alone.
 */
const refusal = (message: string) => ({ body: { data: null, message, errorCode: 'E1' } });

type Prepare = (shop: OpenedShop['shop']) => void;

/**
 * `prepare` runs before the app is rendered, so its holds and stubs are in place for the first
 * load. Waiting for the list call before `networkIdle` keeps a network that has not started yet
 * from passing for a finished one.
 */
async function openBook(as: 'complete' | 'empty', prepare?: Prepare) {
  const opened = await openShop({ as });
  prepare?.(opened.shop);
  await renderApp(opened, ['AddressBookPage']);
  await opened.callReceived(LIST);
  await opened.networkIdle();
  return opened;
}

/** The shopper has come back to the book, and its lists are being loaded again. */
async function openReloadingBook() {
  // The first load must be over before the hold is set. With `times: 1` the hold then catches the
  // load of the second visit, which stays open until the test releases it.
  const opened = await openBook('empty');
  opened.shop.holdCall({ ...LIST, times: 1 });
  await goTo('Cart');
  await goTo('AddressBookPage');
  return opened;
}

/**
 * Returns right after the press on "Done", without waiting for the save, so that a test can act
 * while it is under way.
 */
async function addAda(type = 'Shipping') {
  await press(`Add New Address, ${type}`);
  await fillIn(ADA);
  await press('Done');
}

/**
 * Works for a shipping address that has just been sent off: the code is read from the last six
 * characters of the newest mail's subject. For a code 123456 the field gets `123` and then
 * `123123456`, and must make the pasted six digits of it.
 */
async function enterCode({ shop }: OpenedShop) {
  await screen.findByText('OTP Verification');
  const code = shop.mails().at(-1)?.subject.slice(-6) ?? '';
  await fillIn({ 'One-time code': code.slice(0, 3) });
  // Begun by hand, and then pasted.
  await fillIn({ 'One-time code': code.slice(0, 3) + code });
  await press('Verify');
}

/**
 * Compares whole entries, including the kind of message in front, as in `snackbar: Not today`.
 */
const shows = (message: string) => until(message, () => messagesOnShow().includes(message));
const valueOf = (label: string) => screen.getByLabelText(label).props.value;

describe('the form', () => {
  // The city is empty too and would add a fifth message, but focusing its field takes that one
  // away and leaves the other four. `(512) 555` has six digits, hence the complaint about the
  // phone number.
  it('shows every failed check at once, and takes each away when its field is focused', async () => {
    await openBook('empty');
    await press('Add New Address, Billing');
    await fillIn({ 'Last Name': 'Stone', ZIP: '1', 'Phone Number': '(512) 555' });
    await press('Done');
    await fireEvent(screen.getByLabelText('City'), 'focus', {});

    expect(screen.getAllByRole('alert').map(({ props }) => props.children)).toEqual([
      'Please Enter First Name',
      'Please Enter Address1',
      'Please fill in the field: State',
      'Phone number must be 10 digits',
    ]);
  });

  it('suggests three streets from the third character on, and fills in the picked one', async () => {
    const { shop, networkIdle } = await openBook('empty');
    await press('Add New Address, Shipping');
    // `7 ` has two characters and `7 M` has three. A single search after both shows that the
    // shorter text sent none.
    await fillIn({ 'Street Address': '7 ' });
    await fillIn({ 'Street Address': '7 M' });
    await networkIdle();
    expect(shop.receivedCalls(SEARCH)).toHaveLength(1);
    expect(screen.getAllByRole('menuitem')).toHaveLength(3);

    await press(/Maple Avenue/, 'menuitem');
    await networkIdle();
    expect(['Street Address', 'City', 'STATE', 'ZIP'].map(valueOf)).toEqual([
      '7 Maple Avenue',
      'Evanston',
      'IL',
      '60201',
    ]);
    // The picked street is longer than three characters as well, yet filling it in must not open
    // the suggestions again.
    expect(screen.queryByRole('menuitem')).toBeNull();
  });

  it('waits with "Done" for a picked address, and saves nothing if that does not come', async () => {
    const { shop, callReceived, networkIdle } = await openBook('empty');
    const format = { path: '/address/format/*' };
    // The failure is used up by the first round of the loop. There the waiting "Done" must send
    // nothing; in the second round the same pick succeeds and "Done" goes through without another
    // press.
    shop.failCall({ ...format, times: 1 });
    await press('Add New Address, Billing');
    await fillIn({ ...ADA, 'Street Address': '7 M' });
    for (const isBroken of [true, false]) {
      // Set anew in each round, because `releaseCalls` at the end of the first one lets the held
      // calls go.
      shop.holdCall(format);
      await fillIn({ 'Street Address': '7 M' });
      await press(/Maple Avenue/, 'menuitem');
      await press('Done');
      expect(screen.getByRole('button', { name: 'Done' })).toBeBusy();
      shop.releaseCalls();
      await networkIdle();
      expect(shop.receivedCalls(ADD)).toHaveLength(isBroken ? 0 : 1);
    }

    // The form was filled with Boulder and 80302 before, so these values can have come from the
    // picked address alone.
    expect((await callReceived(ADD)).body).toMatchObject({
      address1: '7 Maple Avenue',
      city: 'Evanston',
      postcode: '60201',
    });
  });

  it('leaves nothing of the old town beside a picked street, though the new one got lost, but the flat stays', async () => {
    const { shop, callReceived, networkIdle } = await openBook('complete', (control) => {
      control.customer({ customer: 'complete' }).billingAddresses[0]!.line2 = 'Apt 4';
    });
    const format = { path: '/address/format/*' };
    // Both settings meet the same call: it stays open until `releaseCalls` and is then lost. That
    // leaves time to type the new city and press "Done" while the address is still awaited.
    shop.dropCall(format);
    shop.holdCall(format);
    // The billing list comes last and holds one address, the one that was given the flat above.
    await fireEvent.press(screen.getAllByRole('button', { name: /^Edit / }).at(-1)!);
    await fillIn({ 'Street Address': '7 M' });
    await press(/Maple Avenue/, 'menuitem');
    await fillIn({ City: 'Evanston' });
    await press('Done');
    shop.releaseCalls();
    await networkIdle();
    // The old ZIP and state were emptied by the pick and nothing came to replace them, so the
    // waiting save stops at the check instead of sending a mixed address.
    expect(screen.getByText('Please Enter Postcode')).toBeOnTheScreen();
    expect(['Street Address', 'Area Address', 'City', 'STATE'].map(valueOf)).toEqual([
      '7 Maple Avenue',
      'Apt 4',
      'Evanston',
      '',
    ]);

    await fillIn({ ZIP: '60201', STATE: 'IL' });
    await press('Done');
    expect((await callReceived(EDIT)).body).toMatchObject({
      address1: '7 Maple Avenue',
      address2: 'Apt 4',
      city: 'Evanston',
    });
  });

  it('leaves alone what was typed while a picked address was on its way', async () => {
    const { shop, networkIdle } = await openBook('empty');
    const format = { path: '/address/format/*' };
    await press('Add New Address, Billing');
    await fillIn({ 'Street Address': '7 M' });
    // The city is typed after the pick and so wins over the response, while the untouched ZIP
    // still takes the value that arrives.
    shop.holdCall(format);
    await press(/Maple Avenue/, 'menuitem');
    await fillIn({ City: 'Evans' });
    shop.releaseCalls();
    await networkIdle();
    expect(['Street Address', 'City', 'ZIP'].map(valueOf)).toEqual([
      '7 Maple Avenue',
      'Evans',
      '60201',
    ]);
  });

  it('waits for no picked address once all of it has been typed', async () => {
    const { shop, callReceived } = await openBook('empty');
    // This call is never released. The save can get out just because city, state and ZIP have been
    // typed by hand, which leaves nothing to wait for.
    shop.holdCall({ path: '/address/format/*' });
    await press('Add New Address, Billing');
    await fillIn(ADA);
    await fillIn({ 'Street Address': '7 M' });
    await press(/Maple Avenue/, 'menuitem');
    await fillIn({ City: 'Evanston', STATE: 'IL', ZIP: '60201' });
    await press('Done');
    expect((await callReceived(ADD)).body).toMatchObject({ address1: '7 Maple Avenue' });
  });

  it('gives a later opening nothing of an earlier one', async () => {
    const { shop, networkIdle } = await openBook('empty');
    // The pick belongs to the shipping form, which is closed while the call is open. Its response
    // then arrives with the billing form on show and must not fill that one.
    shop.holdCall({ path: '/address/format/*' });
    await press('Add New Address, Shipping');
    await fillIn({ 'First Name': 'Ada', 'Street Address': 'Elm' });
    await press(/Elm Street/, 'menuitem');
    await press('Close');
    await press('Add New Address, Billing');
    shop.releaseCalls();
    await networkIdle();

    expect(['First Name', 'Street Address', 'City'].map(valueOf)).toEqual(['', '', '']);
  });

  it('opens an edit with the digits of a phone number that was saved formatted', async () => {
    await openBook('complete', (shop) => {
      shop.customer({ customer: 'complete' }).shippingAddresses[1]!.phone = '+1 (512) 555-0134';
    });
    await press(/^Edit .*Harbor View/);

    // The leading 1 and the punctuation are dropped, which leaves the ten digits that the form's
    // own check asks for.
    expect(valueOf('Phone Number')).toBe('5125550134');
  });

  it('keeps what fits Canada when that is chosen, takes letters as ZIP and searches there', async () => {
    const { callReceived } = await openBook('complete');
    await press(/^Edit .*Harbor View/);
    expect(screen.getByLabelText('ZIP')).toHaveProp('keyboardType', 'numeric');
    await press('Canada', 'radio');
    // The saved ZIP and state fit the USA and not Canada, so the switch empties them.
    expect(['ZIP', 'STATE'].map(valueOf)).toEqual(['', '']);
    // Going back allows a second switch to Canada, this time with a ZIP and a province that fit
    // there and are therefore kept.
    await press('USA', 'radio');
    await fillIn({ ZIP: 'H3G 1Z2', STATE: 'Québec' });
    await press('Canada', 'radio');

    expect(['ZIP', 'STATE'].map(valueOf)).toEqual(['H3G 1Z2', 'Québec']);
    expect(screen.getByLabelText('ZIP')).toHaveProp('keyboardType', 'default');
    await fillIn({ 'Street Address': 'Que' });
    expect((await callReceived(SEARCH)).body).toMatchObject({ datasets: ['ca-address'] });
  });

  // `555-0134` has seven digits, which the form refuses when they are newly typed. Left untouched
  // it does not block the save and is sent as bare digits; the street loses its trailing space.
  it('saves a new street beside a phone number that would be refused today', async () => {
    const { shop, networkIdle } = await openBook('complete', (control) => {
      control.customer({ customer: 'complete' }).billingAddresses[0]!.phone = '555-0134';
    });
    await fireEvent.press(screen.getAllByRole('button', { name: /^Edit / }).at(-1)!);
    await fillIn({ 'Street Address': '225 West Washington Street Apt 1204 ' });
    await press('Done');
    await networkIdle();
    expect(shop.customer({ customer: 'complete' }).billingAddresses).toMatchObject([
      { line1: '225 West Washington Street Apt 1204', phone: '5550134' },
    ]);
  });
});

describe('a refused address', () => {
  it('stays in the form, with the reason above the button', async () => {
    // The stub answers one call, so the second "Done" reaches the shop itself and succeeds with
    // the same input.
    const { shop } = await openBook('complete', (shop) => {
      shop.stubCall({ ...ADD, ...refusal('No such street'), times: 1 });
    });
    await addAda('Billing');

    expect(await screen.findByText('No such street')).toBeOnTheScreen();
    // The reason stands in the open form, so it must not be told a second time as a message.
    expect(messagesOnShow()).toEqual([]);
    expect(valueOf('Street Address')).toBe('1 Mill Lane');

    await press('Done');
    expect(await screen.findByRole('radio', { name: /Mill Lane/ })).toBeOnTheScreen();
    expect(screen.queryByLabelText('Street Address')).toBeNull();
    expect(shop.receivedCalls(ADD)).toHaveLength(2);
  });

  it('is told after its sheet was closed', async () => {
    // The refusal is held back until the sheet is gone. With no form left to show the reason in,
    // it has to come as a snackbar.
    const { shop, callReceived } = await openBook('complete', (shop) => {
      shop.holdCall(ADD);
      shop.stubCall({ ...ADD, ...refusal('No such street') });
    });
    await addAda('Billing');
    await callReceived(ADD);
    // A correction would be lost when the sheet closes.
    expect(screen.getByLabelText('Street Address')).toBeDisabled();
    await press('Close');
    shop.releaseCalls();

    await shows('snackbar: No such street');
  });
});

it('closes the form of an address that was saved although the response was lost', async () => {
  // The shop saves the address, but its answer never arrives, so the app can learn of the success
  // from the list alone. The single add call below shows that it was not sent again.
  const { shop, networkIdle } = await openBook('complete', (shop) => shop.loseResponse(ADD));
  await addAda('Billing');

  // An added address becomes the default of its list, hence checked.
  expect(await screen.findByRole('radio', { name: /Mill Lane/ })).toBeChecked();
  await networkIdle();
  expect(screen.queryByLabelText('Street Address')).toBeNull();
  expect(messagesOnShow()).toEqual([]);
  expect(shop.receivedCalls(ADD)).toHaveLength(1);
});

it('is no proof that an address was saved if another device has added one meanwhile', async () => {
  const { shop, networkIdle } = await openBook('complete', (shop) => shop.dropCall(ADD));
  const { billingAddresses } = shop.customer({ customer: 'complete' });
  // The list grows from one address to two although the add was dropped. Telling a success by the
  // length of the list would therefore go wrong; the new entry has to match what was typed.
  billingAddresses.push({ ...billingAddresses[0]!, id: 'theirs', isDefault: false });
  await addAda('Billing');
  await networkIdle();

  expect(screen.getByText(AlertMessage.ServiceOff)).toBeOnTheScreen();
  expect(valueOf('Street Address')).toBe('1 Mill Lane');
});

it("keeps another device's changes when the phone number is corrected", async () => {
  const { shop, networkIdle } = await openBook('complete');
  const { billingAddresses } = shop.customer({ customer: 'complete' });
  Object.assign(billingAddresses[0]!, { line1: '5 New Street', town: 'Dallas' });
  // With the next load of the list held, "Done" is pressed while the form still has the old
  // street. Nothing may be sent, and the form takes over the new street once the load is through.
  shop.holdCall({ ...LIST, times: 1 });
  await fireEvent.press(screen.getAllByRole('button', { name: /^Edit .*Juniper Hollow/ }).at(-1)!);
  await press('Done');
  shop.releaseCalls();
  await networkIdle();
  expect(shop.receivedCalls(EDIT)).toEqual([]);
  expect(valueOf('Street Address')).toBe('5 New Street');
  await fillIn({ 'Phone Number': '5125550199' });
  await press('Done');
  await networkIdle();

  // The street and town of the other device remain, and the corrected phone number is the one
  // thing this form adds.
  expect(shop.customer({ customer: 'complete' }).billingAddresses).toMatchObject([
    { line1: '5 New Street', town: 'Dallas', phone: '5125550199', isDefault: true },
  ]);
});

it('shows what another device has changed under the open form before it saves it', async () => {
  const { shop, networkIdle } = await openBook('complete');
  const { billingAddresses } = shop.customer({ customer: 'complete' });
  await fireEvent.press(screen.getAllByRole('button', { name: /^Edit .*Juniper Hollow/ }).at(-1)!);
  // Lets the loads end before the record is changed, so that the form cannot know of the new
  // street until "Done" is pressed.
  await networkIdle();
  await fillIn({ 'Phone Number': '5125550199' });
  Object.assign(billingAddresses[0]!, { line1: '5 New Street' });
  await press('Done');
  await networkIdle();
  expect(screen.getByText(AlertMessage.ChangedElsewhere)).toBeOnTheScreen();
  expect(shop.receivedCalls(EDIT)).toEqual([]);

  // The form has now shown the change, so this second press counts as consent and saves the other
  // device's street with the new phone number.
  await press('Done');
  await networkIdle();
  expect(billingAddresses).toMatchObject([{ line1: '5 New Street', phone: '5125550199' }]);
});

it('removes no address that another device has replaced unseen', async () => {
  const { shop, networkIdle } = await openBook('complete');
  const { shippingAddresses } = shop.customer({ customer: 'complete' });
  // Changed after the book was loaded: the screen still says Harbor View, while the shop has
  // another street under the same record.
  Object.assign(shippingAddresses[1]!, { line1: '5 New Street' });
  await press(/^Remove .*Harbor View/);
  await networkIdle();
  expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.ChangedElsewhere}`]);

  // The refused removal has brought the list up to date, so the button now names the new street
  // and the shopper knows what is being removed.
  await press(/^Remove .*5 New Street/);
  await networkIdle();
  expect(messagesOnShow()).toEqual([]);
  expect(shop.customer({ customer: 'complete' }).shippingAddresses).toHaveLength(1);
});

it('asks for no other try of a removal if only the list could not be loaded before it', async () => {
  const { shop, networkIdle } = await openBook('complete');
  // The drop is used up by the load that comes before the removal. The removal itself still works,
  // taking the list from two addresses to one, so there is nothing to report.
  shop.dropCall({ ...LIST, times: 1 });
  await press(/^Remove .*Harbor View/);
  await networkIdle();
  expect(shop.customer({ customer: 'complete' }).shippingAddresses).toHaveLength(1);
  expect(messagesOnShow()).toEqual([]);
});

it('adds an edited address again that another device has removed', async () => {
  const { shop, networkIdle } = await openBook('complete', (control) => {
    const { billingAddresses } = control.customer({ customer: 'complete' });
    billingAddresses.push({ ...billingAddresses[0]!, id: 'x', line1: '2 Elm', isDefault: false });
  });
  await press(/^Edit .*2 Elm/);
  await networkIdle();
  const { billingAddresses } = shop.customer({ customer: 'complete' });
  // Takes away the address whose form is open. The first "Done" then turns the edit into an
  // addition with the typed values kept, and the second one saves it.
  billingAddresses.pop();
  await fillIn({ 'Phone Number': '5125550199' });
  await press('Done');
  expect(await screen.findByText('Add Billing Address')).toBeOnTheScreen();

  await press('Done');
  await networkIdle();
  // The empty object matches any first address; the second one must be back with its new phone
  // number.
  expect(billingAddresses).toMatchObject([{}, { line1: '2 Elm', phone: '5125550199' }]);
  expect(screen.queryByLabelText('Street Address')).toBeNull();
});

describe('the one-time code', () => {
  it.each([
    ['an empty list', () => {}],
    ['a 404', (shop) => shop.failCall({ ...LIST, status: 404, times: 1 })],
  ] satisfies [string, Prepare][])(
    'is spared after %s, but not for a second one',
    async (_, told) => {
      const { shop, networkIdle } = await openBook('empty', told);
      // A 404 for the list counts as an empty book here, not as a failed load, so no retry is
      // offered.
      expect(screen.queryByRole('button', { name: 'Try Again' })).toBeNull();
      // The first address of each type and a second billing address go through without a code. The
      // second shipping address, added after the loop, is the one that asks for it.
      for (const type of ['Shipping', 'Billing', 'Billing']) {
        await addAda(type);
        await networkIdle();
      }
      expect(shop.receivedCalls(CODE)).toEqual([]);

      await addAda();
      expect(await screen.findByText(/Enter OTP received on/)).toHaveTextContent(
        /noah@example.com/,
      );
      await press('Close');
      await networkIdle();
      // Closing the code sheet gives up the fourth address, so the count stays at the three from
      // the loop.
      expect(shop.receivedCalls(ADD)).toHaveLength(3);
    },
  );

  // This customer has no address and would be spared the code, but while the list is unknown the
  // book cannot tell, so it asks.
  it('is requested while the list is still loading', async () => {
    const { shop } = await openReloadingBook();
    await addAda();

    expect(await screen.findByText('OTP Verification')).toBeOnTheScreen();
    expect(shop.receivedCalls(ADD)).toEqual([]);
  });

  it('names the e-mail address of today, not that of the sign-in', async () => {
    await openBook('complete', (shop) => {
      shop.customer({ customer: 'complete' }).email = 'liv@example.com';
    });
    await addAda();
    expect(await screen.findByText(/liv@example.com/)).toBeOnTheScreen();
  });

  it('guards an edit, which keeps its id and does not become the default', async () => {
    const opened = await openBook('complete');
    await press(/^Edit .*Harbor View/);
    await fillIn({ City: 'Tampa' });
    await press('Done');
    await enterCode(opened);

    expect(await screen.findByRole('radio', { name: /Apt 7, Tampa/ })).not.toBeChecked();
    // The change went out as an edit and not as an addition, which is how the address keeps its
    // id.
    expect(opened.shop.receivedCalls(EDIT)).toHaveLength(1);
    expect(opened.shop.receivedCalls(ADD)).toEqual([]);
  });

  // A message from the shop is shown as it is, and the general text stands in where there is none.
  // Neither response says that the shopper is authenticated, so no address may be saved.
  it.each([
    [CODE, { data: {}, message: 'Try later' }, 'Try later'],
    [CODE, { data: null }, AlertMessage.ServiceOff],
  ])('reports an odd response to %j: %j', async (call, response, text) => {
    const opened = await openBook('complete', (shop) => shop.stubCall({ ...call, ...response }));
    await addAda();

    await shows(`snackbar: ${text}`);
    expect(opened.shop.receivedCalls(ADD)).toEqual([]);
  });

  it.each([{ message: 'Wrong code' }, { status: 400, message: 'Wrong code' }])(
    'tells under its digits that it was wrong, after %j',
    async (response) => {
      const opened = await openBook('complete', (shop) => {
        shop.stubCall({ ...VERIFY, ...response, times: 1 });
      });
      await addAda();
      await enterCode(opened);
      expect(await screen.findByText('Wrong code')).toBeOnTheScreen();

      // No digits are typed again: the field has kept them, and the stub was good for one call, so
      // the same code now passes.
      await press('Verify');
      expect(await screen.findByRole('radio', { name: /Mill Lane/ })).toBeOnTheScreen();
    },
  );

  // The shop has accepted the code, but the app sees an error. Sending the same code once more
  // must lead to the save and not to a refusal.
  it('counts as entered if only the response to it was lost', async () => {
    const opened = await openBook('complete', (shop) => shop.loseResponse({ ...VERIFY, times: 1 }));
    await addAda();
    await enterCode(opened);
    expect(await screen.findByText(AlertMessage.ServiceOff)).toBeOnTheScreen();

    await press('Verify');
    expect(await screen.findByRole('radio', { name: /Mill Lane/ })).toBeOnTheScreen();
  });

  it('saves nothing when its sheet was closed before the verification ended', async () => {
    const opened = await openBook('complete', (shop) => shop.holdCall(VERIFY));
    await addAda();
    await enterCode(opened);
    // The verification is still open here. It succeeds after the release, but closing the sheet
    // has called off the address that was waiting for it.
    await press('Close');
    opened.shop.releaseCalls();
    await opened.networkIdle();

    expect(opened.shop.receivedCalls(ADD)).toEqual([]);
  });

  // `isAuthenticated: true` in reply to the code request means that no code has to be entered.
  // Unlike closing the sheet, leaving the page does not call off the save, which goes out when the
  // reply comes.
  it('saves an address that turns out to need none, even after the page was left', async () => {
    const { shop, callReceived } = await openBook('complete', (shop) => {
      shop.holdCall(CODE);
      shop.stubCall({ ...CODE, data: { isAuthenticated: true } });
    });
    await addAda();
    await goTo('Home');
    expect(shop.receivedCalls(ADD)).toEqual([]);
    shop.releaseCalls();

    expect((await callReceived(ADD)).body).toMatchObject({ city: 'Boulder' });
  });
});

describe('the lists', () => {
  it('accept no second change while one is under way', async () => {
    // The held call keeps the change of the default under way, so the removal and the new form
    // asked for meanwhile must both come to nothing.
    const { shop, networkIdle } = await openBook('complete', (shop) => shop.holdCall(DEFAULT));
    await press(/Harbor View/, 'radio');
    await press(/^Remove .*Harbor View/);
    await press('Add New Address, Billing');
    expect(screen.getByRole('radio', { name: /Harbor View/ })).toBeBusy();
    expect(screen.queryByText('Add Billing Address')).toBeNull();

    shop.releaseCalls();
    await networkIdle();
    expect(screen.getByRole('radio', { name: /Harbor View/ })).toBeChecked();
    // The response held no billing list: that one stays.
    expect(screen.getAllByRole('radio')).toHaveLength(3);
    // The refused removal was not queued either: it is not sent once the first change is done.
    expect(shop.receivedCalls({ ...LIST, method: 'DELETE' })).toEqual([]);
  });

  it('are not set back by a load that began before a change', async () => {
    const { shop, networkIdle } = await openReloadingBook();
    await addAda('Billing');
    await screen.findByRole('radio', { name: /Mill Lane/ });
    // The load released here began before the address was added, so its late result must not
    // replace the newer list.
    await act(async () => shop.releaseCalls());
    await networkIdle();

    expect(screen.getByRole('radio', { name: /Mill Lane/ })).toBeOnTheScreen();
  });

  it('show an address that an earlier visit is still saving', async () => {
    const { shop } = await openBook('complete', (shop) => {
      shop.holdCall(CODE);
      shop.stubCall({ ...CODE, data: { isAuthenticated: true } });
    });
    await addAda();
    await goTo('Home');
    await goTo('AddressBookPage');
    // The second visit has its list on show before the first visit's save goes on, so the new
    // address has to reach a list that is already loaded.
    await screen.findByRole('radio', { name: /Harbor View/ });
    shop.releaseCalls();

    expect(await screen.findByRole('radio', { name: /Mill Lane/ })).toBeChecked();
  });

  it('show a refusal that came with status 200', async () => {
    const prepare: Prepare = (shop) => shop.stubCall({ ...DEFAULT, ...refusal('Not today') });
    await openBook('complete', prepare);
    await press(/Harbor View/, 'radio');

    await shows('snackbar: Not today');
    // The refusal carries `data: null`, which must not be taken for new, empty lists.
    expect(screen.getAllByRole('radio')).toHaveLength(3);
  });

  it('show a new default although its response was lost', async () => {
    // The shop has made the change, so the app must find the new default by itself and report no
    // error.
    const { networkIdle } = await openBook('complete', (shop) => shop.loseResponse(DEFAULT));
    await press(/Harbor View/, 'radio');
    await networkIdle();

    expect(await screen.findByRole('radio', { name: /Harbor View/ })).toBeChecked();
    expect(messagesOnShow()).toEqual([]);
  });

  it('say that a default was not changed', async () => {
    // Here the call is dropped instead, the shop's default stays as it was, and the message is
    // due.
    await openBook('complete', (shop) => shop.dropCall(DEFAULT));
    await press(/Harbor View/, 'radio');

    await shows(`snackbar: ${AlertMessage.ServiceOff}`);
    expect(screen.getByRole('radio', { name: /Harbor View/ })).not.toBeChecked();
  });

  it('offer a retry, and show a bare record without "undefined" or "null"', async () => {
    const { shop } = await openBook('complete', (shop) => shop.failCall({ ...LIST, times: 1 }));
    // The record lacks a last name, a city and an id, has the word "null" as its second line, and
    // gives the ZIP as a number. Names and lines that are missing must leave no trace in the row.
    const bare = {
      firstName: 'Ada',
      line1: '1 Mill Lane',
      line2: 'null',
      postalCode: 80302,
    };
    // The key has to stay spelled like this, since it is the one under which the book finds the
    // address.
    shop.stubCall({ ...LIST, data: { address: { shipppingAddreses: [bare] } } });
    await press('Try Again');

    expect(await screen.findByRole('radio')).toHaveTextContent('Ada1 Mill Lane80302');
    expect(screen.getByRole('radio')).not.toBeBusy();
    expect(screen.queryByRole('button', { name: /^Remove/ })).toBeNull();
  });
});
