/*
 * Checks where the focus goes when the shop is used by keys: menus, sheets, lists, forms, auctions
 * and carousels. Each test first limits itself to the browser, opens a path through openApp, in
 * many cases as the customer "complete", and finds controls by role and name. A locator's press
 * focuses its control before sending the key, whereas page.keyboard sends it to whatever has the
 * focus, so the choice between them decides whether a step sets the focus or tests it. Tests that
 * need a filled cart arrange it before opening the page, and a call has to be held before the key
 * that sends it.
 */
import { notable } from '../shop/catalogue/notable.ts';
import { AUCTIONS } from '../shop/seed/auctions.ts';
import { button, field, tab, words } from './support/controls.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser } from './support/page.ts';

test('the menu takes the focus, keeps it from the page beneath, and gives it back', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/', { as: 'complete' });
  await button(page, 'Menu').press('Enter');
  await expect(button(page, 'Close')).toBeFocused();

  // Pressing on Logout puts the focus there directly, without a walk through the menu. The Tab
  // must then reach "Close menu" and not a control of the page beneath.
  await button(page, 'Logout').press('Tab');
  await expect(button(page, 'Close menu')).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(button(page, 'Menu')).toBeFocused();
});

test('Escape closes one thing at a time', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/', { as: 'complete' });
  await button(page, 'Menu').click();
  await button(page, 'About Fast Buy').click();
  await expect(page.getByRole('tooltip')).toBeVisible();

  await page.keyboard.press('Escape');

  // The hidden tooltip alone would also be seen if Escape had closed everything. Logout still
  // being in view shows that the menu stayed open.
  await expect(page.getByRole('tooltip')).toBeHidden();
  await expect(button(page, 'Logout')).toBeInViewport();
});

test('a sheet gives the focus back to what opened it', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/c/rings');
  await button(page, /^Sort/).press('Enter');
  // Moves the focus off the Sort button and into the sheet, so that finding it on Sort after
  // Escape means it was given back and had not simply stayed there.
  await page.getByRole('radio', { name: 'Newest' }).focus();

  await page.keyboard.press('Escape');

  await expect(button(page, /^Sort/)).toBeFocused();
});

test('the form for joining needs no mouse', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/login');
  await button(page, 'Sign Up').press('Enter');

  await button(page, 'Show Password').press('Tab');
  await expect(page.getByRole('textbox', { name: 'Confirm Password' })).toBeFocused();

  const residence = page.getByRole('checkbox', { name: /resident of Canada/ });
  // Space goes to the checkbox itself, and the link to the terms is followed with Enter, so
  // neither depends on a click.
  await residence.press('Space');
  await expect(residence).toBeChecked();

  await page.getByRole('link', { name: 'T&C' }).press('Enter');
  await expect(page.getByRole('heading', { name: 'TERMS AND CONDITIONS' })).toBeVisible();
});

test('a sheet takes the focus, and "Change" has it again after Escape', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Secure Checkout').click();
  // The checkout counts as ready once the order can be placed, and only then is the sheet for the
  // shipping address opened.
  await expect(button(page, 'Place Order')).toBeEnabled();

  await button(page, 'Change, Shipping').click();
  // The dialog element itself has to hold the focus, not a control inside it.
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Change, Shipping')).toBeFocused();
});

