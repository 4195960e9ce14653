/*
 * Drives the whole product page through the app as a shopper would, against a shop that the tests
 * can stub, hold or make fail. Most tests open a product, press by accessible name, wait until the
 * network is idle, and then look at the screen, at the calls the shop received, or at what was
 * told to the journal. A held call keeps a request unanswered until releaseCalls, which is how the
 * states in between are looked at.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Share } from 'react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { navigationService } from '@/foundation/navigation/navigationService';
import type { ProductDetailRecord } from '@/foundation/records/product';
import { getRecentlyViewedItems } from '@/foundation/storage/recentlyViewed';
import { pressBackKey } from '@/testing/backKey';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { DETAIL, openProduct } from '@/testing/openProduct';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { scrollDown } from '@/testing/shopper';
import { notable, rubySuite } from '../../../../shop/catalogue/notable.ts';
import type { Product } from '../../../../shop/catalogue/product.ts';

const CART_ADD = { path: '/api/v1/cart/add' };

/**
 * Looks the button up afresh at each use, and throws if none or more than one matches, so finding
 * it is already a check.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(button(name));
const chip = (name: string) => screen.getByRole('radio', { name });

const dress = notable.colourAndSize;
/**
 * Finds the variant by both choices. The tests need its sku, as each combination of colour and
 * size is sold under its own.
 */
const dressIn = (color: string, size: string) =>
  dress.variants.find(({ choices }) => choices.color === color && choices.size === size)!;

/**
 * Makes a change for openProduct that takes the selected mark off one row and leaves the other
 * rows as they were. With 'color', the size stays marked and no colour is.
 */
const unmarked = (rowId: string) => (record: ProductDetailRecord) => ({
  multiLevelBaseOptions: record.multiLevelBaseOptions.map((row) => ({
    ...row,
    values: row.values.map((value) => ({ ...value, selected: value.selected && row.id !== rowId })),
  })),
});

test.each(['Add To Cart', 'Fast Buy'])(
  'a refused "%s" of what has sold out leads on',
  async (way) => {
    const { shop } = await openProduct(notable.plain, { as: 'complete' });
    // Sold out only after the page has opened, so the page still offers to buy and the refusal has
    // to come from the shop.
    shop.sellOut({ sku: notable.plain.sku });
    await press(way);
    expect(await screen.findByRole('button', { name: 'Notify Me' })).toBeVisible();
  },
);

