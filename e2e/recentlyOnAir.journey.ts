import { AlertMessage } from '../app/foundation/constants/alertMessages.ts';
import { notable } from '../shop/catalogue/notable.ts';
import type { Product } from '../shop/catalogue/product.ts';
import type { Control } from '../shop/control/createControl.ts';
import { TV_ITEMS } from '../shop/seed/television.ts';
import { button, chosenTab, radio, words } from './support/controls.ts';
import { drum } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import type { OpenApp } from './support/openApp.ts';
import { onlyInBrowser, type Finder, type Locator, type Page } from './support/page.ts';
import { installDeviceProfiling } from './support/phone.ts';
import { logIn } from './support/signIn.ts';

const ITEMS = { path: '/api/v1/livetv/products' };
const HOURS = { path: '/api/v1/livetv/hourly/24' };
const CART = { path: '/api/v1/cart/add' };
const STATUS = { path: '/api/v1/profile/fastbuy' };
const ORDER = { path: '/api/v1/placeorder/fastbuy' };
const NOTICE = { path: '/api/v1/product/notifyme/*' };

const { oneSku: bangle, twoLevel: dress } = TV_ITEMS;
/** Has no instalments, and its "Emerald" has sold out. */
const pendant = notable.byGemstone;

const bodiesOf = (shop: Control, call: { path: string }) =>
  shop.receivedCalls(call).map(({ body }) => body);

const orderCount = (shop: Control) => shop.orders({ customer: 'complete' }).length;

const cardOf = <Found>(page: Finder<Found>, { name }: Pick<Product, 'name'>) =>
  page.getByRole('group', { name, exact: true });

const control = <Found>(card: Finder<Found>, name: string | RegExp) =>
  card.getByRole('button', { name });

async function pick(card: Locator, option: string, choice?: string) {
  await control(card, /^Option of /).click();
  await radio(card.page(), option).click();
  if (!choice) return;
  await control(card, /^Choice of /).click();
  await radio(card.page(), choice).click();
}

/** Makes a product the first of both lists. */
function air(shop: Control, product: Product) {
  shop.putOnAir({ sku: product.sku });
  shop.putOnAir({ sku: TV_ITEMS.oneLevel.sku });
}

/** The page is opened from the block, which stays mounted beneath it. */
async function openList(place: 'block' | 'page', page: Page, openApp: OpenApp, as?: 'complete') {
  await openApp('/livetv', { as });
  await expect(page.getByTestId('on-air-buttons')).toBeVisible();
  if (place === 'block') return;
  await button(page, 'View All Last 25 Items').click();
  await expect(page.getByTestId('recent-items')).toBeVisible();
}

test('from a home tile to a show, the grid, an option and the cart', async ({
  page,
  shop,
  openApp,
}) => {
  const [, black] = TV_ITEMS.oneLevel.variants;
  shop.putOnAir({ sku: bangle.sku });
  shop.advanceClock({ minutes: 60 });
  shop.goOffAir();
  await openApp('/');
  // Until then, the page is still being laid out.
  await expect(words(page, 'Stay tuned, Something exciting is coming up!')).toBeVisible();
  await button(page, /^Shop last 24/i).click();
  await expect(cardOf(page, bangle)).toBeVisible();

  await button(page, /^Show, /).click();
  await page.getByRole('dialog').getByRole('radio').nth(1).click();
  await expect(cardOf(page, bangle)).toHaveCount(0);
  await button(page, 'Show as grid').click();
  const tote = cardOf(page, TV_ITEMS.oneLevel);
  await pick(tote, 'Black');
  await expect(tote).toContainText('Tote in Black');
  await control(tote, 'Add To Cart').click();

  await button(page, 'Cart, 1 item').click();
  await expect(page).toHaveURL('/Cart');
  expect(bodiesOf(shop, CART)).toEqual([[{ productId: black?.sku, quantity: 1 }]]);
  expect(shop.receivedCalls(HOURS)).toHaveLength(1);
});