test("PayPal's page takes the focus, and gives it back after Escape", async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  shop.putInCart({ customer: 'complete', sku: notable.plain.sku });
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Express PayPal').press('Enter');
  await expect(page.getByRole('dialog', { name: 'PayPal' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Express PayPal')).toBeFocused();
});

test('a button that is busy for a while has the focus again afterwards', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp(`/auction?auctionid=${AUCTIONS.ledByRival}`, { as: 'complete' });
  const bidNow = button(page, 'Bid Now');
  const bids = { path: '/api/v1/bid' };
  // Held before the key is pressed, so the bid stays unanswered and the button stays busy long
  // enough to be looked at.
  shop.holdCall(bids);
  await bidNow.press('Enter');
  await expect(bidNow).toBeDisabled();
  // A disabled button cannot keep the focus. Seeing it gone first makes the last check prove a
  // return rather than a focus that never moved.
  await expect(bidNow).not.toBeFocused();
  shop.releaseCalls();

  await expect(bidNow).toBeFocused();
});

test('where a row has been removed, the next one has the focus', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const [first, second] = [notable.plain, notable.withBadge];
  // The order matters: the first Remove button is taken to be that of the plain item, which leaves
  // the one with the badge to receive the focus.
  for (const { sku } of [first, second]) shop.putInCart({ customer: 'complete', sku });
  await openApp('/cart', { as: 'complete' });
  await button(page, 'Remove').first().press('Enter');
  // Looked up inside the dialog, because the rows of the cart have buttons of the same name.
  await button(page.getByRole('dialog'), 'Remove').press('Enter');

  await expect(button(page, new RegExp(`^${second.sku}`))).toBeFocused();
});

test('the Tab key leads from the end of an auction in a list to its payment', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const auction = AUCTIONS.endingSoon;
  const { name } = shop.auction({ auction });
  // The exact match keeps out cards whose names merely contain this one. Later lookups go through
  // the card, since other auctions in the list can have the same buttons.
  const card = page.getByRole('group', { name, exact: true });
  await openApp('/', { as: 'complete' });
  await tab(page, 'Auctions').click();
  await button(card, 'Bid Now').press('Enter');
  await expect(words(card, 'You are winning')).toBeVisible();
  await expect(button(card, 'Bid Now')).toBeFocused();

  shop.endAuction({ auction });
  // Tab skips a disabled button, so the key has to wait until the payment can be used.
  await expect(button(card, 'Pay Now')).toBeEnabled();
  // Sent to wherever the focus is, not to a button. It reaches Pay Now only if the place of the
  // focus has survived the end of the auction.
  await page.keyboard.press('Tab');
  await expect(button(card, 'Pay Now')).toBeFocused();
});

test('a field stays in view when the on-screen keyboard shrinks the window', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 360, height: 640 });
  await openApp('/login');
  const password = field(page, 'Password / PIN');
  await password.click();

  // Taking 270 of the 640 pixels away imitates the on-screen keyboard. At least nine tenths of the
  // field must remain in view without another touch.
  await page.setViewportSize({ width: 360, height: 370 });

  await expect(password).toBeInViewport({ ratio: 0.9 });
});

test('a field that takes the focus while its sheet slides in leaves the page where it is', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/profile', { as: 'complete' });
  const title = words(page, 'Profile Details');
  // A bounding box is measured from the window, so any scrolling of the page would change its y
  // even though the title itself has not moved.
  const place = await title.boundingBox();
  // Paused animations hold the sheet in mid-entrance, so the field surely takes the focus before
  // the slide has ended. That is when a browser might scroll the page to reveal it.
  await page.addStyleTag({ content: '* { animation-play-state: paused !important; }' });

  await button(page, 'Edit Name').click();
  await field(page, 'First Name').focus();

  expect(await title.boundingBox()).toEqual(place);
});

test('the arrow keys move within a group, and only Space chooses', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/c/rings');
  await button(page, /^Sort/).press('Enter');
  const choices = page.getByRole('radiogroup').getByRole('radio');
  // Up from the first choice goes round to the last. That choice must stay unchecked, unlike in a
  // native radio group, where an arrow key also selects.
  await choices.first().press('ArrowUp');
  await expect(choices.last()).toBeFocused();
  await expect(choices.last()).not.toBeChecked();

  await page.keyboard.press('ArrowDown');
  await expect(choices.first()).toBeFocused();
});

