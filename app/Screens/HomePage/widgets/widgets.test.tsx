/*
 * Tests the home widgets mostly through the running app: openFeed opens the home page with a
 * chosen layout, the tests press what is on the screen, and the outcome is read from the screen,
 * the current route, the calls the shop received and the recorded analytics events. The
 * countdown's arithmetic alone is also called directly. Simple products are made by numbered,
 * while the wishlist tests use products from the test shop's catalogue.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import type { ProductDetailRecord } from '@/foundation/records/product';
import { updateRecentlyViewedItems } from '@/foundation/storage/recentlyViewed';
import { ProductRemoveWishlistAPIAction } from '@/state/actions/product';
import { HOME, openFeed } from '@/testing/homeFeed';
import { customEvents, told } from '@/testing/journal';
import { currentRoute, goTo } from '@/testing/openApp';
import type { OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { notable } from '../../../../shop/catalogue/notable.ts';
import { productNamed } from '../../../../shop/catalogue/products.ts';
import { calculateTimeUnits } from './countdown';

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const numbered = (count: number, name: string) =>
  Array.from({ length: count }, (_, index) => ({ sku: `${index}`, name: `${name} ${index}` }));
/**
 * Returns a function and does not stub at once, because the shop is available only when openFeed
 * hands it to the prepare step.
 */
const resourcesAre =
  (data: object) =>
  ({ shop }: OpenedShop) =>
    shop.stubCall({ path: `${HOME}/resources`, data });

describe('the countdown of the sale', () => {
  test.each([
    [90_061, 1, 1, 1],
    [3599.9, 0, 59, 59],
    [60, 0, 1, 0],
    [-5, 0, 0, 0],
  ])('%d seconds are %d h %d m %d s', (left, hours, minutes, seconds) => {
    // The end time is in seconds and the present in milliseconds: 1,000,000 ms are 1000 s, so 1000
    // + left leaves just left. 90,061 s are a day, an hour, a minute and a second, of which the
    // day is dropped. 3599.9 is rounded down to 59 m 59 s, and -5 is held at zero.
    expect(calculateTimeUnits(1000 + left, 1_000_000)).toEqual({ hours, minutes, seconds });
  });

  test('follows the clock and the end time of the latest layout, and leaves at the end', async () => {
    // The end is reckoned from the moment of each call. The extra half hour gives room for a slow
    // run: with 2.5 the timer still shows 2 hours some minutes later.
    const sale = (hours: number) => ({
      type: 'tlv',
      position: 0,
      products: numbered(1, 'Ring'),
      endTime: Date.now() / 1000 + hours * 3600,
    });
    const { shop } = await openFeed([sale(2.5)]);
    expect(screen.getByRole('timer')).toHaveTextContent(/^Deal Ends in02 h:\d\d m:\d\d s$/);

    // The earlier stubs are cleared so that the new layout is the one Home gets. Leaving for Sale
    // and coming back gives Home the occasion to load it.
    shop.clearFaults();
    shop.stubCall({ path: HOME, data: [sale(5.5)] });
    await goTo('Sale');
    await goTo('Home');
    await screen.findByRole('timer', { name: /^Deal Ends in 5 h/ });

    // The real function is kept before the spy replaces it, or the mock would call itself without
    // end. Six hours are added to a clock that goes on running, which takes it past the end 5.5
    // hours away.
    const realNow = Date.now;
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => realNow() + 6 * 3_600_000);
    await waitFor(() => expect(screen.queryByRole('timer')).toBeNull(), { timeout: 5000 });
    clock.mockRestore();
    // Only the timer goes when the time is up. The section's heading stays.
    expect(screen.getByText('Today’s Leading Value')).toBeOnTheScreen();
  });
});

test('best sellers: any tab can be chosen, and each visit starts at the first', async () => {
  const data = [
    { name: 'Rings', link: 'rings', products: numbered(12, 'Ring') },
    { name: 'Fine\n Jewelry', link: 'fine', products: numbered(3, 'Pearl') },
    { link: 'nameless', products: numbered(1, 'Secret') },
  ];
  await openFeed([{ type: 'best', data }]);
  // The tabs are looked up afresh for each press, and only inside the feed, so that tabs elsewhere
  // in the app cannot shift the index.
  const choose = (index: number) =>
    fireEvent.press(within(screen.getByTestId('home-feed')).getAllByRole('tab')[index]!);
  // Twelve rings are given and eight are shown. The second tab has just three products and shows
  // them all.
  expect(screen.getAllByText(/^Ring \d/)).toHaveLength(8);

  await choose(1);
  expect(screen.getAllByText(/^Pearl/)).toHaveLength(3);
  await choose(2);
  expect(screen.getByText('Secret 0')).toBeOnTheScreen();
  // The event name drops the white space, line break included, and is in capitals: "Fine\n
  // Jewelry" gives FINEJEWELRY. The tab without a name was pressed too, yet this one event is all
  // that is recorded.
  expect(told('analytics', 'recordCustomEvent')).toEqual([['BESTSELLER_FINEJEWELRY_TAPPED', {}]]);

  await goTo('Sale');
  await goTo('Home');
  expect(screen.getByRole('tab', { name: 'Rings' })).toBeSelected();
});

