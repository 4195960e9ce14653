import type { AddressItem } from '@/foundation/records/address';
import { refuse } from '../core/refusal.ts';
import { isCustomer, makeDefault, type Customer, type Shopper } from './customers.ts';

export type AddressKind = 'shipping' | 'billing';

const POSTAL_CODES: Record<string, RegExp> = {
  US: /^\d{5}(-?\d{4})?$/,
  CA: /^[A-Z]\d[A-Z] ?\d[A-Z]\d$/i,
};

/** 422, because the client shows no text of a PUT or DELETE that was answered 400. */
export const addressIn = (list: AddressItem[], id: string) =>
  list.find((address) => address.id === id) ?? refuse('This address no longer exists.', 422);

/** Adds the address, or replaces the one with its id. A guest has one address of each kind. */
export function saveAddress(shopper: Shopper, kind: AddressKind, address: AddressItem) {
  if (!POSTAL_CODES[address.country.isoCode]?.test(address.postalCode.trim())) {
    refuse(`"${address.postalCode}" is not a valid postal code for ${address.country.name}.`);
  }
  if (!isCustomer(shopper)) {
    shopper[`${kind}Address`] = { ...address, isDefault: true };
    return;
  }

  const list = shopper[`${kind}Addresses`];
  const index = list.findIndex(({ id }) => id === address.id);
  const isDefault = address.isDefault || list.length === 0 || list[index]?.isDefault;
  list[index < 0 ? list.length : index] = address;
  if (isDefault) makeDefault(list, address);
}

export function removeAddress(customer: Customer, id: string) {
  const address = addressIn([...customer.shippingAddresses, ...customer.billingAddresses], id);
  if (address.isDefault) refuse('The default address cannot be removed.', 422);
  customer.shippingAddresses = customer.shippingAddresses.filter((other) => other !== address);
  customer.billingAddresses = customer.billingAddresses.filter((other) => other !== address);
}
