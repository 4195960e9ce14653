/*
 * Tests the notification page against a simulated shop, whose calls can be stubbed, held or made
 * to fail. They cover the fixed sections, the retry, the order of changes made in quick
 * succession, and the device id that each change needs. Tests that alter the first response do so
 * between `openShop` and `renderApp`, because the page loads its list at once.
 */
import { screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import * as device from '@/platform/device';
import { openApp, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';

const LIST = { path: '/api/v1/notification/get' };
const CHANGE = { path: '/api/v1/notification/type' };

const toggle = (name: string) => screen.getByRole('switch', { name });
const openPage = () => openApp({ as: 'complete', at: ['Notification'] });

// The spies on `getDeviceId` would otherwise reach into the following tests.
afterEach(() => jest.restoreAllMocks());

// Of the two Promotions groups the first counts, so "Deals" is shown and "Repeated" is not.
// "Other" has no section, and the auction section keeps its heading although no group fills it.
it('keeps its three sections in order, whatever groups the response has', async () => {
  const opened = await openShop({ as: 'complete' });
  const group = (type: string, name: string) => ({ type, notification: [{ id: name, name }] });
  const data = [
    group('Transactions', 'Orders'),
    group('Other', 'Unknown'),
    group('Promotions', 'Deals'),
    group('Promotions', 'Repeated'),
  ];
  opened.shop.stubCall({ ...LIST, data });
  await renderApp(opened, ['Notification']);

  const switches = await screen.findAllByRole('switch');
  expect(switches).toEqual([toggle('Deals'), toggle('Orders')]);
  expect(screen.getByRole('heading', { name: 'Zelva Auction' })).toBeOnTheScreen();
});

it('offers a retry when the list fails', async () => {
  const opened = await openShop({ as: 'complete' });
  opened.shop.failCall({ ...LIST, times: 1 });
  await renderApp(opened, ['Notification']);
  await press('Try Again');

  expect(await screen.findByRole('switch', { name: 'Outbid' })).toBeChecked();
});

it('sends quick changes one after another, and shows the refusal of one', async () => {
  const { shop, callReceived, networkIdle } = await openPage();
  // Holding the first change keeps the queue blocked, so the two later presses must wait without
  // reaching the shop.
  shop.holdCall(CHANGE);
  await press('Outbid', 'switch');
  await callReceived(CHANGE);
  await press('Live Shows', 'switch');
  await press('Order Updates', 'switch');
  expect(shop.receivedCalls(CHANGE)).toHaveLength(1);

  const body = { data: [], message: 'Not today.', errorCode: 'E1' };
  // The change of "Outbid" has already been received, so this single refusal meets the next one,
  // "Live Shows", which therefore stays on.
  shop.stubCall({ ...CHANGE, body, times: 1 });
  shop.releaseCalls();
  await networkIdle();

  expect(messagesOnShow()).toEqual(['snackbar: Not today.']);
  expect(toggle('Outbid')).not.toBeChecked();
  expect(toggle('Live Shows')).toBeChecked();
  expect(toggle('Order Updates')).not.toBeChecked();
});

it('waits for the device id', async () => {
  const { shop, callReceived, networkIdle } = await openPage();
  let giveId: (id: string) => void = () => {};
  // The spy is set after the page has opened, and its promise stays pending until `giveId` is
  // called.
  jest.spyOn(device, 'getDeviceId').mockReturnValue(new Promise((resolve) => (giveId = resolve)));
  await press('Outbid', 'switch');
  await networkIdle();
  expect(shop.receivedCalls(CHANGE)).toEqual([]);

  giveId('late');
  // "Outbid" is on, so pressing it disables it, which is the `DELETE` request.
  expect(await callReceived(CHANGE)).toMatchObject({
    method: 'DELETE',
    body: { deviceId: 'late', notificationId: ['outbid'] },
  });
});

it('sends nothing on a device without an id', async () => {
  const { shop } = await openPage();
  jest.spyOn(device, 'getDeviceId').mockResolvedValue('');
  await press('Outbid', 'switch');
  await until('the message', () => messagesOnShow().length > 0);

  expect(messagesOnShow()).toEqual([`snackbar: ${AlertMessage.ServiceOff}`]);
  expect(shop.receivedCalls(CHANGE)).toEqual([]);
  // An enabled switch shows that the change was also ended when no request was made.
  expect(toggle('Outbid')).toBeEnabled();
});
