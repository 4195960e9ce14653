import { screen, waitFor } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { SavePaymentParams } from '@/foundation/navigation/params/wallet';
import { journal } from '@/platform/journal';
import { isHiddenFromRecording } from '@/testing/journal';
import { currentRoute, goTo, renderApp } from '@/testing/openApp';
import { openShop, until, type OpenedShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';

const LIST = { path: '/api/v1/wallet/list' };
const ADD = { path: '/api/v1/wallet/add' };
const EDIT = { path: '/api/v1/wallet/update' };
const DEFAULT = { path: '/api/v1/wallet/setDefault' };

async function openWallet(
  prepare?: (shop: OpenedShop['shop']) => void,
  params?: SavePaymentParams,
) {
  const opened = await openShop({ as: 'complete' });
  prepare?.(opened.shop);
  await renderApp(opened, ['SavePayment', params]);
  await opened.callReceived(LIST);
  await opened.networkIdle();
  return opened;
}

async function choose(list: string, text: string) {
  await press(new RegExp(`^${list}`));
  await press(text, 'menuitem');
}

async function fillInCard(number = '378282246310005') {
  await press('Add new payment method');
  await fillIn({ 'Name on Card': 'Ada Stone', 'Card Number': number, CVV: '9876' });
  await choose('Month', '12');
  await choose('Year', '2061');
}

const cards = () => screen.queryAllByRole('radio').map(({ props }) => props.accessibilityLabel);

it('adds a card as the default, and lets neither number nor CVV get anywhere else', async () => {
  const { callReceived, store } = await openWallet();
  await fillInCard();
  expect(screen.getByLabelText('Card Number')).toHaveDisplayValue('3782-8224-6310-005');
  expect(isHiddenFromRecording()).toBe(true);
  await press('Done');

  expect((await callReceived(ADD)).body).toMatchObject({
    cardInfo: { type: 'Amex', cvv: '9876', cardNumber: '378282246310005', expirationYear: '2061' },
  });
  expect(await screen.findByRole('radio', { name: 'Amex ending in 0005' })).toBeChecked();
  await waitFor(() => expect(isHiddenFromRecording()).toBe(false));
  expect(JSON.stringify([journal, store.getState()])).not.toMatch(/3782-?8224|"9876"/);
});

it('sends no card of a brand that is not accepted', async () => {
  const { shop, networkIdle } = await openWallet();
  await fillInCard('4111111111111111');
  await fillIn({ 'Card Number': '3530111333300000' });
  expect(screen.getByRole('alert')).toHaveTextContent(/^Only Visa, Mastercard/);
  await press('Done');
  await networkIdle();

  expect(shop.receivedCalls(ADD)).toEqual([]);
});

it('names everything that an untouched form lacks', async () => {
  await openWallet();
  await press('Add new payment method');
  await press('Done');

  expect(screen.getAllByRole('alert')).toHaveLength(5);
});

it('edits an expired card only with a new date, and sends neither number nor CVV', async () => {
  const { shop, callReceived, networkIdle } = await openWallet((shop) => {
    shop.customer({ customer: 'complete' }).cards[0]!.expiryYear = '2020';
  });
  await press(/^Edit Visa/);
  await press('Done');
  expect(screen.getByText('Invalid Expiry Date')).toBeOnTheScreen();
  await choose('Year', '2060');
  await press('Done');

  const { cardId, paymentId, tokenId } = shop.customer({ customer: 'complete' }).cards[0]!;
  expect((await callReceived(EDIT)).body).toEqual({
    ...{ cardId, paymentId, tokenId, isDefault: true, type: 'Visa', name: 'Olivia Bennett' },
    ...{ expiryMonth: '04', expiryYear: '2060' },
  });
  await networkIdle();
  expect(messagesOnShow()).toContain('snackbar: Your card is updated.');
  await press(/^Edit Visa/);
  expect(screen.getByRole('button', { name: 'Year, 2060' })).toBeOnTheScreen();
});

it('shows a date that another device has changed before it saves an edit', async () => {
  const { shop, networkIdle } = await openWallet();
  const [card] = shop.customer({ customer: 'complete' }).cards;
  await press(/^Edit Visa/);
  await networkIdle();
  await choose('Month', '12');
  card!.expiryYear = '2049';
  await press('Done');
  await networkIdle();
  expect(screen.getByText(AlertMessage.ChangedElsewhere)).toBeOnTheScreen();

  await press('Done');
  await networkIdle();
  expect(card).toMatchObject({ expiryMonth: '12', expiryYear: '2049' });
});

it('removes no card that another device has renewed unseen', async () => {
  const { shop, networkIdle } = await openWallet();
  const { cards } = shop.customer({ customer: 'complete' });
  const renewed = cards.find(({ isDefault }) => !isDefault)!;
  renewed.expiryYear = '2062';
  await press(/^Remove /);
  await networkIdle();
  expect(screen.getByText(AlertMessage.ChangedElsewhere)).toBeOnTheScreen();
  expect(cards).toContain(renewed);
});

it('stays busy until the list shows the new default', async () => {
  const { shop, callReceived, networkIdle } = await openWallet();
  shop.holdCall(LIST);
  await press(/^Master Card/, 'radio');
  await callReceived(LIST, 2);
  expect(screen.getByRole('button', { name: /^Remove/ })).toBeDisabled();

  shop.releaseCalls();
  await networkIdle();
  expect(screen.getByRole('radio', { name: /^Master Card/ })).toBeChecked();
  expect(screen.getByRole('button', { name: /^Remove/ })).toHaveAccessibleName(/Visa/);
});

it.each([
  ['only the response was lost', 'loseResponse', []],
  ['the request was lost', 'dropCall', [`snackbar: ${AlertMessage.ServiceOff}`]],
] as const)(
  'says that a default was not changed only if so: %s',
  async (_what, fault, messages) => {
    const { shop, networkIdle } = await openWallet();
    shop[fault](DEFAULT);
    await press(/^Master Card/, 'radio');
    await networkIdle();

    const isMade = fault === 'loseResponse';
    expect(screen.getByRole('radio', { name: /^Master Card/, checked: isMade })).toBeOnTheScreen();
    expect(messagesOnShow()).toEqual(messages);
  },
);

it('shows a new default and a removal even when the reload fails', async () => {
  const { shop, networkIdle } = await openWallet();
  shop.failCall(LIST);
  await press(/^Master Card/, 'radio');
  await networkIdle();
  expect(screen.getByRole('radio', { name: /^Master Card/ })).toBeChecked();
  await press(/^Remove Visa/);
  await networkIdle();
  expect(cards()).toEqual(['Master Card ending in 4444']);

  await goTo('Home');
  await goTo('SavePayment');
  await screen.findByRole('button', { name: 'Try Again' });
  expect(screen.queryByText('No Card Available')).toBeNull();

  shop.clearFaults();
  await press('Try Again');
  await networkIdle();
  expect(cards()).toEqual(['Master Card ending in 4444']);
});

it('takes a response without a list for a failure, not for an empty wallet', async () => {
  await openWallet((shop) => shop.stubCall({ ...LIST, data: null, times: 1 }));
  expect(screen.queryByText('No Card Available')).toBeNull();
  await press('Try Again');
  expect(await screen.findByRole('radio', { name: /^Visa/ })).toBeOnTheScreen();
});

it.each([null, '', {}])('takes %j in place of the list for an empty wallet', async (cards) => {
  await openWallet((shop) => shop.stubCall({ ...LIST, data: { cards } }));
  expect(screen.getByText('No Card Available')).toBeOnTheScreen();
});

it('keeps what was typed when a card is refused', async () => {
  await openWallet((shop) => {
    shop.failCall({ ...ADD, status: 400, message: 'Your bank declined this card.', times: 1 });
  });
  await fillInCard();
  await press('Done');

  expect(await screen.findByText('Your bank declined this card.')).toBeOnTheScreen();
  expect(messagesOnShow()).toEqual([]);
  expect(screen.getByLabelText('CVV')).toHaveDisplayValue('9876');

  await press('Done');
  expect(await screen.findByRole('radio', { name: 'Amex ending in 0005' })).toBeChecked();
  expect(screen.queryByLabelText('CVV')).toBeNull();
});

it('shows a refusal that came with status 200, even after the page was left', async () => {
  const { shop } = await openWallet((shop) => {
    shop.holdCall(ADD);
    shop.stubCall({ ...ADD, body: { data: null, message: 'Declined', errorCode: 'E1' } });
  });
  await fillInCard();
  await press('Done');
  await goTo('Home');
  await goTo('SavePayment');
  expect(await screen.findByRole('button', { name: 'Add new payment method' })).toBeDisabled();

  shop.releaseCalls();
  await until('the refusal', () => messagesOnShow().includes('snackbar: Declined'));
});

it('shows a card that an earlier visit is still saving, also one without an id', async () => {
  const { shop } = await openWallet((shop) => {
    shop.holdCall(ADD);
    shop.stubCall({ ...ADD, data: { cards: [{ cardTypeCode: 'Amex', cardNumber: '*0005' }] } });
  });
  await fillInCard();
  await press('Done');
  await goTo('Home');
  await goTo('SavePayment');
  await screen.findByRole('radio', { name: /^Visa/ });
  shop.releaseCalls();

  expect(await screen.findByRole('radio', { name: 'Amex ending in 0005' })).not.toBeBusy();
});

it('hands a card to the order as a picker, and changes no default', async () => {
  const order = { id: '1', orderID: '2', orderDate: 'today', filterSelectedValue: 'all' };
  const { shop, networkIdle } = await openWallet(undefined, {
    fromPageName: 'orderDetails',
    status: 'Shipped',
    fullOrderDetils: order,
  });
  await press(/^Master Card/, 'radio');

  expect(currentRoute()).toMatchObject({
    name: 'OrderDetails',
    params: { ...order, orderItemType: { orderType: 'Stavio', orderStatus: 'Shipped' } },
  });
  await networkIdle();
  expect(shop.receivedCalls(DEFAULT)).toEqual([]);
});
