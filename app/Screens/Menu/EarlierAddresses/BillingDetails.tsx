/*
 * Shows one built-in billing address and opens the shared address sheet for adding another. The
 * sheet hook holds the subject, here just the billing type, and closing clears the way back to the
 * page. As the sheet gets no submit handler, pressing Done on a filled form closes it without
 * sending a request.
 */
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { Block } from '@/components/content/Block';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { AddressCardWithButton } from '@/features/addresses/addressCards';
import {
  ShippingAddressBottomSheet,
  type AddressSheetDescriptor,
} from '@/features/addresses/ShippingAddressBottomSheet';
import { useNavigate } from '@/foundation/navigation/useNavigate';

/**
 * The id is split off as the list key and the rest is spread into the card, so the other names
 * here must match the card's props.
 */
const DataBillingAddress = [
  {
    id: 1,
    name: 'Jane Sample',
    lines: ['100 Example Street, Unit 4', 'Springfield, IL 62701'],
    mobileNumber: '2175550100',
  },
];

/** A sample of the billing page. It requests and saves nothing, and nothing leads to it. */
export function BillingDetails() {
  // The back button goes to a fixed route instead of stepping back through the history, so it
  // leads to the same place however the page was reached.
  const { navigate } = useNavigate();
  const sheet = useSheet<AddressSheetDescriptor>();

  return (
    <Screen
      scroll
      narrow
      header={
        <ProductHeaderWidget
          title="Billing Details"
          isHomeApi={false}
          onPressBack={() => navigate('DrawerNavigation')}
        />
      }
      footer={
        <>
          <Button
            title="Add new Billing Address"
            variant="soft"
            icon="plus"
            onPress={() => sheet.open({ type: 'Billing' })}
          />
          <Button title="Payment Method" iconEnd="forward" />
        </>
      }
    >
      <Block title="Billing Address">
        {DataBillingAddress.map(({ id, ...address }) => (
          <AddressCardWithButton key={id} {...address} />
        ))}
      </Block>
      <ShippingAddressBottomSheet
        openBottomSheetPopup={sheet.subject}
        closeBottomSheetPopup={sheet.close}
      />
    </Screen>
  );
}
