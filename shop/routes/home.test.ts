/*
 * Checks the home feed as a whole, not section by section: that it is complete, that the addresses
 * in it work and that its banners lead somewhere. The tests share one shop, which works because
 * they only read from it. Two helpers walk the feed, one to flatten it and one to pick out the
 * banners.
 */
import type { HomeBanner, HomeSection } from '@/foundation/records/home';
import { AppBannerTypes } from '../../app/foundation/constants/banners.ts';
import { stillShop, visit } from '../testing/visit.ts';

const shop = stillShop();
const customer = visit(shop, 'empty');

const feed = async () => (await customer.get<HomeSection[]>('home')).data;

/**
 * Returns the value itself and then everything nested in it, depth first: { a: [1] } gives the
 * object, the list and the 1. It would not end on circular data, which a JSON answer cannot
 * contain.
 */
function everythingIn(value: unknown): unknown[] {
  const inner = typeof value === 'object' && value ? Object.values(value) : [];
  return [value, ...inner.flatMap(everythingIn)];
}

const isBanner = (value: unknown): value is HomeBanner =>
  typeof value === 'object' && value !== null && 'type' in value && 'link' in value;

it('has one section of every type that the client knows, numbered without gaps', async () => {
  const sections = await feed();

  // Sorted lists are compared, not sets, so a section type that appears twice fails just like a
  // missing one.
  expect(sections.map(({ type }) => type).sort()).toEqual(Object.values(AppBannerTypes).sort());
  expect(sections.map(({ position }) => position)).toEqual([...sections.keys()]);
});

it('names only pictures, pages and streams that the shop serves', async () => {
  const { url } = shop.state.settings;
  const addresses = everythingIn(await feed()).filter((value) => `${value}`.startsWith(url));
  const broken = [];
  for (const address of new Set(addresses as string[])) {
    if ((await shop.api.inject(address)).statusCode !== 200) broken.push(address);
  }

  // Without this, a feed with no addresses at all would pass the check for broken ones.
  expect(addresses.length).toBeGreaterThan(100);
  expect(broken).toEqual([]);
});

it('has banners of every kind, and those for lists lead to products', async () => {
  const banners = everythingIn(await feed()).filter(isBanner);
  const types = new Set(banners.flatMap(({ type }) => type ?? []));

  expect([...types].sort()).toEqual(['fpcpdp', 'fpcplp', 'webview', 'zapdp', 'zaplp']);
  for (const { link } of banners.filter(({ type }) => type === 'fpcplp')) {
    // The list route refuses an unknown link, so a 200 shows that the banner's link belongs to a
    // shelf.
    expect((await customer.get(`product/list?link=${link}`)).status).toBe(200);
  }
});
