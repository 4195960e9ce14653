import type { AddressItem } from '@/foundation/records/address';
import type { OrderingDefaults } from '@/foundation/records/fastBuy';
import type { SavedCard } from '@/foundation/records/wallet';
import type { Cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { createCart, type Cart } from './carts.ts';
import type { Article } from './inventory.ts';
import { createPreferences, type Preferences } from './preferences.ts';
import type { ShopState } from './state.ts';
import type { Wish } from './wishlists.ts';

export interface Guest {
  userId: string;
  cart: Cart;
  /** What the guest has told the checkout. */
  email?: string;
  shippingAddress?: AddressItem;
  billingAddress?: AddressItem;
  card?: SavedCard;
}

export interface Person {
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  /** A password or a PIN; none for those who only sign in through another service. */
  password?: string;
  isCanadaResident: boolean;
}

export interface Customer extends Person {
  userId: string;
  customerNo: string;
  /** "Google:1234": who the customer is at the services they have signed in with. */
  externalIds: string[];
  resetToken?: string;
  /** Only customer service can change the name. */
  isNameLocked?: boolean;
  preferences: Preferences;
  shippingAddresses: AddressItem[];
  billingAddresses: AddressItem[];
  cards: SavedCard[];
  storeCredit: Cents;
  wantsFastBuy: boolean;
  wantsAutoPay: boolean;
  cart: Cart;
  /** Its lines are the customer's unpaid wins; `selectedSkus` are those being checked out. */
  auctionCart: Omit<Cart, 'entries'> & { selectedSkus?: string[] };
  savedForLater: { article: Article; quantity: number }[];
  /** Newest first. */
  wishlist: Wish[];
  /** Skus whose return to stock the customer wants to hear of. */
  stockAlerts: Set<string>;
  favouriteAuctionIds: string[];
}

export type Shopper = Guest | Customer;

export const isCustomer = (shopper: Shopper): shopper is Customer => 'customerNo' in shopper;

export const isEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);
export const isPhone = (text: string) => /^\d{10}$/.test(text);
export const isPin = (text: string) => /^\d{4}$/.test(text);
const isPassword = (text: string) =>
  /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)[A-Za-z\d@$!%*#?&]{8,12}$/.test(text);

export function checkNewSecret(secret: string, asPin: boolean) {
  if (asPin && !isPin(secret)) refuse('A PIN must have exactly four digits.');
  if (!asPin && !isPassword(secret)) {
    refuse('A password needs 8 to 12 characters with a capital, a small letter and a digit.');
  }
}

/** By e-mail address or phone number. */
export function findCustomer(shop: ShopState, username: string) {
  const name = username.trim().toLowerCase();
  if (name === '') return undefined;
  return shop.customers.find(({ email, phone }) => email === name || phone === name);
}

export const createGuest = (shop: ShopState, userId: string): Guest => ({
  userId,
  cart: createCart(shop, 'Regular'),
});

export function addCustomer(shop: ShopState, person: Person): Customer {
  const email = person.email.trim().toLowerCase();
  if (!isEmail(email)) refuse('Please enter a valid email address.');
  if (findCustomer(shop, email)) refuse('An account already exists for this email address.');
  if (findCustomer(shop, person.phone)) refuse('An account already exists for this phone number.');

  const customerNo = shop.nextId('customer');
  const customer: Customer = {
    ...person,
    email,
    userId: `user-${customerNo}`,
    customerNo,
    externalIds: [],
    preferences: createPreferences(),
    shippingAddresses: [],
    billingAddresses: [],
    cards: [],
    storeCredit: 0,
    wantsFastBuy: false,
    wantsAutoPay: false,
    cart: createCart(shop, 'Regular'),
    auctionCart: createCart(shop, 'zelvaauction'),
    savedForLater: [],
    wishlist: [],
    stockAlerts: new Set(),
    favouriteAuctionIds: [],
  };
  shop.customers.push(customer);
  return customer;
}

export const defaultOf = <Entry extends { isDefault: boolean }>(entries: Entry[]) =>
  entries.find((entry) => entry.isDefault);

export function makeDefault<Entry extends { isDefault: boolean }>(entries: Entry[], chosen: Entry) {
  for (const entry of entries) entry.isDefault = entry === chosen;
}

export const orderingDefaults = (customer: Customer): OrderingDefaults => ({
  isShippingAddressSelected: Boolean(defaultOf(customer.shippingAddresses)),
  isBillingAddressSelected: Boolean(defaultOf(customer.billingAddresses)),
  isPaymentMethodSelected: Boolean(defaultOf(customer.cards)),
});

export const canOrderAtOnce = (customer: Customer) =>
  Object.values(orderingDefaults(customer)).every(Boolean);

/** Fast Buy and Auto Pay order without a checkout, so they need every default. */
export function setSwitch(customer: Customer, name: 'wantsFastBuy' | 'wantsAutoPay', on: boolean) {
  if (on && !canOrderAtOnce(customer)) {
    refuse('Please add a shipping address, a billing address and a card first.');
  }
  customer[name] = on;
}

/** "Olivia B.", as others see a customer. */
export const displayName = ({ firstName, lastName }: Person) =>
  lastName ? `${firstName} ${lastName[0]}.` : firstName;
