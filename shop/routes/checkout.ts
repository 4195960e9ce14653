/*
 * Saves gift messages and turns an order request into a checkout. Small readers each take one part
 * of the body, the cart type, addresses, payment and new account, and refuse what does not fit;
 * checkOut then gets the combined result. The readers rely on refuse not returning, so the code
 * after it can count on a valid value. Guests and signed-in customers share the routes but differ
 * in where addresses and cards are looked up.
 */
import type { AddressItem } from '@/foundation/records/address';
import type { CartType } from '@/foundation/records/cart';
import type {
  GiftMessageRequest,
  PlacedOrder,
  PlaceOrderRequest,
} from '@/foundation/records/checkout';
import type { RegisterRequest } from '@/foundation/records/session';
import { refuse } from '../core/refusal.ts';
import { fieldsOf } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { checkOut, type Checkout } from '../model/checkout.ts';
import { isCustomer, type Person, type Shopper } from '../model/customers.ts';
import { openPayPalOrder } from '../model/payPal.ts';
import { loginData, startSession } from '../model/sessions.ts';
import type { ShopState } from '../model/state.ts';
import { placedOrder } from '../responses/carts.ts';

const LONGEST_GIFT_MESSAGE = 135;

type OrderFields = ReturnType<typeof fieldsOf<PlaceOrderRequest>>;

function readCartType(fields: OrderFields): CartType {
  const type = fields.text('cartType');
  return type === 'Regular' || type === 'zelvaauction' ? type : refuse('There is no such cart.');
}

/** A guest's are those of the basket, whatever copies the request carries. */
function readAddresses(shopper: Shopper, fields: OrderFields) {
  // An id that is missing or belongs to nobody's list here gives undefined, which becomes a
  // refusal further down.
  const named = (list: AddressItem[], field: 'shippingAddressId' | 'billingAddressId') =>
    list.find(({ id }) => id === fields.optionalText(field));
  // A customer may also bill to one of the shipping addresses, so both lists are searched for the
  // billing id.
  const [shipping, billing] = isCustomer(shopper)
    ? [
        named(shopper.shippingAddresses, 'shippingAddressId'),
        named([...shopper.billingAddresses, ...shopper.shippingAddresses], 'billingAddressId'),
      ]
    : [shopper.shippingAddress, shopper.billingAddress];
  // Shipping is settled first, so with isBillingAddressSame the billing address is sure to exist,
  // whatever billing id came along.
  return {
    shippingAddress: shipping ?? refuse('Please choose a shipping address.'),
    billingAddress:
      (fields.optionalFlag('isBillingAddressSame') ? shipping : billing) ??
      refuse('Please choose a billing address.'),
  };
}

/**
 * Maps the request's order type to the shop's payment type and adds what that type needs. PayPal
 * and its express form end up the same.
 */
function readPayment(
  shop: ShopState,
  shopper: Shopper,
  fields: OrderFields,
): Pick<Checkout, 'paymentType' | 'card' | 'payPalOrder'> {
  switch (fields.text('orderType')) {
    case 'CREDIT_CARD': {
      const cards = isCustomer(shopper) ? shopper.cards : [shopper.card];
      // A guest has one card at most, wrapped in a list so that both kinds of shopper are searched
      // alike. Without a match the card stays undefined and is passed on that way.
      const card = cards.find((each) => each?.tokenId === fields.optionalText('paymentMethodId'));
      return { paymentType: 'CreditCard', card };
    }
    case 'DW_APPLE_PAY':
      // Called only so that a missing field is refused; the values themselves are not kept.
      (['data', 'signature', 'version'] as const).forEach(fields.text);
      return { paymentType: 'ApplePay' };
    case 'GooglePay':
      fields.text('c_googlePayToken');
      return { paymentType: 'GooglePay' };
    case 'PayPal':
    case 'Express_PayPal': {
      const payPalOrder = openPayPalOrder(shop, fields.text('orderId'), fields.text('authToken'));
      return { paymentType: 'PayPal', payPalOrder };
    }
    default:
      return refuse('This way to pay is not offered.');
  }
}

/**
 * Gives undefined unless an account is asked for. The registration is a nested object, so it gets
 * a field reader of its own.
 */
function readNewAccount(shopper: Shopper, order: OrderFields): Person | undefined {
  if (!order.optionalFlag('createAccount')) return undefined;
  if (isCustomer(shopper)) refuse('You are signed in already.');
  const fields = fieldsOf<RegisterRequest>(order.raw('register'));
  return {
    firstName: fields.text('firstName'),
    lastName: fields.text('lastName'),
    email: fields.text('email'),
    phone: '',
    password: fields.text('password'),
    isCanadaResident: fields.optionalFlag('isCanadaResident'),
  };
}

export const checkoutRoutes: Routes = (shop, on) => {
  on.shopper('POST /api/v1/cart/saveGiftMessage', ({ body, shopper }) => {
    const fields = fieldsOf<GiftMessageRequest>(body);
    const carts = isCustomer(shopper) ? [shopper.cart, shopper.auctionCart] : [shopper.cart];
    // An absent or empty code means the regular cart. A guest has no auction cart, so another code
    // is refused for them.
    const code = fields.optionalText('cartCode') || shopper.cart.code;
    const cart = carts.find((each) => each.code === code) ?? refuse('There is no such cart.');
    // Without isGift the message becomes undefined, and storing that removes an earlier one. A
    // text of 135 characters still passes, 136 does not.
    const message = fields.flag('isGift') ? fields.text('giftMessage') : undefined;
    if (message && message.length > LONGEST_GIFT_MESSAGE) refuse('This message is too long.');
    cart.giftMessage = message;
    return { data: {}, message: `Your gift message is ${message ? 'saved' : 'removed'}.` };
  });

  on.shopper('POST /api/v1/placeorder', ({ body, shopper }): RouteResponse<PlacedOrder> => {
    const fields = fieldsOf<PlaceOrderRequest>(body);
    if (!isCustomer(shopper) && !shopper.email) refuse('Please enter your email address first.');
    // The arguments are read from top to bottom before checkOut runs, so a refusal in one of them
    // comes before any order is placed, and the first problem found decides the message.
    const { order, account } = checkOut(shop, shopper, {
      cartType: readCartType(fields),
      ...readAddresses(shopper, fields),
      ...readPayment(shop, shopper, fields),
      newAccount: readNewAccount(shopper, fields),
    });
    // The session starts only after the checkout has succeeded and returned an account; otherwise
    // user stays undefined.
    const user = account && loginData(shop, startSession(shop, account));
    return { data: { ...placedOrder(order), user }, message: 'Your order has been placed.' };
  });
};
