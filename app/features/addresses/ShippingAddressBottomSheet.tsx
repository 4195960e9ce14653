import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useSubmission } from '@/features/savedEntries/useSubmission';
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
  onPressAddAddressFormSubmit?: (payload: AddressFormPayload) => Promise<SaveResult>;
  /** The saved shipping addresses. Only a list that is known to be empty spares the code. */
  addressDataList?: readonly AddressItem[];
}

/** Adds or edits an address of the account. */
export function ShippingAddressBottomSheet({
  openBottomSheetPopup: opening,
  ...props
}: ShippingAddressBottomSheetProps) {
  return opening && <OpenSheet opening={opening} {...props} />;
}

const savesNothing = async (): Promise<SaveResult> => ({ isSaved: true });

function OpenSheet({
  opening: { type, itemData },
  closeBottomSheetPopup,
  onPressAddAddressFormSubmit = savesNothing,
  addressDataList,
}: Omit<ShippingAddressBottomSheetProps, 'openBottomSheetPopup'> & {
  opening: AddressSheetDescriptor;
}) {
  const { submission, submit } = useSubmission(onPressAddAddressFormSubmit, closeBottomSheetPopup);
  const code = useAddressCode(submit);
  const needsCode = type === 'Shipping' && addressDataList?.length !== 0;

  return (
    <>
      <AddressFormSheet
        title={`${itemData ? 'Edit' : 'Add'} ${type} Address`}
        type={type}
        address={itemData}
        country={itemData ? countryOf(itemData) : 'USA'}
        texts={TEXTS}
        errors="all"
        {...submission}
        onDone={needsCode ? code.confirm : submit}
        onClose={closeBottomSheetPopup}
      />
      <AddressCodeStep code={code} />
    </>
  );
}
