import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useSubmission } from '@/features/savedEntries/useSubmission';
import { forgetDraft } from '@/foundation/drafts';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { AddressItem } from '@/foundation/records/address';
import { AddressCodeStep } from './AddressCodeStep';
import { AddressFormSheet } from './AddressFormSheet';
import { countryOf, type AddressFormTexts, type AddressType } from './addressRules';
import { useAddressCode } from './useAddressCode';
import type { AddressFormOptions } from './useAddressForm';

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
  closeBottomSheetPopup,
  onPressAddAddressFormSubmit = savesNothing,
  addressDataList,
}: ShippingAddressBottomSheetProps) {
  return (
    opening && (
      <AddressEntrySheet
        {...opening}
        texts={TEXTS}
        errors="all"
        needsCode={opening.type === 'Shipping' && addressDataList?.length !== 0}
        onSave={onPressAddAddressFormSubmit}
        onClose={closeBottomSheetPopup}
      />
    )
  );
}

const savesNothing = async (): Promise<SaveResult> => ({ isSaved: true });

interface AddressEntrySheetProps
  extends AddressSheetDescriptor, Pick<AddressFormOptions, 'texts' | 'errors'> {
  needsCode: boolean;
  onSave: (payload: AddressFormPayload) => Promise<SaveResult>;
  onClose: () => void;
}

/** Closes once the address is saved. Mount it for one opening. */
export function AddressEntrySheet({
  type,
  itemData,
  needsCode,
  onSave,
  onClose,
  ...form
}: AddressEntrySheetProps) {
  // Not for an edit: its changes would pass unnoticed among the saved texts.
  const draft = itemData ? undefined : `${type} address`;
  const forget = () => draft && forgetDraft(draft);

  async function save(payload: AddressFormPayload) {
    const result = await onSave(payload);
    if (result.isSaved) forget();
    return result;
  }
  const { submission, submit } = useSubmission(save, onClose);
  const code = useAddressCode(submit, needsCode);

  return (
    <>
      <AddressFormSheet
        {...form}
        title={`${itemData?.id ? 'Edit' : 'Add'} ${type} Address`}
        type={type}
        address={itemData}
        country={itemData ? countryOf(itemData) : 'USA'}
        submission={submission}
        onDone={needsCode ? code.confirm : submit}
        draft={draft}
        onBack={onClose}
        onClose={() => {
          forget();
          onClose();
        }}
      />
      <AddressCodeStep code={code} />
    </>
  );
}
