import { AUCTIONS } from '../shop/seed/auctions.ts';
import { button, radio, tab, words } from './support/controls.ts';
import { choose, fillIn } from './support/forms.ts';
import { expect, test } from './support/journey.ts';

const PASSWORD = 'Glimmer42';

test('a new customer bids, is outbid, wins, pays and finds the order', async ({
  page,
  shop,
  openApp,
}) => {
  const auction = AUCTIONS.endingSoon;
  const { name } = shop.auction({ auction });
  const card = page.getByRole('group', { name, exact: true });
  const onCard = (title: string) => card.getByRole('button', { name: title, exact: true });

  await openApp('/');
  await tab(page, 'Auctions').click();
  await onCard('Login To Bid').click();
  await button(page, 'Sign Up').click();
  await fillIn(page, {
    'First Name': 'Ada',
    'Last Name': 'Byron',
    'Email Address': 'ada@example.com',
    Password: PASSWORD,
    'Confirm Password': PASSWORD,
  });
  await button(page, 'Sign Up').click();

  await onCard('Bid Now').click();
  await expect(card).toContainText('You are winning');
  shop.bid({ auction, amount: 20 });
  await expect(card).toContainText(`${shop.auction({ auction }).leader} is winning`);

  await button(page, 'Watch List, 1').last().click();
  await expect(card).toContainText('You’ve been outbid');
  await onCard('Bid Now').click();
  await expect(card).toContainText('You are winning');
  shop.endAuction({ auction });
  await expect(card).toContainText('You’ve Won!');
  await expect(button(page, 'Pay Now, 1')).toBeVisible();

  await button(page, 'Bid History').click();
  await expect(card).toContainText(/Your Bid: \$21.*You Won!.*Remaining to pay!/);
  await card.getByRole('checkbox').click();
  await button(page, 'Proceed with 1 item').click();

  await button(page, 'Add New Address, Shipping').click();
  await fillIn(page, { 'First Name': 'Ada', 'Last Name': 'Byron', 'Street Address': '1 Elm St' });
  await fillIn(page, { ZIP: '78704', City: 'Austin', STATE: 'TX' });
  await button(page, 'Done').click();
  await page.getByRole('checkbox', { name: 'Same as Shipping Address' }).click();
  await radio(page, 'Credit Card').click();
  await fillIn(page, { 'Name on Card': 'Ada Byron', 'Card Number': '4242424242424242' });
  await choose(page, /^Month/, '11');
  await choose(page, /^Year/, '2061');
  await page.getByLabel('CVV', { exact: true }).fill('321');
  await button(page, 'Done').click();
  await button(page, 'Place Order').click();
  await expect(page).toHaveURL('/OrderConfirmation');
  expect(shop.newOrders()).toMatchObject([{ paidWith: '4242', shipsTo: '1 Elm St', lines: [{}] }]);
  const { orderNumber, total } = shop.newOrders()[0]!;

  await button(page, 'Continue Shopping').click();
  await button(page, 'Menu').click();
  await button(page, 'Order History').click();
  await page.getByTestId(`order ${orderNumber}`).getByRole('button').click();
  await expect(page).toHaveURL(/\/Order-Details/);
  await expect(page.getByRole('listitem').filter({ hasText: name, visible: true })).toBeVisible();
  await expect(words(page, `$${total.toFixed(2)}`).first()).toBeVisible();
});
