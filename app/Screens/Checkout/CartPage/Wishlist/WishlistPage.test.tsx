import { screen, waitFor } from '@testing-library/react-native';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';

const GET = '/api/v1/wishlist/get';
const REMOVE = '/api/v1/wishlist/remove';
const MOVE = '/api/v1/cart/moveToCartFromWishlist';

async function openWishlist() {
  const opened = await openApp({ as: 'complete', at: ['Wishlist'] });
  await screen.findByText('4 Items');
  return opened;
}

test('says that it is empty only when the shop does', async () => {
  const opened = await openShop({ as: 'empty' });
  opened.shop.failCall({ path: GET, status: 500, times: 1 });
  await renderApp(opened, ['Wishlist']);
  await screen.findByText('Try Again');
  expect(screen.queryByText('Your wishlist is empty.')).toBeNull();

  await press('Try Again');
  await screen.findByText('Your wishlist is empty.');
});

test('moves an entry to the cart', async () => {
  const { shop } = await openWishlist();
  await press(/^Move to Cart, Dewdrop/);

  await screen.findByText('3 Items');
  expect(screen.queryByText(/^Dewdrop/)).toBeNull();
  expect(messagesOnShow()).toEqual(['snackbar: Moved to your cart.']);
  expect(shop.cart({ customer: 'complete' }).products).toHaveLength(1);
});

test.each([
  [/^Move to Cart, Dewdrop/, MOVE],
  [/^Remove from Wishlist, Dewdrop/, REMOVE],
])('keeps the entry when %s is refused', async (control, path) => {
  const { shop, networkIdle } = await openWishlist();
  shop.stubCall({ path, body: { errorCode: 'E1', message: 'Not now.', data: {} } });
  await press(control);

  await waitFor(() => expect(messagesOnShow()).toEqual(['snackbar: Not now.']));
  await networkIdle();
  expect(screen.getByText(/^Dewdrop/)).toBeOnTheScreen();
});

test('reloads once, after the last of several quick changes', async () => {
  const { shop, callReceived, networkIdle } = await openWishlist();
  shop.holdCall({ path: REMOVE });
  shop.holdCall({ path: MOVE });
  await press(/^Remove from Wishlist, Dewdrop/);
  await press(/^Move to Cart, Primrose/);
  await callReceived({ path: REMOVE });
  shop.clearFaults();
  await networkIdle();

  expect(screen.getByText('2 Items')).toBeOnTheScreen();
  expect(shop.receivedCalls({ path: GET })).toHaveLength(2);
});

test('offers a notice for what is sold out', async () => {
  await openWishlist();
  await press(/^Notify Me, Keepsake/);
  await screen.findByText('Keep me posted!');
});

test('leads back to the tab of the cart that opened it', async () => {
  await openApp({ as: 'complete', at: ['Cart'] });
  await goTo('Wishlist', { screen: 'Cart', cartType: 'auction' });
  await screen.findByText('4 Items');
  await press('Back');

  expect(currentRoute()).toEqual({
    name: 'Cart',
    params: { screen: 'Wishlist', cartType: 'auction' },
  });
  await screen.findByText('Select All');
});