test('shows the fifteen products that were viewed last', async () => {
  // Each product is stored before the next one starts, which fixes the order: "Seen 0" is the
  // oldest of the sixteen and so the one that must drop out.
  async function prepare() {
    for (const viewed of numbered(16, 'Seen')) {
      await updateRecentlyViewedItems(viewed as ProductDetailRecord);
    }
  }
  await openFeed([{ type: 'recentlyViewed' }], { prepare });

  await screen.findByText('Recently Viewed Items');
  expect(screen.getAllByText(/^Seen/)).toHaveLength(15);
  expect(screen.queryByText('Seen 0')).toBeNull();
});

describe('the cart preview', () => {
  test('shows eight products but speaks of the whole cart, and leads to it', async () => {
    // A price of 0 has to appear as "$0" and not pass for a missing price. It also gives the cards
    // a text by which they can be counted.
    const products = numbered(12, 'Gift').map((gift) => ({ ...gift, price: { current: 0 } }));
    const cart = { products, orderSummary: { total: '$1,025.5', totalQuantity: 14 } };
    await openFeed([{ type: 'cart' }], { prepare: resourcesAre({ cart }) });

    expect(screen.getAllByText('$0')).toHaveLength(8);
    expect(screen.getByText('Total Items: 14')).toBeOnTheScreen();
    expect(screen.getByText('Total: $1,025.50')).toBeOnTheScreen();
    await fireEvent.press(button('View Cart'));
    expect(currentRoute().name).toBe('Cart');
    expect(customEvents('HOME_CART_VIEWITEMS_BUTTON_TAPPED')).toHaveLength(1);
  });

  test('without a total shows "View Cart" alone', async () => {
    // There is no order summary at all, so the count in the heading and the total below the cards
    // must both be gone. The pattern /Total/ would match either.
    const cart = { products: numbered(1, 'Gift') };
    await openFeed([{ type: 'cart' }], { prepare: resourcesAre({ cart }) });
    expect(button('View Cart')).toBeOnTheScreen();
    expect(screen.queryByText(/Total/)).toBeNull();
  });
});

describe('the wishlist preview', () => {
  // Both previews are opened together, so that a move can be seen to leave one and arrive in the
  // other.
  const openPreviews = () => openFeed([{ type: 'wishlist' }, { type: 'cart' }], { as: 'complete' });
  const wish = productNamed('Dewdrop');

  test('moves a product to the cart', async () => {
    const { callReceived } = await openPreviews();
    expect(screen.getByText('Total Items: 4')).toBeOnTheScreen();
    await fireEvent.press(button(/^Move to Cart, Dewdrop/));

    // The cart now holds one item, hence the singular, and the wishlist goes down from four to
    // three. After that the home feed is asked for a second time.
    await screen.findByText('Total Item: 1');
    expect(screen.getByText('Total Items: 3')).toBeOnTheScreen();
    await waitFor(() => expect(messagesOnShow()).toEqual(['snackbar: Moved to your cart.']));
    await callReceived({ path: HOME }, 2);
    // The event carries at most 39 characters of the name, so the expected name is cut in the same
    // way.
    const item = { item_id: wish.sku, item_name: wish.name.slice(0, 39), price: wish.price };
    expect(told('analytics', 'recordAddToCart')).toEqual([
      [
        {
          currency: 'USD',
          value: wish.price,
          items: [{ item_list_id: 'FPC', quantity: 1, ...item }],
        },
      ],
    ]);
  });

  test('keeps a product that could not be moved', async () => {
    const { shop, networkIdle } = await openPreviews();
    shop.failCall({ path: '/api/v1/cart/moveToCartFromWishlist', status: 400, message: 'Gone.' });
    await fireEvent.press(button(/^Move to Cart, Dewdrop/));
    await networkIdle();

    // The count was 4 before the press as well, so this check means something only once the
    // network is idle and the refusal has been dealt with.
    expect(await screen.findByText('Total Items: 4')).toBeOnTheScreen();
    await waitFor(() => expect(messagesOnShow()).toEqual(['snackbar: Gone.']));
    // The single call is the one that opened the page: a failed move does not load the feed again.
    expect(shop.receivedCalls({ path: HOME })).toHaveLength(1);
  });

  test('asks for a notice about a product that is sold out', async () => {
    const { callReceived } = await openPreviews();
    await fireEvent.press(button(/^Notify Me/));
    await callReceived({ path: `/api/v1/product/notifyme/${notable.outOfStock.sku}` });
    expect(await screen.findByText('Keep me posted!')).toBeOnTheScreen();
  });

  test('follows a change made elsewhere, and leads to the whole list', async () => {
    const { store, callReceived } = await openPreviews();
    // The removal is dispatched straight to the store, with no press on the home page, so the
    // preview has to pick up a change it did not start.
    await act(() => store.dispatch(ProductRemoveWishlistAPIAction({ productCode: wish.sku })));
    await screen.findByText('Total Items: 3');
    await callReceived({ path: HOME }, 2);

    await fireEvent.press(button('See All'));
    expect(currentRoute().name).toBe('Wishlist');
    expect(customEvents('HOME_WISHLIST_SEEALL_BUTTON_TAPPED')).toHaveLength(1);
  });
});
