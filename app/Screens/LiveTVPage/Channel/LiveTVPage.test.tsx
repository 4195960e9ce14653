/*
 * Runs the live TV page inside the whole app, against a shop whose calls can be held, failed or
 * given another answer, and checks the screen, the requests that went out and the route. Every
 * test starts with `watch`, which prepares the shop, renders the page and tunes in. From there a
 * test plays two parts: the shopper, who presses and types, and the studio, which changes the
 * item, its price or its stock under the open page. To test a race, a call is held before the
 * action that sends it, the change is made while it waits, and then it is released.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { logoutHandler, signOut } from '@/services/session/signOut';
import { storeCustomerSignIn } from '@/services/session/storedSession';
import { changeAppState } from '@/testing/facilities/appState';
import { publishLive, runningLiveClients } from '@/testing/facilities/liveMessages';
import { videoPlayer } from '@/testing/facilities/video';
import { told } from '@/testing/journal';
import { buyButton, ON_AIR_RECORD, pickOption, pressBuy, tuneIn } from '@/testing/onAir';
import { currentRoute, goTo, renderApp } from '@/testing/openApp';
import { openShop, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press, scrollDown } from '@/testing/shopper';
import { findCustomer } from '../../../../shop/model/customers.ts';
import { ACCOUNTS, type AccountName } from '../../../../shop/seed/accounts.ts';
import { TV_ITEMS } from '../../../../shop/seed/television.ts';

/**
 * A call is named by its path alone. The same object serves to hold the call, to look up what was
 * received, or, spread together with a `body`, to set its answer.
 */
const STATUS = { path: '/api/v1/profile/fastbuy' };
const ORDER = { path: '/api/v1/placeorder/fastbuy' };
const CART = { path: '/api/v1/cart/add' };
const HOST = { path: '/api/v1/comment/postMessageToHost' };
const STAY_TUNED = 'Stay tuned, Something exciting is coming up!';

/**
 * Waits, since a message may appear some time after the press. Part of the wording is enough, but
 * it has to be found within a single message.
 */
const says = (text: string) =>
  waitFor(() => expect(messagesOnShow()).toContainEqual(expect.stringContaining(text)));

/**
 * `prepare` runs after the shop has opened and before the app renders, so that the first load of
 * the record already meets the prepared item, price or failure. A change made after `watch`
 * returns reaches a page that is already showing something.
 */
async function watch(as: AccountName | 'guest', prepare?: (shop: OpenedShop['shop']) => void) {
  const app = await openShop({ as });
  prepare?.(app.shop);
  await renderApp(app, ['LiveTVShow']);
  await tuneIn(app);
  // A change by the studio updates mounted components without any press, so it has to run in
  // `act`. The async wrapper also waits for a promise that the change may return, and `void` drops
  // its result.
  const studio = async (change: () => unknown) => void (await act(async () => change()));
  return { ...app, studio };
}

