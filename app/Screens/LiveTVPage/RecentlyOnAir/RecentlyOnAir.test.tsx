/*
 * Drives the rendered app against a test shop and checks the recently aired items in two places:
 * the page of their own and the block on the Live TV tab. Each test opens the app through one
 * helper, sets what the shop answers or holds back, presses like a shopper, and then reads the
 * screen, the messages or the calls received. A stub has to be in place before the press or event
 * that sends its request.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { recentlyOnAirFilterData } from '@/foundation/constants/recentlyOnAir';
import { setOffline } from '@/foundation/messages/offline';
import { navigationRef } from '@/foundation/navigation/navigationService';
import type { Destination } from '@/foundation/navigation/routes';
import { signOut } from '@/services/session/signOut';
import { ProductAddWishlistAPIAction } from '@/state/actions/product';
import { changeAppState } from '@/testing/facilities/appState';
import { told } from '@/testing/journal';
import { currentRoute, goTo, renderApp } from '@/testing/openApp';
import { openShop, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { TV_ITEMS } from '../../../../shop/seed/television.ts';

const ITEMS = { path: '/api/v1/livetv/products' };
const HOURS = { path: '/api/v1/livetv/hourly/24' };
const CART = { path: '/api/v1/cart/add' };
const STATUS = { path: '/api/v1/profile/fastbuy' };
const NO_PRODUCTS = 'No Products for this Category.';

/**
 * Relies on the order of the constant: the 25 items first, the 24 hours second.
 */
const [last25Items, last24Hours] = recentlyOnAirFilterData;
const { oneSku: bangle, twoLevel: dress } = TV_ITEMS;

/**
 * `prepare` runs between opening the shop and the first render, so its stubs already answer the
 * requests of the start. Returns once the heading is there and the network is idle.
 */
async function open(at: Destination, prepare?: (shop: OpenedShop['shop']) => void) {
  const app = await openShop({ as: 'complete' });
  prepare?.(app.shop);
  await renderApp(app, at);
  await screen.findByRole('heading', { name: 'Recently On Air' });
  await app.networkIdle();
  // Serves as a trigger: after a wishlist change the list on show is requested again, with
  // whatever the shop then answers.
  const changeWishlist = () =>
    act(async () => {
      await app.store.dispatch(ProductAddWishlistAPIAction({ productCode: bangle.sku }));
      await app.networkIdle();
    });
  return { ...app, changeWishlist };
}

const card = (name: string) => screen.findByLabelText(name);

/**
 * Matches only the start of the name, since details can follow, as in the Fast Buy button that
 * ends in Cognac.
 */
async function pressOn(name: string, button: string) {
  const start = new RegExp(`^${button}`);
  await fireEvent.press(within(await card(name)).getByRole('button', { name: start }));
}

const isSelected = (name: string) => screen.findByRole('radio', { name, checked: true });

const says = (text: string) =>
  waitFor(() => expect(messagesOnShow()).toEqual([`snackbar: ${text}`]));

const item = (name: string) => ({ stockCode: name, name, isAvailable: true });

const slot = (date: string, ...stockListDetail: object[]) => ({
  calendarDate: { date, meridiem: 'PM', timeZone: 'CT' },
  titleName: 'Gems',
  stockListDetail,
});

