import { pressBackKey } from '@/testing/backKey';
import { receiveLink } from '@/testing/facilities/incomingLinks';
import { chooseQuickAction } from '@/testing/facilities/quickActions';
import { hasWebView } from '@/testing/facilities/webView';
import { type Landmark, untilShown } from '@/testing/landmarks';
import { currentRoute, openApp } from '@/testing/openApp';
import { press } from '@/testing/shopper';
import { notable } from '../../../shop/catalogue/notable.ts';
import { AUCTIONS } from '../../../shop/seed/auctions.ts';
import { ShortCutLoginData } from '../quickActions';
import { parseLink } from './parseLink';
import { PATH_TABLE } from './pathTable';

const auction = `auctionid=${AUCTIONS.ledByRival}`;

const PAGE_LINKS: [path: string, shows: Landmark][] = [
  ['setpassword?Token=token', 'Set your new Password'],
  ['my-account/profile', 'Receiving Offers By'],
  ['my-account/editProfile', 'Receiving Offers By'],
  ['store-credits', '$25.00'],
  ['StoreCredit-Balance', '$25.00'],
  ['fastbuy/settings', 'Enabled'],
  ['FastBuy-Settings', 'Enabled'],
  ['auto-pay', 'Pay for your wins automatically'],
  ['AutoPay-Show', 'Pay for your wins automatically'],
  ['Password', 'Change Password'],
  ['changePin', 'Change Password'],
  ['changePinPassword', 'Change Password'],
  ['addressbook', /Juniper Hollow/],
  ['address-book', /Juniper Hollow/],
  ['payment-details', /4242$/],
  ['wallet', /4242$/],
  ['Rings/c/rings', 'Amara Ruby Halo Ring'],
  ['search?text=Dewdrop', /^Dewdrop ./],
  [`en/ring/p/${notable.plain.sku}.html`, 'Everyday Amethyst Stud Earrings'],
  ['wishlist', /Dewdrop/],
  ['cart', 'Your cart is empty'],
  ['auction-cart', /Tango/],
  ['orders', /^Order ID/],
  ['svOrders', /^Order ID/],
  ['Order-Details?orderID=MX48200020', /MX48200020/],
  ['bid-history', /Tango/],
  ['Auction-BidHistory', /Tango/],
  ['Auction-WatchList', /Full Moon/],
  ['Auction-FavoriteList', 'Favorites'],
  ['online-auctions', /Isolde/],
  ['online-auctions?productname=Nightfall', /Nightfall Women/],
  ['online-auctions?categoryname=Watches', /Nightfall Women/],
  [`auction?${auction}`, /Nightfall/],
  [`en/AuctionProduct-ShowDetails?${auction}`, /Nightfall/],
  ['gift-card.html', 'Physical Gift Cards'],
  ['giftcard.html', 'Redeem Your Gift Card'],
  ['giveaway', hasWebView],
  ['giveaways', hasWebView],
  ['login', 'Remember Me'],
  ['Login-Show', 'Remember Me'],
];

const TAB_LINKS: [path: string, shows: Landmark][] = [
  ['livetv', 'Send a message to the host!'],
  ['online-auction', /Isolde/],
  ['c/auctions-category-12-watches', /Nightfall Women/],
  ['LiveStreaming', hasWebView],
  ['anything', 'Flash Sale'],
];

const SHORTCUTS: Record<string, Landmark> = {
  'My Orders': /^Order ID/,
  Wishlist: /Dewdrop/,
  Cart: 'Your cart is empty',
};

test('the tables below hold a link of every kind', () => {
  const kinds = [...PAGE_LINKS, ...TAB_LINKS].map(([path]) => parseLink(path)?.name);
  const links = PATH_TABLE.filter(([name, pattern]) => name !== pattern);
  expect(new Set(kinds)).toEqual(new Set(links.map(([name]) => name)));
});

/** Enters twice, because a page can treat its arrow and the phone's key differently. */
async function expectThereAndBack(enter: () => Promise<unknown>, landmark: Landmark) {
  for (const goBack of [() => press('Back'), pressBackKey]) {
    await enter();
    await untilShown(landmark);
    await goBack();
    expect(currentRoute().name).toBe('Categories');
  }
}

test.each(PAGE_LINKS)('%s shows %s, and back returns to the tab', async (path, landmark) => {
  await openApp({ as: /^login/i.test(path) ? 'guest' : 'complete', at: ['Categories'] });
  await expectThereAndBack(() => receiveLink(`marvixrn://${path}`), landmark);
});

test.each(ShortCutLoginData)('the shortcut $title does likewise', async (shortcut) => {
  await openApp({ as: 'complete', at: ['Categories'] });
  await expectThereAndBack(() => chooseQuickAction(shortcut), SHORTCUTS[shortcut.title]!);
});

test.each(TAB_LINKS)('%s shows %s among the tabs', async (path, landmark) => {
  await openApp({ at: ['Categories'] });
  await receiveLink(`marvixrn://${path}`);
  await untilShown(landmark);
});
