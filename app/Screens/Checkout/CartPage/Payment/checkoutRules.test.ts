import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import type { AddressItem } from '@/foundation/records/address';
import type { AuctionCartLine, CartData } from '@/foundation/records/cart';
import { auctionQuery, fixedPriceQuery, skusToPay } from './cartQuery';
import {
  billingAddressOf,
  missingForOrder,
  offeredMethods,
  openingState,
  withCart,
  type CheckoutState,
} from './checkoutState';
import { placeOrderRequest, type Payment } from './order/placeOrderRequest';
import { applePayRequest, googlePayRequest } from './order/sheetRequests';
import { changesBetween, winsText } from './orderChanges';

const address = (id: string) =>
  ({
    id,
    line1: `${id} Street`,
    line2: 'null',
    town: 'Toronto',
    country: { name: 'Canada', isoCode: 'ca' },
  }) as AddressItem;

const [home, office, cabin] = ['home', 'office', 'cabin'].map(address);
const visa = { amsCardID: '1', tokenId: 'visa', isDefault: false };
const amex = { amsCardID: '2', tokenId: 'amex', isDefault: true };

const cartWith = (fields: object = {}) =>
  ({
    products: [{}],
    orderSummary: { formattedTotalPrice: '$40.00', fullPayableAmount: '10.00' },
    address: { shippingAddresses: home, billingAddresses: office },
    selectedBasketAddresses: { shippingAddress: home, billingAddress: office },
    card: [visa, amex],
    selectedPaymentMethods: [],
    ...fields,
  }) as unknown as CartData;

const STAVIO = { products: [{ isSvEntry: true }] };
const GIVEN_CARD = { selectedPaymentMethods: [{ tokenId: 'given' }] };

const visitOf = (isLogin: boolean, params?: PaymentOrderParams, cart = cartWith()) =>
  withCart(openingState({ cartType: 'fpc', ...params }, isLogin), cart);
const customer = visitOf(true);

describe('the query of the cart', () => {
  const skusOf = (params: PaymentOrderParams, ticked?: string[]) =>
    auctionQuery(
      skusToPay(
        params,
        ticked?.map((sku) => ({ product: { sku } }) as AuctionCartLine),
      ),
    )?.split('&refresh=true&selectedProducts=')[1];
  const screen = 'ZelvaAuctionBidHistoryPage';

  test.each<[PaymentOrderParams, string[] | undefined, string | undefined]>([
    [{ screen: 'Cart' }, ['1', '2'], '1,2'],
    [{ screen: 'Cart' }, [], undefined],
    [{ screen: 'Cart' }, undefined, undefined],
    [{ screen: 'ZelvaAuction', sku: '7&x=1' }, ['1'], '7%26x=1'],
    [{ screen: 'ZelvaAuction' }, ['1'], undefined],
    [{ screen, selectedData: [{ sku: 'A' }, { sku: null }, { sku: 'B' }] }, ['1'], 'A,B'],
    [{ screen, selectedData: '[{"sku":"A"},null]' }, ['1'], 'A'],
    [{ screen, selectedData: '{"sku"' }, ['1'], undefined],
  ])('of %j with %j ticked selects %s', (params, ticked, skus) => {
    expect(skusOf(params, ticked)).toBe(skus);
  });

  it('carries an Express PayPal approval only when it is complete', () => {
    const plain = 'cartType=Regular&getAddress=true&getCards=true';
    const params = { expressPaypal: true, paypalorderId: 'o#1' };
    expect(fixedPriceQuery(params)).toBe(plain);
    expect(fixedPriceQuery({ ...params, paypaltoken: 't&1' })).toBe(
      `${plain}&orderId=o%231&paypalAuthToken=t%261`,
    );
  });
});

describe('a loaded cart', () => {
  it('selects the default card, unless another way to pay is chosen', () => {
    const withPayPal: CheckoutState = {
      ...customer,
      selectedCard: undefined,
      selectedPaymentMethod: 'payPal',
    };
    expect(customer.selectedCard).toBe(amex);
    expect(withCart(withPayPal, cartWith())).toMatchObject({
      selectedCard: undefined,
      selectedPaymentMethod: 'payPal',
    });
    expect(withCart(withPayPal, cartWith(STAVIO))).toMatchObject({
      selectedCard: amex,
      selectedPaymentMethod: undefined,
    });
  });

  it('drops a card and an address that are gone, and keeps what it does not mention', () => {
    const emptied = cartWith({ card: [visa], address: { shippingAddresses: {} } });
    expect(withCart(customer, emptied)).toMatchObject({
      selectedCard: undefined,
      selectedShippingAddress: undefined,
    });
    const auction = visitOf(true, { cartType: 'auction' });
    const afterCoupon = withCart(auction, cartWith({ card: undefined, address: undefined }));
    expect(afterCoupon).toEqual({ ...auction, cart: expect.anything() });
  });

  it('moves the billing address with the shipping address while the box is ticked', () => {
    const moved = cartWith({ address: { shippingAddresses: cabin, billingAddresses: office } });
    const state = withCart({ ...customer, selectedSameAsShippinAddress: true }, moved);
    expect(billingAddressOf(state)).toBe(cabin);
    expect(billingAddressOf({ ...state, selectedSameAsShippinAddress: false })).toBe(office);
  });

  it('asks only a guest with instalments for an account', () => {
    expect(visitOf(false, {}, cartWith(STAVIO)).isCreateAccount).toBe(true);
    expect(visitOf(false).isCreateAccount).toBe(false);
    expect(visitOf(true, {}, cartWith(STAVIO)).isCreateAccount).toBe(false);
  });
});

