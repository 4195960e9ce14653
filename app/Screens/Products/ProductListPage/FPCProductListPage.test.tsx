/*
 * Drives the product list page in the rendered app against a test shop whose calls can be held,
 * failed, dropped or stubbed. Most tests start with openList, press things by their accessible
 * names, and then check the requests the shop received, the hearts or the messages. The opened
 * shop is shared through a module variable, so queries() reads the one opened last.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationService } from '@/foundation/navigation/navigationService';
import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import { signOut } from '@/services/session/signOut';
import { AuthenticationAction } from '@/state/actions/authentication';
import { ProductMoveToCartAction, ProductRemoveWishlistAPIAction } from '@/state/actions/product';
import { receiveLink } from '@/testing/facilities/incomingLinks';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openPages, renderApp } from '@/testing/openApp';
import { openShop, type OpenedShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { productNamed } from '../../../../shop/catalogue/products.ts';
import { ACCOUNTS } from '../../../../shop/seed/accounts.ts';

const LIST = { path: '/api/v1/product/list' };
const RINGS = { title: 'Rings', link: 'rings' };
const [amara, celeste] = [productNamed('Amara'), productNamed('Celeste')];

let opened: OpenedShop;

/**
 * The order matters: prepare has to set up the shop before rendering, because the page asks for
 * its list as soon as it opens. The last step waits until the request has arrived, not until it is
 * answered, so a test may hold the response and still get past this.
 */
async function openList(
  params: ProductListParams,
  { as, prepare }: { as?: 'complete'; prepare?: (shop: OpenedShop['shop']) => void } = {},
) {
  opened = await openShop({ as });
  prepare?.(opened.shop);
  await renderApp(opened, ['ProductList', params]);
  await opened.callReceived(LIST);
  return opened;
}

async function press(name: string | RegExp, role = 'button') {
  await fireEvent.press(await screen.findByRole(role, { name }));
}

/** The query of each list request, once all are answered. */
async function queries() {
  await opened.networkIdle();
  // decodeURI turns %20 into a space but leaves an escaped delimiter such as %26 as it is, so an
  // ampersand inside a value can't pass for the start of another parameter.
  return opened.shop.receivedCalls(LIST).map(({ url }) => decodeURI(url.split('?')[1] ?? ''));
}

/**
 * The label names what a press would do: 'Add' means the heart is empty, 'Remove' that it is
 * filled. The space after the product makes the name end at a whole word.
 */
const heart = (action: 'Add' | 'Remove', product: string) =>
  new RegExp(`^${action} .* wishlist: ${product} `);

/**
 * Goes through the navigation service, so it needs no back button on the screen.
 */
const goBack = () => act(async () => navigationService.goBack());

/**
 * The group's tab comes first, to bring up its options. Its pattern is open at the end, so the
 * tab's name may have more after the group.
 */
async function tick(group: string, option: string) {
  await press(new RegExp(`^${group}`), 'tab');
  await press(option, 'checkbox');
}