test('a list opens at its chosen entry, and the arrow keys lead to another', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/wallet', { as: 'complete' });
  await button(page, 'Add new payment method').click();
  const month = button(page, /^Month/);
  const entry = (name: string) => page.getByRole('menuitem', { name });
  await month.press('Enter');
  await expect(entry('01')).toBeFocused();
  // Up from 01 goes round to 12, and Enter chooses it. The second opening must therefore start at
  // 12 and not at the top, with the entry scrolled into view.
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('Enter');
  await expect(month).toContainText('12');

  await month.press('Enter');
  await expect(entry('12')).toBeFocused();
  await expect(entry('12')).toBeInViewport({ ratio: 0.9 });
  await page.keyboard.press('Escape');
  await expect(month).toBeFocused();
});

test('the Tab key goes through a long list in its order, though its rows are recycled', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/c/rings');
  const list = page.getByTestId('product-list');
  // Recycled elements change their place in the document, so a row is found by its position in the
  // whole list and not by its index among the elements.
  const row = (place: number) =>
    list.getByRole('list').locator(`[role=listitem][aria-posinset="${place}"]`);
  // Wheel events go to what lies under the pointer, so it has to be over the list first.
  await row(1).hover();
  // Scrolls by a fifth of the distance per attempt: 600 pixels down until row 24 shows, then 200
  // up until row 13 shows. Passing rows in both directions makes the list reuse its elements
  // before Tab is tried.
  for (const [place, distance] of [
    [24, 3000],
    [13, -1000],
  ] as const) {
    await expect(async () => {
      await page.mouse.wheel(0, distance / 5);
      await expect(row(place)).toBeInViewport({ timeout: 500 });
    }).toPass();
  }

  await button(page, 'Filter').press('Tab');
  await expect(list.locator(':focus')).toBeVisible();

  await row(13).getByRole('button').first().focus();
  // A row can have several buttons, so Tab is pressed on the last one and must arrive at the first
  // of the next row. Six such steps lead from row 13 to row 19.
  for (const place of [14, 15, 16, 17, 18, 19]) {
    await row(place - 1)
      .getByRole('button')
      .last()
      .press('Tab');
    await expect(row(place).getByRole('button').first()).toBeFocused();
  }
});

test('keys scroll what has just opened, be it a page or a sheet', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/c/rings');
  const ring = page.getByTestId('product-list').getByRole('button', { name: /\$/ }).first();
  await expect(ring).toBeInViewport();
  // Nothing has been focused by the test at this point, so the key must reach the list simply
  // because the page has opened.
  await page.keyboard.press('Space');
  await expect(ring).not.toBeInViewport();
  const cart = button(page, /^Cart/).first();
  // A list that is still drawing its rows can stop the scrolling, and takes the key again.
  await expect(async () => {
    await cart.press('Home');
    await expect(ring).toBeInViewport({ timeout: 1000 });
  }).toPass();
  // Home was sent to the cart button and scrolled the list all the same. It must not have cost the
  // button its focus.
  await expect(cart).toBeFocused();

  // A window only 360 pixels high leaves the sheet with something to scroll; otherwise End could
  // not move the first choice out of view.
  await page.setViewportSize({ width: 390, height: 360 });
  await button(page, 'Sort').click();
  const order = page.getByRole('radio', { name: 'Relevance' });
  await expect(order).toBeInViewport();
  await page.keyboard.press('End');
  await expect(order).not.toBeInViewport();
});

test('the suggestions of a search bar close when the focus moves on', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp(`/auction?auctionid=${AUCTIONS.ledByRival}`);
  const backdrop = page.getByTestId('backdrop');
  await page.getByRole('searchbox').click();
  await expect(backdrop).toBeVisible();

  // The backdrop stands for the open suggestions here. Tab from the voice button takes the focus
  // out of the bar, which must be enough to close them.
  await button(page, 'Search by voice').press('Tab');
  await expect(backdrop).toBeHidden();
});

