import { Text } from '@/components/basics/Text';
import { SavedEntryCard, type SavedEntryState } from '@/components/choices/SavedEntryCard';
import type { AddressItem } from '@/foundation/records/address';
import { joinPresent } from '@/foundation/text';
import { addressLines } from './addressRules';

interface AddressCardProps extends SavedEntryState {
  name: string;
  lines: string[];
  mobileNumber?: string;
  onPress?: () => void;
  onPressEditButton?: () => void;
  onPressRemoveButton?: () => void;
}

/** What the card shows of a saved address. */
export const addressCardProps = (address: AddressItem) => ({
  name: joinPresent([address.firstName, address.lastName]),
  lines: addressLines(address),
  mobileNumber: address.phone,
  isDefault: address.isDefault,
});

export function AddressCardWithButton({ lines, ...card }: AddressCardProps) {
  return (
    <SavedEntryCard
      label={joinPresent([card.name, ...lines], ', ')}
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
      {card.mobileNumber ? <Text tone="secondary">Phone Number: {card.mobileNumber}</Text> : null}
    </SavedEntryCard>
  );
}