describe('the page', () => {
  // The filter is a copy, so a match by identity would select nothing. Opening on it gives the
  // first report, the tap on the same chip the second.
  test('matches its filter by id, and reports the first filter and every tap', async () => {
    const { shop } = await open(['RecentlyOnAir', { filter: { ...last24Hours } }]);
    await isSelected('Last 24 Hours');
    await press('Last 24 Hours', 'radio');
    await press('Last 25 Items', 'radio');
    await card(bangle.name);

    const events = told('analytics', 'recordCustomEvent').map(([name]) => String(name));
    expect(events.filter((name) => name.startsWith('LIVE_TV'))).toEqual([
      'LIVE_TV_SHOP24HOURSITEMS_BUTTON_TAPPED',
      'LIVE_TV_SHOP24HOURSITEMS_BUTTON_TAPPED',
      'LIVE_TV_SHOPLAST25ITEMS_BUTTON_TAPPED',
    ]);
    // Tapping the selected filter is reported but sends no request: one call for each list.
    expect([HOURS, ITEMS].map((list) => shop.receivedCalls(list).length)).toEqual([1, 1]);
  });

  // The first three answers count as failures, though only one of them sets a status; the last two
  // are successes without items. Either way the bangle of the former filter must go.
  test.each([
    ['fails', { status: 500 }, "We couldn't load this"],
    ['is refused', { body: { data: [], errorCode: 'E1' } }, "We couldn't load this"],
    ['is missing', { body: { data: null } }, "We couldn't load this"],
    ['is empty', { data: [] }, NO_PRODUCTS],
    ['has an empty slot', { data: [slot('1:00')] }, NO_PRODUCTS],
  ])("drops the other filter's items when the new list %s", async (_, response, text) => {
    await open(['RecentlyOnAir'], (shop) => shop.stubCall({ ...HOURS, ...response }));
    await card(bangle.name);

    await press('Last 24 Hours', 'radio');
    expect(await screen.findByText(text)).toBeOnTheScreen();
    expect(screen.queryByLabelText(bangle.name)).toBeNull();
    expect(messagesOnShow()).toEqual([]);
  });

  // Holds back the 24 hours, returns to the 25 items, now stubbed as empty, and only then releases
  // the held answer. Had the late answer won, its items would have replaced the empty text.
  test('ignores the late response of the filter that was left', async () => {
    const { shop, callReceived, networkIdle } = await open(['RecentlyOnAir']);
    shop.holdCall(HOURS);
    await press('Last 24 Hours', 'radio');
    await callReceived(HOURS);
    shop.stubCall({ ...ITEMS, data: { productList: [] } });
    await press('Last 25 Items', 'radio');
    await screen.findByText(NO_PRODUCTS);

    shop.releaseCalls();
    await act(networkIdle);
    expect(screen.getByText(NO_PRODUCTS)).toBeOnTheScreen();
  });

  // Picks the second of two slots and then reloads three times. With 3:00 put in front, 1:00 moves
  // from index 1 to 2 and stays picked; an empty list leaves the old one on show; without 1:00 the
  // pick falls to the first slot, 3:00.
  test('finds the picked slot again by its label, else falls back to the first', async () => {
    const slots = [3, 2, 1].map((hour) => slot(`${hour}:00`, item(`Ring ${hour}`)));
    const serve = (shop: OpenedShop['shop'], data: object[]) =>
      shop.stubCall({ ...HOURS, data, times: 1 });
    const { shop, changeWishlist } = await open(
      ['RecentlyOnAir', { filter: last24Hours }],
      (first) => serve(first, slots.slice(1)),
    );
    await press('Show, 2:00 PM CT Gems');
    await press('1:00 PM CT Gems', 'radio');

    for (const [data, hour] of [
      [slots, 1],
      [[], 1],
      [slots.slice(0, 2), 3],
    ] as const) {
      serve(shop, [...data]);
      await changeWishlist();
      await screen.findByRole('button', { name: `Show, ${hour}:00 PM CT Gems` });
      await card(`Ring ${hour}`);
    }
    expect(shop.receivedCalls(HOURS)).toHaveLength(4);
  });

  // The route was opened with the 25 items, so coming back must restore what was pressed since and
  // not that first filter.
  test('finds the picked show again after the cart', async () => {
    const slots = [2, 1].map((hour) => slot(`${hour}:00`, item(`Ring ${hour}`)));
    await open(['RecentlyOnAir', { filter: last25Items }], (shop) =>
      shop.stubCall({ ...HOURS, data: slots }),
    );
    await press('Last 24 Hours', 'radio');
    await press('Show, 2:00 PM CT Gems');
    await press('1:00 PM CT Gems', 'radio');
    await goTo('Cart');
    await act(async () => navigationRef.goBack());

    await isSelected('Last 24 Hours');
    expect(await card('Ring 1')).toBeOnTheScreen();
  });

  // The struck-through value is taken as the mark of the grid. The button names the layout it
  // leads to, so Show as grid means that the list is back.
  test('keeps the grid for the last 25 items, and starts the shows as a list again', async () => {
    await open(['RecentlyOnAir', { filter: last24Hours }]);
    await press('Show as grid');
    await press('Last 25 Items', 'radio');
    expect(within(await card(bangle.name)).getByText(/^Est\. Ret\. Value/)).toHaveStyle({
      textDecorationLine: 'line-through',
    });

    await press('Last 24 Hours', 'radio');
    expect(await screen.findByRole('button', { name: 'Show as grid' })).toBeOnTheScreen();
  });

  // The banner has no label to find it by. The bare item has no code, and a press on it leaves the
  // route as it is.
  test('draws a banner as a picture, and a bare item without made-up texts', async () => {
    const banner = { ...item('Banner'), isProduct: false, image: 'https://example.com/a.webp' };
    const bare = {
      name: 'Bare',
      price: null,
      rating: null,
      productImages: null,
      singleGroup: null,
    };
    await open(['RecentlyOnAir'], (shop) =>
      shop.stubCall({ ...ITEMS, data: { productList: [banner, bare] } }),
    );

    expect(await card('Bare')).toHaveTextContent('Bare');
    expect(screen.queryByLabelText('Banner')).toBeNull();
    await pressOn('Bare', 'Bare');
    expect(currentRoute().name).toBe('RecentlyOnAir');
  });
});