describe('loading', () => {
  test('an opened product is reported and remembered', async () => {
    const { sku } = notable.plain;
    const { shop } = await openProduct(notable.plain);

    // Compares the whole list, so a second request for the same product would fail here.
    expect(shop.receivedCalls(DETAIL).map(({ url }) => url)).toEqual([
      `/api/v1/product/detail/${sku}`,
    ]);
    expect(told('engagement', 'viewItem')).toEqual([[sku, null]]);
    expect(told('monitoring', 'addScreen')).toEqual([['ProductDetailPage', expect.any(Number)]]);
    expect(await getRecentlyViewedItems()).toMatchObject([{ sku }]);
  });

  // The second column names the method of the shop that brings about the fault. With times: 1 only
  // the first request is hit, and the retry gets the real record.
  test.each([
    ['fails', 'failCall', { status: 500 }],
    ['brings no record', 'stubCall', { data: null }],
  ] as const)('a request that %s can be tried again', async (_, fault, response) => {
    const opened = await openShop();
    opened.shop[fault]({ ...DETAIL, ...response, times: 1 } as never);
    await renderApp(opened, ['ProductDetail', { sku: dress.sku }]);

    const retry = await screen.findByRole('button', { name: 'Try Again' });
    // The buy buttons stay on the page while loading has failed, but can't be pressed.
    expect(button('Add To Cart')).toBeDisabled();
    await fireEvent.press(retry);
    expect(await screen.findByRole('heading', { name: dress.genericName })).toBeVisible();
  });

  // Three forms of the choice: colour and size for the dress, a labelled size for a ring that has
  // only sizes, and the product's own name where there is nothing to pick.
  test.each([
    [dress, 'Navy, S · $59.99'],
    [rubySuite.members[0]!, 'Size: 5 · $189.99'],
    [notable.plain, `${notable.plain.genericName} · $19.99`],
  ])('below the price, the buy buttons name what they buy', async (product, choice) => {
    await openProduct(product);
    // Absent before the scroll, so that the later find proves that scrolling past the heading
    // brings it.
    expect(screen.queryByText(choice)).toBeNull();
    await scrollDown(screen.getByRole('heading', { name: product.genericName }));
    expect(screen.getByText(choice)).toBeOnTheScreen();
  });

  // Unlike a failed request, this one takes the buy buttons away and offers a way on instead of a
  // retry.
  test('a product that has gone is not on offer', async () => {
    await openApp({ at: ['ProductDetail', { sku: '0000000' }] });
    await screen.findByText("We couldn't find this product");
    expect(screen.queryByRole('button', { name: 'Add To Cart' })).toBeNull();
    expect(button('Continue Shopping')).toBeVisible();
  });

  // An empty sku must not end in a request for a product without a name, nor in a loader that
  // waits for one.
  test('a route without a sku asks for nothing', async () => {
    const { shop, networkIdle } = await openApp({ at: ['ProductDetail', { sku: '' }] });
    await networkIdle();
    expect(shop.receivedCalls(DETAIL)).toEqual([]);
    expect(screen.queryByRole('progressbar')).toBeNull();
  });

  // Every section has to bear a record without prices, options, pictures or delivery. With no
  // variants, the product's own sku is what goes to the cart.
  test('a record with nothing but a sku and a name can be bought', async () => {
    const { sku } = notable.plain;
    const opened = await openShop();
    opened.shop.stubCall({ ...DETAIL, data: { sku, name: 'Bare', isAvailable: true } });
    await renderApp(opened, ['ProductDetail', { sku }]);
    await screen.findByRole('heading', { name: 'Bare' });

    await press('Add To Cart');
    expect((await opened.callReceived(CART_ADD)).body).toEqual([{ productId: sku, quantity: 1 }]);
  });

  // The page stays as it was under the Sale page, and on return it asks for the sku of the picked
  // variant, Navy in L, not for the one in the route. The second half moves to another sku, where
  // a leftover pick would put the dress in the cart.
  test('coming back asks for the picked variant; a new sku forgets it', async () => {
    const { shop, networkIdle } = await openProduct(dress);
    await fireEvent.press(chip('L'));
    await networkIdle();
    await goTo('Sale');
    await pressBackKey();
    await networkIdle();
    expect(shop.receivedCalls(DETAIL).at(-1)?.url).toMatch(`/${dressIn('Navy', 'L').sku}`);

    await goTo('ProductDetail', { sku: notable.plain.sku });
    await networkIdle();
    await press('Add To Cart');
    await networkIdle();
    expect(shop.cart().products).toMatchObject([{ product: { sku: notable.plain.sku } }]);
  });

  // Following the link shows the pendant while the route still holds the ring's sku. Going to the
  // ring again therefore brings no new sku, and the page has to notice by itself that it shows
  // something else.
  test('a page that shows a member of its set is led back to its own product', async () => {
    const [ring, pendant] = rubySuite.members as [Product, Product];
    const { networkIdle } = await openProduct(ring);
    await press(/^Buy all items:/);
    await fireEvent.press(screen.getByRole('link', { name: pendant.name }));
    await screen.findByRole('heading', { name: pendant.genericName });

    await goTo('Sale');
    await goTo('ProductDetail', { sku: ring.sku });
    await networkIdle();
    expect(screen.getByRole('heading', { name: ring.genericName })).toBeVisible();
    // Counts all the views reported over ring, pendant and ring again.
    expect(told('engagement', 'viewItem')).toHaveLength(2);
  });

  test('a visit to the cart leaves the picks alone', async () => {
    const { networkIdle } = await openProduct(dress);
    await fireEvent.press(chip('L'));
    await networkIdle();
    await press(/^Cart/);
    await networkIdle();
    // Goes back through the service, not through a control on the screen, so act is needed for the
    // updates to be applied before the test goes on.
    await act(async () => navigationService.goBack());
    await networkIdle();
    expect(chip('L')).toBeChecked();
  });
});

