import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { AddEntryButton } from '@/components/choices/SavedEntryCard';
import { Block } from '@/components/content/Block';
import {
  addressLines,
  type AddressFormTexts,
  type AddressType,
} from '@/features/addresses/addressRules';
import { AddressEntrySheet } from '@/features/addresses/ShippingAddressBottomSheet';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { AddressItem } from '@/foundation/records/address';
import { joinPresent } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { billingAddressOf } from '../checkoutState';
import type { Checkout } from '../useCheckout';
import {
  ChangeAddressButtonComponent,
  SameAsShippingAddressCheckboxComponent,
} from './addressControls';
import { AddressText, nameLine } from './AddressText';
import { OrderMessagesConsent } from './OrderMessagesConsent';
import { SavedAddressWidget } from './SavedAddressWidget';
import { useCheckoutAddresses } from './useCheckoutAddresses';

const FORM_TEXTS: AddressFormTexts = {
  areaPlaceholder: ' APT, STE, BLDG',
  stateMissing: 'Please Enter State',
};

/** A customer's order knows no address but the default. */
const CUSTOMER_FORM_TEXTS: AddressFormTexts = {
  ...FORM_TEXTS,
  asDefault: 'Also for Fast Buy and Auto Pay.',
  notDefault: 'This order keeps your default address.',
};

export function AddressSections({ checkout }: { checkout: Checkout }) {
  const texts = useLocalization().localize.paymentOrder;
  const { state, update, busy, changing } = checkout;
  const { isLogin, isNarvarSmsOpted, selectedSameAsShippinAddress: isSame } = state;
  const addresses = useCheckoutAddresses(checkout);
  const { addressFormSheet, savedAddressSheet } = addresses;
  const shipping = state.selectedShippingAddress;
  const billing = billingAddressOf(state);
  const showsBilling = billing && !(shipping && isSame);
  // A saved address is chosen at its press, whichever way the sheet is closed.
  useSpokenChanges(
    shipping && `Shipping to ${joinPresent([nameLine(shipping), ...addressLines(shipping)], ', ')}`,
  );

  const changeButton = (type: AddressType) =>
    isLogin && (
      <ChangeAddressButtonComponent
        type={type}
        disabled={busy}
        onPress={() => savedAddressSheet.open(type)}
      />
    );
  const savedButton = (type: AddressType) =>
    addresses.hasSaved(type) && (
      <Button
        variant="secondary"
        title={`Saved ${type} Addresses`}
        disabled={busy}
        onPress={() => savedAddressSheet.open(type)}
      />
    );
  const addButton = (type: AddressType) => (
    <AddEntryButton
      title={texts.addNewAddress}
      label={`${texts.addNewAddress}, ${type}`}
      adding={changing === type}
      busy={busy}
      onPress={() => addressFormSheet.open(type)}
    />
  );

  return (
    <>
      <Block title={texts.shippingAddress}>
        {shipping && (
          <Card flush>
            <ChosenAddress address={shipping} action={changeButton('Shipping')}>
              {isLogin && shipping.phone ? (
                <OrderMessagesConsent
                  isChecked={isNarvarSmsOpted}
                  onPress={() => update({ isNarvarSmsOpted: !isNarvarSmsOpted })}
                />
              ) : null}
            </ChosenAddress>
          </Card>
        )}
        {!shipping && savedButton('Shipping')}
        {addButton('Shipping')}
        {isLogin && /^ca$/i.test(shipping?.country?.isoCode ?? '') && <DutiesNotice />}
      </Block>

      <Block title={texts.billingAddress}>
        {(shipping || billing) && (
          <Card flush>
            {shipping && (
              <SameAsShippingAddressCheckboxComponent
                selectedSameAsShippinAddress={isSame}
                onPress={() => update({ selectedSameAsShippinAddress: !isSame })}
              />
            )}
            {shipping && showsBilling && <Divider />}
            {showsBilling && <ChosenAddress address={billing} action={changeButton('Billing')} />}
          </Card>
        )}
        {!billing && savedButton('Billing')}
        {addButton('Billing')}
      </Block>

      {addressFormSheet.subject && (
        <AddressEntrySheet
          type={addressFormSheet.subject}
          texts={addresses.hasSaved(addressFormSheet.subject) ? CUSTOMER_FORM_TEXTS : FORM_TEXTS}
          errors="first"
          needsCode={addresses.needsCode(addressFormSheet.subject)}
          onSave={addresses.add}
          onClose={addressFormSheet.close}
        />
      )}
      {savedAddressSheet.subject && (
        <SavedAddressWidget
          type={savedAddressSheet.subject}
          onPressDone={addresses.onPressAdrressDone}
          onClose={addresses.closeSavedAddresses}
        />
      )}
    </>
  );
}

interface ChosenAddressProps {
  address: AddressItem;
  action: ReactNode;
  children?: ReactNode;
}

function ChosenAddress({ address, action, children }: ChosenAddressProps) {
  return (
    <View style={styles.address}>
      <View style={styles.nameRow}>
        <Text variant="subtitle" style={styles.fill}>
          {nameLine(address)}
        </Text>
        {action}
      </View>
      <AddressText address={address} />
      {children}
    </View>
  );
}

function DutiesNotice() {
  return (
    <Card tinted style={styles.notice}>
      <Icon name="info" size={20} tone="accent" />
      <Text variant="caption" style={styles.fill}>
        Your postal carrier will collect the required shipping duties from you at time of delivery.
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  address: { gap: space.xxs, padding: space.lg, paddingTop: space.md },
  nameRow: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: space.md },
  notice: { flexDirection: 'row', alignItems: 'center', paddingVertical: space.md },
});
