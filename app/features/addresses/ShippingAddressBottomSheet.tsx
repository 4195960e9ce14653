import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem } from '@/foundation/records/address';
import { AddressCodeStep } from './AddressCodeStep';
import { AddressFormSheet } from './AddressFormSheet';
import { countryOf, type AddressFormTexts, type AddressType } from './addressRules';
import { useAddressCode } from './useAddressCode';

/** What the sheet is opened for: with `itemData` an edit, without it a new address. */
export interface AddressSheetDescriptor {
  type: AddressType;
  itemData?: AddressItem;
}

const TEXTS: AddressFormTexts = {
  areaPlaceholder: 'Area Address e.g. APT, STE, BLDG',
  stateMissing: 'Please fill in the field: State',
};

interface ShippingAddressBottomSheetProps {
  /** Nothing while the sheet is closed. */
  openBottomSheetPopup: AddressSheetDescriptor | undefined;
  closeBottomSheetPopup: () => void;
  onPressAddAddressFormSubmit?: (payload: AddressFormPayload) => void;
  /** The saved shipping addresses. Only a list that is known to be empty spares the code. */
  addressDataList?: readonly AddressItem[];
}

/** Adds or edits an address of the account. Keep it mounted: the code step follows its closing. */
export function ShippingAddressBottomSheet({
  openBottomSheetPopup: opening,
  closeBottomSheetPopup,
  onPressAddAddressFormSubmit,
  addressDataList,
}: ShippingAddressBottomSheetProps) {
  const code = useAddressCode((payload) => onPressAddAddressFormSubmit?.(payload));

  function done(payload: AddressFormPayload) {
    closeBottomSheetPopup();
    if (!onPressAddAddressFormSubmit) return;
    if (payload.shippingAddress && addressDataList?.length !== 0) code.confirm(payload);
    else onPressAddAddressFormSubmit(payload);
  }

  if (!opening) return <AddressCodeStep code={code} />;
  const { type, itemData } = opening;
  return (
    <AddressFormSheet
      title={`${itemData ? 'Edit' : 'Add'} ${type} Address`}
      type={type}
      address={itemData}
      country={itemData ? countryOf(itemData) : 'USA'}
      texts={TEXTS}
      errors="all"
      onDone={done}
      onClose={closeBottomSheetPopup}
    />
  );
}
