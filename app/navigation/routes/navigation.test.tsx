import { DrawerActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { recentlyOnAirFilterData } from '@/foundation/constants/recentlyOnAir';
import { navigationRef, navigationService } from '@/foundation/navigation/navigationService';
import type { Destination } from '@/foundation/navigation/routes';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { PlacedOrder } from '@/foundation/records/checkout';
import { signOut } from '@/services/session/signOut';
import { setIsLoggedIn } from '@/state/signInFlag';
import { pressBackKey } from '@/testing/backKey';
import { currentRoute, goTo, openApp, openPages } from '@/testing/openApp';
import { ROOT_ROUTES } from './rootRoutes';

// Every screen is a probe that lends the test its navigation.
jest.mock('./screens', () => {
  const probe = (name: string) =>
    function Probe() {
      return mockUseProbe(name);
    };
  return new Proxy({ __esModule: true }, { get: (_, name: string) => probe(name) });
});

type Moves = ReturnType<typeof useNavigate>;

const mounted: { name: string; moves: Moves }[] = [];
const backKeyPresses: string[] = [];

function mockUseProbe(name: string) {
  return <Probe name={name} />;
}

function Probe({ name }: { name: string }) {
  const moves = useNavigate();
  useHardwareBack(() => name === 'SearchPage' && void backKeyPresses.push(name));
  useEffect(() => {
    const entry = { name, moves };
    mounted.push(entry);
    return () => void mounted.splice(mounted.indexOf(entry), 1);
  }, [name, moves]);
  return null;
}

const probe = (name: string) => mounted.findLast((entry) => entry.name === name);
const from = (name: string, move: (moves: Moves) => void) =>
  act(async () => move(probe(name)!.moves));
const pressTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const hasTabBar = () => screen.queryByRole('tab', { name: 'Home' }) !== null;

describe('going to a page', () => {
  test('returns to a page that is in the stack, with the new parameters', async () => {
    await openApp({ at: ['Cart', { cartType: 'fpc' }] });
    await from('CartPage', ({ navigate }) => navigate('PaymentOrder'));
    await from('PaymentOrderPage', ({ navigate }) => navigate('Cart', { cartType: 'auction' }));

    expect(openPages()).toEqual(['DrawerNavigation', 'Cart']);
    expect(currentRoute().params).toEqual({ cartType: 'auction' });
  });

  test.each([
    ['ProductReviewRating', { sku: '1' }, { sku: '2' }, 'ProductReviewRatingPage'],
    ['ProductList', { link: 'rings' }, { link: 'watches' }, 'FPCProductListPage'],
    ['ZAAuctionsPDP', { auctionZAId: '1' }, { auctionZAId: '2' }, 'ZelvaAuctionProductDetailPage'],
  ] as const)('Back leads from a second %s to the first', async (name, first, second, page) => {
    await openApp({ at: [name, first] as Destination });
    await from(page, ({ navigate }) => navigate(...([name, second] as Destination)));
    expect(currentRoute()).toEqual({ name, params: second });

    await pressBackKey();
    expect(currentRoute()).toEqual({ name, params: first });
  });

  test('a second tap, or a covered screen, moves nobody', async () => {
    await openApp({ at: ['ProductDetail', { sku: '1' }] });
    await from('FPCProductDetailPage', ({ push, goBack }) => {
      push('ProductDetail', { sku: '2' });
      push('ProductDetail', { sku: '3' });
      goBack();
    });

    expect(openPages()).toEqual(['DrawerNavigation', 'ProductDetail', 'ProductDetail']);
    expect(currentRoute().params).toEqual({ sku: '2' });
  });

  test('replace skips a page on the way back, and reset drops them all', async () => {
    const order = { orderNumber: 'MX1' } as PlacedOrder;
    await openApp({ at: ['Cart'] });
    await from('CartPage', ({ navigate }) => navigate('PaymentOrder'));
    await from('PaymentOrderPage', ({ replace }) => replace('OrderConfirmation', { order }));
    expect(openPages()).toEqual(['DrawerNavigation', 'Cart', 'OrderConfirmation']);

    await from('OrderConfirmationPage', ({ reset }) => reset('Categories'));
    expect(openPages()).toEqual(['DrawerNavigation']);
    expect(currentRoute().name).toBe('Categories');
  });

  test('reaches a tab from above, and the tab keeps its first parameters', async () => {
    await openApp({ at: ['Cart'] });
    await from('CartPage', ({ navigate }) => navigate('LiveTVShow', { openPopup: 'open' }));

    expect(openPages()).toEqual(['DrawerNavigation']);
    expect(currentRoute()).toEqual({
      name: 'LiveTVShow',
      params: { filter: recentlyOnAirFilterData[0], openPopup: 'open' },
    });
  });

  test('reaches an auction page from outside, with the landing page beneath', async () => {
    await openApp({ at: ['Cart'] });
    await from('CartPage', ({ push }) => push('auctionsSearch', { search: 'ruby' }));
    expect(currentRoute()).toEqual({ name: 'auctionsSearch', params: { search: 'ruby' } });

    await from('ZelvaAuctionSearchResult', ({ push }) => push('auctionsSearch', { search: 'jet' }));
    await pressBackKey();
    expect(currentRoute().params).toEqual({ search: 'ruby' });
    await pressBackKey();
    expect(currentRoute().name).toBe('HomeAuctions');
  });

  test('the auction landing page takes parameters from outside, and stands once', async () => {
    await openApp();
    await goTo('HomeAuctions', { title: 'Rings' });
    expect(currentRoute()).toEqual({ name: 'HomeAuctions', params: { title: 'Rings' } });
    await pressBackKey();
    expect(currentRoute().name).toBe('Home');
  });

  test.each([['Cart'], ['Home']] as const)('going to %s closes the drawer', async (name) => {
    await openApp();
    await from('HomePage', ({ openDrawer }) => openDrawer());
    expect(hasTabBar()).toBe(false);

    await goTo(name);
    if (name === 'Cart') await pressBackKey();
    expect(hasTabBar()).toBe(true);
  });

  test.each([['Categories'], ['auctionsSearch']] as const)(
    'a step back closes the drawer and leaves %s beneath it',
    async (name) => {
      await openApp();
      await goTo(name);
      await act(async () => navigationRef.dispatch(DrawerActions.openDrawer()));

      await act(async () => navigationService.goBack());

      expect([currentRoute().name, hasTabBar()]).toEqual([name, true]);
    },
  );

  test('a screen takes the back key only while it is in front', async () => {
    await openApp({ at: ['Search'] });
    await goTo('Cart');
    await pressBackKey();
    expect([currentRoute().name, backKeyPresses]).toEqual(['Search', []]);

    await pressBackKey();
    expect([currentRoute().name, backKeyPresses]).toEqual(['Search', ['SearchPage']]);
  });
});

describe('the tabs', () => {
  test.each([
    ['ZAAuctionsWatchList', true],
    ['auctionsCategory', true],
    ['ZAAuctionsBidHistory', false],
    ['ZAAuctionAutoPay', false],
  ] as const)('on %s the bar shows: %s', async (page, shows) => {
    await openApp({ at: [page] });
    expect(hasTabBar()).toBe(shows);
    await pressBackKey();
    expect(hasTabBar()).toBe(true);
  });

  test('another tab ends the auction stack; a page above it does not', async () => {
    await openApp({ at: ['ZAAuctionsPDP', { auctionZAId: '7' }] });
    await goTo('Login');
    await pressBackKey();
    expect(currentRoute().name).toBe('ZAAuctionsPDP');

    await goTo('Home');
    expect(probe('ZelvaAuctionProductDetailPage')).toBeUndefined();
    await pressTab('Auctions');
    expect(currentRoute().name).toBe('HomeAuctions');
    expect(hasTabBar()).toBe(true);
  });

  test.each([
    [['Auctions', 'Auctions'], false],
    [['Auctions', 'Live TV', 'Auctions'], false],
    [['Auctions', 'Stream', 'Auctions'], true],
  ])('after %j the home page is still there: %s', async (presses, isKept) => {
    await openApp();
    for (const tab of presses) await pressTab(tab);

    expect(screen.getByRole('tab', { name: 'Auctions' })).toBeSelected();
    expect(currentRoute().name).toBe('HomeAuctions');
    expect(probe('HomePage') !== undefined).toBe(isKept);
  });
});

describe('the login gate', () => {
  const REMOTE_LOG = { path: '/api/v1/config/mobile/logs' };

  test('guards 46 of the 86 routes', () => {
    const rows = Object.values(ROOT_ROUTES);
    const withTheTabs = rows.length + 1;
    expect([rows.filter((row) => row.gate).length, withTheTabs]).toEqual([46, 86]);
  });

  test('sends a guest to sign in, and says so to the back end', async () => {
    const { shop, networkIdle } = await openApp({ at: ['Wishlist'] });
    await networkIdle();

    expect(openPages()).toEqual(['DrawerNavigation', 'Wishlist', 'Login']);
    expect(shop.receivedCalls(REMOTE_LOG).map(({ body }) => body)).toEqual([
      { Error: 'In ProtectedRoute line no 17', Email: '' },
    ]);
  });

  test('lets a customer through at once', async () => {
    const { shop, networkIdle } = await openApp({ as: 'complete', at: ['Wishlist'] });
    await networkIdle();

    expect(probe('WishlistPage')).toBeDefined();
    expect(openPages()).toEqual(['DrawerNavigation', 'Wishlist']);
    expect(shop.receivedCalls(REMOTE_LOG)).toEqual([]);
  });

  test('shows the page to one who signs in and goes back in the same breath', async () => {
    await openApp({ at: ['Wishlist'] });
    expect(probe('WishlistPage')).toBeUndefined();
    await from('LoginPage', ({ goBack }) => {
      setIsLoggedIn(true);
      goBack();
    });

    expect(currentRoute().name).toBe('Wishlist');
    expect(probe('WishlistPage')).toBeDefined();
  });

  test('gives way to a guest who turns back, but not to one who asks again', async () => {
    await openApp({ at: ['Cart'] });
    await goTo('Wishlist');
    await goTo('Wishlist');
    expect(openPages()).toEqual(['DrawerNavigation', 'Cart', 'Wishlist', 'Login']);

    await pressBackKey();
    expect(openPages()).toEqual(['DrawerNavigation', 'Cart']);
  });

  test("after a sign-out none of the customer's pages is left to go back to", async () => {
    await openApp({ as: 'complete', at: ['Account'] });
    await goTo('Profile');
    await act(() => signOut());
    expect(currentRoute().name).toBe('Login');
    expect(probe('ProfilePage')).toBeUndefined();

    await pressBackKey();
    expect(openPages()).toEqual(['DrawerNavigation']);
  });
});
