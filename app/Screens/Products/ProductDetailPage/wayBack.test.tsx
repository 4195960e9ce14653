/*
 * Follows a recommendation from one product to the next and back again. The tap must open a page
 * that knows the previous product, store the chain in AsyncStorage and report a click, and Back
 * must undo the first two.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { currentRoute } from '@/testing/openApp';
import { openProduct } from '@/testing/openProduct';
import { notable } from '../../../../shop/catalogue/notable.ts';

const dress = notable.colourAndSize;

test('a recommendation is reported and chained, and back returns to the product', async () => {
  const { shop, networkIdle } = await openProduct(dress);
  const chain = () => AsyncStorage.getItem('productDetailNavigationBack');
  await fireEvent.press((await screen.findAllByRole('button', { name: /Dress/ }))[0]!);
  await waitFor(() => expect(currentRoute().params).toMatchObject({ previousSku: dress.sku }));
  // The route may change before the chain is stored and the click reported, so both are read after
  // the network is quiet.
  await networkIdle();
  expect(JSON.parse((await chain()) ?? '')).toMatchObject([{ id: 1, previousSku: dress.sku }]);
  expect(shop.personalisationEngagements().map(({ type }) => type)).toContain('SLOT_CLICK');

  await fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(currentRoute().params).toEqual({ sku: dress.sku });
  expect(await screen.findByRole('heading', { name: dress.genericName })).toBeVisible();
  // Leaving doesn't wait for the chain to be forgotten, so this is read last.
  expect(await chain()).toBeNull();
});