test.each<[string, CheckoutState, string[]]>([
  ['a customer', customer, ['creditCard', 'payPal', 'applePay']],
  ['instalments', visitOf(true, {}, cartWith(STAVIO)), ['creditCard']],
  [
    'a guest with a card',
    visitOf(false, {}, cartWith(GIVEN_CARD)),
    ['creditCard', 'payPal', 'applePay'],
  ],
  ['Express PayPal', visitOf(true, { expressPaypal: true }), ['payPal']],
])('the ways to pay for %s', (_case, state, methods) => {
  expect(offeredMethods(state, ['applePay'])).toEqual(methods);
});

test.each<[Partial<CheckoutState>, string | undefined]>([
  [{}, undefined],
  [{ cart: cartWith({ products: null }) }, 'lines'],
  [{ selectedShippingAddress: undefined }, 'shippingAddress'],
  [{ cartBillingAddress: undefined }, 'billingAddress'],
  [{ cartBillingAddress: undefined, selectedSameAsShippinAddress: true }, undefined],
  [{ selectedCard: undefined, selectedPaymentMethod: 'creditCard' }, 'payment'],
  [{ selectedCard: undefined, selectedPaymentMethod: 'googlePay' }, undefined],
])('what an order lacks, case %#', (changes, missing) => {
  expect(missingForOrder({ ...customer, ...changes })).toBe(missing);
});

test.each<[Partial<CheckoutState>, string]>([
  [{}, ''],
  [{ savedGiftMessage: 'Hi', isNarvarSmsOpted: true }, ''],
  [{ cart: cartWith({ products: [{}, {}] }) }, 'items'],
  [{ cart: cartWith({ products: [{ quantity: 2 }] }) }, 'items'],
  [{ cart: cartWith({ orderSummary: { formattedTotalPrice: '$41.00' } }) }, 'total'],
  [{ selectedShippingAddress: cabin }, 'shipping address'],
  [{ selectedShippingAddress: { ...home!, id: 'another id' } }, ''],
  [{ cartBillingAddress: undefined }, 'billing address'],
  [{ selectedCard: undefined, selectedPaymentMethod: 'payPal' }, 'way to pay'],
])('what is another order, case %#', (changes, parts) => {
  expect(changesBetween(customer, { ...customer, ...changes }).join()).toBe(parts);
});

test.each([
  [['a'], ['a'], ''],
  [['a'], ['a', 'a'], 'Your other unpaid win of the same item will be paid too.'],
  [['a', 'b'], ['a'], '1 of the 2 wins you chose can no longer be paid for.'],
])('chosen wins %j in a cart of %j', (chosen, skus, text) => {
  const lines = skus.map((sku) => ({ product: { sku } }) as AuctionCartLine);
  expect(winsText(chosen, lines)).toBe(text);
});

describe('the body of an order', () => {
  const ticked = { selectedSameAsShippinAddress: true, isNarvarSmsOpted: true };
  const bodyOf = (state: CheckoutState, payment: Payment) =>
    JSON.parse(JSON.stringify(placeOrderRequest(state, payment, { signifydFingerprint: 'f' })));
  const extras = { signifydFingerprint: 'f', isNarvarSmsOpted: true };
  const same = { isBillingAddressSame: true };
  const payPal = { orderId: 'o', authToken: 't' };

  test.each<['fpc' | 'auction', Payment, object]>([
    ['fpc', { orderType: 'CREDIT_CARD' }, { paymentMethodId: 'amex', ...extras, ...same }],
    ['auction', { orderType: 'CREDIT_CARD' }, { paymentMethodId: 'amex', ...extras }],
    ['fpc', { orderType: 'GooglePay', c_googlePayToken: 'g' }, { ...extras, ...same }],
    ['fpc', { orderType: 'Express_PayPal', ...payPal }, { ...extras, ...same }],
    ['auction', { orderType: 'PayPal', ...payPal }, same],
  ])('of the %s cart with %j', (cartType, payment, fields) => {
    expect(bodyOf({ ...customer, ...ticked, cartType }, payment)).toEqual({
      cartType: cartType === 'fpc' ? 'Regular' : 'zelvaauction',
      shippingAddressId: 'home',
      billingAddressId: 'home',
      ...payment,
      ...fields,
    });
  });

  it("has a guest's addresses, and a wallet only for a card of this visit", () => {
    const guest = visitOf(false, {}, cartWith(GIVEN_CARD));
    const body = bodyOf(guest, { orderType: 'CREDIT_CARD' });
    expect(body).toMatchObject({
      paymentMethodId: 'given',
      shippingAddress: { address1: 'home Street', countryId: 'CA', shippingAddress: true },
      billingAddress: { address1: 'office Street', country: 'Canada', billingAddress: true },
    });
    expect(body).not.toHaveProperty('wallet');
    expect(body.shippingAddress).not.toHaveProperty('address2');

    const expiry = { month: '04', year: '2040' };
    const card = { type: 'american-express', cardNumber: '3782-8224', cardName: 'A', cvv: '1234' };
    const withCard = { ...guest, newCardRequest: { ...card, ...expiry } };
    expect(bodyOf(withCard, { orderType: 'CREDIT_CARD' }).wallet.cardInfo).toEqual({
      type: 'American-express',
      cardNumber: '37828224',
      name: 'A',
      cvv: '1234',
      expirationMonth: '04',
      expirationYear: '2040',
    });
    expect(bodyOf(withCard, { orderType: 'PayPal' })).not.toHaveProperty('wallet');
  });
});

test('the payment sheets get plain amounts, and no line without one', () => {
  const summary = { totalPrice: '$1,299.5', totalTax: 4.1 };
  expect(applePayRequest(summary)).toMatchObject({
    displayItems: [{ label: 'Tax', value: '4.10' }],
    total: { value: '1299.50' },
  });
  expect(googlePayRequest(summary).transactionInfo.totalPrice).toBe('1299.50');
});
