/*
 * Checks the list of viewed products: its order, the merging of variants, its limit and its
 * recovery from unusable texts. Storage is wiped before each test, because the list has one fixed
 * key.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { wipeStorage } from '@/testing/storage';
import type { ProductDetailRecord } from '../records/product';
import { getRecentlyViewedItems, updateRecentlyViewedItems } from './recentlyViewed';

beforeEach(wipeStorage);

/**
 * Empty links never match each other, so by default only the sku tells two products apart.
 */
const view = (sku: string, fields: Partial<ProductDetailRecord> = {}) =>
  updateRecentlyViewedItems({ sku, link: '', ...fields } as ProductDetailRecord);

const skus = async () => (await getRecentlyViewedItems()).map(({ sku }) => sku);

test('a product seen again moves to the front with its newest record', async () => {
  await view('A', { name: 'old' });
  await view('B');
  await view('A', { name: 'new' });
  expect(await getRecentlyViewedItems()).toMatchObject([{ sku: 'A', name: 'new' }, { sku: 'B' }]);
});

test('trying the sizes of a ring leaves one entry', async () => {
  await view('ring', { link: '/p/ring' });
  await view('ring-7', { link: '/p/ring' });
  expect(await skus()).toEqual(['ring-7']);
});

test("keeps nothing of a customer's wishlist, because the list outlasts the sign-out", async () => {
  const wishlistInfo = { isInWishlist: true, wishlistId: 'of Olivia', wishlistItemId: '1' };
  await view('A', { wishlistInfo });
  expect(await getRecentlyViewedItems()).toMatchObject([
    { sku: 'A', wishlistInfo: { isInWishlist: false, wishlistId: '', wishlistItemId: '' } },
  ]);
});

test('keeps the newest 30, also when all are written at once', async () => {
  const all = Array.from({ length: 32 }, (_, number) => `sku-${number}`);
  // Nothing is awaited here: the updates queue up, and the read below waits for the last of them.
  // Of sku-0 to sku-31, the first two drop out.
  all.forEach((sku) => void view(sku));
  expect(await skus()).toEqual(all.slice(2).reverse());
});

// In turn: broken JSON, an object in place of a list, and a record that is null.
test.each(['{broken', '{"sku":"A"}', '[null]'])('starts afresh over %s', async (stored) => {
  await AsyncStorage.setItem('recentlyViewedItems', stored);
  await view('B');
  expect(await skus()).toEqual(['B']);
});
