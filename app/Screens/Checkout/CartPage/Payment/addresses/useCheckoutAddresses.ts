import { useSheet } from '@/components/overlays/useSheet';
import type { AddressType } from '@/features/addresses/addressRules';
import { useAddressCode } from '@/features/addresses/useAddressCode';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import { AddNewAddressAction } from '@/state/actions/addresses';
import { useAppDispatch } from '@/state/hooks';
import type { Checkout } from '../useCheckout';

/** Adding an address and choosing a saved one. The page shows either through the reloaded cart. */
export function useCheckoutAddresses({ state, status, update, change, load }: Checkout) {
  const dispatch = useAppDispatch();
  const addressFormSheet = useSheet<AddressType>();
  const savedAddressSheet = useSheet<AddressType>();

  function showChosen(type: AddressType | undefined) {
    if (type === 'Billing') update({ selectedSameAsShippinAddress: false });
    return load();
  }

  function add(address: AddressFormPayload) {
    const type = address.shippingAddress ? 'Shipping' : 'Billing';
    change({
      id: type,
      send: () => dispatch(AddNewAddressAction(address)),
      onAccepted: () => showChosen(type),
    });
  }
  const code = useAddressCode(add);

  function submitForm(address: AddressFormPayload) {
    addressFormSheet.close();
    const isFirst = status === 'current' && !state.selectedShippingAddress;
    if (address.shippingAddress && state.isLogin && !isFirst) code.confirm(address);
    else add(address);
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
    submitForm,
    code,
    savedAddressSheet,
    onPressAdrressDone,
    closeSavedAddresses,
  };
}
