import { StyleSheet, View } from 'react-native';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { PickBox } from '@/features/variants/PickBox';
import { showSnackbar } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { space } from '@/foundation/theme/tokens';
import { OPTION_FIRST, SELECT_CHOICES, SELECT_OPTION, type PickEntry, type Picks } from './picks';

interface OptionPickersProps {
  options: PickEntry[];
  /** Those of the picked option. Without this list the item has one level, and one box. */
  choices?: PickEntry[];
  picks: Picks;
  /** Tells the boxes of several items apart for screen readers: "Option of <name>". */
  itemName?: string;
  /** One box under the other, for a narrow card. */
  stacked?: boolean;
  onPick: (picks: Picks) => void;
}

/** The option and choice boxes of an item from TV, with their sheets. A new option clears the choice. */
export function OptionPickers(props: OptionPickersProps) {
  const { options, choices, picks, itemName, stacked, onPick } = props;
  const subject = (level: string) => (itemName ? `${level} of ${itemName}` : level);

  return (
    <View style={[styles.boxes, !stacked && styles.row]}>
      <Picker
        subject={subject('Option')}
        placeholder={SELECT_OPTION}
        entries={options}
        value={picks.option}
        fillsRow={!stacked}
        onPick={(option) => onPick({ option })}
      />
      {choices && (
        <Picker
          subject={subject('Choice')}
          placeholder={SELECT_CHOICES}
          entries={choices}
          value={picks.choice}
          fillsRow={!stacked}
          waitsForOption={picks.option === undefined}
          onPick={(choice) => onPick({ option: picks.option, choice })}
        />
      )}
    </View>
  );
}

interface PickerProps {
  subject: string;
  /** Also the sheet's title and its first row, which clears the pick. */
  placeholder: string;
  entries: PickEntry[];
  value?: string;
  fillsRow: boolean;
  waitsForOption?: boolean;
  onPick: (value?: string) => void;
}

function Picker({ subject, placeholder, entries, value, ...picker }: PickerProps) {
  const sheet = useSheet();
  useOnFocus(() => sheet.close);
  // The option can sell out under the sheet of its choices.
  if (sheet.isOpen && picker.waitsForOption) sheet.close();

  function pick(picked?: string) {
    sheet.close();
    picker.onPick(picked);
  }

  return (
    <>
      <PickBox
        subject={subject}
        value={entries.find((entry) => entry.value === value)?.label}
        placeholder={placeholder}
        isOpen={sheet.isOpen}
        wraps={!picker.fillsRow}
        style={picker.fillsRow && styles.half}
        onPress={() => (picker.waitsForOption ? showSnackbar(OPTION_FIRST) : sheet.open())}
      />
      {sheet.isOpen && (
        <Sheet open title={placeholder} onClose={sheet.close}>
          <View role="radiogroup">
            {[{ value: undefined, label: placeholder }, ...entries].map((entry, position) => (
              <Choice
                key={`${position} ${entry.value}`}
                kind="radio"
                label={entry.label}
                checked={entry.value === value}
                onPress={() => pick(entry.value)}
              />
            ))}
          </View>
        </Sheet>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  boxes: { gap: space.sm },
  row: { flexDirection: 'row' },
  half: { flex: 1 },
});