test('a pick stays with its item while rows are recycled', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  const rings = Array.from({ length: 25 }, (_, place) => ({
    stockCode: `${place}`,
    name: `Ring ${place}`,
    singleGroup: ['Gold', 'Silver'].map((brainstormText) => ({
      brainstormText,
      stockCode: `${place}-${brainstormText}`,
    })),
  }));
  shop.stubCall({ ...ITEMS, data: { productList: rings } });
  await openList('page', page, openApp);
  const list = page.getByTestId('recent-items');
  const scrollTo = (top: number) => list.evaluate((view, y) => (view.scrollTop = y), top);
  await pick(cardOf(page, { name: 'Ring 0' }), 'Gold');

  await scrollTo(3000);
  await expect(cardOf(page, { name: 'Ring 0' })).toHaveCount(0);
  await expect(button(page, /, Gold$/)).toHaveCount(0);

  await scrollTo(0);
  await expect(button(page, 'Option of Ring 0, Gold')).toBeVisible();
});

test('"Buy All" goes into the cart with its discount, and says so once', async ({
  page,
  shop,
  openApp,
}) => {
  const members = dress.variants.filter(({ choices }) => choices.size === 'M');
  air(shop, dress);
  await openList('page', page, openApp);
  await pick(cardOf(page, dress), 'Size M', 'Buy All');
  await control(cardOf(page, dress), 'Add To Cart').click();

  await expect(button(page, 'Cart, 3 items')).toBeVisible();
  await expect(page.getByTestId('message')).toHaveText([/cart/i]);
  expect(shop.receivedCalls(CART)).toMatchObject([
    {
      query: { misAuctBuyAllDiscount: '10', misAuctShippingCharges: '-1', isBuyAll: 'true' },
      body: members.map(({ sku }) => ({ productId: sku, quantity: 1 })),
    },
  ]);
});

for (const isStavio of [true, false]) {
  test(`"Buy All" by Fast Buy, ${isStavio ? 'with' : 'without'} Stavio`, async ({
    page,
    shop,
    openApp,
  }) => {
    installDeviceProfiling(page);
    const product = isStavio ? TV_ITEMS.oneLevel : pendant;
    shop.putOnAir({ sku: product.sku });
    shop.putOnAir({ sku: bangle.sku });
    for (const { sku } of product.variants) shop.setStock({ sku, quantity: 5 });
    await openList('page', page, openApp, 'complete');
    await pick(cardOf(page, product), 'Buy All');
    await control(cardOf(page, product), 'Fast Buy').click();
    if (isStavio) {
      await radio(page, /^3 X /).click();
      await button(page, 'Done').click();
    }

    await expect(page).toHaveURL('/OrderConfirmation');
    expect(bodiesOf(shop, ORDER)).toEqual([
      {
        productId: product.variants.map(({ sku }) => sku),
        quantity: 1,
        isBuyAll: true,
        buyAllDiscount: 10,
        shippingCharges: -1,
        missedBuyAll: true,
        currentPrice: expect.stringMatching(/^[\d.]+$/),
        ...(isStavio && { stavioNumber: '3', stavioAmount: expect.stringMatching(/^[\d.]+$/) }),
        isStavio,
        signifydFingerprint: expect.stringMatching(/./),
      },
    ]);
  });
}

