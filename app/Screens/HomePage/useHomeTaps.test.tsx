import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { recentlyOnAirFilterData } from '@/foundation/constants/recentlyOnAir';
import { AppLinks } from '@/foundation/constants/retailer';
import { openFeed } from '@/testing/homeFeed';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openPages } from '@/testing/openApp';

const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));
const events = () => told('analytics', 'recordCustomEvent');
const tracked = (name: string) => [
  'banner_tracking',
  { action_click: 1, banner_name: name, method: 1 },
];

const banner = (type: string | undefined, link: string) => ({ type, link, title: 'Gala' });
const listBanner = banner('fpcplp', 'gala');
const galaList = ['ProductList', { title: 'Gala', link: 'gala', screen: 'Home' }];
const ring = { sku: '7', name: 'Ring' };
const ringPage = ['ProductDetail', { title: 'Ring', sku: '7' }];
const home = ['Home', {}];
const [last25Items, last24Hours] = recentlyOnAirFilterData;
// A recently-on-air list reports the filter that it opens with, after the tap's own event.
const itemsTapped = ['LIVE_TV_SHOPLAST25ITEMS_BUTTON_TAPPED', {}];
const hoursTapped = ['LIVE_TV_SHOP24HOURSITEMS_BUTTON_TAPPED', {}];

interface Tap {
  section: object;
  name: string | RegExp;
  opens: unknown[];
  reports?: unknown[];
}

const onBanner = (type: string, link: string, opens: unknown[]): Tap => ({
  section: { type: 'list', data: banner(type, link) },
  name: 'Gala',
  opens,
  reports: [tracked('Gala')],
});

const toGala = (section: object, name = 'Gala'): Tap => ({
  section,
  name,
  opens: galaList,
  reports: [tracked('Gala')],
});

const TAPS: Record<string, Tap> = {
  'a product banner': onBanner('fpcpdp', 'https://shop.example/p/7.html?from=app', [
    'ProductDetail',
    { title: 'Gala', sku: '7', screen: 'Home' },
  ]),
  'a product banner that names no product': onBanner('fpcpdp', 'https://shop.example/', home),
  'a web page banner': onBanner('webview', AppLinks.faq, [
    'StaticWeb',
    { title: 'Gala', link: AppLinks.faq, screen: 'Home' },
  ]),
  'an auction banner': onBanner('zapdp', '42', [
    'ZelvaAuctionProductDetail',
    { title: 'Gala', auctionZAId: '42', isGoBack: true },
  ]),
  'an auction list banner': onBanner('zaplp', 'x=y', [
    'HomeAuctions',
    { title: 'Gala', link: 'x=y' },
  ]),
  'a banner of an unknown type': onBanner('hologram', 'x', home),
  'a banner without a type': {
    section: { type: 'list', data: banner(undefined, 'x') },
    name: 'Gala',
    opens: home,
  },
  'the hero': toGala({ type: 'hero', data: [listBanner] }),
  'an offer': toGala({ type: 'offer', data: [listBanner] }),
  'a price band': toGala({ type: 'price', data: [listBanner] }),
  'a spotlight deal': toGala({ type: 'spotlightDeals', data: [listBanner] }),
  "a brand's picture": toGala({ type: 'brand', data: [{ name: 'Orvane', data: [listBanner] }] }),
  'more brands': toGala(
    { type: 'brand', data: [{ name: 'Orvane' }], viewMore: listBanner },
    'Shop More Exclusive Brands',
  ),
  'more of the sale': toGala({ type: 'tlv', products: [ring], viewMore: listBanner }, 'View More'),
  'more collectibles': toGala(
    { type: 'trovella', products: [ring], viewMore: listBanner },
    'View More',
  ),
  'more best sellers': toGala(
    { type: 'best', data: [{ name: 'Gala', link: 'gala', products: [ring] }] },
    'View More',
  ),
  'a brand': {
    section: { type: 'brand', data: [{ name: 'Gala', link: 'gala' }] },
    name: 'Gala',
    opens: galaList,
  },
  'a trend': {
    section: { type: 'trending', data: [{ name: 'Rings and Bands', link: 'bands' }] },
    name: 'Rings and Bands',
    opens: ['ProductList', { title: 'Rings and Bands', link: 'bands' }],
    reports: [tracked('Rings and Bands'), ['TRENDINGNOW_RINGSANDBANDS_TAPPED', {}]],
  },
  'a category': {
    section: { type: 'categories' },
    name: 'Watches',
    opens: ['ProductList', { title: 'Watches', link: 'watches', screen: 'Home' }],
  },
  'all categories': {
    section: { type: 'categories' },
    name: 'View All',
    opens: ['Categories', {}],
  },
  'a product': { section: { type: 'tlv', products: [ring] }, name: 'Ring', opens: ringPage },
  'a product without a sku': {
    section: { type: 'trovella', products: [{ name: 'Ring' }] },
    name: 'Ring',
    opens: home,
  },
  'live television': {
    section: { type: 'liveTV', data: {} },
    name: 'Shop Live TV',
    opens: ['LiveTVShow', { filter: last25Items }],
    reports: [['LIVE_TV_BUTTON_TAPPED', {}], itemsTapped],
  },
  'the last 25 items': {
    section: { type: 'liveTV', data: {} },
    name: 'Shop last 25 Items',
    opens: ['RecentlyOnAir', { filter: last25Items }],
    reports: [itemsTapped, itemsTapped],
  },
  'the last 24 hours': {
    section: { type: 'liveTV', data: {} },
    name: 'Shop last 24 Hours',
    opens: ['RecentlyOnAir', { filter: last24Hours }],
    reports: [hoursTapped, hoursTapped],
  },
  'a linked selling point': {
    section: { type: 'ups', data: [{ title: 'Returns', type: '', link: AppLinks.faq }] },
    name: 'Returns',
    opens: ['StaticWeb', { title: 'Returns', link: AppLinks.faq }],
  },
};

