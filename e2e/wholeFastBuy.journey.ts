import { button, chosenTab, radio, tab, words } from './support/controls.ts';
import { fillIn } from './support/forms.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type Page } from './support/page.ts';
import { enterCard, fillInEverything, switchOf } from './support/purchaseSettings.ts';
import { cardNumberPattern, cvvPattern, watchForSecrets } from './support/secrets.ts';

const PASSWORD = 'Glimmer42';
// No time or amount begins with a zero, so these CVVs can be told from other numbers.
const AMEX = { number: '378282246310005', cvv: '0731' };
const VISA = { number: '4111111111111111', cvv: '084' };

async function signUp(page: Page) {
  await button(page, 'Menu').click();
  await button(page, 'JOIN US').click();
  await fillIn(page, { 'First Name': 'Noah', 'Last Name': 'Carter' });
  await fillIn(page, { 'Email Address': 'carter@example.com' });
  await fillIn(page, { Password: PASSWORD, 'Confirm Password': PASSWORD });
  await button(page, 'Sign Up').click();
}

/** The item on air forgets its picks at every visit. */
async function fastBuyInBlack(page: Page) {
  await button(page, /^Option, /).click();
  await radio(page, /^Black/).click();
  await page.getByTestId('on-air-buttons').getByRole('button', { name: 'Fast Buy' }).click();
}

test('a new customer sets up Fast Buy, buys in instalments and pays the next with another card', async ({
  page,
  shop,
  openApp,
}) => {
  onlyInBrowser(page);
  const secrets = await watchForSecrets(page);
  await openApp();
  await signUp(page);

  await tab(page, 'Live TV').click();
  await fastBuyInBlack(page);
  await button(page, 'Enable Now').click();
  await fillInEverything(page, 'Fast Buy', AMEX);
  await secrets.readStore();
  await switchOf(page, 'Fast Buy').click();
  await expect(words(page, 'Enabled')).toBeVisible();
  await expect(switchOf(page, 'Fast Buy')).toBeEnabled();
  await button(page, 'Back').click();
  expect(shop.newOrders()).toEqual([]);

  await fastBuyInBlack(page);
  await radio(page, /^3 X /).click();
  await button(page, 'Done').click();
  await expect(words(page, 'Your order is confirmed!')).toBeVisible();
  expect(shop.newOrders()).toMatchObject([
    { paidWith: '0005', shipsTo: '27 Elm Street', lines: [{ quantity: 1, inInstalments: true }] },
  ]);
  await button(page, 'Continue Shopping').click();
  await expect(chosenTab(page)).toHaveText('Live TV');

  await button(page, 'Menu').click();
  await button(page, /Order History/i).click();
  await page.getByRole('tab', { name: 'Stavio Orders' }).click();
  await button(page, /^Order Details/).click();
  await expect(page.getByText(/Tote in Black/).filter({ visible: true })).toBeVisible();
  await button(page, /^Stavio/).click();
  await button(page, 'Change Payment Method').click();
  await button(page, 'Add new payment method').click();
  await enterCard(page, VISA);
  await secrets.readStore();
  await radio(page, /ending in 1111/).click();
  await button(page, 'Pay Now').click();
  const receipt = page.getByRole('dialog', { name: 'Stavio Payment Confirmation' });
  await expect(receipt).toContainText('EMI No: 2');
  await button(page, 'Done').click();
  await expect(words(page, 'Visa ending 1111')).toBeVisible();
  await secrets.readStore();
  expect(shop.newOrders().map(({ instalments }) => instalments)).toMatchObject([
    [{ isPaid: true, card: '0005' }, { isPaid: true, card: '1111' }, { isPaid: false }],
  ]);

  for (const { number, cvv } of [AMEX, VISA]) {
    for (const secret of [cardNumberPattern(number), cvvPattern(cvv)]) {
      expect(secrets.placesOf(secret)).toEqual(['body of /api/v1/wallet/add']);
    }
  }
  // Renewing a session needs the password, so the credential store keeps it.
  expect(secrets.placesOf(new RegExp(PASSWORD))).toEqual([
    'body of /api/v1/auth/register',
    'storage credential:passwordLogin',
  ]);
});