describe('loading', () => {
  test('a category asks once, reports its view, and is left alone by a visit to a product', async () => {
    await openList(RINGS);
    await press(/^.*Amara Ruby Halo Ring.*\$189\.99/);
    expect(currentRoute()).toEqual({ name: 'ProductDetail', params: { sku: amara.sku } });

    await press('Back');
    expect(screen.getByRole('heading', { name: 'Rings' })).toBeOnTheScreen();
    // One entry means that coming back from the product sent no second request.
    expect(await queries()).toEqual(['page=0&link=rings&sortBy=relevance']);
    expect(told('engagement', 'viewCategory')).toEqual([['rings', 'Viewed Category Page']]);
  });

  test('a category opened by its link keeps its name over a sign-out', async () => {
    // No title is passed, so the heading has to be found by way of the link, and found again after
    // the sign-out.
    await openList({ link: 'rings' } as ProductListParams, { as: 'complete' });
    await screen.findByRole('heading', { name: 'Rings' });
    await act(() => signOut());
    expect(await screen.findByRole('heading', { name: 'Rings' })).toBeOnTheScreen();
  });

  test('a search sends a page view at each focus, and asks for its list once', async () => {
    // The ampersand and the percent sign would break the query if the text were not escaped. The
    // shop must read back exactly what was searched.
    const { shop } = await openList({ title: 'Gold & more', search: 'gold & 100%' });
    await goTo('Sale');
    expect(await queries()).toHaveLength(1);
    await goBack();
    expect(await queries()).toHaveLength(1);

    expect(shop.receivedCalls(LIST)[0]?.query.search).toBe('gold & 100%');
    // The same path also serves other page views, so only those with a category context are kept.
    const views = shop
      .receivedCalls({ path: '/v2/serve/user/choose' })
      .filter(({ body }) => JSON.stringify(body).includes('CATEGORY'));
    const page = { type: 'CATEGORY', data: ['Gold & more'] };
    // Matching an array also checks its length: one view for opening the list and one for coming
    // back, no more.
    expect(views).toMatchObject([{ body: { context: { page } } }, { body: { context: { page } } }]);
  });

  test('a failed first load claims no empty result and offers a retry', async () => {
    // Only the first request fails, so the retry below gets a real answer.
    await openList(RINGS, { prepare: (shop) => shop.failCall({ ...LIST, times: 1 }) });
    await screen.findByRole('button', { name: 'Try Again' });
    expect(screen.queryByText(/No results found/)).toBeNull();
    await press('Try Again');
    expect(await screen.findByText('Amara Ruby Halo Ring')).toBeOnTheScreen();
  });

  test('two stacked lists keep their own responses, also one that comes while covered', async () => {
    // Holds just the first request, that of the list about to be covered. The search on top of it
    // is answered at once.
    const prepare = (shop: OpenedShop['shop']) => shop.holdCall({ ...LIST, times: 1 });
    const { shop, networkIdle } = await openList(RINGS, { prepare });
    // The text is passed escaped, and the message shows it decoded.
    await goTo('SearchProductList', { search: 'nothing%20like%20it' });
    await screen.findByText('No results found for "nothing like it"');
    shop.releaseCalls();
    await networkIdle();
    // The late response belongs to the covered list and must not show up in the search that is now
    // on top.
    expect(screen.queryByText('Amara Ruby Halo Ring')).toBeNull();

    await goBack();
    expect(screen.getByText('Amara Ruby Halo Ring')).toBeOnTheScreen();
    // The covered list must have taken in its response while out of sight, or it would still be
    // waiting here.
    expect(screen.queryByRole('progressbar')).toBeNull();
  });

  test('an address that names no list asks for nothing and does not wait', async () => {
    // openList can't be used: it waits for a list request, and this address must not cause one.
    opened = await openShop();
    await renderApp(opened, ['ProductList', { url: '/about' }]);
    expect(screen.getByText("We couldn't find this page")).toBeOnTheScreen();
    expect(await queries()).toEqual([]);
  });

  test('a category that has gone leads on to the others', async () => {
    await openList({ link: 'nothing-here' });
    await screen.findByText("We couldn't find this page");
    // The whole body gives way to the message, and the action bar goes with it.
    expect(screen.queryByRole('button', { name: 'Sort' })).toBeNull();
    await press('Browse Categories');
    expect(currentRoute().name).toBe('Categories');
  });

  test('after an incoming link the back arrow leads to the tabs', async () => {
    await openList(RINGS);
    await receiveLink('marvixrn://search?text=ruby');
    await screen.findByText('Amara Ruby Halo Ring');
    expect(openPages()).toEqual(['DrawerNavigation', 'ProductList', 'SearchProductList']);
    await press('Back');
    // Back skips the list that was open before the link came, instead of returning to it.
    expect(openPages()).toEqual(['DrawerNavigation']);
  });
});

