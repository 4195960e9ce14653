/*
 * Opens the starting accounts and turns short tuples into full address and card records. Each
 * account goes through openAccount, which adds the customer first, because the records copy the
 * customer's name, phone and country. Ids come from the shop's counters, so the order in which
 * accounts are opened decides which ids they get.
 */
import type { AddressItem } from '@/foundation/records/address';
import type { CardTypeCode, SavedCard } from '@/foundation/records/wallet';
import { cents } from '../core/money.ts';
import { addCustomer, type Customer } from '../model/customers.ts';
import type { ShopState } from '../model/state.ts';
import { ACCOUNTS, type AccountName } from './accounts.ts';

/**
 * addressOf unpacks this by position; a place without a second line needs null there to keep the
 * town in its slot.
 */
type Place = [line1: string, line2: string | null, town: string, state: string, postalCode: string];
type Card = [brand: CardTypeCode, lastDigits: string];

/**
 * The Record asks for an account under every AccountName, so a new name does not compile until
 * seedCustomers returns it.
 */
export type SeededCustomers = Record<AccountName, Customer>;

function addressOf(shop: ShopState, customer: Customer, place: Place, index: number): AddressItem {
  const [line1, line2, town, state, postalCode] = place;
  const { firstName, lastName, phone, isCanadaResident } = customer;
  // The country comes from the customer, not from the place, so the state and postal code of a
  // place must suit the customer's residence.
  const country = isCanadaResident
    ? { name: 'Canada', isoCode: 'CA' }
    : { name: 'USA', isoCode: 'US' };
  return {
    id: shop.nextId('address'),
    firstName,
    lastName,
    line1,
    line2,
    town,
    state,
    postalCode,
    phone,
    isDefault: index === 0,
    country,
    region: { countryISO: country.isoCode, isocode: state },
  };
}

function cardOf(shop: ShopState, customer: Customer, card: Card, index: number): SavedCard {
  const [cardTypeCode, lastDigits] = card;
  // One id is drawn and reused, which ties the card, payment and token ids together. The expiry
  // year is three years after the shop clock's, so a shop opened in 2027 gets cards that run to
  // 04/2030.
  const id = shop.nextId('card');
  return {
    cardId: id,
    paymentId: `payment-${id}`,
    tokenId: `token-${id}`,
    cardTypeCode,
    cardNumber: `************${lastDigits}`,
    nameOnCard: `${customer.firstName} ${customer.lastName}`,
    expiryMonth: '04',
    expiryYear: `${new Date(shop.clock.now()).getUTCFullYear() + 3}`,
    isDefault: index === 0,
  };
}

/** The first place and the first card are the defaults; bills go to the first place. */
function openAccount(shop: ShopState, name: AccountName, places: Place[], cards: Card[]) {
  const customer = addCustomer(shop, ACCOUNTS[name]);
  const address = (place: Place, index: number) => addressOf(shop, customer, place, index);
  customer.shippingAddresses = places.map(address);
  // Mapping the place again gives the billing address a record and id of its own: two places draw
  // three address ids. The slice also copes with an account that has no places, leaving the list
  // empty.
  customer.billingAddresses = places.slice(0, 1).map(address);
  customer.cards = cards.map((card, index) => cardOf(shop, customer, card, index));
  return customer;
}

export function seedCustomers(shop: ShopState): SeededCustomers {
  const complete = openAccount(
    shop,
    'complete',
    [
      ['1804 Juniper Hollow Lane', null, 'Austin', 'TX', '78704'],
      ['52 Harbor View Drive', 'Apt 7', 'Sarasota', 'FL', '34236'],
    ],
    [
      ['Visa', '4242'],
      ['Master Card', '4444'],
    ],
  );
  complete.storeCredit = cents(25);
  complete.wantsFastBuy = true;
  complete.preferences.birthday = '1984-06-14';
  complete.preferences.provider = 'bluebonnet';

  const canadian = openAccount(
    shop,
    'canadian',
    [['218 Maple Crescent', null, 'Toronto', 'ON', 'M4W 1A8']],
    [['Visa', '1881']],
  );
  canadian.isNameLocked = true;

  return {
    complete,
    empty: openAccount(shop, 'empty', [], []),
    pin: openAccount(
      shop,
      'pin',
      [['960 Pecan Grove Road', null, 'Round Rock', 'TX', '78664']],
      [['Discover', '1117']],
    ),
    canadian,
    fullCart: openAccount(
      shop,
      'fullCart',
      [['77 Aspen Court', 'Unit 3', 'Denver', 'CO', '80206']],
      [['Amex', '0005']],
    ),
  };
}