describe('the item on air', () => {
  test('a failed load offers a retry instead of saying that nothing is on air', async () => {
    // With `times: 1` only the first load fails, so the same call can succeed when the shopper
    // presses the retry.
    await watch('guest', (shop) => shop.failCall({ ...ON_AIR_RECORD, status: 500, times: 1 }));
    expect(screen.queryByText(STAY_TUNED)).toBeNull();

    await press('Try Again');
    expect(await screen.findByText('Currently On Air')).toBeOnTheScreen();
  });

  test('its end brings the player back and sends no request; the next item sends one', async () => {
    const { shop, studio, networkIdle } = await watch('guest');
    // Product view takes the player off the page altogether, which is why looking for it throws.
    // When the item ends, the switch goes too, so the player has to return without a press.
    await press('Switch to Product View', 'switch');
    expect(() => videoPlayer()).toThrow();

    await studio(shop.goOffAir);
    expect(await screen.findByText(STAY_TUNED)).toBeOnTheScreen();
    expect(videoPlayer().playing).toBe(true);
    // Still the one request from opening the page: the end of an item is handled without asking
    // for the record. The next item then brings the count to two.
    expect(shop.receivedCalls(ON_AIR_RECORD)).toHaveLength(1);

    await studio(() => shop.putOnAir({ sku: TV_ITEMS.oneSku.sku }));
    await screen.findByText('Currently On Air');
    // Counting only once the network is idle lets a surplus request show up as a third call
    // instead of arriving after the check.
    await networkIdle();
    expect(shop.receivedCalls(ON_AIR_RECORD)).toHaveLength(2);
    expect(told('analytics', 'recordViewItem')).toHaveLength(2);
  });

  test('below the card, the buy buttons show the live price, but none that is out of date', async () => {
    const { shop, studio } = await watch('guest');
    // The price on the card is still in view at this point, so the line above the buttons is left
    // out. It appears only once the card has been scrolled past.
    expect(screen.queryByText(/^Now \$/)).toBeNull();
    await scrollDown(screen.getByText('Currently On Air'));
    await studio(() => shop.setTvPrice({ price: 19.99 }));
    expect(await screen.findByText('Now $19.99')).toBeOnTheScreen();

    // Holding the record keeps the page loading after the item has changed. The $19.99 belongs to
    // the item before, so it has to disappear at once and not when the new record arrives.
    shop.holdCall(ON_AIR_RECORD);
    await studio(() => shop.putOnAir({ sku: TV_ITEMS.oneSku.sku }));
    expect(screen.queryByText(/^Now \$/)).toBeNull();
  });

  test('the stream only pauses behind the Control Centre, and rejoins the show after longer', async () => {
    await watch('guest');
    // The identity of the player tells the two cases apart: the same object means that the stream
    // was merely paused, another one that it was joined anew. `inactive` keeps the player, while
    // an interruption followed by Play, or a stay in the `background`, replaces it.
    const player = videoPlayer();
    await player.load();
    await changeAppState('inactive');
    expect(player.playing).toBe(false);
    await changeAppState('active');
    expect(player.playing).toBe(true);
    expect(videoPlayer()).toBe(player);

    await player.interrupt();
    await press('Play');
    const rejoined = videoPlayer();
    expect(rejoined).not.toBe(player);

    await changeAppState('background');
    await changeAppState('active');
    expect(videoPlayer()).not.toBe(rejoined);
  });

  test('an item that left the air while the app slept is no longer for sale', async () => {
    const { shop } = await watch('guest');
    await changeAppState('background');
    // Only the answer to the record changes here, to one without products. The page can therefore
    // learn of the end only by loading the record again when the app becomes active.
    shop.stubCall({ ...ON_AIR_RECORD, data: { data: { liveTv: { products: [] } } } });
    await changeAppState('active');

    expect(await screen.findByText(STAY_TUNED)).toBeOnTheScreen();
  });

  test('picks last while the item is on air: over other pages, a sign-out, and when the first SKU sells out', async () => {
    const { shop, callReceived, networkIdle } = await watch('complete');
    // The first SKU is the one that sells out, while the pick is Black, another member. A pick
    // that was tied to the first SKU or to a position in the list would be lost in the reload.
    const [first] = shop.onAir().products;
    await pickOption('Black');
    await changeAppState('background');
    shop.sellOut({ sku: first!.ID });
    await changeAppState('active');
    // The second request is the reload on return. Without waiting for it and for its answer, the
    // check would pass on the old state of the page.
    await callReceived(ON_AIR_RECORD, 2);
    await networkIdle();
    expect(screen.getByRole('button', { name: /^Option, Black/ })).toBeOnTheScreen();

    await press('Full screen');
    await press('Leave full screen');
    expect(await screen.findByRole('button', { name: /^Option, Black/ })).toBeOnTheScreen();

    await act(() => signOut());
    expect(await screen.findByRole('button', { name: /^Option, Black/ })).toBeOnTheScreen();

    // A different item is where the pick has to end: the button goes back to asking for an option.
    shop.putOnAir({ sku: TV_ITEMS.twoLevel.sku });
    expect(await screen.findByRole('button', { name: 'Option, Select Option' })).toBeOnTheScreen();
  });

  test('the quantity stops at the live stock, and starts again with another SKU', async () => {
    const { shop, studio, callReceived } = await watch('guest');
    const [, black, cognac] = shop.onAir().products;
    await pickOption('Black');
    // From a quantity of 1, one press reaches the stock of 2, and the button must then be
    // disabled.
    await studio(() => shop.setStock({ sku: black!.ID, quantity: 2 }));
    await press('Increase quantity');
    expect(screen.getByRole('button', { name: 'Increase quantity' })).toBeDisabled();

    await pickOption('Cognac');
    // The quantity had been raised to 2 for Black. The body must say 1 for Cognac, so the count
    // may not carry over from one SKU to the next.
    await pressBuy('Add To Cart');
    expect((await callReceived(CART)).body).toEqual([{ productId: cognac!.ID, quantity: 1 }]);
  });

  test('"Buy All" describes every member, and a text that several share once', async () => {
    await watch('guest', (shop) => {
      const liveTv = shop.onAir();
      // Gives the Cognac SKU a text of its own and all others the same one. Three members then
      // have two different texts, so "Buy All" must show two descriptions, with "Smooth leather"
      // once.
      const products = liveTv.products.map((sku) => ({
        ...sku,
        longDescription: sku.attributes[0] === 'Cognac' ? 'Waxed suede' : 'Smooth leather',
      }));
      shop.stubCall({ ...ON_AIR_RECORD, data: { data: { liveTv: { ...liveTv, products } } } });
    });
    await pickOption('Black');
    await press('Product Description');
    expect(await screen.findByText('Smooth leather')).toBeOnTheScreen();
    expect(screen.queryByText('Waxed suede')).toBeNull();

    await pickOption('Buy All');
    expect(await screen.findByText('Waxed suede')).toBeOnTheScreen();
    expect(screen.getByText('All 3 options')).toBeOnTheScreen();
    expect(screen.getAllByText('Smooth leather')).toHaveLength(1);
  });

  test('a pick that has sold out does not come back with new stock', async () => {
    const { shop, studio } = await watch('guest');
    const sku = shop.onAir().products[1]!.ID;
    await pickOption('Black');
    // Selling out has to clear the pick for good. If it were merely hidden, the five new pieces
    // would bring it back, and the press below would put a SKU in the cart that the shopper had
    // not chosen again.
    await studio(() => shop.sellOut({ sku }));
    await studio(() => shop.setStock({ sku, quantity: 5 }));

    await pressBuy('Add To Cart');
    await says('Please select option first');
    expect(shop.receivedCalls(CART)).toEqual([]);
  });

  test('when all has sold out, nothing can be bought', async () => {
    const { shop, studio } = await watch('guest');
    await studio(() => shop.sellOut({ sku: TV_ITEMS.oneLevel.sku }));
    expect(buyButton('Add To Cart')).toBeDisabled();
    expect(buyButton('Fast Buy')).toBeDisabled();
  });

  test('a refusal with a 200 is shown, and does not open the cart', async () => {
    const { shop } = await watch('guest');
    // The refusal is in the `errorCode` of the body. Code that looked at the status alone would
    // take the answer for a success and go on to the cart.
    shop.stubCall({
      ...CART,
      body: { data: {}, errorCode: 'LIMIT', message: 'One per customer.' },
    });
    await pickOption('Black');
    await pressBuy('Add To Cart');
    await says('One per customer.');
    expect(currentRoute().name).toBe('LiveTVShow');
  });
});