test('the position counts products, not the banners among them', async () => {
  // Two entries of which one is a product, so a count of entries and a count of products differ.
  const banner = { isProduct: false, image: '', imageList: '' };
  const data = { products: [banner, { genericName: 'Only Ring' }], totalProduct: 1, totalPages: 1 };
  await openList(RINGS, { prepare: (shop) => shop.stubCall({ ...LIST, data }) });
  await screen.findByText('Only Ring');
  // The pill shows while the list scrolls, so a scroll event with its sizes is handed over.
  await fireEvent.scroll(screen.getByTestId('product-list'), {
    nativeEvent: {
      contentOffset: { x: 0, y: 100 },
      contentSize: { width: 390, height: 5000 },
      layoutMeasurement: { width: 390, height: 700 },
    },
  });
  // The pattern waits for a first number other than 0. Had the banner been counted, the pill would
  // read 2/1, which the pattern lets through and the exact text then refuses.
  expect(await screen.findByText(/^[^0]\/1$/)).toHaveTextContent('1/1');
});

describe('the sheets', () => {
  test('of two that are asked for before the response, only the last opens', async () => {
    // Each list request is held, so both sheets are asked for while there is nothing to show in
    // them.
    const { shop } = await openList(RINGS, { prepare: (shop) => shop.holdCall(LIST) });
    await press('Sort');
    await press('Filter');
    shop.releaseCalls();
    await screen.findByRole('button', { name: 'Apply Filter' });
    // Hidden elements are included, because a sheet lying behind the open one would escape an
    // ordinary query.
    expect(screen.queryByText('Sort By', { includeHiddenElements: true })).toBeNull();
  });

  test('a choice that the address overrules is not shown as applied', async () => {
    // The address carries a filter of its own, a gemstone, and the test then picks a price on top
    // of it.
    await openList({ url: '/c/rings?prefn1=gemstone&prefv1=Ruby' });
    await press('Filter');
    await press('$100 to $250', 'radio');
    await press('Apply Filter');
    // The end of the query is matched, so it shows that the price was not sent along.
    expect((await queries()).at(-1)).toMatch(/&filter=c_gemstone=Ruby$/);
    await press('Filter');
    expect(screen.getByRole('radio', { name: '$100 to $250' })).not.toBeChecked();
  });

  test('unapplied marks survive closing, and applying sends what is in force too', async () => {
    await openList({ search: 'ring' });
    await press('Filter');
    await tick('Gemstone', 'Ruby');
    await press('Close');
    await press('Filter');
    // Nothing is ticked again after reopening. Ruby is in force after this only if the mark
    // outlived the closing.
    await press('Apply Filter');
    await press('Filter, applied');
    await tick('Metal', 'Sterling Silver');
    await press('Apply Filter');
    // The second choice is sent together with the first, which was already applied. Groups are
    // joined by a colon.
    expect((await queries()).at(-1)).toBe(
      'page=0&search=ring&sortBy=relevance&filter=gemstone=Ruby:metal=Sterling Silver',
    );
  });

  test('a failed sort leaves the list, its sheets and its order as they were', async () => {
    const { shop } = await openList(RINGS);
    await press('Sort');
    await press('Newest', 'radio');
    // Set after the list has loaded, so the failure hits the request for the new order.
    shop.failCall({ ...LIST, times: 1 });
    await press('Done');
    await press('Sort');
    expect(screen.getByRole('radio', { name: 'Relevance' })).toBeChecked();
    await press('Close');
    expect(screen.getByText('Amara Ruby Halo Ring')).toBeOnTheScreen();

    await press('Filter');
    await press('Apply Filter');
    // Applying the filter sheet sends the order in force along. It is still relevance, so the
    // failed choice left no trace.
    expect((await queries()).at(-1)).toBe('page=0&link=rings&sortBy=relevance');
  });

  test('a filter that could not be applied stays ticked, also after a visit to a product', async () => {
    const { shop, networkIdle } = await openList({ search: 'ring' });
    await press('Filter');
    await tick('Gemstone', 'Ruby');
    shop.failCall({ ...LIST, times: 1 });
    await press('Apply Filter');
    // The failed request has to be over before the visit, so that the return is tested with the
    // failure settled.
    await networkIdle();
    await press(/^.*Amara Ruby Halo Ring.*\$189\.99/);
    await goBack();
    await networkIdle();

    await press('Filter');
    await press('Apply Filter');
    // The tick was made once, before the failure and the visit, and is sent here without being
    // made again.
    expect((await queries()).at(-1)).toContain('filter=gemstone=Ruby');
  });

  test('a search keeps its order and its pages through a visit to a product', async () => {
    const { networkIdle } = await openList({ search: 'ring' });
    await press('Sort');
    await press('Newest', 'radio');
    await press('Done');
    await networkIdle();
    await fireEvent(screen.getByTestId('product-list'), 'endReached');
    const pages = ['page=0&search=ring&sortBy=newest', 'page=1&search=ring&sortBy=newest'];
    // The first request, by relevance, is cut off. Pages count from 0, so reaching the end of the
    // first asks for page=1 in the same order.
    expect((await queries()).slice(1)).toEqual(pages);

    // A price in the button's name tells a product card from the page's other buttons.
    await fireEvent.press(screen.getAllByRole('button', { name: /\$\d/ })[0]!);
    expect(currentRoute().name).toBe('ProductDetail');
    await goBack();
    // Three requests came before the visit: the opening, the sort and the second page. None may
    // follow on return.
    expect((await queries()).slice(3)).toEqual([]);
  });

  test('the same search, asked for again, starts without its choices', async () => {
    await openList({ search: 'ring' });
    await press('Filter');
    await tick('Gemstone', 'Ruby');
    await press('Apply Filter');
    expect((await queries()).at(-1)).toContain('filter=gemstone=Ruby');

    // Another page comes in between, and then the same params are asked for anew. That counts as a
    // fresh visit, unlike going back.
    await goTo('Search');
    await goTo('ProductList', { search: 'ring' });
    expect((await queries()).at(-1)).not.toContain('Ruby');
    await screen.findByRole('button', { name: 'Filter' });
  });

  test("another category starts without the last one's choices", async () => {
    await openList(RINGS);
    await press('Filter');
    await tick('Gemstone', 'Ruby');
    await press('Apply Filter');
    await screen.findByRole('button', { name: 'Filter, applied' });

    await goTo('ProductList', { title: 'Earrings', link: 'earrings' });
    await press('Filter');
    await press('Apply Filter');
    // The two requests for rings are cut off, the opening and the filter. What is left is the
    // opening of earrings and the apply without a tick, and both must be plain.
    expect((await queries()).slice(2)).toEqual(
      Array(2).fill('page=0&link=earrings&sortBy=relevance'),
    );
  });
});

