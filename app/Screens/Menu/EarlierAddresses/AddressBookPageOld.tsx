/*
 * Shows sample address cards under a shipping and a billing tab, with a button that opens the
 * address form. One flag holds the chosen tab, and the cards, the note, the button title and the
 * form's parameters follow from it. The card texts come from the localized dictionary, picked out
 * by suffix.
 */
import { useState } from 'react';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { SegmentedTab, SegmentedTabs } from '@/components/choices/SegmentedTabs';
import { BackHeader } from '@/components/headers/plainHeaders';
import type { Dictionary } from '@/foundation/localization/dictionary';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { AddressCard } from './AddressCard';

/** The suffixes of the dictionary's samples. The first of each list is its default. */
const SHIPPING = ['', '2', '3'] as const;
/**
 * Six cards made from two samples. Suffixes repeat here, so they cannot serve as list keys.
 */
const BILLING = ['', '2', '', '2', '', '2'] as const;

/**
 * Builds the dictionary keys from the suffix: '2' reads name2, address2, city2, state2, country2
 * and zipCode2. A new suffix needs all six entries in the dictionary.
 */
const sampleOf = (data: Dictionary['addressBook']['data'], suffix: (typeof SHIPPING)[number]) => ({
  name: data[`name${suffix}`],
  address: data[`address${suffix}`],
  city: data[`city${suffix}`],
  state: data[`state${suffix}`],
  country: data[`country${suffix}`],
  code: data[`zipCode${suffix}`],
});

/** The earlier address book. It shows samples, and nothing in the app leads to it. */
export function AddressBookPageOld() {
  const { addressBook: texts } = useLocalization().localize;
  const { goBack, navigate } = useNavigate();
  const [isShipping, setIsShipping] = useState(true);
  // Also the start of each card's key. As long as the two titles differ, changing tabs mounts new
  // cards, so a radio mark set on one tab does not carry over to the other.
  const pageTitle = isShipping ? texts.shippingAddressTabTitle : texts.billingAddressTabTitle;

  // The two type flags are opposites, both taken from the open tab, so the form matches what the
  // user was looking at.
  const add = () =>
    navigate('AddAddress', {
      pageTitle,
      isShippingAddress: isShipping,
      isBillingAddress: !isShipping,
      isNewAddress: true,
    });

  return (
    <Screen scroll narrow header={<BackHeader title={texts.pageTitle} onBackPress={goBack} />}>
      <SegmentedTabs>
        <SegmentedTab
          title={texts.shippingAddressTabTitle}
          selected={isShipping}
          onPress={() => setIsShipping(true)}
        />
        <SegmentedTab
          title={texts.billingAddressTabTitle}
          selected={!isShipping}
          onPress={() => setIsShipping(false)}
        />
      </SegmentedTabs>
      {(isShipping ? SHIPPING : BILLING).map((suffix, index) => (
        <AddressCard
          key={`${pageTitle} ${index}`}
          {...sampleOf(texts.data, suffix)}
          selectButton={index > 0}
          deleteButton={index > 0}
          editButton={index > 0 && !isShipping}
        />
      ))}
      {isShipping && (
        <Text tone="danger" align="center">
          {texts.data.contactCustomerCare}
        </Text>
      )}
      <Button
        title={
          isShipping
            ? texts.buttonTitleAddNewShippingAddress
            : texts.buttonTitleAddNewBillingAddress
        }
        onPress={add}
      />
    </Screen>
  );
}
