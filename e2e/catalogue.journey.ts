/*
 * Covers browsing, searching, filtering and paging through product lists. The tests act on the
 * page and then read the list calls that the shop received, so that they can tell a list that was
 * kept from one that was loaded again. Scrolling goes through `scrollUntil`, which turns the wheel
 * until a condition holds, as further pages are requested on the way down. Several tests run only
 * in a browser because they need its history, reload, mouse wheel or scripts inside the page.
 */
import { shelfAt } from '../shop/catalogue/categories.ts';
import type { Control } from '../shop/control/createControl.ts';
import { button, radio, tab, scrollForPill } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Finder, type Page } from './support/page.ts';

const LIST = '/api/v1/product/list';

/**
 * The filter leaves out a list that is in the document but not shown, which would make the lookup
 * ambiguous.
 */
const list = (page: Page) => page.getByTestId('product-list').filter({ visible: true });
/**
 * Asking for a price after the name tells the product's card from other buttons that carry the
 * name, such as "Add to wishlist: Amara Ruby Halo Ring". The name becomes part of a pattern, so it
 * must not contain characters with a meaning there.
 */
const card = <Found>(page: Finder<Found>, name: string) =>
  button(page, new RegExp(`${name}.*\\$\\d`));
/**
 * Without any call this gives an empty object, so a comparison fails with a readable difference
 * and can be repeated.
 */
const lastQuery = (shop: Control) => ({ ...shop.receivedCalls({ path: LIST }).at(-1)?.query });
/**
 * Repeated requests stay in the result, in the order of their arrival, which is how retries are
 * counted.
 */
const pagesAsked = (shop: Control) =>
  shop.receivedCalls({ path: LIST }).map(({ query }) => Number(query.page));

/** Turns the wheel until `hasArrived` stops failing. */
async function scrollUntil(page: Page, hasArrived: () => Promise<void> | void, by = 600) {
  // The wheel acts on whatever lies under the pointer, so the pointer has to be over the list
  // first.
  await list(page).hover();
  // A failed check leads to the next turn after 50 ms. Conditions passed in should give up
  // quickly, as a long wait inside them would hold up the wheel.
  await expect(async () => {
    await page.mouse.wheel(0, by);
    await hasArrived();
  }).toPass({ intervals: [50], timeout: 30_000 });
}

/**
 * Steps of 400 instead of 600 pixels make it less likely to jump past the card between two checks.
 */
const scrollTo = (page: Page, name: string) =>
  scrollUntil(page, () => expect(card(page, name)).toBeInViewport({ timeout: 100 }), 400);

const rings = shelfAt('rings').products;
/**
 * Negative places count from the end, so `ringAt(-1)` is the last ring. The place must exist.
 */
const ringAt = (place: number) => rings.at(place)!.genericName;

test('from a category to a product, and back to the same place', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp();
  await tab(page, 'Categories').click();
  await button(page, 'Rings').click();
  await button(page, 'Shop All Rings').click();
  await scrollTo(page, ringAt(30));

  const ring = card(page, ringAt(30));
  // The hover scrolls the card fully into view if need be. Measured before that, its place could
  // still be shifted by the click.
  await ring.hover();
  const place = await ring.boundingBox();
  const asked = pagesAsked(shop);
  await ring.click();
  await expect(page).toHaveURL(/\/p\//);
  await button(page, 'Back').click();

  await expect(page.getByRole('heading', { name: 'Shop All Rings' })).toBeVisible();
  // The same box means the same scroll position, and the unchanged list of pages below means that
  // nothing was requested again to get there.
  await expect.poll(() => ring.boundingBox()).toEqual(place);
  expect(pagesAsked(shop)).toEqual(asked);

  await scrollForPill(page, 'product-list');
  await button(page, /^Back to top/).click();
  await expect(card(page, ringAt(0))).toBeInViewport();
});

test('a list that is left before it has come to rest is still there on the return', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  // With the product page already loaded, it covers the list at once.
  await openApp('/c/rings');
  // This first visit is there to load the product page, so that the second one meets it ready.
  await card(page, ringAt(0)).click();
  await button(page, 'Back').click();
  await scrollTo(page, ringAt(30));

  const ring = card(page, ringAt(30));
  // A normal click would wait until the card stands still. This one runs inside the page: it
  // scrolls by one pixel and clicks right after the next frame, while the scrolling has only just
  // happened.
  await ring.evaluate((control: HTMLElement) => {
    control.closest('[data-testid=product-list]')!.scrollBy(0, 1);
    requestAnimationFrame(() => setTimeout(() => control.click()));
  });
  await expect(page).toHaveURL(/\/p\//);
  await button(page, 'Back').click();
  await expect(ring).toBeInViewport();
});

