import { act, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { OrderDetailsParams } from '@/foundation/navigation/params/orders';
import type { OrderStatus } from '@/foundation/records/orders';
import { signOut } from '@/services/session/signOut';
import { changeAppState } from '@/testing/facilities/appState';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop, until } from '@/testing/openShop';
import { press } from '@/testing/shopper';
import { notable } from '../../../../shop/catalogue/notable.ts';
import { findCustomer } from '../../../../shop/model/customers.ts';
import { ACCOUNTS } from '../../../../shop/seed/accounts.ts';

type Shop = Awaited<ReturnType<typeof openShop>>['shop'];

const DETAIL = { path: '/api/v1/order/detail' };
const CANCEL = { path: '/api/v1/order/cancel' };
const PAY = { path: '/api/v1/stavio/emi' };
const CARD = { path: '/api/v1/stavio/cardUpdate' };

const button = (name: string) => screen.getByRole('button', { name });
const enabled = (name: string) =>
  until(name, () => screen.queryByRole('button', { name, disabled: false }) !== null);

/** A new order in three instalments, with its schedule open. */
async function openOrder(status: OrderStatus = 'Payment Taken') {
  const opened = await openShop({ as: 'complete' });
  const { orderNumber } = opened.shop.placeOrder({
    customer: 'complete',
    sku: notable.withBadge.sku,
    inInstalments: true,
  });
  opened.shop.setOrderStatus({ orderNumber, status });
  const params: OrderDetailsParams = {
    id: orderNumber,
    orderItemType: { orderType: 'Stavio', orderStatus: 'Due On' },
  };
  await renderApp(opened, ['OrderDetails', params]);
  await press(/^Stavio/);
  const secondCard = findCustomer(opened.shopState, ACCOUNTS.complete.email)!.cards[1]!;
  const pickCard = () => goTo('OrderDetails', { ...params, CardData: secondCard });
  return { ...opened, orderNumber, params, secondCard, pickCard };
}

async function cancelOrder() {
  await press('Cancel Order');
  await press('Other', 'radio');
  await press('Done');
}

describe('loading', () => {
  async function openWith(prepare: (shop: Awaited<ReturnType<typeof openShop>>['shop']) => void) {
    const opened = await openShop({ as: 'complete' });
    prepare(opened.shop);
    const code = opened.shop.orders({ customer: 'complete' })[0]?.orderNumber;
    await renderApp(opened, ['OrderDetails', { code }]);
    await opened.networkIdle();
    return code;
  }

  it.each([400, 404, 200])('has no details after a %i without an order', async (status) => {
    await openWith((shop) => shop.stubCall({ ...DETAIL, status, data: { orderDetail: {} } }));
    expect(screen.getByText('No Order Details Available')).toBeOnTheScreen();
  });

  it('offers a retry after any other failure', async () => {
    const code = await openWith((shop) => shop.failCall({ ...DETAIL, times: 1 }));
    expect(screen.queryByText('No Order Details Available')).toBeNull();

    await press('Try Again');
    expect(await screen.findByText(`Order ID: ${code}`)).toBeOnTheScreen();
  });

  it('keeps the date that the list of orders has shown', async () => {
    const { params } = await openOrder();
    await goTo('OrderDetails', { ...params, orderDate: '01/31/2026' });
    expect(screen.getByText('Placed on 01/31/2026')).toBeOnTheScreen();
    expect(screen.getByText('Order Placed on 01/31/2026')).toBeOnTheScreen();
  });

  it('bears a record that is nearly empty', async () => {
    const { shop, params, networkIdle } = await openOrder();
    const orderDetail = {
      id: 7,
      date: 'soon',
      status: null,
      products: [{}],
      shippingAddress: null,
      paymentMethod: null,
      trackingDetail: { narvarData: { events: [{}] } },
      stavioDetails: { emiDetails: [{}, { status: 'Pending' }] },
    };
    shop.stubCall({ ...DETAIL, data: { orderDetail } });
    await goTo('OrderDetails', { ...params, id: '7' });
    await networkIdle();
    await press(/^Track Order/);
    await press(/^Stavio/);

    expect(screen.getByText('Order Tracking')).toBeOnTheScreen();
    expect(screen.queryByText(/undefined|null|NaN|Invalid|\$|Order ID/)).toBeNull();
  });

  it('shows the order named by the code, in the ordinary layout', async () => {
    const { shop, orderNumber } = await openOrder();
    const [, other] = shop.orders({ customer: 'complete' });
    await goTo('OrderDetails', { id: other?.orderNumber, code: ` ${orderNumber}` });

    expect(await screen.findByText(`Order ID: ${orderNumber}`)).toBeOnTheScreen();
    expect(screen.queryByText('Amount Due')).toBeNull();
  });
});

