/*
 * Draws one address with optional radio, add, delete and edit controls. The flags decide which
 * controls appear, and the matching handlers report presses. The card changes no address itself;
 * the one thing it remembers is whether its radio was chosen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Choice } from '@/components/choices/Choice';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import { CTAButton, GhostButton } from './pillButtons';

/**
 * Every card reports this same value, so a handler that must tell cards apart needs to close over
 * its own address.
 */
const RADIO_VALUE = 'value1';

interface AddressCardProps extends Record<
  'name' | 'address' | 'city' | 'state' | 'country' | 'code',
  string
> {
  /** A red note under the address. */
  information?: string;
  /**
   * A control shows when its flag is set, whether or not a handler came with it. If the add,
   * delete and edit flags are all off, the button row is left out altogether, so it adds no empty
   * gap.
   */
  selectButton?: boolean;
  addButton?: boolean;
  deleteButton?: boolean;
  editButton?: boolean;
  onPressSelectButtonHandler?: (value: string) => void;
  onPressAddButtonHandler?: () => void;
  onPressDeleteButtonHandler?: () => void;
  onPressEditButtonHandler?: () => void;
}

export function AddressCard(card: AddressCardProps) {
  const { addressBook } = useLocalization().localize;
  const [selected, setSelected] = useState(false);
  // The home country is left off by exact text match; any other spelling is printed as a line of
  // its own.
  const country = card.country === 'United States' ? [] : [card.country];
  // For '1 Main St', Boulder, CO and 80302 this gives '1 Main St' and 'Boulder, CO 80302'. A
  // Canadian address gets 'Canada' as a third line.
  const lines = [card.address, `${card.city}, ${card.state} ${card.code}`, ...country];

  // Marks the radio first, so the choice shows even when no handler was given.
  function select() {
    setSelected(true);
    card.onPressSelectButtonHandler?.(RADIO_VALUE);
  }

  return (
    <Card>
      <View style={styles.top}>
        <View style={styles.words}>
          <Text variant="subtitle">{card.name}</Text>
          <Text tone="secondary">{lines.join('\n')}</Text>
          {card.information ? <Text tone="danger">{card.information}</Text> : null}
        </View>
        {card.selectButton && (
          <Choice kind="radio" markOnly label={card.name} checked={selected} onPress={select} />
        )}
      </View>
      {(card.addButton || card.deleteButton || card.editButton) && (
        <View style={styles.buttons}>
          {card.addButton && (
            <CTAButton
              labelCTAButton={addressBook.buttonTitleAddNewAddress}
              onPressCTAButtonHandler={card.onPressAddButtonHandler}
            />
          )}
          {card.deleteButton && (
            <GhostButton onPressGhostButtonHandler={card.onPressDeleteButtonHandler} />
          )}
          {card.editButton && (
            <CTAButton
              labelCTAButton={addressBook.buttonTitleEdit}
              onPressCTAButtonHandler={card.onPressEditButtonHandler}
            />
          )}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  words: { flex: 1, gap: space.xxs },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.sm },
});