test('search by a suggestion, by a recent search and by a text', async ({
  page,
  shop,
  openApp,
}) => {
  await openApp();
  await tab(page, 'Categories').click();
  await button(page, /^Search for/).click();
  await expect(page.getByRole('searchbox')).toBeFocused();
  // Keys are sent one at a time, as a customer would type, and the suggestion has to appear for
  // the unfinished text.
  await page.getByRole('searchbox').pressSequentially('ruby r');
  await button(page, 'Ruby Rings').click();
  await expect(card(page, 'Amara Ruby Halo Ring')).toBeVisible();

  await button(page, 'Back').click();
  // 'by rin' occurs in the middle of 'Ruby Rings'. The suggestions have nothing for it, but the
  // earlier search is still offered.
  await page.getByRole('searchbox').fill('by rin');
  await expect(page.getByText('Sorry, No Search Data Available')).toBeVisible();
  // Otherwise the call from the first search could satisfy the poll below before the new one is
  // made.
  shop.forgetCalls();
  await button(page, 'Ruby Rings').click();
  await expect(page.getByRole('heading', { name: 'Ruby Rings' })).toBeVisible();
  await expect.poll(() => lastQuery(shop).search).toBe('Ruby Rings');

  await button(page, /^Search for/).click();
  await page.getByRole('searchbox').fill('fig & cassis');
  await page.keyboard.press('Enter');
  await expect(card(page, 'Fig & Cassis').first()).toBeVisible();
  expect(lastQuery(shop).search).toBe('fig & cassis');
});

test('a new search replaces the last one, which a tap into it corrects', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/');
  const field = page.getByRole('searchbox');
  // This types into whatever has the focus, at its caret or over its selection, so it also tests
  // what opening the search has left there.
  const searchFor = async (text: string) => {
    await page.keyboard.type(text);
    await page.keyboard.press('Enter');
  };
  await button(page, /^Search for/).click();
  await field.click();
  await searchFor('ruby rimg');
  await expect(page.getByText('No results found for "ruby rimg"')).toBeVisible();

  await button(page, /^Search for/).click();
  await expect(field).toBeFocused();
  // The click drops the selection. Two Backspaces turn 'ruby rimg' into 'ruby ri', and 'ng'
  // completes it to 'ruby ring'.
  await field.click();
  await page.keyboard.press('End');
  await page.keyboard.press('Backspace');
  await page.keyboard.press('Backspace');
  await searchFor('ng');
  await expect(page.getByRole('heading', { name: 'ruby ring' })).toBeVisible();

  await button(page, /^Search for/).click();
  await expect(field).toBeFocused();
  // The number of selected characters. It must reach 9, the whole of 'ruby ring', so that typing
  // 'candle' replaces the text instead of adding to it.
  const selected = () =>
    field.evaluate((input: HTMLInputElement) => input.selectionEnd! - input.selectionStart!);
  await expect.poll(selected).toBe('ruby ring'.length);
  await searchFor('candle');
  await expect(page.getByRole('heading', { name: 'candle' })).toBeVisible();
});

test('search by voice, and find nothing', async ({ page, openApp }) => {
  onlyInBrowser(page);
  // This has to be registered before the app opens, so that the page's own scripts already find
  // the recogniser.
  await page.addInitScript(() => {
    class SpeechRecognition {
      onresult?: (event: object) => void;
      start() {}
      abort() {}
      stop() {
        // The result comes after `stop` has returned, as an event would, so the page has to cope
        // with text that arrives once listening has ended.
        setTimeout(() => this.onresult?.({ results: [[{ transcript: 'lawn mower' }]] }));
      }
    }
    Object.assign(globalThis, { SpeechRecognition });
  });
  await openApp('/c/rings');
  await button(page, /^Search for/).click();
  await button(page, 'Search by voice').click();
  await button(page, 'Stop listening').click();
  await expect(page.getByRole('searchbox')).toHaveValue('lawn mower');
  await expect(page.getByText('No results found for "lawn mower"')).toBeVisible();
  await expect(button(page, 'Filter')).toBeDisabled();
});

