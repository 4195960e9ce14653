/*
 * Draws the pick boxes of one unit and the message below them. It holds no state: it reads the
 * row's pick by key from the shared picks, and a press only opens a sheet for that key.
 */
import { StyleSheet, View } from 'react-native';
import { FieldError } from '@/components/fields/FieldError';
import { PickBox } from '@/features/variants/PickBox';
import { space } from '@/foundation/theme/tokens';
import { missingText, placeholdersOf, takesSize } from './unitPicks';
import type { BuyMore } from './useBuyMore';

interface Props {
  rowKey: string;
  number: number;
  buyMore: BuyMore;
}

/** One unit of the chosen tier: its option and, where it has them, its size. */
export function UnitRow({ rowKey, number, buyMore }: Props) {
  const { record, picks, optionSheet, choiceSheet } = buyMore;
  // A row without a pick is not in the map, so both values are undefined and the boxes show their
  // placeholders.
  const { option, choice } = picks.rows.get(rowKey) ?? {};
  const placeholders = placeholdersOf(record);
  // Stays undefined until a purchase was tried, so a fresh row is not marked as wrong.
  const error = buyMore.wasTried ? missingText(picks, rowKey, record) : undefined;

  // The option box is marked only if it is empty itself. The size box needs no such test: where a
  // size is taken, an error means that it is lacking. With Forest picked and no size, only the
  // size box is marked.
  return (
    <View style={styles.unit}>
      <View style={styles.boxes}>
        <PickBox
          subject={`Option of item ${number}`}
          value={option?.displayValue}
          placeholder={placeholders.option}
          swatch={option?.imageObj?.swatchImage}
          isOpen={optionSheet.subject === rowKey}
          isMissing={error !== undefined && !option}
          style={styles.option}
          onPress={() => optionSheet.open(rowKey)}
        />
        {takesSize(picks, rowKey, record) && (
          <PickBox
            subject={`Size of item ${number}`}
            value={choice?.displayValue}
            placeholder={placeholders.choice}
            isOpen={choiceSheet.subject === rowKey}
            isMissing={error !== undefined}
            style={styles.size}
            onPress={() => buyMore.openChoices(rowKey)}
          />
        )}
      </View>
      <FieldError error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  unit: { gap: space.xs },
  boxes: { flexDirection: 'row', gap: space.sm },
  option: { flex: 4 },
  size: { flex: 3 },
});
