import { fireEvent, screen, within } from '@testing-library/react-native';
import { getCountFilterValue } from '@/foundation/storage/accessors';
import { currentRoute, goTo, openApp, openPages, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { press } from '@/testing/shopper';
import { notable } from '../../../../shop/catalogue/notable.ts';

const LIST = { path: '/api/v1/order' };
const EMPTY = 'No Order History in the date range provided';

async function openHistory() {
  const opened = await openApp({ as: 'complete', at: ['OrderHistory', {}] });
  await opened.networkIdle();
  async function lastQuery() {
    await opened.networkIdle();
    return opened.shop.receivedCalls(LIST).at(-1)?.query;
  }
  return { ...opened, lastQuery };
}

it('says that there are no orders only when the shop has said so', async () => {
  const opened = await openShop({ as: 'empty' });
  opened.shop.stubCall({ ...LIST, times: 1, body: { errorCode: 'E1', message: 'Closed.' } });
  await renderApp(opened, ['OrderHistory', {}]);
  await opened.networkIdle();
  expect(screen.queryByText(EMPTY)).toBeNull();
  expect(screen.getByText('Closed.')).toBeOnTheScreen();

  await press('Try Again');
  expect(await screen.findByText(EMPTY)).toBeOnTheScreen();
});

it('keeps its own filter across tabs and orders, until it is cleared', async () => {
  const { lastQuery } = await openHistory();
  await press('Filter');
  await press('Last 3 months', 'radio');
  await press('Show Items');
  await press('Stavio Orders', 'tab');
  expect(await lastQuery()).toEqual({ filter: '90', sv: 'true', page: '1', size: '16' });

  await press(/^Filter/);
  await press('Clear All');
  await goTo('OrderHistory', { orderTab: 1, filterSelectedValue: '90' });
  expect(await lastQuery()).toEqual({ filter: '', page: '1', size: '16' });
});

it('remembers a tick that was not applied, until the back arrow', async () => {
  const { shop } = await openHistory();
  await press('Filter');
  await press('Last 30 days', 'radio');
  await press('Close');
  await press('Filter');

  expect(
    await screen.findByRole('radio', { name: 'Last 30 days', checked: true }),
  ).toBeOnTheScreen();
  expect(screen.getByText('Filter (1)')).toBeOnTheScreen();
  expect(shop.receivedCalls(LIST)).toHaveLength(1);

  await press('Close');
  await press('Back');
  expect(await getCountFilterValue()).toBeUndefined();
});

it.each(['MX7', ' #MX7 ', 'Order ID: MX7', 'Order MX7'])('looks for "%s"', async (typed) => {
  await openHistory();
  const search = screen.getByLabelText('Search for orders');
  await fireEvent.changeText(search, typed);
  await fireEvent(search, 'submitEditing', { nativeEvent: { text: typed } });
  expect(currentRoute()).toMatchObject({ name: 'OrderDetails', params: { code: 'MX7' } });
});

it("takes an order's new status into an earlier page of the list", async () => {
  const { shop, lastQuery } = await openHistory();
  const orderNumber = shop.orders({ customer: 'complete' })[0]?.orderNumber ?? '';
  await fireEvent(screen.getByTestId('order-list'), 'endReached');
  await lastQuery();
  shop.setOrderStatus({ orderNumber, status: 'Cancelled' });
  await press(new RegExp(`^Order Details, ${orderNumber}, Placed on `));
  await screen.findByText('Order Summary');
  await press('Back');

  expect(await lastQuery()).toMatchObject({ page: '2' });
  expect(
    within(screen.getByTestId(`order ${orderNumber}`)).getByText('Cancelled'),
  ).toBeOnTheScreen();
});

it('ends the doubt about a cancellation that the list shows', async () => {
  const { shop, networkIdle } = await openHistory();
  const { orderNumber } = shop.placeOrder({ customer: 'complete', sku: notable.plain.sku });
  await goTo('OrderDetails', { code: orderNumber });
  await press('Cancel Order');
  await press('Other', 'radio');
  shop.loseResponse({ path: '/api/v1/order/cancel' });
  shop.dropCall({ path: '/api/v1/order/detail' });
  await press('Done');
  await networkIdle();
  expect(screen.getByText(/couldn't confirm this cancellation/)).toBeOnTheScreen();

  await press('Back');
  await networkIdle();
  expect(
    within(screen.getByTestId(`order ${orderNumber}`)).getByText('Cancelled'),
  ).toBeOnTheScreen();
  expect(screen.queryByText(/couldn't confirm/)).toBeNull();
});

it('opens a Stavio order from its own link, and comes back to the same page', async () => {
  await openApp({ as: 'complete', at: ['SVOrderHistory', { orderTab: 2 }] });
  const [first] = await screen.findAllByRole('button', { name: /^Order Details/ });
  await fireEvent.press(first!);
  expect(currentRoute().params).toMatchObject({ orderItemType: { orderType: 'Stavio' } });

  await screen.findByText('Amount Due');
  await press('Back');
  expect(openPages()).toEqual(['DrawerNavigation', 'SVOrderHistory']);
});
