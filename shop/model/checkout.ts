/*
 * Turns a cart or a customer's selected wins into an order. `checkOut` gathers the lines, runs its
 * checks, opens an account if one is wanted, places the order and then clears away what was paid
 * for. The same steps serve guests, customers and auction winners; they differ in where the lines
 * come from and which checks apply.
 */
import type { AddressItem } from '@/foundation/records/address';
import type { CartType } from '@/foundation/records/cart';
import { refuse } from '../core/refusal.ts';
import { createCart } from './carts.ts';
import {
  addCustomer,
  checkNewSecret,
  isCustomer,
  type Customer,
  type Person,
  type Shopper,
} from './customers.ts';
import { shortageOf } from './inventory.ts';
import { placeOrder, type Settlement } from './orders.ts';
import type { PayPalOrder } from './payPal.ts';
import { totalsOf, type Line } from './pricing.ts';
import type { ShopState } from './state.ts';
import { lineOfWin, selectedWins } from './wins.ts';

export interface Checkout extends Pick<Settlement, 'paymentType' | 'card'> {
  cartType: CartType;
  shippingAddress: AddressItem;
  billingAddress: AddressItem;
  payPalOrder?: PayPalOrder;
  /** A guest who wants an account. */
  newAccount?: Person;
}

/**
 * Looks at each line by itself, which is enough because a cart keeps one entry for each article.
 */
function checkStock(shop: ShopState, lines: Line[]) {
  for (const { article, quantity } of lines) {
    const shortage = shortageOf(shop, article, quantity);
    if (shortage) refuse(`${article.unit.name}: ${shortage}`);
  }
}

/** The new customer keeps the addresses and the card of the first order. */
function openAccount(shop: ShopState, person: Person, checkout: Checkout) {
  // Comes before `addCustomer`, which stores the customer, so an unsuitable password leaves no
  // account behind.
  checkNewSecret(person.password ?? '', false);
  const customer = addCustomer(shop, person);
  // Each call makes a copy with its own id, so the shipping and billing address can later change
  // independently, even if the same address was given for both.
  const saved = (address: AddressItem) => ({
    ...address,
    id: shop.nextId('address'),
    isDefault: true,
  });
  customer.shippingAddresses = [saved(checkout.shippingAddress)];
  customer.billingAddresses = [saved(checkout.billingAddress)];
  customer.cards = checkout.card ? [{ ...checkout.card, isDefault: true }] : [];
  return customer;
}

/** Refuses before it changes anything. Returns the order, and the account if one was opened. */
export function checkOut(shop: ShopState, shopper: Shopper, checkout: Checkout) {
  const { cartType, shippingAddress, paymentType, card, payPalOrder, newAccount } = checkout;
  // A guest who asks for the auction cart is refused here, so from now on `winner` also tells
  // which kind of checkout this is.
  const winner = cartType === 'zelvaauction' ? asWinner(shopper) : undefined;
  const wins = winner ? selectedWins(shop, winner) : [];
  const cart = winner?.auctionCart ?? shopper.cart;
  const lines = winner ? wins.map(lineOfWin) : shopper.cart.entries;

  if (lines.length === 0) refuse('Your cart is empty.');
  // Wins are not measured against the stock; only the lines of a regular cart are.
  if (!winner) checkStock(shop, lines);
  if (lines.some((line) => line.inInstalments)) {
    if (!card) refuse('Stavio can only be paid by card.');
    if (!isCustomer(shopper) && !newAccount) refuse('A Stavio order needs an account.');
  }
  const { total } = totalsOf(lines, cart);
  // Store credit can pay for all of it.
  if (paymentType === 'CreditCard' && !card && total > 0) refuse('Please choose a card.');
  // PayPal approved a fixed amount, so a cart that has changed since then has to be approved
  // again.
  if (payPalOrder && payPalOrder.amount !== total) {
    refuse('Your total has changed since you approved it at PayPal.');
  }

  // The last step that may refuse for the customer's details, such as an email address already in
  // use; it does so before storing the account.
  const account = newAccount && openAccount(shop, newAccount, checkout);
  const settlement = { shippingAddress, paymentType, card, giftMessage: cart.giftMessage };
  // A newly opened account owns the order, not the guest who placed it.
  const order = placeOrder(shop, account ?? shopper, lines, cart, settlement);

  if (payPalOrder) payPalOrder.isCaptured = true;
  // Marks the wins as ordered, so that they no longer count as unpaid.
  for (const win of wins) win.status = 'Order Created';
  // The old cart is replaced, not emptied, so the lines handed to the order are not touched.
  if (winner) winner.auctionCart = { ...createCart(shop, cartType), selectedSkus: [] };
  else shopper.cart = createCart(shop, cartType);
  // A guest's card is good for one order.
  if (!isCustomer(shopper)) shopper.card = undefined;
  return { order, account };
}

const asWinner = (shopper: Shopper): Customer =>
  isCustomer(shopper) ? shopper : refuse('Please sign in to pay for your auctions.', 403);