describe('buying', () => {
  // The catalogue holds the plain price, while the page gets amounts as text. The report must
  // carry the number again.
  test('sends what is on show, and reports it at a price in any form', async () => {
    const { shop, networkIdle } = await openProduct(notable.withTextAmounts);
    const { sku, price, genericName, variants } = notable.withTextAmounts;
    // A product with variants is bought by the sku of the variant, one without by its own.
    const productId = variants[0]?.sku ?? sku;
    await press('Increase quantity');
    await press('Add To Cart');
    await networkIdle();

    expect(shop.receivedCalls(CART_ADD)).toMatchObject([{ body: [{ productId, quantity: 2 }] }]);
    // The name is expected cut to its first 39 characters.
    const item = { item_id: productId, item_name: genericName.slice(0, 39), quantity: 2, price };
    expect(told('analytics', 'recordAddToCart')).toEqual([
      [{ currency: 'USD', value: price, items: [{ item_list_id: 'FPC', ...item }] }],
    ]);
    expect(messagesOnShow()).toEqual(['snackbar: Added to your cart.']);
  });

  test('a pick is reported with its plain value, and stops the purchase while it loads', async () => {
    const { shop, networkIdle, callReceived } = await openProduct(notable.byGemstone);
    // Held so that the state between the pick and its answer lasts long enough to be looked at.
    shop.holdCall(DETAIL);
    await fireEvent.press(chip('Ruby'));
    // The first call opened the page, and the second is the one that the pick makes.
    expect((await callReceived(DETAIL, 2)).query).toEqual({ selectedValues: '{"stone":"Ruby"}' });
    expect(button('Add To Cart')).toBeDisabled();

    shop.releaseCalls();
    await networkIdle();
    expect(button('Add To Cart')).toBeEnabled();
    expect(shop.personalisationEvents()).toContainEqual({
      name: 'Change Attribute',
      properties: { dyType: 'change-attr-v1', attributeType: 'stone', attributeValue: 'Ruby' },
    });
  });

  // Both clicks happen inside one act, on a button looked up beforehand, so no render comes
  // between them. A disabled state set by the first click would reach the second too late; the
  // guard has to work at once.
  test('two taps before the next frame add once', async () => {
    const { shop, networkIdle } = await openProduct(notable.plain);
    const addToCart = button('Add To Cart');
    await act(async () => {
      addToCart.props.onClick({ nativeEvent: {} });
      addToCart.props.onClick({ nativeEvent: {} });
    });
    await networkIdle();
    expect(shop.receivedCalls(CART_ADD)).toHaveLength(1);
  });

  // The response has an error code but no failing status. Its own message is told where it has
  // one, and the general one where it is null.
  test.each([
    ['Only two for each customer.', 'Only two for each customer.'],
    [null, AlertMessage.ServiceOff],
  ])('a cart response with an error code and the message %p is told', async (message, text) => {
    const { shop, networkIdle } = await openProduct(notable.plain);
    shop.stubCall({ ...CART_ADD, body: { data: null, message, errorCode: 'LIMIT' } });
    await press('Add To Cart');
    await networkIdle();
    expect(messagesOnShow()).toEqual([`snackbar: ${text}`]);
    expect(screen.queryByRole('progressbar')).toBeNull();
  });

  // The two gaps are told differently: a missing colour in a snackbar, a missing size at the row
  // of sizes, where picking one takes the message away again. Neither sends anything to the cart.
  test('a missing variant or size stops the purchase', async () => {
    const first = await openProduct(dress, { changed: unmarked('color') });
    await press('Add To Cart');
    await first.networkIdle();
    expect(messagesOnShow()).toEqual(['snackbar: Please select the variant.']);
    expect(first.shop.receivedCalls(CART_ADD)).toEqual([]);

    // Opens the page a second time in the same test, now with its own shop, so the calls of the
    // first part don't count here.
    const { shop, networkIdle } = await openProduct(dress, { changed: unmarked('size') });
    await press('Add To Cart');
    await networkIdle();
    expect(screen.getByRole('alert')).toHaveTextContent('Please select the size');
    expect(shop.receivedCalls(CART_ADD)).toEqual([]);
    await fireEvent.press(chip('M'));
    expect(screen.queryByText('Please select the size')).toBeNull();
  });

  // From 1, eleven taps would lead to 12. Stock stops the first case at 2, and with 25 in stock a
  // limit of 10 for each purchase takes over.
  test.each([
    [2, 2],
    [25, 10],
  ])('with %i in stock the quantity stops at %i', async (quantity, most) => {
    const { callReceived } = await openProduct(notable.plain, { changed: () => ({ quantity }) });
    await press('Decrease quantity');
    for (let taps = 0; taps < 11; taps += 1) await press('Increase quantity');
    await press('Add To Cart');
    expect((await callReceived(CART_ADD)).body).toMatchObject([{ quantity: most }]);
  });

  // Four taps bring the quantity to 5. The stock of M is set before the pick, because the pick is
  // what fetches the new record; with 2 left, 5 has to fall to 2.
  test('the quantity falls to what a newly picked size has left', async () => {
    const { shop, callReceived, networkIdle } = await openProduct(dress);
    for (let taps = 0; taps < 4; taps += 1) await press('Increase quantity');
    shop.setStock({ sku: dressIn('Navy', 'M').sku, quantity: 2 });
    await fireEvent.press(chip('M'));
    await networkIdle();
    await press('Add To Cart');
    expect((await callReceived(CART_ADD)).body).toMatchObject([{ quantity: 2 }]);
  });

  // On air, the button for the live channel takes the place of the one for the cart.
  test('a product on air is ordered from the live channel', async () => {
    await openProduct(dress, { changed: () => ({ isOnAir: true }) });
    expect(screen.queryByRole('button', { name: 'Add To Cart' })).toBeNull();
    await press('ORDER FROM LIVE TV');
    expect(currentRoute().name).toBe('LiveTVShow');
  });
});

