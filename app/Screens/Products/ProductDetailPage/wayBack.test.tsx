import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { recentlyOnAirFilterData } from '@/foundation/constants/recentlyOnAir';
import type { ProductDetailParams } from '@/foundation/navigation/params/catalogue';
import { pressBackKey } from '@/testing/backKey';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import { openProduct } from '@/testing/openProduct';
import { notable } from '../../../../shop/catalogue/notable.ts';

const dress = notable.colourAndSize;
const [filter] = recentlyOnAirFilterData;
const list = { screenName: 'ProductList', link: 'rings' } as const;

test.each<[Partial<ProductDetailParams>, string, object]>([
  [{ screenName: 'LiveTVShow', filter }, 'LiveTVShow', { filter }],
  [{ screenName: 'RecentlyOnAir', filter }, 'RecentlyOnAir', { filter }],
  [{ screen: 'Cart', cartType: 'fpc' }, 'Cart', { screen: 'ProductDetail', cartType: 'fpc' }],
  [{ ...list, isDeepLink: false }, 'ProductList', { link: 'rings', isFromPDP: true }],
  [{ ...list, isDeepLink: true }, 'Home', {}],
])('back from %j leads to %s', async (origin, name, params) => {
  await openApp();
  await goTo('ProductDetail', { sku: notable.plain.sku, ...origin });
  await screen.findByRole('button', { name: 'Share' });
  await pressBackKey();
  expect(currentRoute()).toMatchObject({ name, params });
});

test('a recommendation is reported and chained, and back returns to the product', async () => {
  const { shop, networkIdle } = await openProduct(dress);
  const chain = () => AsyncStorage.getItem('productDetailNavigationBack');
  await fireEvent.press((await screen.findAllByRole('button', { name: /Dress/ }))[0]!);
  await waitFor(() => expect(currentRoute().params).toMatchObject({ previousSku: dress.sku }));
  await networkIdle();
  expect(JSON.parse((await chain()) ?? '')).toMatchObject([{ id: 1, previousSku: dress.sku }]);
  expect(shop.personalisationEngagements().map(({ type }) => type)).toContain('SLOT_CLICK');

  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(currentRoute().params).toEqual({ sku: dress.sku });
  expect(await screen.findByRole('heading', { name: dress.genericName })).toBeVisible();
  expect(await chain()).toBeNull();
});