for (const place of ['page', 'block'] as const) {
  test(`repeated Fast Buy taps on the ${place} place one order`, async ({
    page,
    shop,
    openApp,
  }) => {
    const before = orderCount(shop);
    air(shop, pendant);
    await page.clock.install();
    await openList(place, page, openApp, 'complete');
    await pick(cardOf(page, pendant), 'Ruby');
    shop.holdCall(ORDER);

    await drum(control(cardOf(page, pendant), 'Fast Buy'), 8);
    await expect.poll(() => shop.receivedCalls(ORDER).length).toBe(1);
    shop.releaseCalls();

    await expect(page).toHaveURL('/OrderConfirmation');
    await expect(page.getByTestId('message')).toHaveCount(0);
    expect(orderCount(shop)).toBe(before + 1);
  });

  test(`every page that the ${place} opens leads back to its list`, async ({
    page,
    shop,
    openApp,
  }) => {
    air(shop, pendant);
    shop.setFastBuy({ customer: 'complete', on: false });
    await openList(place, page, openApp);
    await radio(page, 'Last 24 Hours').click();
    const card = cardOf(page, pendant);

    async function expectSameList() {
      if (place === 'page') await expect(page).toHaveURL('/RecentlyOnAir');
      else await expect(chosenTab(page)).toHaveText('Live TV');
      await expect(radio(page, 'Last 24 Hours')).toBeChecked();
    }

    async function visit(url: RegExp, leave: () => Promise<unknown>) {
      await expect(page).toHaveURL(url);
      await leave();
      await expectSameList();
    }

    const back = () => button(page, 'Back').click();
    for (const leave of [() => page.goBack(), back]) {
      await control(card, /Est\. Ret\. Value/).click();
      await visit(/\/p\//, leave);
    }
    for (const leave of [back, () => logIn(page)]) {
      await control(card, 'Fast Buy').click();
      await visit(/Login/, leave);
    }

    await pick(card, 'Ruby');
    await control(card, 'Fast Buy').click();
    await button(page, 'Enable Now').click();
    await visit(/FastBuy/, back);

    shop.setFastBuy({ customer: 'complete', on: true });
    await control(card, 'Fast Buy').click();
    await visit(/OrderConfirmation/, () => button(page, 'Continue Shopping').click());
    expect(shop.receivedCalls(ORDER)).toHaveLength(1);
  });
}

test('Fast Buy on the block and on the item on air at once places one order', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const before = orderCount(shop);
  shop.putOnAir({ sku: pendant.sku });
  shop.putOnAir({ sku: bangle.sku });
  shop.setTvInstalments({ count: 0 });
  await openList('block', page, openApp, 'complete');
  await pick(cardOf(page, pendant), 'Ruby');
  const buttons = control(
    cardOf(page, pendant).or(page.getByTestId('on-air-buttons')),
    /^Fast Buy/,
  );
  for (const each of await buttons.all()) await each.click({ trial: true });
  shop.holdCall(ORDER);

  // Within one frame: from the next on, a loader covers both buttons.
  await buttons.evaluateAll((both: HTMLElement[]) => both.forEach((each) => each.click()));
  await expect(page.getByTestId('message')).toHaveText([AlertMessage.PurchaseUnderWay]);
  expect(shop.receivedCalls(STATUS)).toHaveLength(2);
  shop.releaseCalls();

  await expect(page).toHaveURL('/OrderConfirmation');
  expect(shop.receivedCalls(ORDER)).toHaveLength(1);
  expect(orderCount(shop)).toBe(before + 1);
});

test('a sold-out option offers its notice: a guest signs in first', async ({
  page,
  shop,
  openApp,
}) => {
  const emerald = pendant.variants.find(({ stock }) => stock === 0);
  air(shop, pendant);
  await openList('page', page, openApp);
  const card = cardOf(page, pendant);
  await pick(card, 'Emerald');
  await expect(control(card, 'Add To Cart')).toHaveCount(0);

  await control(card, 'Notify Me').click();
  await logIn(page);
  await expect(page).toHaveURL('/RecentlyOnAir');
  expect(shop.receivedCalls(NOTICE)).toEqual([]);

  await control(card, 'Notify Me').click();
  await expect(page.getByRole('dialog')).toContainText('Keep me posted!');
  expect(shop.receivedCalls(NOTICE).map(({ path }) => path)).toEqual([
    `/api/v1/product/notifyme/${emerald?.sku}`,
  ]);
});

test('a list that fails can be loaded again', async ({ page, shop, openApp }) => {
  shop.failCall({ ...ITEMS, status: 500, times: 1 });
  await openApp('/');
  await button(page, /^Shop last 25/i).click();
  await expect(words(page, "We couldn't load this")).toBeVisible();

  await button(page, 'Try Again').click();
  await expect(cardOf(page, bangle)).toBeVisible();
});