test('a key that is held down presses once', async ({ page, shop, openApp }) => {
  onlyInBrowser(page);
  await openApp(`/p/${notable.plain.sku}`, { as: 'complete' });
  const addToCart = button(page, 'Add To Cart');
  // A trial click waits until the button could be clicked but does not click it, so nothing is
  // added to the cart yet.
  await addToCart.click({ trial: true });
  await addToCart.focus();

  // Without a keyup in between, Playwright marks every keydown after the first as a repeat: one
  // press and nine repeats. Waiting for the enabled button each time makes sure that a repeat is
  // not ignored merely because the button is busy.
  for (let repeat = 0; repeat < 10; repeat += 1) {
    await page.keyboard.down('Enter');
    await expect(addToCart).toBeEnabled();
  }
  await page.keyboard.up('Enter');

  await expect(button(page, 'Cart, 1 item')).toBeVisible();
  expect(shop.receivedCalls({ path: '/api/v1/cart/add' })).toHaveLength(1);
});

test('a key that is still held presses nothing that gets the focus next', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await openApp('/wallet', { as: 'complete' });
  await button(page, 'Add new payment method').click();
  const month = button(page, /^Month/);
  await month.focus();
  // Enter opens the list and moves the focus to 01, which the held Enter must not choose. Space
  // then chooses 01 and returns the focus to the month, whose list the held Space must not open
  // again.
  for (const [key, next] of [
    ['Enter', page.getByRole('menuitem', { name: '01' })],
    ['Space', month],
  ] as const) {
    await page.keyboard.down(key);
    await expect(next).toBeFocused();
    for (let repeat = 0; repeat < 5; repeat += 1) await page.keyboard.down(key);
    await page.keyboard.up(key);
    await expect(next).toBeFocused();
  }
  await expect(month).toContainText('01');
});

test('a promotion does not turn away from under the focus', async ({ page, openApp }) => {
  onlyInBrowser(page);
  // Installed before the page opens, so that the page's timers run on this clock and ten seconds
  // pass at once.
  await page.clock.install();
  await openApp();
  const promotion = button(page, /SPARKLE10/);
  await promotion.focus();
  await page.clock.runFor(10_000);
  await expect(promotion).toBeFocused();

  // The same ten seconds with the focus elsewhere do turn the promotion away, which shows that the
  // first wait was long enough to mean something.
  await button(page, 'Menu').focus();
  await page.clock.runFor(10_000);
  await expect(promotion).toBeHidden();
});

test('the arrow keys turn the pages of a carousel', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp();
  const pages = page.getByTestId('home-feed').getByRole('slider').first();
  const banner = pages.locator('..').getByRole('button');
  await pages.focus();
  const first = await banner.getAttribute('aria-label');
  await page.keyboard.press('ArrowRight');
  // Waits until the page has really turned. Otherwise the check after ArrowLeft could pass on a
  // carousel that had never moved.
  await expect(banner).not.toHaveAccessibleName(first!);
  await page.keyboard.press('ArrowLeft');
  await expect(banner).toHaveAccessibleName(first!);
});

test('an amount to bid is typed over, also after an arrow key', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp(`/auction?auctionid=${AUCTIONS.ledByRival}`, { as: 'complete' });
  const amount = field(page, 'Bid amount');
  for (const key of ['ArrowUp', 'ArrowDown']) {
    await amount.focus();
    // The browser selects the text a moment later.
    await amount.evaluate(() => new Promise((selected) => setTimeout(selected)));
    // In a text field these arrows normally move the caret to one end and drop the selection, and
    // the digits would then be added to the old amount. The value must be exactly 270.
    await page.keyboard.press(key);
    await page.keyboard.type('270');
    await expect(amount).toHaveValue('270');
    await amount.blur();
  }
});