describe('cancelling', () => {
  it('needs a reason, and ends the payments', async () => {
    const { shop, orderNumber, networkIdle } = await openOrder();
    await press('Cancel Order');
    await press('Done');
    await press('Payment Issue', 'radio');
    await press('Other', 'radio');
    await press('Done');
    await networkIdle();

    expect(shop.receivedCalls(CANCEL).map(({ body }) => body)).toEqual([
      {
        orderId: orderNumber.slice(2),
        orderCode: orderNumber,
        reasonText: 'Other',
        isEmail: 'false',
        isGuestTrack: 'false',
      },
    ]);
    expect(screen.getByText('Your order has been cancelled.')).toBeOnTheScreen();
    expect(screen.getByText('Cancelled')).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: /^(Pay |Cancel Order|Change Pay)/ })).toBeNull();
  });

  it("shows the shop's reason when it is too late, and the order as it is now", async () => {
    const { shop, orderNumber, networkIdle } = await openOrder();
    shop.advanceOrder({ orderNumber });
    await cancelOrder();
    await networkIdle();

    expect(screen.getByText('This order can no longer be cancelled.')).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Cancel Order' })).toBeNull();
  });

  it('takes an error code for a refusal', async () => {
    const { shop, callReceived } = await openOrder();
    shop.stubCall({ ...CANCEL, body: { errorCode: 'E1', data: null } });
    await cancelOrder();

    expect(await screen.findByText(AlertMessage.ServiceOff)).toBeOnTheScreen();
    await callReceived(DETAIL, 2);
  });

  it('finds out what became of a cancellation whose response is lost', async () => {
    const { shop } = await openOrder();
    shop.loseResponse(CANCEL);
    await cancelOrder();

    expect(await screen.findByText('Your order has been cancelled.')).toBeOnTheScreen();
    expect(await screen.findByText('Cancelled')).toBeOnTheScreen();
    expect(screen.queryByText(/couldn't confirm/)).toBeNull();
  });

  it.each([
    [
      'nothing answers',
      async (shop: Shop) => {
        shop.dropCall(DETAIL);
        shop.releaseCalls();
      },
    ],
    ['the session ends', async () => act(() => signOut())],
  ])('says that it could not be confirmed when %s', async (_, interrupt) => {
    const { shop, callReceived } = await openOrder();
    shop.dropCall(CANCEL);
    shop.holdCall(CANCEL);
    await cancelOrder();
    await callReceived(CANCEL);
    await interrupt(shop);

    expect(await screen.findByText(/couldn't confirm this cancellation/)).toBeOnTheScreen();
  });

  it('is in doubt only until the order shows what became of it', async () => {
    const { shop, orderNumber, networkIdle } = await openOrder();
    shop.dropCall(CANCEL);
    await cancelOrder();
    await networkIdle();
    expect(screen.getByText(/couldn't confirm this cancellation/)).toBeOnTheScreen();

    shop.setOrderStatus({ orderNumber, status: 'Cancelled' });
    await changeAppState('background');
    await changeAppState('active');
    expect(await screen.findByText('Cancelled')).toBeOnTheScreen();
    expect(screen.queryByText(/couldn't confirm/)).toBeNull();
  });

  it('reports a refusal that arrives after the page has closed', async () => {
    const { shop, callReceived } = await openOrder();
    shop.stubCall({ ...CANCEL, body: { errorCode: 'E1', message: 'Already packed.' } });
    shop.holdCall(CANCEL);
    await cancelOrder();
    await callReceived(CANCEL);
    await goTo('DrawerNavigation');
    shop.releaseCalls();

    expect(await screen.findByText('Already packed.')).toBeOnTheScreen();
  });
});

it('lets nobody pay for an order that a closed page is still cancelling', async () => {
  const { shop, params, callReceived } = await openOrder();
  // The order stays as it is until the shop gets round to the cancellation.
  shop.stubCall({ ...CANCEL, body: { data: {}, message: 'Already packed.' } });
  shop.holdCall(CANCEL);
  await cancelOrder();
  await callReceived(CANCEL);
  await goTo('DrawerNavigation');
  await goTo('OrderDetails', params);
  await press(/^Stavio/);
  await callReceived(DETAIL, 2);
  expect(await screen.findByRole('button', { name: 'Pay Now' })).toBeDisabled();

  shop.releaseCalls();
  await enabled('Pay Now');
  expect(shop.receivedCalls(DETAIL)).toHaveLength(3);
});

describe('paying', () => {
  it('keeps the confirmation open while the order is read again', async () => {
    const { orderNumber, networkIdle, shop } = await openOrder();
    await press('Pay Now');
    await networkIdle();

    expect(shop.receivedCalls(DETAIL)).toHaveLength(3);
    expect(
      screen.getByText(
        `Thank you Olivia for your order! Your order reference number is ${orderNumber}`,
      ),
    ).toBeOnTheScreen();
    await press('Done');
    expect(screen.queryByRole('button', { name: 'Pay Now' })).toBeNull();
    expect(button('Pay All')).toBeEnabled();
  });

  it.each([
    [{ data: {} }, AlertMessage.PaymentUnconfirmed],
    [{ body: { errorCode: 'E1', message: 'Declined.', data: { emiNo: '2' } } }, 'Declined.'],
  ])('opens no confirmation for %j', async (response, message) => {
    const { shop, networkIdle } = await openOrder();
    shop.stubCall({ ...PAY, ...response });
    await press('Pay Now');
    await networkIdle();

    expect(screen.getByText(message)).toBeOnTheScreen();
    expect(screen.queryByText('Stavio Payment Confirmation')).toBeNull();
  });

  it('says that nothing was paid to whoever has left the page before that', async () => {
    const { shop, callReceived, networkIdle } = await openOrder();
    shop.holdCall(DETAIL);
    await press('Pay Now');
    await callReceived(DETAIL, 2);
    await goTo('DrawerNavigation');
    shop.releaseCalls();
    await networkIdle();
    expect(screen.getByText(/so nothing was paid\.$/)).toBeOnTheScreen();
    expect(shop.receivedCalls(PAY)).toEqual([]);
  });

  it('says that it was done if only the response was lost', async () => {
    const { shop, networkIdle } = await openOrder();
    const speak = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
    speak.mockClear();
    shop.loseResponse(PAY);
    await press('Pay Now');
    await networkIdle();

    expect(await screen.findByText('We have received your Stavio payment.')).toBeOnTheScreen();
    const spoken = () => JSON.stringify(speak.mock.calls);
    await waitFor(() => expect(spoken()).toContain('received your Stavio payment'));
    expect(spoken()).not.toContain("couldn't confirm");
    await enabled('Pay All');
  });

  it('is in doubt only until the schedule shows that it was made', async () => {
    const { shop, shopState, networkIdle } = await openOrder();
    shop.dropCall(PAY);
    await press('Pay Now');
    await networkIdle();
    expect(screen.getByText(AlertMessage.PaymentUnconfirmed)).toBeOnTheScreen();

    shopState.orders[0]!.instalments[1]!.paidAt = shop.now();
    await changeAppState('background');
    await changeAppState('active');
    await networkIdle();
    expect(screen.queryByText(AlertMessage.PaymentUnconfirmed)).toBeNull();
  });

  it('shows a card that another device has picked before it charges that', async () => {
    const { shop, shopState, secondCard, networkIdle } = await openOrder();
    shopState.orders[0]!.instalments[1]!.card = secondCard;
    await press('Pay Now');
    await networkIdle();
    expect(screen.getByText(AlertMessage.InstalmentsChanged)).toBeOnTheScreen();
    expect(screen.getByText('Mastercard ending 4444')).toBeOnTheScreen();
    expect(shop.receivedCalls(PAY)).toEqual([]);

    await press('Pay Now');
    await networkIdle();
    expect(shop.newOrders()[0]?.instalments[1]).toMatchObject({ isPaid: true, card: '4444' });
  });

  it('waits for the record as it is when the phone wakes', async () => {
    const { shop, orderNumber } = await openOrder();
    await changeAppState('background');
    shop.setOrderStatus({ orderNumber, status: 'Cancelled' });
    shop.holdCall(DETAIL);
    await changeAppState('active');
    expect(button('Pay Now')).toBeDisabled();
    shop.releaseCalls();
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Pay Now' })).toBeNull());
  });

  it('offers no payment from the old record when the new one fails to come', async () => {
    const { shop, callReceived, networkIdle } = await openOrder();
    shop.holdCall(PAY);
    await press('Pay Now');
    await callReceived(PAY);
    shop.failCall({ ...DETAIL, times: 1 });
    shop.releaseCalls();
    await networkIdle();
    await press('Done');
    expect(button('Pay Now')).toBeDisabled();
    expect(button('Pay All')).toBeDisabled();

    await press('Try Again');
    await enabled('Pay All');
  });
});

it('changes one card for one pick, and lets nobody pay meanwhile', async () => {
  const { shop, params, pickCard, callReceived, networkIdle } = await openOrder();
  await press('Change Payment Method');
  expect(currentRoute()).toEqual({
    name: 'SavePayment',
    params: { fromPageName: 'orderDetails', status: 'Due On', fullOrderDetils: params },
  });

  shop.holdCall(CARD);
  await pickCard();
  await callReceived(CARD);
  expect(button('Pay Now')).toBeDisabled();
  shop.releaseCalls();
  await enabled('Pay Now');
  expect(screen.getByText('Your payment method has been updated.')).toBeOnTheScreen();
  // One paid and one due with the old card, and the next one with the new.
  expect(screen.getAllByText(/ ending /).map(({ props }) => props.children)).toEqual([
    'Visa ending 4242',
    'Mastercard ending 4444',
    'Visa ending 4242',
  ]);
  expect(screen.getByText('4444')).toBeOnTheScreen();

  await press('Pay Now');
  await networkIdle();
  await press('Done');
  await press(/^Rate this Product/);
  await screen.findByRole('heading', { name: /review/i });
  await press('Back');
  await networkIdle();
  expect(shop.newOrders()[0]?.instalments.map(({ card }) => card)).toEqual([
    '4242',
    '4444',
    '4242',
  ]);

  await pickCard();
  await networkIdle();
  expect(shop.receivedCalls(CARD)).toHaveLength(2);
});

it('leads from a delivered instalment order to the returns portal', async () => {
  await openOrder('Delivered');
  await press('Return an item');
  expect(currentRoute().name).toBe('ReturnOrderWeb');
});

it('asks for nothing when a link names no order', async () => {
  const { shop } = await openApp({ as: 'complete', at: ['OrderDetails', {}] });

  expect(screen.getByText('No Order Details Available')).toBeOnTheScreen();
  expect(shop.receivedCalls(DETAIL)).toEqual([]);
});
