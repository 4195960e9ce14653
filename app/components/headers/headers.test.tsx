import { act, fireEvent, screen } from '@testing-library/react-native';
import { signOut } from '@/services/session/signOut';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { putOnScreens } from '@/testing/blankScreens';
import { changeAppState } from '@/testing/facilities/appState';
import { currentRoute, goTo, openApp, openPages } from '@/testing/openApp';
import type { OpenedShop } from '@/testing/openShop';
import { MenuHeader } from './MenuHeader';
import { MenuSearchBarWidget } from './MenuSearchBarWidget';
import { ProductHeaderWidget } from './ProductHeaderWidget';

jest.mock(
  '@/navigation/routes/screens',
  () => jest.requireActual('@/testing/blankScreens').screens,
);

const resources = { path: '/api/v1/home/resources' };
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(button(name));

const counts = (wishes: number, units: number) => ({
  wishlist: { totalProduct: wishes },
  cart: { orderSummary: { totalQuantity: units } },
});

/** Somebody other than the header asks, and gets this. */
async function shopTells({ shop, store }: OpenedShop, data: object) {
  shop.stubCall({ ...resources, data, times: 1 });
  await act(() => store.dispatch(HomeResourcesAPIAction()));
}

describe('the badges', () => {
  let app: OpenedShop;
  beforeEach(async () => {
    putOnScreens({ HomePage: <MenuHeader wishlist cart /> });
    app = await openApp({ as: 'complete' });
    await app.networkIdle();
    await shopTells(app, counts(1, 150));
  });

  test('follow every response, and keep a count that it lacks', async () => {
    expect(button('Cart, 150 items')).toHaveTextContent('150');
    expect(button('Wishlist, 1 item')).toHaveTextContent('1');

    await shopTells(app, { wishlist: { totalProduct: 0 }, cart: {} });
    expect(button('Cart, 150 items')).toBeOnTheScreen();
    expect(button('Wishlist')).toHaveTextContent('');
  });

  test('are asked for on each return, and outlast a failure', async () => {
    await goTo('Search');
    app.shop.forgetCalls();
    app.shop.failCall({ ...resources, status: 500 });
    await goTo('Home');
    await app.networkIdle();

    expect(app.shop.receivedCalls(resources)).toHaveLength(1);
    expect(button('Cart, 150 items')).toBeOnTheScreen();

    app.shop.stubCall({ ...resources, data: counts(1, 2) });
    await changeAppState('background');
    await changeAppState('active');
    expect(await screen.findByRole('button', { name: 'Cart, 2 items' })).toBeOnTheScreen();
  });

  test('go with the customer', async () => {
    await act(() => signOut());
    expect(button('Cart')).toBeOnTheScreen();
    expect(button('Wishlist')).toBeOnTheScreen();
  });
});

test('an empty cart opens too, and the screen hears of the press', async () => {
  const onPressCart = jest.fn();
  putOnScreens({ HomePage: <MenuHeader cart cartCount={0} onPressCart={onPressCart} /> });
  const { networkIdle } = await openApp();
  await networkIdle();
  await press('Cart');
  expect(currentRoute().name).toBe('Cart');
  expect(onPressCart).toHaveBeenCalledTimes(1);
});

test.each([
  ['complete', { name: 'Wishlist', params: { cartType: 'auction', screen: 'Cart' } }],
  ['guest', { name: 'Login', params: { clickIcon: 'fromWishlist' } }],
] as const)("the cart page's heart, as %s", async (as, route) => {
  putOnScreens({
    CartPage: <ProductHeaderWidget wishlist isHomeApi={false} cartType="auction" screen="Cart" />,
  });
  const { shop, networkIdle } = await openApp({ as, at: ['Cart'] });
  await press('Wishlist');
  await networkIdle();

  expect(currentRoute()).toEqual(route);
  expect(shop.receivedCalls(resources)).toEqual([]);
});

test.each(['Search', /^Search for/])('%s stacks a new search page', async (control) => {
  putOnScreens({
    FPCProductListPage: (
      <>
        <ProductHeaderWidget search />
        <MenuSearchBarWidget />
      </>
    ),
  });
  await openApp({ at: ['Search'] });
  await goTo('ProductList');
  await press(control);
  expect(openPages()).toEqual(['DrawerNavigation', 'Search', 'ProductList', 'Search']);
});

test.each([
  [{ MarvixLogo: true, title: '' }, 'Marvix home', 'Home'],
  [{ MarvixLogo: true, title: '$1 Auction', isZAPDP: true }, '$1 Auction', 'HomeAuctions'],
])('%j leads by "%s" to %s', async (props, control, page) => {
  putOnScreens({ SearchPage: <ProductHeaderWidget {...props} /> });
  await openApp({ at: ['Search'] });
  await press(control);
  expect(currentRoute().name).toBe(page);
});
