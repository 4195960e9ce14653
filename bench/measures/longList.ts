/*
 * Stocks the phone's shop with one very long product list, opens it in the app or on the bare
 * page, and measures the frames during a long swipe on a slowed processor. The stub has to be in
 * place before the page opens, since the page may ask for the list straight away.
 */
import type { ProductListData, ProductListItem } from '@/foundation/records/catalogue';
import { products } from '../../shop/catalogue/products.ts';
import { createShop } from '../../shop/createShop.ts';
import { listItem } from '../../shop/responses/products.ts';
import type { Measure, Phone } from '../measure.ts';
import { type FrameReadings, framesDuring, swipeUp } from '../probes.ts';

const PRODUCTS = 2000;

/** About a hundred products, ten seconds. The whole list would take three and a half minutes. */
const SWIPE_POINTS = 15_000;

/** The catalogue over and over, as one response: all of it is in the list from the start. */
function stockLongList({ shop }: Phone) {
  // A second shop, used only for the state that `listItem` needs; the phone's own shop gets the
  // finished list.
  const { state } = createShop();
  const catalogue = products.map((product) => listItem(state, state.customers[0]!, product));
  // The products repeat, but each entry's `sku` is its place, so no two share one. With a
  // catalogue of 30, place 31 shows product 1 again under sku "31".
  const entries = Array.from({ length: PRODUCTS }, (_, place): ProductListItem => ({
    ...catalogue[place % catalogue.length]!,
    sku: String(place),
  }));
  const data: Partial<ProductListData> = {
    products: entries,
    totalProduct: PRODUCTS,
    totalPages: 1,
  };
  shop.stubCall({ path: '/api/v1/product/list', data });
}

async function swipeOnceShown({ page, slowDown }: Phone) {
  const list = page.getByTestId('product-list');
  await list.locator('img').first().waitFor();
  await page.waitForLoadState('networkidle');
  // Slowed only now, so that loading runs at normal speed and the swipe alone is measured slowed.
  await slowDown();
  const readings = await framesDuring(page, () => swipeUp(page, SWIPE_POINTS));
  const scrolled = await list.evaluate(({ scrollTop }) => scrollTop);
  // Less than 13,500 of the 15,000 points is an error, because a list that stands still would seem
  // perfectly smooth.
  if (scrolled < 0.9 * SWIPE_POINTS) throw new Error('The list does not scroll.');
  return readings;
}

export const measure: Measure<keyof FrameReadings> = {
  title: 'Product list: scrolling among 2,000 products, while their pictures arrive, slowed',
  async app(phone) {
    stockLongList(phone);
    await phone.openApp('/c/rings');
    return swipeOnceShown(phone);
  },
  async bare(phone) {
    stockLongList(phone);
    await phone.openBarePage('longList');
    return swipeOnceShown(phone);
  },
  aim: {
    text: 'no more dropped frames than the bare page plus one percentage point',
    // If the bare page drops 4% of its frames, the app may drop up to 5%.
    isMet: (app, bare) => app['frames dropped, %'] <= bare['frames dropped, %'] + 1,
  },
};