describe('Fast Buy', () => {
  test('sends a guest to sign in', async () => {
    await watch('guest');
    await pressBuy('Fast Buy');
    expect(currentRoute().name).toBe('Login');
  });

  test('follows the price while the record reloads, and drops a withdrawn offer', async () => {
    const { shop, studio, callReceived } = await watch('complete');
    await pickOption('Black');
    await pressBuy('Fast Buy');
    await press(/^3 X/, 'radio');

    // The live message makes the page request its record a second time, and holding that call
    // keeps the reload open. Both changes then arrive in the middle of it: a price of $19.99 and
    // the end of the instalments.
    shop.holdCall(ON_AIR_RECORD);
    await publishLive(AppConfiguration.pubNubLiveTVChannel, { status: 1 });
    await callReceived(ON_AIR_RECORD, 2);
    await studio(() => shop.setTvPrice({ price: 19.99 }));
    await studio(() => shop.setTvInstalments({ count: 0 }));
    await studio(() => shop.releaseCalls());
    // The choice of three payments can no longer be met, so the sheet has to fall back to the
    // single payment, at the new price and already checked. The order below must then go out with
    // `isStavio: false`.
    expect(await screen.findByRole('radio', { name: '1 Payment of $19.99' })).toBeChecked();

    await press('Done');
    const { body } = await callReceived(ORDER);
    expect(body).toMatchObject({ productId: shop.onAir().products[1]!.ID, isStavio: false });
    await waitFor(() =>
      expect(currentRoute()).toMatchObject({
        name: 'OrderConfirmation',
        params: { fromScreen: 'LIVETV', isLiveTVEntry: true, isFastBuyOrder: true },
      }),
    );
  });

  test.each(['while the status is requested', 'unheard, before the tap'])(
    'asks before it pays a price that rose %s',
    async (when) => {
      const { shop, studio, callReceived } = await watch('complete', (prepared) => {
        // One SKU and no instalments leave the shopper nothing to choose. If the sheet opens all
        // the same, it is because of the price.
        prepared.putOnAir({ sku: TV_ITEMS.oneSku.sku });
        prepared.setTvInstalments({ count: 0 });
      });
      const raisePrice = () => studio(() => shop.setTvPrice({ price: 2999 }));
      if (when.startsWith('unheard')) {
        // Clearing the channels makes the running clients miss the price message. The page then
        // still holds the old price at the tap and has to find out the new one before it orders.
        runningLiveClients().forEach(({ channels }) => channels.clear());
        await raisePrice();
      }
      shop.holdCall(STATUS);
      // The status may have been requested before the tap, so the test counts from the number so
      // far and waits for one more. A fixed number could be met by an earlier request.
      const asked = shop.receivedCalls(STATUS).length;
      await pressBuy('Fast Buy');
      await callReceived(STATUS, asked + 1);
      await raisePrice();
      await studio(() => shop.releaseCalls());

      expect(await screen.findByRole('radio', { name: '1 Payment of $2,999' })).toBeChecked();
      // The sheet asks first, and no order has gone out yet. Only the press on "Done" agrees to
      // $2,999.
      expect(shop.receivedCalls(ORDER)).toEqual([]);
      await press('Done');
      await waitFor(() => expect(currentRoute().name).toBe('OrderConfirmation'));
    },
  );

  test('shows the last price if it cannot be checked, and keeps the item on show', async () => {
    const { shop } = await watch('complete', (prepared) => {
      prepared.putOnAir({ sku: TV_ITEMS.oneSku.sku });
      prepared.setTvInstalments({ count: 0 });
    });
    // The record fails only after the page has loaded it once, so there is a last known price to
    // show. The notice stands in the sheet and not among the messages, and closing the sheet
    // leaves the item for sale.
    shop.failCall({ ...ON_AIR_RECORD, status: 500 });
    await pressBuy('Fast Buy');
    await screen.findByText(/couldn't check the price/);
    expect(messagesOnShow()).toEqual([]);
    await press('Close');
    expect(buyButton('Fast Buy')).toBeEnabled();
    expect(shop.receivedCalls(ORDER)).toEqual([]);
  });

  test('orders nothing if the item ends while the status is requested', async () => {
    const { shop, studio, callReceived, networkIdle } = await watch('complete', (prepared) => {
      prepared.putOnAir({ sku: TV_ITEMS.oneSku.sku });
      prepared.setTvInstalments({ count: 0 });
    });
    shop.holdCall(STATUS);
    const asked = shop.receivedCalls(STATUS).length;
    await pressBuy('Fast Buy');
    await callReceived(STATUS, asked + 1);

    // The item ends while the status is still held, so the purchase resumes with nothing left to
    // buy. It has to stop there and tell the shopper so.
    await studio(shop.goOffAir);
    await studio(() => shop.releaseCalls());
    // An order sent after the release would have reached the shop by now, so the empty list below
    // proves that none was sent.
    await networkIdle();
    await says('nothing was ordered');
    expect(shop.receivedCalls(ORDER)).toEqual([]);
  });

  test('an order that has been sent is confirmed, although its item has ended', async () => {
    const { shop, studio, callReceived } = await watch('complete');
    shop.holdCall(ORDER);
    await pickOption('Black');
    await pressBuy('Fast Buy');
    await press('Done');
    // The order must have reached the shop before the item ends. That is the difference from the
    // test above: an order on its way counts, and the end of the item may neither hide its
    // confirmation nor raise a message.
    await callReceived(ORDER);

    await studio(shop.goOffAir);
    await studio(() => shop.releaseCalls());
    await waitFor(() => expect(currentRoute().name).toBe('OrderConfirmation'));
    expect(messagesOnShow()).toEqual([]);
  });
});

describe('a message to the host', () => {
  const FIELD = 'Enter Message...';
  const CONTACT = 'Email Address / Phone Number';

  test("goes out under a customer's address, and what is typed meanwhile stays", async () => {
    const { shop, shopState, studio, callReceived } = await watch('complete');
    const email = 'changed@example.com';
    // The address changes in the shop when the page is already open. Finding the new one in the
    // body shows that the message does not go out under an address remembered from before.
    findCustomer(shopState, ACCOUNTS.complete.email)!.email = email;
    await press('Send');
    expect(screen.getByText('Please Enter Message.')).toBeOnTheScreen();

    // While the first message is held, the shopper types the next. Its success may clear the field
    // only if the text is still the one that was sent, so "One More" has to stay.
    shop.holdCall(HOST);
    await fillIn({ [FIELD]: 'Hello' });
    await press('Send');
    expect((await callReceived(HOST)).body).toEqual({
      userComments: 'Hello',
      customerEmailAddress: email,
    });
    await fillIn({ [FIELD]: 'One More' });
    await studio(() => shop.releaseCalls());
    await says('on its way');
    expect(screen.getByLabelText(FIELD)).toHaveDisplayValue('One More');
  });

  test('stays in the field when it is refused', async () => {
    const { shop } = await watch('complete');
    // As with the cart, the refusal comes in the body. The text must stay so that the shopper can
    // send it again without retyping it.
    shop.stubCall({
      ...HOST,
      body: { data: {}, errorCode: 'CLOSED', message: 'The host is away.' },
    });
    await fillIn({ [FIELD]: 'Hello' });
    await press('Send');
    await says('The host is away.');
    expect(screen.getByLabelText(FIELD)).toHaveDisplayValue('Hello');
  });

  test.each([
    ['complete', 'This is Olivia'],
    ['empty', ''],
  ] as const)(
    'comes back to its customer alone once the session has ended: %s finds "%s"',
    async (customer, text) => {
      const { shop } = await watch('complete');
      // The draft belongs to the customer who typed it. It is gone from the field when the session
      // ends, returns when the same customer signs in, and stays hidden from another one.
      await fillIn({ [FIELD]: 'This is Olivia' });
      await act(() => logoutHandler('customer'));
      await goTo('LiveTVShow');
      expect(screen.getByLabelText(FIELD)).toHaveDisplayValue('');

      await act(() => storeCustomerSignIn(shop.signIn({ customer })));
      expect(screen.getByLabelText(FIELD)).toHaveDisplayValue(text);
    },
  );

  test('asks a guest for a valid contact, once', async () => {
    const { callReceived } = await watch('guest');
    await fillIn({ [FIELD]: 'Hello' });
    await press('Send');
    // Both entries are wrong, and the wording of the error depends on what the entry looks like:
    // "512 at home" is judged as an e-mail address, "+5125550100" as a phone number. The sheet
    // stays open after a refusal, so the next entry goes into the same field.
    for (const [entry, kind] of [
      ['512 at home', 'Email Address'],
      ['+5125550100', 'Phone Number'],
    ] as const) {
      await fillIn({ [CONTACT]: entry });
      await press('Done');
      expect(await screen.findByText(`Please enter a valid ${kind}.`)).toBeOnTheScreen();
    }
    await fillIn({ [CONTACT]: '+1 512-555-0100' });
    await press('Done');
    await says('on its way');

    // The second message goes out without the sheet, with the contact given for the first. "+1
    // 512-555-0100" is sent as "5125550100", without the country code and the hyphens.
    await fillIn({ [FIELD]: 'Again' });
    await press('Send');
    expect((await callReceived(HOST, 2)).body).toEqual({
      userComments: 'Again',
      customerEmailAddress: '5125550100',
    });
  });
});

test('the stream is joined anew after it has ended, and after another page', async () => {
  await watch('guest');
  const first = videoPlayer();
  await first.load();
  await first.end();
  await press('Replay');
  const second = videoPlayer();
  expect(second).not.toBe(first);

  await second.load();
  // The shopper leaves with the stream paused. On return it has to be a new player that is
  // running, not the old one at the point where it was stopped.
  await press('Pause');
  await goTo('Categories');
  await goTo('LiveTVShow');
  expect(videoPlayer()).not.toBe(second);
  expect(videoPlayer().playing).toBe(true);
});

test('full screen stays silent for a shopper who has turned the sound off', async () => {
  await watch('guest');
  // Turning the sound on and off again makes silence the shopper's own choice, which full screen
  // has to respect.
  await press('Turn sound on');
  await press('Turn sound off');
  await press('Full screen');
  await screen.findByRole('button', { name: 'Leave full screen' });
  expect(videoPlayer().muted).toBe(true);
});
