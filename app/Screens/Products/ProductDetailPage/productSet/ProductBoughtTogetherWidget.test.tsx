/*
 * Follows a shopper through the set on a product page: ticking members, choosing sizes, reading
 * the amounts and adding the ticked ones to the cart. Most of it starts from the pendant's page
 * with the set unfolded and its first discount applied, and the cart call's body then shows what
 * was bought. Discount answers are held or failed to see which amounts remain without them.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { navigationService } from '@/foundation/navigation/navigationService';
import type { ProductDetailRecord, ProductSetItem } from '@/foundation/records/product';
import { goTo, openApp, renderApp } from '@/testing/openApp';
import { DETAIL } from '@/testing/openProduct';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { rubySuite } from '../../../../../shop/catalogue/notable.ts';
import type { Product } from '../../../../../shop/catalogue/product.ts';

const DISCOUNT = { path: '/api/v1/product/productSetDiscount' };
const CART = { path: '/api/v1/cart/add' };
const ADD = 'Add To Cart: Frequently Bought Together';
/**
 * The order follows the set's own list, so the ring is its first member and the pendant, whose
 * page is opened, the second.
 */
const [ring, pendant, earrings] = rubySuite.members as [Product, Product, Product];

const amounts = () => screen.getByRole('button', { name: /^Buy all items:/ });
/**
 * Waits, since the amounts change when a discount arrives. The figures are the reduced total, the
 * full total and the saving: 15% off $459.97 leaves $390.97. Without a discount there is only the
 * full total.
 */
const amountsRead = (figures: string) =>
  waitFor(() => expect(amounts()).toHaveTextContent(`Buy all items:${figures}`));

/** The pendant's page, whose set holds the ring in no size. */
async function openSet() {
  const app = await openApp({ at: ['ProductDetail', { sku: pendant.sku }] });
  await press(/^Buy all items:/);
  await amountsRead('$390.97$459.97Save Extra 15%');
  return app;
}

test('a ticked member without a size stops the purchase, an unticked one does not', async () => {
  const { shop, networkIdle, callReceived } = await openSet();
  await press(ADD);
  // Lets any cart call come through first, so that the empty list below means something.
  await networkIdle();
  expect(messagesOnShow()).toEqual(['snackbar: Please select the size.']);
  expect(shop.receivedCalls(CART)).toEqual([]);

  await press(ring.name, 'checkbox');
  await press(ADD);
  expect((await callReceived(CART)).body).toEqual([
    { productId: pendant.sku, quantity: 1, productSetID: rubySuite.id },
    { productId: earrings.sku, quantity: 1, productSetID: rubySuite.id },
  ]);
});

test('the call for a size makes way for the sheet with the sizes', async () => {
  await openSet();
  await press(ADD);
  await press(/^Size of Amara/);
  expect(messagesOnShow()).toEqual([]);
});

test('a discount shows only with the combination that it was given for', async () => {
  const { shop, networkIdle, callReceived } = await openSet();
  shop.holdCall(DISCOUNT);
  await press(earrings.name, 'checkbox');
  // The first call came from opening the set, so the second belongs to the new combination. The
  // page's own product leads the list, although the ring comes first in the set.
  expect((await callReceived(DISCOUNT, 2)).query.productIds).toBe(`${pendant.sku},${ring.sku}`);
  // While the answer is held, the 15% of the former three must not be applied to these two.
  await amountsRead('$339.98');

  shop.clearFaults();
  await networkIdle();
  shop.failCall({ ...DISCOUNT, status: 500 });
  await press(earrings.name, 'checkbox');
  await networkIdle();
  // The same three had 15% off before, but the failed call leaves them at the full total, without
  // a message.
  await amountsRead('$459.97');
  expect(messagesOnShow()).toEqual([]);
});

test('a size counts once it is confirmed, and changes the amounts', async () => {
  const size = (value: string, price: number, orderable = true) => ({
    productId: `size ${value}`,
    name: `Band ${value}`,
    value,
    price,
    orderable,
  });
  // The set's only member starts as size 6, the variant whose product id equals its SKU. Size 8
  // can't be ordered.
  const band: ProductSetItem = {
    sku: 'size 6',
    name: 'Band 6',
    price: { current: 100 },
    images: { medium: [] },
    variants: [{ id: 'size', product: [size('6', 100), size('7', 120), size('8', 140, false)] }],
  };
  const data: Partial<ProductDetailRecord> = { sku: band.sku, productSetDetails: [band] };
  const opened = await openShop();
  opened.shop.stubCall({ path: '/api/v1/product/detail/*', data });
  opened.shop.stubCall({ ...DISCOUNT, data: { discount: 10 } });
  await renderApp(opened, ['ProductDetail', { sku: band.sku }]);
  await press(/^Buy all items:/);

  await press('Size of Band 6, 6');
  expect(screen.getByRole('radio', { name: '8, sold out' })).toBeDisabled();
  await press('7', 'radio');
  await press('Close');
  // Closing the sheet drops the choice of 7, so the amounts are still those of size 6: $100 less
  // 10%.
  await amountsRead('$90.00$100.00Save Extra 10%');

  await press('Size of Band 6, 6');
  await press('7', 'radio');
  await press('Done');
  // Done confirms it: size 7 costs $120, less 10% is $108.
  await amountsRead('$108.00$120.00Save Extra 10%');
  expect(screen.getByRole('button', { name: 'Size of Band 7, 7' })).toBeOnTheScreen();
});

test("a member's name opens that product, with its own set afresh", async () => {
  const { networkIdle } = await openSet();
  await press(ring.name, 'checkbox');
  await press(earrings.name, 'link');
  expect(amounts()).toBeCollapsed();
  await screen.findByText(earrings.sku);
  await networkIdle();

  await press(/^Buy all items:/);
  // The page's own product can't be unticked. All three are ticked again, so the ring's unticking
  // wasn't carried over.
  expect(screen.getByRole('checkbox', { name: earrings.name })).toBeDisabled();
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(3);
});

test('ticks and sizes outlast a visit to another page', async () => {
  const { networkIdle, callReceived } = await openSet();
  await press(earrings.name, 'checkbox');
  await press(/^Size of Amara/);
  await press('8', 'radio');
  await press('Done');

  await goTo('Search');
  await act(async () => navigationService.goBack());
  // The second detail call shows that the page has loaded its record again on return, which must
  // not reset the ticks and sizes.
  await callReceived(DETAIL, 2);
  await networkIdle();

  await press(ADD);
  // The array must match in length too, so this also proves that the unticked earrings stay out.
  expect((await callReceived(CART)).body).toMatchObject([
    { productId: pendant.sku },
    { productId: ring.variants.find(({ choices }) => choices.size === '8')?.sku },
  ]);
});