describe('hearts', () => {
  test('a guest is sent to sign in, and is back on the list with the customer’s hearts', async () => {
    const list = { title: 'Favourites', link: 'halo-studs' };
    const { shop, store } = await openList(list);
    await fireEvent.press(await screen.findByLabelText(heart('Add', 'Cornflower')));
    expect(currentRoute().name).toBe('Login');
    // The guest's tap must lead to the sign-in without sending anything to the wishlist.
    expect(shop.receivedCalls({ path: '/api/v1/wishlist/*' })).toEqual([]);

    const { email, password } = ACCOUNTS.complete;
    await act(() => store.dispatch(AuthenticationAction({ username: email, password })));
    await until('the list', () => currentRoute().name === 'ProductList');
    // This account has Cornflower in its wishlist from the start, so a filled heart shows that the
    // list took over the customer's hearts.
    expect(await screen.findByLabelText(heart('Remove', 'Cornflower'))).toBeOnTheScreen();
  });

  test('hearts change at once, the last tap wins, and a removal elsewhere empties one', async () => {
    const { shop, store, networkIdle } = await openList(RINGS, { as: 'complete' });
    const add = { path: '/api/v1/wishlist/add' };
    const saved = () => shop.wishlist({ customer: 'complete' });
    // Holding the first add lets the next taps fall while it is still under way.
    shop.holdCall({ ...add, times: 1 });
    for (const [action, name] of [
      ['Add', 'Amara'],
      ['Add', 'Celeste'],
      ['Remove', 'Amara'],
    ] as const) {
      await fireEvent.press(await screen.findByLabelText(heart(action, name)));
    }
    await opened.callReceived(add);
    // Amara was added and removed again, and her heart is empty already, though the shop has
    // answered nothing.
    expect(screen.getByLabelText(heart('Add', 'Amara'))).toBeOnTheScreen();
    shop.releaseCalls();
    await networkIdle();
    expect(saved()).toContain(celeste.sku);
    expect(saved()).not.toContain(amara.sku);
    expect(screen.getByLabelText(heart('Add', 'Amara'))).toBeOnTheScreen();

    await fireEvent.press(screen.getByLabelText(heart('Add', 'Amara')));
    await networkIdle();
    expect(saved()).toContain(amara.sku);
    expect(messagesOnShow()).toEqual(['snackbar: Added to your wishlist.']);

    // Sent straight to the store, as another part of the app would, without a tap on the list's
    // heart.
    await act(() => store.dispatch(ProductRemoveWishlistAPIAction({ productCode: amara.sku })));
    expect(screen.getByLabelText(heart('Add', 'Amara'))).toBeOnTheScreen();
    expect(screen.getByLabelText(heart('Remove', 'Celeste'))).toBeOnTheScreen();
    // Still the message of the add: the removal from elsewhere puts up none on this page.
    expect(messagesOnShow()).toEqual(['snackbar: Added to your wishlist.']);
  });

  test('a heart whose response was lost shows what the wishlist holds', async () => {
    const { shop } = await openList(RINGS, { as: 'complete' });
    shop.dropCall({ path: '/api/v1/wishlist/add' });
    // The add loses its response, while the product is put in the wishlist by hand. The filled
    // heart then has to agree with the shop and not with the failed call.
    shop.putInWishlist({ customer: 'complete', sku: amara.sku });
    await fireEvent.press(await screen.findByLabelText(heart('Add', 'Amara')));
    expect(await screen.findByLabelText(heart('Remove', 'Amara'))).toBeOnTheScreen();
  });

  test('whoever has signed in gets their hearts, and keeps one that is tapped meanwhile', async () => {
    const { shop, store, networkIdle } = await openList({ search: 'ring' });
    shop.putInWishlist({ customer: 'complete', sku: celeste.sku });
    // The sign-in happens on another page, so the list has to find out on return that its hearts
    // belong to someone else.
    await goTo('Sale');
    const { email, password } = ACCOUNTS.complete;
    await act(() => store.dispatch(AuthenticationAction({ username: email, password })));
    // Keeps the reload unanswered, so that the tap below falls in the middle of it.
    shop.holdCall(LIST);
    await goBack();
    await opened.callReceived(LIST, 2);
    await fireEvent.press(screen.getByLabelText(heart('Add', 'Amara')));
    await screen.findByLabelText(heart('Remove', 'Amara'));
    shop.releaseCalls();
    await networkIdle();
    expect(screen.getByLabelText(heart('Remove', 'Celeste'))).toBeOnTheScreen();
    // Celeste's heart comes from the reload. Amara's comes from the tap, and the response must not
    // wipe it out.
    expect(screen.getByLabelText(heart('Remove', 'Amara'))).toBeOnTheScreen();
  });

  test('a wish that is moved to the cart empties its heart', async () => {
    const { store } = await openList({ link: 'halo-studs' }, { as: 'complete' });
    await screen.findByLabelText(heart('Remove', 'Cornflower'));
    const productId = productNamed('Cornflower').sku;
    // The wishlist changes through the cart action, not through the heart, and the heart has to
    // follow.
    await act(() => store.dispatch(ProductMoveToCartAction({ productId, quantity: 1 })));
    expect(screen.getByLabelText(heart('Add', 'Cornflower'))).toBeOnTheScreen();
  });

  test('a heart that can be neither saved nor undone tells of it once', async () => {
    const { shop, networkIdle } = await openList(RINGS, { as: 'complete' });
    const remove = { path: '/api/v1/wishlist/remove' };
    // The pattern covers both adding and removing, so neither the tap nor its undoing can succeed.
    shop.failCall({ path: '/api/v1/wishlist/*' });
    // Nor does the shop tell what it holds.
    shop.failCall({ path: '/api/v1/home/resources' });
    shop.holdCall({ path: '/api/v1/wishlist/add' });
    await fireEvent.press(await screen.findByLabelText(heart('Add', 'Amara')));
    await fireEvent.press(screen.getByLabelText(heart('Remove', 'Amara')));
    shop.releaseCalls();
    // The removal is held right after the add is let go, before the add's failure can bring it
    // about.
    shop.holdCall(remove);
    await opened.callReceived(remove);
    // The add has failed by now, but the removal is still open, so it is too early to tell the
    // customer.
    expect(messagesOnShow()).toEqual([]);

    shop.releaseCalls();
    await networkIdle();
    expect(messagesOnShow()).toHaveLength(1);
  });

  test('a failure leaves the heart, and an add response fills all that it names', async () => {
    const { shop, networkIdle } = await openList(RINGS, { as: 'complete' });
    const add = { path: '/api/v1/wishlist/add', times: 1 };
    shop.failCall(add);
    // Failing and held at once: the heart can be seen filled before the failure arrives.
    shop.holdCall(add);
    await fireEvent.press(await screen.findByLabelText(heart('Add', 'Amara')));
    expect(screen.getByLabelText(heart('Remove', 'Amara'))).toBeOnTheScreen();
    shop.releaseCalls();
    await networkIdle();
    expect(messagesOnShow()).toHaveLength(1);

    const products = [amara, celeste].map(({ sku }) => ({ product: { sku } }));
    shop.stubCall({ ...add, data: { products } });
    // Finding the 'Add' label again also proves that the failure emptied the heart.
    await fireEvent.press(screen.getByLabelText(heart('Add', 'Amara')));
    // Only Amara was tapped. Celeste's heart fills because the response names her too.
    expect(await screen.findByLabelText(heart('Remove', 'Celeste'))).toBeOnTheScreen();
  });
});

test('a filter that leaves neither products nor groups can be cleared', async () => {
  const { shop, networkIdle } = await openList(RINGS);
  await networkIdle();
  // The answer has no products and no filter groups, and is given once, so that clearing the
  // filters gets the full list.
  shop.stubCall({ ...LIST, data: { products: [] }, times: 1 });
  await press('Filter');
  await fireEvent.press((await screen.findAllByRole(/checkbox|radio/))[0]!);
  await press(/^Apply/);
  await networkIdle();

  // The button must still work although the list has no groups left, or there would be no way out
  // of the filter.
  await press('Filter, applied');
  await press('Clear All');
  await screen.findByRole('button', { name: heart('Add', 'Amara') });
});

test('a response without data is a failure', async () => {
  // The request itself succeeds, but with null as its data. The page has to offer a retry instead
  // of an empty list.
  await openList(RINGS, { prepare: (shop) => shop.stubCall({ ...LIST, data: null, times: 1 }) });
  await press('Try Again');
  await screen.findByRole('button', { name: heart('Add', 'Amara') });
});