describe('a card', () => {
  // Only the first of two levels is picked. Neither button may reach the shop, not even with Fast
  // Buy's question for its status.
  test('with an option but no choice sends nothing', async () => {
    const { shop, networkIdle } = await open(['RecentlyOnAir']);
    await pressOn(dress.name, 'Option of');
    await press('Size M', 'radio');

    await pressOn(dress.name, 'Add To Cart');
    await pressOn(dress.name, 'Fast Buy');
    await says('Please select choices data');
    await networkIdle();
    expect([...shop.receivedCalls(CART), ...shop.receivedCalls(STATUS)]).toEqual([]);
  });

  test('names what is picked, which outlasts a look at another period', async () => {
    const { oneLevel: tote } = TV_ITEMS;
    await open(['RecentlyOnAir'], (shop) => shop.putOnAir({ sku: dress.sku }));
    await pressOn(tote.name, 'Option of');
    await press('Cognac', 'radio');
    await press('Last 24 Hours', 'radio');
    await press('Last 25 Items', 'radio');
    const name = /^Fast Buy, .* in Cognac$/;
    expect(within(await card(tote.name)).getByRole('button', { name })).toBeOnTheScreen();
  });

  // A refusal with a text of its own shows that text; with null the general service message steps
  // in.
  test.each([
    ['Only one per customer.', 'Only one per customer.'],
    [null, AlertMessage.ServiceOff],
  ])("shows the cart's refusal %j", async (message, text) => {
    await open(['RecentlyOnAir'], (shop) =>
      shop.stubCall({ ...CART, body: { data: null, errorCode: 'E1', message } }),
    );
    await pressOn(bangle.name, 'Add To Cart');
    await says(text);
  });

  // The stub refuses in both cases, so the text is the same; the second adds the offline state,
  // which must not swallow the message.
  test.each([
    ['refused', false],
    ['lost in a tunnel', true],
  ])('says that nothing was ordered if the Fast Buy status is %s', async (_case, isInTunnel) => {
    await open(['RecentlyOnAir'], (shop) =>
      shop.stubCall({ ...STATUS, body: { data: null, errorCode: 'E1', message: 'Not now.' } }),
    );
    setOffline(isInTunnel);
    await pressOn(bangle.name, 'Fast Buy');
    await says('Nothing was ordered. Not now.');
    setOffline(false);
    expect(screen.queryByText('Enable Now')).toBeNull();
  });

  // Putting the dress on air after the product turns the product into a recent item; it then
  // returns at 5,000. Buy All covers three colours, 3 × 5,000 = 15,000. No order may exist before
  // Done is pressed, and exactly one after it.
  test.each([
    ['an item', bangle, undefined, '5,000'],
    ['all colours of an item', TV_ITEMS.oneLevel, 'Buy All', '15,000'],
  ])('asks before it pays more for %s that is back on air', async (_, product, pick, total) => {
    const { shop } = await open(['RecentlyOnAir'], (prepared) => {
      prepared.putOnAir({ sku: product.sku });
      prepared.putOnAir({ sku: dress.sku });
    });
    if (pick) {
      await pressOn(product.name, 'Option of');
      await press(pick, 'radio');
    }
    shop.putOnAir({ sku: product.sku });
    shop.setTvPrice({ price: 5000 });

    await pressOn(product.name, 'Fast Buy');
    await screen.findByText(/The price has gone up/);
    await screen.findByRole('radio', { name: new RegExp(`^1 Payment of \\$${total}`) });
    expect(shop.newOrders()).toEqual([]);
    await press('Done');
    await waitFor(() => expect(shop.newOrders()).toHaveLength(1));
  });

  // The first press lacks the picks and only yields a message. While the bangle's call is held,
  // its second tap is dropped and the dress waits, so one call is out; the release lets the dress
  // follow, whose Buy All becomes three lines of quantity 1.
  test('adds once for a double tap, while a tap on another card waits its turn', async () => {
    const { shop, networkIdle } = await open(['RecentlyOnAir']);
    await pressOn(dress.name, 'Add To Cart');
    await says('Please select option and choices first');
    await pressOn(dress.name, 'Option of');
    await press('Size M', 'radio');
    await pressOn(dress.name, 'Choice of');
    await press('Buy All', 'radio');

    shop.holdCall({ ...CART, times: 1 });
    await pressOn(bangle.name, 'Add To Cart');
    await pressOn(bangle.name, 'Add To Cart');
    await pressOn(dress.name, 'Add To Cart');
    await waitFor(() => expect(shop.receivedCalls(CART)).toHaveLength(1));

    shop.releaseCalls();
    await waitFor(() => expect(shop.receivedCalls(CART)).toHaveLength(2));
    await networkIdle();
    expect(shop.receivedCalls(CART).map(({ body }) => body)).toEqual([
      [{ productId: bangle.sku, quantity: 1 }],
      [{}, {}, {}].map(() => expect.objectContaining({ quantity: 1 })),
    ]);
  });
});

