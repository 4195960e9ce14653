import { Text } from '@/components/basics/Text';
import { SavedEntryCard, type SavedEntryState } from '@/components/choices/SavedEntryCard';
import type { AddressItem } from '@/foundation/records/address';
import { joinPresent, readFlag } from '@/foundation/text';
import { secondLineOf } from './addressRules';

interface AddressCardProps extends SavedEntryState {
  name: string;
  streetAddress: string;
  /** The city. */
  state?: string;
  countryName?: string;
  pinCode?: string;
  mobileNumber?: string;
  onPress?: () => void;
  onPressEditButton?: () => void;
  onPressRemoveButton?: () => void;
}

/** What either card shows of a saved address. */
export const addressCardProps = (address: AddressItem) => ({
  name: joinPresent([address.firstName, address.lastName]),
  streetAddress: joinPresent([address.line1, secondLineOf(address)]),
  state: address.town,
  countryName: address.country?.name,
  pinCode: address.postalCode,
  mobileNumber: address.phone,
  isDefault: readFlag(address.isDefault),
});

function AddressCard({ lines, ...card }: AddressCardProps & { lines: string[] }) {
  return (
    <SavedEntryCard
      label={joinPresent([card.name, card.streetAddress, card.state], ', ')}
      isDefault={card.isDefault}
      busy={card.busy}
      disabled={card.disabled}
      place={card.place}
      onChoose={card.onPress}
      onEdit={card.onPressEditButton}
      onRemove={card.onPressRemoveButton}
    >
      <Text variant="subtitle">{card.name}</Text>
      {lines.map((line, index) => (
        <Text key={index} tone="secondary">
          {line}
        </Text>
      ))}
      <Text tone="secondary">Phone Number: {card.mobileNumber}</Text>
    </SavedEntryCard>
  );
}

/** A shipping address. */
export function AddressCardWithButton(card: AddressCardProps) {
  const place = joinPresent([joinPresent([card.state, card.countryName]), card.pinCode], ' - ');
  return <AddressCard {...card} lines={[card.streetAddress, place]} />;
}

export function BillingDetailAddressCard(card: AddressCardProps) {
  const street = card.streetAddress.replace('  ', ' ');
  const line = joinPresent([street, card.state, card.countryName, card.pinCode]);
  return <AddressCard {...card} lines={[line]} />;
}