test.each(Object.entries(TAPS))('a tap on %s', async (_, { section, name, opens, reports }) => {
  await openFeed([{ type: 'currentlyOnAir' }, section]);
  await press(name);

  const { name: route, params } = currentRoute();
  expect([route, params]).toEqual(opens);
  await waitFor(() => expect(events()).toEqual(reports ?? []));
});

test('a selling point that leads nowhere is no button', async () => {
  const point = { title: 'Returns', type: null, link: AppLinks.faq };
  await openFeed([{ type: 'ups', data: [point] }]);
  await screen.findByText('Returns');
  expect(screen.queryByRole('button', { name: 'Returns' })).toBeNull();
});

test('two quick taps open one product, and after the return a tap opens one again', async () => {
  await openFeed([{ type: 'tlv', products: [ring] }]);
  const card = screen.getByRole('button', { name: 'Ring' });
  await act(async () => {
    card.props.onClick({ nativeEvent: {} });
    card.props.onClick({ nativeEvent: {} });
  });
  expect(openPages()).toEqual(['DrawerNavigation', 'ProductDetail']);

  await goTo('Home');
  await press('Ring');
  expect(openPages()).toEqual(['DrawerNavigation', 'ProductDetail']);
});

test('a recommendation is reported to the service that made it', async () => {
  const { shop, networkIdle } = await openFeed([{ type: 'recommendation' }]);
  await press(/Celeste/);
  const { name, params } = currentRoute();
  await networkIdle();

  expect(name).toBe('ProductDetail');
  expect(shop.personalisationEngagements()).toContainEqual(
    expect.objectContaining({
      type: 'SLOT_CLICK',
      slotId: `slot-${(params as { sku: string }).sku}`,
      decisionId: expect.any(String),
      variations: [expect.anything()],
    }),
  );
});

test("the charity's banner leads to its page", async () => {
  await openFeed([{ type: 'nourios' }, { type: 'recommendation' }]);
  await press(/^Learn More$/);
  expect(currentRoute()).toEqual({
    name: 'StaticWeb',
    params: { title: 'Nourio...', link: AppLinks.nourio },
  });
});

test('trust tiles open their source outside the app, if they have one', async () => {
  await openFeed([{ type: 'trust', data: { google: { providerLink: 'https://rate.example' } } }]);
  for (const tile of screen.getAllByRole('link')) await fireEvent.press(tile);
  expect(told('links', 'openLink')).toEqual([['https://rate.example'], [AppLinks.bureauProfile]]);
});