describe('back in stock', () => {
  // The star stands for the last part of the path, so one pattern covers any product.
  const NOTIFY = { path: '/api/v1/product/notifyme/*' };

  test('a guest signs in first', async () => {
    await openProduct(notable.outOfStock);
    await press('Notify Me');
    expect(currentRoute().name).toBe('Login');
  });

  // The dress has two levels, so only its sold-out size has a bell. The exact list would fail if a
  // colour had one as well. With a single level, the colour itself has it.
  test('only a single row of variants has bells, besides the sizes', async () => {
    await openProduct(dress);
    expect(screen.getAllByRole('button', { name: /^Notify me/ })).toEqual([
      button('Notify me: 2X'),
    ]);
    await openProduct(notable.singleLevel);
    expect(button('Notify me: Scarlet')).toBeVisible();
  });

  // The bell keeps its name, so it is still on offer and the shopper can ask again.
  test('a failed request promises nothing', async () => {
    const { shop, networkIdle } = await openProduct(dress, { as: 'complete' });
    shop.failCall({ ...NOTIFY, status: 500 });
    await press('Notify me: 2X');
    await networkIdle();
    expect(button('Notify me: 2X')).toBeVisible();
  });

  // The answer is let go only once Sale is in front. On return there must be no sheet that belongs
  // to a moment long past, and the button still offers the request.
  test('a response that comes while another page is in front opens no sheet', async () => {
    const { shop, networkIdle, callReceived } = await openProduct(notable.outOfStock, {
      as: 'complete',
    });
    shop.holdCall(NOTIFY);
    await press('Notify Me');
    expect((await callReceived(NOTIFY)).url).toMatch(notable.outOfStock.sku);
    await goTo('Sale');
    shop.releaseCalls();
    await networkIdle();
    await pressBackKey();
    expect(button('Notify Me')).toBeVisible();
    expect(screen.queryByText('Keep me posted!')).toBeNull();
  });
});

describe('heart, share and pictures', () => {
  // The list must hold the sku of the variant on show, here Navy in S. After saving, the page asks
  // for the record again with refresh set.
  test('the heart saves and removes the variant on show, without waiting for the refresh', async () => {
    const { shop, networkIdle, callReceived } = await openProduct(dress, { as: 'empty' });
    await press('Add to wishlist');
    await networkIdle();
    expect(shop.wishlist({ customer: 'empty' })).toEqual([dressIn('Navy', 'S').sku]);
    expect((await callReceived(DETAIL, 2)).query).toEqual({ refresh: 'true' });

    // With the refresh held, the heart can only change by the page's own doing, not by a new
    // record.
    shop.holdCall(DETAIL);
    await press('Remove from wishlist');
    expect(await screen.findByRole('button', { name: 'Add to wishlist' })).toBeVisible();
    shop.releaseCalls();
  });

  // Missing wishlist state counts as not saved, also for a customer who is signed in.
  test('a record without wishlist state has an empty heart', async () => {
    await openProduct(dress, { as: 'complete', changed: () => ({ wishlistInfo: undefined }) });
    expect(button('Add to wishlist')).toBeVisible();
  });

  // An empty link shares nothing. Otherwise the link goes both into url and into the message,
  // since Android ignores url.
  test('shares the link, which Android takes only in the message', async () => {
    // Rejects on purpose, so the test also covers that a refused share does no harm to the page.
    const share = jest.spyOn(Share, 'share').mockRejectedValue(new Error('refused'));
    await openProduct(dress, { changed: () => ({ link: '' }) });
    await press('Share');
    expect(share).not.toHaveBeenCalled();

    await openProduct(dress, { changed: () => ({ name: 'Dress', link: 'https://shop.test/p' }) });
    await press('Share');
    expect(share.mock.calls).toEqual([
      [{ title: 'Dress', url: 'https://shop.test/p', message: 'Dress\nhttps://shop.test/p' }],
    ]);
  });

  test('the zoom opens on the picture that was tapped', async () => {
    // The zoom's package warns of its own hooks at every render.
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    await openProduct(notable.withVideo);
    // Hidden elements are included, as the query would otherwise pass over a picture that is
    // hidden from accessibility while another is in front.
    await fireEvent.press(
      screen.getByLabelText('Enlarge picture 2', { includeHiddenElements: true }),
    );
    expect(screen.getByText('2 / 3')).toBeVisible();
    warn.mockRestore();
  });

  // Empty objects are harder than missing ones: delivery is there but has no fields, and the list
  // of offers has a length of 1 with nothing to tell.
  test('empty delivery and offers show no section', async () => {
    await openProduct(dress, { changed: () => ({ delivery: {}, availableOffers: [{}] }) });
    expect(screen.queryByText(/Est\. Delivery|Available Offers/)).toBeNull();
  });
});
