import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { SavedEntryCard, type SavedEntryState } from '@/components/choices/SavedEntryCard';
import { asText, joinPresent } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { BrandIcon } from './BrandIcon';
import { brandOfCode, type expiryOf } from './cardRules';

const NO_NUMBER = '0000000000000000';

export interface PaymentCardProps extends SavedEntryState {
  /** The card's `cardTypeCode`. */
  cardType?: string;
  cardNumber?: string;
  expiry?: ReturnType<typeof expiryOf>;
  /** In place of the brand's label. */
  title?: string;
  editTitle?: string;
  removeTitle?: string;
  onPressRadioButton: () => void;
  onPressEditButton: () => void;
  onPressRemoveButton: () => void;
}

export function PaymentCard({
  cardType,
  cardNumber,
  expiry,
  title,
  onPressRadioButton,
  onPressEditButton,
  onPressRemoveButton,
  ...entry
}: PaymentCardProps) {
  const brandLabel = title ?? (cardType === 'Visa' ? 'Visa Card' : cardType);
  const number = asText(cardNumber ?? NO_NUMBER);

  return (
    <SavedEntryCard
      {...entry}
      label={joinPresent([brandLabel, `ending in ${number.slice(-4)}`])}
      onChoose={onPressRadioButton}
      onEdit={onPressEditButton}
      onRemove={onPressRemoveButton}
    >
      <View style={styles.row}>
        <BrandIcon brand={brandOfCode(cardType)} />
        <View style={styles.words}>
          <Text variant="subtitle">{brandLabel}</Text>
          <Text tone="secondary">{number}</Text>
          {expiry && <Text tone={expiry.hasPassed ? 'danger' : 'secondary'}>{expiry.text}</Text>}
        </View>
      </View>
    </SavedEntryCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  words: { flex: 1 },
});
