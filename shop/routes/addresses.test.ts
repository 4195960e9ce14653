/*
 * Checks the address book, the one-time codes and the address search through requests. Stored
 * shipping addresses are read back through the shop's control, so the assertions see the state
 * itself and not only what a response claims. The customer "complete" starts with two shipping
 * addresses, of which the first is the default, and the expected lists build on that.
 */
import type { AddressLists, AddressSearchResult } from '@/foundation/records/address';
import type { CartData } from '@/foundation/records/cart';
import type { Shop } from '../createShop.ts';
import { stillShop, visit } from '../testing/visit.ts';

/**
 * A complete, valid payload that tests spread and override. Exactly one of shippingAddress and
 * billingAddress must be true, or the request is refused before the address is read.
 */
const ADDRESS = {
  firstName: 'Ada',
  lastName: 'Stone',
  address1: '27 Elm Street',
  city: 'Boulder',
  state: 'CO',
  postcode: '80302',
  country: 'USA',
  countryId: 'US',
  shippingAddress: true,
  billingAddress: false,
  defaultAddress: false,
};

let shop: Shop;
beforeEach(() => {
  shop = stillShop();
});

/**
 * This reads the customer "complete" whichever visitor sent the request, which lets a test see
 * whether someone else changed that list.
 */
const shipping = () => shop.control.customer({ customer: 'complete' }).shippingAddresses;
const defaults = () => shipping().map(({ isDefault }) => isDefault);

it('keeps exactly one default through adds, edits and choices', async () => {
  const customer = visit(shop, 'complete');
  const addressId = shipping()[0]?.id;

  await customer.post('address', ADDRESS);
  // The edit sends defaultAddress false for the current default, which nevertheless stays the
  // default. The payload has no address2, hence the null in line2.
  await customer.put('address', { ...ADDRESS, addressId });
  expect(defaults()).toEqual([true, false, false]);
  expect(shipping()[0]).toMatchObject({ id: addressId, town: 'Boulder', line2: null });

  // An empty addressId makes the PUT add a fourth address instead of editing one, and the default
  // moves to it.
  await customer.put('address', { ...ADDRESS, addressId: '', defaultAddress: true });
  expect(defaults()).toEqual([false, false, false, true]);

  const { data } = await customer.put<AddressLists>('address/default', { ...ADDRESS, addressId });
  expect(defaults()).toEqual([true, false, false, false]);
  // Only the list that was changed comes back, under the key as the record type spells it.
  expect(Object.keys(data.address)).toEqual(['shipppingAddreses']);
});

it("refuses a wrong postal code, another's address and the removal of a default", async () => {
  const [customer, other] = [visit(shop, 'complete'), visit(shop, 'pin')];
  const [first, second] = shipping().map(({ id }) => id);

  // The statuses below follow the order of these requests: a postal code that doesn't fit the
  // country, removal of the default, then a removal and an edit by a customer who doesn't own the
  // address.
  const responses = await Promise.all([
    customer.post('address', { ...ADDRESS, postcode: 'M5H 2N2' }),
    customer.delete('address', { addressId: first }),
    other.delete('address', { addressId: second }),
    other.put('address', { ...ADDRESS, addressId: second }),
  ]);

  expect(responses.map(({ status }) => status)).toEqual([400, 422, 422, 422]);
  expect(shipping().map(({ town }) => town)).toEqual(['Austin', 'Sarasota']);
});

// A guest has no address book, so the address can be seen only through the cart.
it("puts a guest's address into the cart, and lists none", async () => {
  const guest = visit(shop);
  await guest.post('address', ADDRESS);

  expect((await guest.get<AddressLists>('address')).data.address.shipppingAddreses).toEqual([]);
  const cart = await guest.get<CartData>('cart?cartType=Regular&getAddress=true&getCards=true');
  expect(cart.data.selectedBasketAddresses?.shippingAddress).toMatchObject({ town: 'Boulder' });
});

it('accepts only the newest code, and then trusts the session for a while', async () => {
  const customer = visit(shop, 'complete');
  // The code is cut from the end of the message, which must therefore close with its six
  // characters.
  const newCode = async () => (await customer.get('mfa/request')).message?.slice(-6);
  // The array awaits its entries in turn, so the first code is already replaced when the second
  // arrives.
  const [old, code] = [await newCode(), await newCode()];

  expect((await customer.post('mfa/verify', { code: old })).status).toBe(400);
  expect((await customer.post('mfa/verify', { code })).message).toBe('OTP verified successfully.');
  expect((await customer.get('mfa/request')).data).toEqual({ isAuthenticated: true });
  // After these 600 seconds the earlier verification must no longer count.
  shop.control.advanceClock({ seconds: 600 });
  expect((await customer.get('mfa/request')).data).toEqual({ isAuthenticated: false });
});

it('suggests streets of the country, and formats a suggestion', async () => {
  const key = shop.state.settings.addressValidationKey;
  // The search takes its token from the query, the format call further down from a header. Both
  // paths lie outside /api/v1, so the requests are injected directly.
  const search = (token: string) =>
    shop.api.inject({
      method: 'POST',
      url: `/address/search/v1?Auth-Token=${token}`,
      payload: { country_iso: 'CAN', components: { unspecified: ['7 que'] }, max_suggestions: 5 },
    });
  expect((await search('wrong')).statusCode).toBe(401);

  // "7 que" splits into house 7 and the words "que", which match the first Canadian street. Its
  // key is CAN-0-7, and formatting that gives number 7 on Queen Street West, not the 100 listed in
  // the table.
  const [found] = (await search(key)).json<AddressSearchResult>().result.suggestions;
  const url = `/address/format/v1/${found?.global_address_key}`;
  const formatted = await shop.api.inject({ url, headers: { 'Auth-Token': key } });
  expect(formatted.json().result.address).toMatchObject({
    address_line_1: '7 Queen Street West',
    postal_code: 'M5H 2N2',
  });
});