describe('the block on the Live TV tab', () => {
  const setParams = (params: object) => act(async () => navigationRef.setParams(params));

  // The list is replaced on the return from the background by a single stubbed answer without the
  // dress, and after the show goes off air by the shop's usual one. The dress has no card in
  // between, so its pick must be kept outside the card.
  test('follows what has been on air, and keeps the picks', async () => {
    const { shop } = await open(['LiveTVShow']);
    await act(async () => {});
    await pressOn(dress.name, 'Option of');
    await press('Size M', 'radio');

    await act(async () => shop.putOnAir({ sku: bangle.sku }));
    await card(TV_ITEMS.oneLevel.name);
    await act(async () => {
      shop.stubCall({ ...ITEMS, data: { productList: [item('Unheard')] }, times: 1 });
    });
    await changeAppState('background');
    await changeAppState('active');
    await card('Unheard');
    await act(async () => shop.goOffAir());
    expect(
      within(await card(dress.name)).getByRole('button', { name: /^Option of .*, Size M$/ }),
    ).toBeOnTheScreen();
  });

  // The filter given on the return has the same id as the one on show, so no second request is
  // due. Signing out does cause one, which brings the count to 2.
  test('shows four items, and requests them again only after a sign-out', async () => {
    const { shop, networkIdle } = await open(['LiveTVShow']);
    await card(bangle.name);
    const block = within(screen.getByTestId('recently-on-air'));
    expect(block.getAllByRole('button', { name: /^(Add To Cart|Notify Me)/ })).toHaveLength(4);

    await goTo('Categories');
    await goTo('LiveTVShow', { filter: last25Items });
    await networkIdle();
    expect(shop.receivedCalls(ITEMS)).toHaveLength(1);

    await act(() => signOut());
    await waitFor(() => expect(shop.receivedCalls(ITEMS)).toHaveLength(2));
  });

  // The 2:00 slot is newer but empty at first, so the block shows the ring of 1:00; once a reload
  // fills it, the watch takes over.
  test('shows the newest show, unless that has no items yet', async () => {
    const older = slot('1:00', item('Ring'));
    const { shop, changeWishlist } = await open(['LiveTVShow', { filter: last24Hours }], (first) =>
      first.stubCall({ ...HOURS, data: [slot('2:00'), older], times: 1 }),
    );
    expect(await card('Ring')).toBeOnTheScreen();

    shop.stubCall({ ...HOURS, data: [slot('2:00', item('Watch')), older], times: 1 });
    await changeWishlist();
    expect(await card('Watch')).toBeOnTheScreen();
  });

  // A change of `openPopup` alone must not reset the pressed filter, nor may a focus on a route
  // that names none. Only the new `filter` parameter overrides the press.
  test("follows the route's filter when it changes and at a focus, but no other parameter", async () => {
    await open(['LiveTVShow']);
    await press('Last 24 Hours', 'radio');
    await setParams({ openPopup: 'close' });
    await isSelected('Last 24 Hours');

    await goTo('Categories');
    await press(/Live TV/, 'tab');
    await isSelected('Last 24 Hours');

    await setParams({ filter: last25Items });
    await screen.findByRole('button', { name: 'View All Last 25 Items' });
  });

  // An undefined filter does not ask for the default: the period stays, and the second call shows
  // that its list is fetched again.
  test('keeps its filter and reloads when the route comes back without one', async () => {
    const { shop } = await open(['LiveTVShow', { filter: last24Hours }]);
    await card(bangle.name);
    await goTo('Wishlist');
    await goTo('LiveTVShow', { filter: undefined });

    await waitFor(() => expect(shop.receivedCalls(HOURS)).toHaveLength(2));
    await isSelected('Last 24 Hours');
  });
});
