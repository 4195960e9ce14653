import { useSheet } from '@/components/overlays/useSheet';
import type { AddressType } from '@/features/addresses/addressRules';
import { showSnackbar } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import { AddNewAddressAction, AddressListAPIAction } from '@/state/actions/addresses';
import { useRequest } from '@/state/useRequest';
import { changesBetween } from '../orderChanges';
import type { Checkout } from '../useCheckout';

const NOT_CHOSEN = 'The new address is saved, but not chosen for this order.';

/** Adding an address and choosing a saved one. The page shows either through the reloaded cart. */
export function useCheckoutAddresses({ state, status, update, change, load }: Checkout) {
  // The sheet shows the reason.
  const addition = useRequest(AddNewAddressAction, { showsFailure: true });
  const saved = useRequest(AddressListAPIAction, { showsFailure: true });
  const addressFormSheet = useSheet<AddressType>();
  const savedAddressSheet = useSheet<AddressType>();

  // The cart brings only the defaults, and there may be none.
  useOnFocus(() => void saved.send());

  function hasSaved(type: AddressType) {
    const lists = saved.result?.data?.address;
    const list = type === 'Shipping' ? lists?.shipppingAddreses : lists?.billingAddresses;
    return state.isLogin && Array.isArray(list) && list.length > 0;
  }

  function showChosen(type: AddressType | undefined) {
    if (type === 'Billing') update({ selectedSameAsShippinAddress: false });
    return load();
  }

  function add(address: AddressFormPayload) {
    const type = address.shippingAddress ? 'Shipping' : 'Billing';
    const earlier = address.shippingAddress
      ? state.selectedShippingAddress
      : state.cartBillingAddress;
    return change({
      id: type,
      send: () => addition.send(address),
      async onAccepted() {
        await showChosen(type);
        // A customer's order keeps to the defaults, but whoever adds an address here expects it there.
        if (state.isLogin && earlier && !address.defaultAddress) {
          showSnackbar(NOT_CHOSEN, { length: 'long' });
        }
      },
      isMade: (current) =>
        changesBetween(state, current).includes(
          type === 'Shipping' ? 'shipping address' : 'billing address',
        ),
    });
  }

  function onPressAdrressDone() {
    savedAddressSheet.close();
    void showChosen(savedAddressSheet.subject);
  }

  /** A tap in the sheet has changed the default already, with or without "Done". */
  function closeSavedAddresses() {
    savedAddressSheet.close();
    void load();
  }

  return {
    addressFormSheet,
    add,
    /** A customer's first shipping address needs none. */
    needsCode: (type: AddressType) =>
      type === 'Shipping' &&
      state.isLogin &&
      !(status === 'current' && !state.selectedShippingAddress && !hasSaved(type)),
    hasSaved,
    savedAddressSheet,
    onPressAdrressDone,
    closeSavedAddresses,
  };
}
