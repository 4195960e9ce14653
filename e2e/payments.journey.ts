import type { GiftCard } from '../shop/model/wallet.ts';
import { GIFT_CARDS } from '../shop/seed/giftCards.ts';
import { button, field, radio, words } from './support/controls.ts';
import { choose } from './support/forms.ts';
import { hammer } from './support/hammer.ts';
import { expect, test } from './support/journey.ts';
import { inBrowser, onlyInBrowser, type Page } from './support/page.ts';
import { breakConnections } from './support/phone.ts';

const REDEEM = { path: '/api/v1/credits/redeem' };

async function enter(page: Page, { number, pin }: GiftCard) {
  await field(page, 'Enter Your Gift Card Number or Code').fill(number);
  await field(page, 'Enter Your Gift Card PIN').fill(pin);
}

test('a customer adds, edits and removes a card', async ({ page, shop, openApp }) => {
  const saved = () => shop.customer({ customer: 'pin' }).cards;
  await openApp('/wallet', { as: 'pin' });

  await button(page, 'Add new payment method').click();
  await field(page, 'Name on Card').fill('Ruth Delgado');
  await field(page, 'Card Number').pressSequentially('5555');
  await expect(page.getByRole('img', { name: 'Mastercard' })).toBeVisible();
  await field(page, 'Card Number').fill('5555 5955 5555 4444');
  await expect(field(page, 'Card Number')).toHaveValue('5555-5955-5555-4444');
  if (inBrowser(page)) {
    for (let step = 0; step < 12; step += 1) await page.keyboard.press('ArrowLeft');
    await page.keyboard.press('Backspace');
    await page.keyboard.type('5');
  } else await field(page, 'Card Number').fill('5555 5555 5555 4444');
  await choose(page, /^Month/, '11');
  await choose(page, /^Year/, '2061');
  await button(page, 'What is CVV?').click();
  await button(page, 'Got It').click();
  await page.getByLabel('CVV', { exact: true }).fill('321');
  await button(page, 'Done').click();
  await expect(radio(page, 'Master Card ending in 4444')).toBeChecked();

  await button(page, /^Edit Master Card/).click();
  await choose(page, /^Month/, '02');
  await button(page, 'Done').click();
  await expect(words(page, 'Your card is updated.')).toBeVisible();
  expect(saved()[1]).toMatchObject({ expiryMonth: '02', expiryYear: '2061' });

  await radio(page, /^Discover/).click();
  await button(page, /^Remove Master Card/).click();
  await expect(page.getByRole('radio')).toHaveCount(1);
  expect(saved()).toMatchObject([{ cardTypeCode: 'Discover', isDefault: true }]);
});

test('a card number can be dictated', async ({ page, openApp }) => {
  onlyInBrowser(page);
  await openApp('/wallet', { as: 'pin' });
  await button(page, 'Add new payment method').click();
  await field(page, 'Card Number').click();
  const keyboard = await page.context().newCDPSession(page);
  // Each phrase replaces the former one.
  for (const text of ['4242', '4242 4242', '4242 4242 4242', '4242 4242 4242 4242'])
    await keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await keyboard.send('Input.insertText', { text: '4242 4242 4242 4242' });
  await expect(field(page, 'Card Number')).toHaveValue('4242-4242-4242-4242');
});

test('gift cards are credited at most once, whatever the network does', async ({
  page,
  shop,
  openApp,
}) => {
  const redeem = button(page, 'Redeem Now');
  await openApp('/giftcard.html', { as: 'complete' });

  shop.holdCall(REDEEM);
  await enter(page, GIFT_CARDS.fifty);
  await hammer(redeem);
  if (inBrowser(page))
    await expect(button(page, 'Redeem Now')).toHaveAttribute('aria-busy', 'true');
  shop.releaseCalls();
  await expect(words(page, 'Congratulation! Card Redeemed Successfully')).toBeVisible();
  expect(shop.receivedCalls(REDEEM)).toHaveLength(1);

  await enter(page, GIFT_CARDS.fifty);
  await redeem.click();
  await expect(words(page, 'This gift card has already been redeemed.')).toBeVisible();

  // The shop takes the card, and its response is lost.
  shop.holdCall(REDEEM);
  await enter(page, GIFT_CARDS.partlySpent);
  await redeem.click();
  await expect.poll(() => shop.receivedCalls(REDEEM).length).toBe(3);
  await breakConnections(page);
  await expect(page.getByText(/^We couldn't confirm your gift card/)).toBeVisible();

  await button(page, 'Check Your Balance').click();
  await expect(words(page, '$87.50')).toBeVisible();
  expect(shop.customer({ customer: 'complete' }).storeCredit).toBe(8750);
});