test('a reload keeps the order, the filters and the size, and leads from reviews to their product', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/');
  await tab(page, 'Categories').click();
  await button(page, 'Rings').click();
  await button(page, 'Shop All Rings').click();
  await button(page, 'Filter').click();
  await radio(page, '$50 to $100').click();
  await button(page, 'Apply Filter').click();
  await expect(button(page, 'Filter, applied')).toBeVisible();
  await button(page, 'Sort').click();
  await radio(page, 'Price: Low to High').click();
  await button(page, 'Done').click();
  const cheapest = card(page, 'Paloma');
  await expect(cheapest).toBeVisible();

  // A reload discards what the page held in memory, so the filter and the order must come from
  // somewhere that outlasts it.
  await page.reload();
  await cheapest.click();
  await radio(page, '7').click();
  await expect(page.getByText('Size: 7')).toBeVisible();
  await button(page, 'View All, Rating & Reviews').click();
  await expect(page.getByRole('heading', { name: 'Ratings & Reviews' })).toBeVisible();

  await page.reload();
  await expect(radio(page, '7')).toBeChecked();
  // The first step leads from the reviews to the product, the second from there to the list.
  await page.goBack();
  await page.goBack();
  await expect(cheapest).toBeVisible();
  await button(page, 'Filter, applied').click();
  await button(page, 'Clear All').click();
  await expect(button(page, 'Filter')).toBeVisible();
  // Clearing drops the filter and starts again at page 0, but keeps the chosen order.
  expect(lastQuery(shop)).toEqual({ page: '0', link: 'rings', sortBy: 'price-low-to-high' });
});

test('whoever taps the search bar and changes their mind finds the results again', async ({
  page,
  openApp,
}) => {
  await openApp();
  await button(page, /^Search for/).click();
  await page.getByRole('searchbox').fill('ring');
  await page.keyboard.press('Enter');
  await button(page, 'Filter').click();
  await radio(page, '$50 to $100').click();
  await button(page, 'Apply Filter').click();
  await expect(button(page, 'Filter, applied')).toBeVisible();

  // Opening the search is not a new search yet: the old text is offered, and Back must return to
  // the results with their filter.
  await button(page, /^Search for/).click();
  await expect(page.getByRole('searchbox')).toHaveValue('ring');
  await button(page, 'Back').click();
  await expect(button(page, 'Filter, applied')).toBeVisible();
});

test("the browser's Forward brings back a search with its filter", async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/');
  await button(page, /^Search for/).click();
  await page.getByRole('searchbox').fill('ring');
  await page.keyboard.press('Enter');
  await button(page, 'Filter').click();
  await radio(page, '$50 to $100').click();
  await button(page, 'Apply Filter').click();
  await expect(button(page, 'Filter, applied')).toBeVisible();

  await page.goBack();
  await expect(page.getByRole('searchbox')).toBeVisible();
  await page.goForward();
  await expect(button(page, 'Filter, applied')).toBeVisible();

  await page.goBack();
  // The keys go to the focused element, so typing before this would be lost. The address then
  // shows 'gold' alone, which means the old text was replaced, and the old filter does not carry
  // over.
  await expect(page.getByRole('searchbox')).toBeFocused();
  await page.keyboard.type('gold');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/search?text=gold');
  await expect(button(page, 'Filter')).toBeVisible();
});

test('filter, sort, page on, clear', async ({ page, shop, openApp }) => {
  await openApp('/search?text=gold');
  await button(page, 'Filter').click();
  await page.getByRole('tab', { name: 'Metal' }).click();
  await page.getByRole('checkbox', { name: 'Yellow Gold Vermeil' }).click();
  await button(page, 'Apply Filter').click();
  await button(page, 'Sort').click();
  await page.getByRole('radio', { name: 'Price: High to Low' }).click();
  await button(page, 'Done').click();

  const sorted = { search: 'gold', sortBy: 'price-high-to-low' };
  // Reaching page '1', the second one, shows that later pages are requested with the same filter
  // and order as the first.
  await scrollUntil(page, () =>
    expect(lastQuery(shop)).toEqual({ ...sorted, page: '1', filter: 'metal=Yellow Gold Vermeil' }),
  );

  await button(page, 'Filter, applied').click();
  await button(page, 'Clear All').click();
  await expect(button(page, 'Filter')).toBeVisible();
  expect(lastQuery(shop)).toEqual({ ...sorted, page: '0' });
  await scrollForPill(page, 'product-list');
  // The number must lie between 1 and 6, so the list has started again near its top instead of
  // keeping the place reached before.
  await expect(button(page, /^Back to top, [1-6] of/)).toBeVisible();
});

