import type { ReactNode } from 'react';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { AddEntryButton } from '@/components/choices/SavedEntryCard';
import { FailedState } from '@/components/content/EmptyState';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { AddressList } from '@/features/addresses/AddressList';
import type { AddressType } from '@/features/addresses/addressRules';
import {
  ShippingAddressBottomSheet,
  type AddressSheetDescriptor,
} from '@/features/addresses/ShippingAddressBottomSheet';
import { useAddressBook } from '@/features/addresses/useAddressBook';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { PurchaseFeature } from '../purchaseFeatures';
import { BillingAddressTitle } from './BillingAddressTitle';
import { BottomButtonGroup } from './BottomButtonGroup';

const STEPS = {
  Shipping: { help: 'shippingAddress', next: 'billing', nextTitle: 'Billing Details' },
  Billing: { help: 'billingAddress', next: 'payment', nextTitle: 'Payment Method' },
} as const;

interface AddressDetailsProps {
  feature: PurchaseFeature;
  type: AddressType;
  /** Shown under the addresses. */
  children?: ReactNode;
}

/** The account's addresses of one kind, as a step in setting up a feature. */
export function AddressDetailsPage({ feature, type, children }: AddressDetailsProps) {
  const { goBack, navigate } = useNavigate();
  const book = useAddressBook();
  const sheet = useSheet<AddressSheetDescriptor>();
  const { help, next, nextTitle } = STEPS[type];
  const addresses = book.addresses(type);

  return (
    <Screen
      scroll
      narrow
      header={
        <ProductHeaderWidget
          title={`${type} Details`}
          isHomeApi={feature.isHomeApi}
          onPressBack={goBack}
        />
      }
      footer={
        <BottomButtonGroup
          addButton={
            <AddEntryButton
              title={`Add new ${type} Address`}
              adding={book.adding === type}
              busy={book.busy}
              onPress={() => sheet.open({ type })}
            />
          }
          navigateButtonTitle={nextTitle}
          onPressNavigateButton={() => navigate(feature.routes[next])}
        />
      }
    >
      <BillingAddressTitle title={`${type} Address`} highlight={feature.help[help]} />
      {book.failed ? (
        <FailedState onRetry={book.reload} />
      ) : (
        <AddressList
          book={book}
          type={type}
          onEdit={(itemData) => sheet.open({ type, itemData })}
        />
      )}
      {addresses?.length === 0 && (
        <Text tone="secondary">You have no {type.toLowerCase()} address yet.</Text>
      )}
      {(addresses || book.failed) && children}
      <ShippingAddressBottomSheet
        openBottomSheetPopup={book.current(sheet.subject)}
        addressDataList={book.knownShipping}
        closeBottomSheetPopup={sheet.close}
        onPressAddAddressFormSubmit={book.save}
      />
    </Screen>
  );
}