test('in a low window the bars make way for what is scrolled, but not for a keyboard', async ({
  page,
  openApp,
}) => {
  onlyInBrowser(page);
  await page.setViewportSize({ width: 320, height: 256 });
  await openApp();
  await tab(page, 'Auctions').click();
  const search = page.getByRole('searchbox');
  await expect(search).toBeVisible();
  const list = page.getByTestId('auction-list');

  // Scrolling down by 600 hides both the tabs and the search bar; 100 pixels back up are enough to
  // bring the search bar back.
  await list.evaluate((view) => view.scrollBy(0, 600));
  await expect(tab(page, 'Auctions')).toBeHidden();
  await expect(search).toBeHidden();
  await list.evaluate((view) => view.scrollBy(0, -100));
  await expect(search).toBeVisible();

  await page.setViewportSize({ width: 320, height: 640 });
  // With the focus in the field, shrinking from 640 to 370 looks like a keyboard coming up. The
  // same scroll of 600 must now leave the tabs in place.
  await search.focus();
  await page.setViewportSize({ width: 320, height: 370 });
  await list.evaluate((view) => view.scrollBy(0, 600));
  await expect(tab(page, 'Auctions')).toBeVisible();
});

test('back on a page, the focus is where it was', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/c/rings');
  // The third ring, so that a focus which merely fell on the first one would not pass.
  const ring = page.getByTestId('product-list').getByRole('button', { name: /\$/ }).nth(2);
  await ring.press('Enter');
  await button(page, 'Add To Cart').press('Tab');
  const reviews = button(page, 'View All, Rating & Reviews');
  await reviews.press('Enter');
  // Each Back button takes the focus itself when pressed, so the focus found afterwards was put
  // there by the page that returned.
  await button(page, 'Back').press('Enter');
  await expect(reviews).toBeFocused();
  await button(page, 'Back').press('Enter');
  await expect(ring).toBeFocused();
});

test('the Tab key leads out of the page at its end', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/login');
  const last = button(page, 'Sign Up');
  await last.press('Tab');
  await expect(last).not.toBeFocused();
  // Waits for one frame and one further task, in case something pulls the focus back late, and
  // then looks again.
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
  await expect(last).not.toBeFocused();
});

test('an address is added by keys, and its one-time code gives the focus back', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const { keyboard } = page;
  const addNew = button(page, 'Add New Address, Shipping');
  await openApp('/addressbook', { as: 'complete' });
  await addNew.press('Enter');
  for (const name of ['First Name', 'Last Name']) {
    await field(page, name).focus();
    await keyboard.type('Ada');
  }
  await keyboard.press('Tab');
  await keyboard.type('12 Ma');
  const street = page.getByRole('menuitem').first();
  await expect(street).toBeVisible();
  // Leaving the street field by Tab must go on to the next field and close the suggestions, not
  // enter them.
  await keyboard.press('Tab');
  await expect(field(page, 'Area Address')).toBeFocused();
  await expect(street).toBeHidden();

  await keyboard.press('Shift+Tab');
  // Tabbing into a field selects its text. End drops the selection, so the next letter extends "12
  // Ma" to "12 Mai" instead of replacing it.
  await keyboard.press('End');
  await keyboard.type('i');
  await expect(street).toBeVisible();
  await keyboard.press('ArrowDown');
  await expect(street).toBeFocused();
  await keyboard.press('Enter');
  // Choosing a suggestion fills in the city as well and returns the focus to the street field,
  // ready for further typing.
  await expect(field(page, 'City')).not.toHaveValue('');
  await expect(field(page, 'Street Address')).toBeFocused();

  await button(page, 'Done').press('Enter');

  const code = field(page, 'One-time code');
  await code.focus();
  await keyboard.type('000000');
  await button(page, 'Verify').press('Enter');
  await expect(words(page, 'That code is not correct. Please try again.')).toBeVisible();
  await code.focus();
  // The code is the last six characters of the newest mail's subject. Typing it to the end must
  // not move the focus out of the field.
  await keyboard.type(shop.mails().at(-1)?.subject.slice(-6) ?? '');
  await expect(code).toBeFocused();
  await button(page, 'Verify').press('Enter');
  await expect(addNew).toBeFocused();
});
