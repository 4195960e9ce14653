/*
 * Shows the saved shipping and billing addresses, with one bottom sheet for both adding and
 * editing. The address book hook supplies the lists, the busy flags and the save call, while the
 * sheet hook holds what is being edited. Opening the sheet with an item edits it, and opening it
 * with a type alone starts a new address. What was opened passes through the book before it
 * reaches the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { AddEntryButton } from '@/components/choices/SavedEntryCard';
import { Block } from '@/components/content/Block';
import { FailedState } from '@/components/content/EmptyState';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { usePageView } from '@/components/personalisation/usePageView';
import { AddressList } from '@/features/addresses/AddressList';
import {
  ShippingAddressBottomSheet,
  type AddressSheetDescriptor,
} from '@/features/addresses/ShippingAddressBottomSheet';
import { useAddressBook } from '@/features/addresses/useAddressBook';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';

/**
 * Shipping has to stay first: the page shows the first type alone while it waits, and it is the
 * shipping list that it waits for.
 */
const TYPES = ['Shipping', 'Billing'] as const;

export function AddressBookPage() {
  const { goBack } = useNavigate();
  const book = useAddressBook();
  const sheet = useSheet<AddressSheetDescriptor>();
  usePageView('/addressbook');

  // What follows a list waits for it, and so never moves.
  const isSettled = book.failed || book.addresses('Shipping') !== undefined;
  // While shipping loads, one block shows without its add button. After a failure both blocks show
  // with their add buttons but without lists, under the retry notice.
  const types = isSettled ? TYPES : TYPES.slice(0, 1);

  return (
    <Screen
      scroll
      narrow
      header={<ProductHeaderWidget title="Address Book" isHomeApi={false} onPressBack={goBack} />}
    >
      {book.failed && <FailedState onRetry={book.reload} />}
      <View style={styles.sections}>
        {types.map((type) => (
          <Block key={type} title={`${type} Address`}>
            {!book.failed && (
              <AddressList
                book={book}
                type={type}
                onEdit={(itemData) => sheet.open({ type, itemData })}
              />
            )}
            {isSettled && (
              <AddEntryButton
                title="Add New Address"
                label={`Add New Address, ${type}`}
                adding={book.adding === type}
                busy={book.busy}
                onPress={() => sheet.open({ type })}
              />
            )}
          </Block>
        ))}
      </View>
      <ShippingAddressBottomSheet
        openBottomSheetPopup={book.current(sheet.subject)}
        addressDataList={book.knownShipping}
        closeBottomSheetPopup={sheet.close}
        onPressAddAddressFormSubmit={book.save}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ sections: { gap: space.xl } });
