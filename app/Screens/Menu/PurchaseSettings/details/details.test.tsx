import { screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { currentRoute, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { fillIn, press } from '@/testing/shopper';

const ADDRESS = { path: '/api/v1/address' };
const PROFILE = { path: '/api/v1/profile/get' };
const UPDATE = { path: '/api/v1/profile/update' };

async function addAddress(type: string, street: string) {
  await press(`Add new ${type} Address`);
  await fillIn({
    'First Name': 'Ada',
    'Last Name': 'Stone',
    'Street Address': street,
    ZIP: '80302',
    City: 'Boulder',
    STATE: 'CO',
  });
  await press('Done');
}

it.each([
  ['FastBuyShippingDetailsPage', 'Billing Details', 'FastBuyBillingDetailsPage'],
  ['FastBuyBillingDetailsPage', 'Payment Method', 'FastBuyPaymentMethodPage'],
  ['FastBuyPaymentMethodPage', 'Fast Buy Settings', 'FastBuy'],
  ['AutoPayShippingDetailsPage', 'Billing Details', 'AutoPayBillingDetailsPage'],
  ['AutoPayBillingDetailsPage', 'Payment Method', 'AutoPayPaymentMethodPage'],
  ['AutoPayPaymentMethodPage', 'Auto Pay Settings', 'ZAAuctionAutoPay'],
] as const)('leads on from %s with "%s"', async (route, button, next) => {
  await openApp({ as: 'pin', at: [route] });
  await press(button);
  expect(currentRoute().name).toBe(next);
});

it.each([
  ['FastBuyShippingDetailsPage', /when you click Fast Buy on a product/],
  ['AutoPayShippingDetailsPage', /when you bid AutoPay on a product/],
] as const)('explains the address in the words of %s', async (route, help) => {
  await openApp({ as: 'pin', at: [route] });
  await press('Help, Shipping Address');
  expect(await screen.findByText(help)).toBeOnTheScreen();
});

it('saves a first shipping address at once, and asks for a code before the second', async () => {
  const { shop } = await openApp({ as: 'empty', at: ['FastBuyShippingDetailsPage'] });
  await screen.findByText('You have no shipping address yet.');
  await addAddress('Shipping', '1 Mill Lane');
  await screen.findByRole('radio', { name: /1 Mill Lane/ });

  await addAddress('Shipping', '2 Mill Lane');
  expect(await screen.findByText('OTP Verification')).toBeOnTheScreen();
  expect(shop.receivedCalls({ ...ADDRESS, method: 'POST' })).toHaveLength(1);
});

it('sends an edited billing address as an edit', async () => {
  const { shop } = await openApp({ as: 'pin', at: ['AutoPayBillingDetailsPage'] });
  await press(/^Edit/);
  await fillIn({ City: 'Round Rock' });
  await press('Done');

  await screen.findByRole('radio', { name: /Round Rock/ });
  expect(shop.customer({ customer: 'pin' }).billingAddresses).toHaveLength(1);
});

it('does not take a lost new name on a card for saved', async () => {
  const { shop, networkIdle } = await openApp({ as: 'pin', at: ['FastBuyPaymentMethodPage'] });
  shop.dropCall({ path: '/api/v1/wallet/update' });
  await press(/^Edit/);
  await networkIdle();
  await fillIn({ 'Name on Card': 'Ruth Stone' });
  await press('Done');
  await networkIdle();

  expect(screen.getByText(AlertMessage.ServiceOff)).toBeOnTheScreen();
  expect(screen.getByLabelText('Name on Card').props.value).toBe('Ruth Stone');
});

it('updates the settings page when a save ends after the customer has gone back', async () => {
  const { shop, callReceived, networkIdle } = await openApp({ as: 'empty', at: ['FastBuy'] });
  const STATUS = { path: '/api/v1/profile/fastbuy' };
  await press(/^Billing Details/);
  await screen.findByText('You have no billing address yet.');
  shop.holdCall({ ...ADDRESS, method: 'POST' });
  await addAddress('Billing', '1 Mill Lane');

  // The status request overtakes the save.
  shop.stubCall({ ...STATUS, body: { data: { isBillingAddressSelected: false } }, times: 1 });
  await press('Close');
  await press('Back');
  await callReceived(STATUS, 2);
  shop.releaseCalls();
  await networkIdle();
  expect(screen.getByRole('button', { name: 'Billing Details, complete' })).toBeOnTheScreen();
});

it('saves the shipping method, and goes back to it when the next update fails', async () => {
  const opened = await openShop({ as: 'pin' });
  const { shop, callReceived, networkIdle } = opened;
  shop.failCall({ ...PROFILE, status: 500, times: 1 });
  await renderApp(opened, ['FastBuyShippingDetailsPage']);
  await press('Reload Shipping Methods');

  await press(/^Preferred Shipping/);
  await press(/Express/, 'menuitem');
  await callReceived(UPDATE);
  await networkIdle();
  expect(shop.customer({ customer: 'pin' }).preferences.shipping).toBe('express');

  shop.failCall({ ...UPDATE, status: 500 });
  await press(/^Preferred Shipping/);
  await press(/Standard/, 'menuitem');
  await callReceived(UPDATE, 2);
  await networkIdle();
  expect(screen.getByRole('button', { name: /^Preferred Shipping, Express/ })).toBeOnTheScreen();
});