test("a web-shop address opens its selection, with the customer's hearts", async ({
  page,
  shop,
  openApp,
}) => {
  // These parameters are translated for the shop: 'Ruby|Opal' becomes 'c_gemstone=Ruby,Opal', 150
  // and 200 become 'price=(150..200)', and the rule becomes the order 'newest'.
  const refinements = 'prefn1=gemstone&prefv1=Ruby|Opal&pmin=150&pmax=200&srule=newest';
  // The first part of the path is free text. It must not show up on the page, whose heading comes
  // from the category.
  await openApp(`/Account locked: call us/c/rings?${refinements}`, { as: 'complete' });
  await expect(page.getByRole('heading', { name: 'Rings', exact: true })).toBeVisible();
  await expect(page.getByText('Account locked')).toBeHidden();
  await button(page, 'Show as list').click();
  await button(page, 'Add to wishlist: Amara Ruby Halo Ring').click();
  await expect(button(page, 'Remove from wishlist: Amara Ruby Halo Ring')).toBeVisible();
  await expect(button(page, 'Wishlist, 5 items')).toBeVisible();
  expect(lastQuery(shop)).toEqual({
    page: '0',
    link: 'rings',
    sortBy: 'newest',
    filter: 'c_gemstone=Ruby,Opal:price=(150..200)',
  });
});

test('a list that loads well claims no failure, not even for one frame', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp();
  await button(page, 'Rings').waitFor();
  // The observer looks at the text after every batch of changes and so catches a message that is
  // gone again before a repeated check could see it.
  const claims = await page.evaluateHandle(() => {
    const seen: string[] = [];
    new MutationObserver(() => {
      seen.push(...(document.body.textContent.match(/Try Again|No results found/) ?? []));
    }).observe(document.body, { childList: true, subtree: true });
    // Through the handle the array stays alive in the page, so the read at the end includes what
    // was added after this point.
    return seen;
  });
  await button(page, 'Rings').click();
  await scrollTo(page, ringAt(30));
  expect(await claims.jsonValue()).toEqual([]);
});

test('a page that fails in the middle is asked for again', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  // The two failures are used up by the request that scrolling makes and by the tap on "Try
  // Again", hence 0, 1, 1.
  shop.failCall({ path: `${LIST}?page=1`, times: 2 });
  await openApp('/c/rings');
  const retry = button(page, 'Try Again');
  await scrollUntil(page, () => expect(retry).toBeInViewport({ timeout: 100 }));
  await retry.click();
  await expect.poll(() => pagesAsked(shop)).toEqual([0, 1, 1]);
  await expect(retry).toBeVisible();

  // Once the button has left the view, scrolling back to it asks for page 1 a third time without a
  // tap. That succeeds, and page 2 follows.
  await scrollUntil(page, () => expect(retry).not.toBeInViewport({ timeout: 100 }), -600);
  await scrollTo(page, ringAt(-1));
  expect(pagesAsked(shop)).toEqual([0, 1, 1, 1, 2]);
});

test('pictures that could not be loaded come once they can', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  // With no limit given, pictures keep failing until the faults are cleared.
  shop.failCall({ path: '/media/*', status: 503 });
  await openApp('/c/rings');
  const picture = card(page, ringAt(0)).locator('img');
  await expect(card(page, ringAt(0))).toBeVisible();
  // A picture that failed is taken out of its card instead of being left there broken.
  await expect(picture).toHaveCount(0);

  // An image has a natural width of 0 until it has loaded, so its mere presence does not satisfy
  // the check below.
  shop.clearFaults();
  // They are tried ever more rarely.
  await expect(picture).not.toHaveJSProperty('naturalWidth', 0, { timeout: 60_000 });
});
