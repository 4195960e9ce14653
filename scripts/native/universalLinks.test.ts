import { appSiteAssociation, universalLinks } from './universalLinks.ts';

const { intentFilters = [] } = universalLinks('https://shop.example');
const [, ...androidPaths] = intentFilters.flatMap(({ data }) => data);
const { details } = appSiteAssociation('TEAM.app').applinks;
const components = details.flatMap((detail) => detail.components);

/** Android's ".*" ends at the first character that follows it in the pattern, come what may. */
const androidPattern = (glob: string) => new RegExp(`^${glob.replace(/\.\*(.)/g, '[^$1]*$1')}$`);

const opensOnAndroid = (link: string) =>
  androidPaths.some(({ path, pathPattern }) =>
    pathPattern ? androidPattern(pathPattern).test(link) : path === link,
  );

function opensOnIphone(path: string) {
  const matches = (glob: string) => new RegExp(`^${glob.replaceAll('*', '.*')}$`).test(path);
  const first = components.find((component) => matches(component['/']));
  return first !== undefined && !first.exclude;
}

test.each([
  '/',
  '/cart',
  '/en/cart',
  '/c/rings',
  '/Rings/c/rings',
  '/p/7100123.html',
  '/en/ring/p/7100123.html',
  '/en/us/store-credits',
  '/my-account/editProfile',
  '/en/gift-card.html',
  '/giveaway',
  '/en/us/giveaway/may',
  '/a/b/c/d/e/AuctionProduct-ShowDetails',
])('phones open %s in the app', (path) => {
  expect([opensOnAndroid(path), opensOnIphone(path)]).toEqual([true, true]);
});

test.each([
  '/unsubscribe',
  '/privacypolicy.html',
  '/en/unsubscribe',
  '/a/b/cart',
  '/cart/shipping',
  '/Wishlist',
  '/PaymentOrder',
  '/a/b/c/d/e/f/AuctionProduct-ShowDetails',
  '/a/b/c/p/7100123.html',
])('phones leave %s to the browser', (path) => {
  expect([opensOnAndroid(path), opensOnIphone(path)]).toEqual([false, false]);
});
