/*
 * Serves the address book and the one-time codes of a session. kindOf decides from the body which
 * of a shopper's two lists is meant, readAddress turns the body into the stored form, and save
 * joins the two. A new address is accepted from any shopper, while editing, removing, choosing a
 * default and the codes need a signed-in customer.
 */
import type {
  AddressItem,
  AddressLists,
  AddressPayload,
  DefaultAddressData,
  DefaultAddressRequest,
  DeleteAddressRequest,
  OneTimeCodeData,
  VerifyCodeRequest,
} from '@/foundation/records/address';
import { refuse } from '../core/refusal.ts';
import { fieldsOf } from '../http/fields.ts';
import { signedIn, type RouteResponse, type Routes } from '../http/router.ts';
import { addressIn, removeAddress, saveAddress, type AddressKind } from '../model/addresses.ts';
import { isCustomer, makeDefault, type Shopper } from '../model/customers.ts';
import { isVerified, sendCode, verifyCode } from '../model/oneTimeCodes.ts';

/**
 * A guest gets two empty lists instead of a refusal. The key with three p's belongs to the
 * response format, so clients depend on that spelling.
 */
const listsOf = (shopper: Shopper): AddressLists => ({
  address: {
    shipppingAddreses: isCustomer(shopper) ? shopper.shippingAddresses : [],
    billingAddresses: isCustomer(shopper) ? shopper.billingAddresses : [],
  },
});

/**
 * Equal flags mean that both or neither were set. Either way the list would be ambiguous, so the
 * request is refused.
 */
function kindOf(body: unknown): AddressKind {
  const fields = fieldsOf<DefaultAddressRequest>(body);
  const isShipping = fields.optionalFlag('shippingAddress');
  if (isShipping === fields.optionalFlag('billingAddress')) {
    refuse('An address is either for shipping or for billing.');
  }
  return isShipping ? 'shipping' : 'billing';
}

/** The address that an `AddressPayload` describes. */
function readAddress(body: unknown, id: string): AddressItem {
  // An empty second line is stored as null. State and country code are each written twice, at the
  // top level or in country and again in region, and must stay in step.
  const fields = fieldsOf<AddressPayload>(body);
  return {
    id,
    firstName: fields.text('firstName'),
    lastName: fields.text('lastName'),
    line1: fields.text('address1'),
    line2: fields.optionalText('address2') || null,
    town: fields.text('city'),
    state: fields.text('state'),
    postalCode: fields.text('postcode'),
    phone: fields.optionalText('phone'),
    isDefault: fields.optionalFlag('defaultAddress'),
    country: { name: fields.text('country'), isoCode: fields.text('countryId') },
    region: { countryISO: fields.text('countryId'), isocode: fields.text('state') },
  };
}

export const addressRoutes: Routes = (shop, on) => {
  // The default value is evaluated only when no id is passed, so an edit doesn't draw a new one.
  // For an addition it runs before the body is checked.
  function save(shopper: Shopper, body: unknown, id = shop.nextId('address')) {
    saveAddress(shopper, kindOf(body), readAddress(body, id));
    return { data: listsOf(shopper) };
  }

  on.shopper('GET /api/v1/address', ({ shopper }) => ({ data: listsOf(shopper) }));

  on.shopper('POST /api/v1/address', ({ shopper, body }) => save(shopper, body));

  on.shopper('PUT /api/v1/address', ({ shopper, body }) => {
    const id = fieldsOf<AddressPayload>(body).optionalText('addressId');
    // This test has to come before signedIn, so that a shopper without an account can also use PUT
    // to add an address.
    if (id === '') return save(shopper, body);
    // The id is looked up only in the signed-in customer's own list of the kind the body names. An
    // id from another customer, or from the other list, is not found there.
    return save(shopper, body, addressIn(signedIn(shopper)[`${kindOf(body)}Addresses`], id).id);
  });

  on.customer(
    'DELETE /api/v1/address',
    ({ customer, body }) => {
      removeAddress(customer, fieldsOf<DeleteAddressRequest>(body).id('addressId'));
      return { data: listsOf(customer) };
    },
    { withoutApiKey: true },
  );

  on.customer(
    'PUT /api/v1/address/default',
    ({ customer, body }): RouteResponse<DefaultAddressData> => {
      const kind = kindOf(body);
      // The same array is changed and then returned, so the response shows the new default only
      // because makeDefault works in place.
      const list = customer[`${kind}Addresses`];
      makeDefault(list, addressIn(list, fieldsOf<DefaultAddressRequest>(body).id('addressId')));
      return {
        data: {
          address: kind === 'shipping' ? { shipppingAddreses: list } : { billingAddresses: list },
        },
      };
    },
  );

  on.customer(
    'GET /api/v1/mfa/request',
    ({ session, customer }): RouteResponse<OneTimeCodeData> => {
      // The test comes first so that a session which is still verified isn't sent another code.
      if (isVerified(shop, session)) return { data: { isAuthenticated: true } };
      // No mail leaves this machine, so the message gives the code away.
      const message = `We have sent you a code: ${sendCode(shop, session, customer)}`;
      return { data: { isAuthenticated: false }, message };
    },
  );

  on.customer('POST /api/v1/mfa/verify', ({ session, body }) => {
    // A wrong code must leave through a refusal inside verifyCode, because the success message
    // follows without any further test.
    verifyCode(shop, session, fieldsOf<VerifyCodeRequest>(body).text('code'));
    return { data: {}, message: 'OTP verified successfully.' };
  });
};
