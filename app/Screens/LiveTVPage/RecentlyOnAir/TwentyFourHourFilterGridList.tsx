/*
 * Lets the shopper choose a show from a sheet of radio rows and switch between list and grid. It
 * owns nothing but the sheet's open state: the chosen position and the layout come in as props and
 * changes go out through the callbacks. A press on the box opens the sheet, and a press on a row
 * closes it and reports the row's index.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Choice } from '@/components/choices/Choice';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import type { Layout } from '@/features/product/productGrid';
import { PickBox } from '@/features/variants/PickBox';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { Slot } from './listing';

/** More slots than these scroll in a sheet of half the screen. */
const FEW_SLOTS = 4;

interface SlotPickerProps {
  slots: Slot[];
  /**
   * An index into `slots`. If it points at nothing, the box shows its placeholder and no row is
   * checked.
   */
  position: number;
  layout: Layout;
  onPickSlot: (position: number) => void;
  onChangeLayout: (layout: Layout) => void;
}

/** The picker of a show, and the switch between list and grid. */
export function TwentyFourHourFilterGridList(props: SlotPickerProps) {
  const { slots, position, layout, onPickSlot, onChangeLayout } = props;
  const sheet = useSheet();
  // The callback returns `sheet.close` without calling it, in the manner of an effect's cleanup,
  // so gaining focus does not itself close the sheet.
  useOnFocus(() => sheet.close);
  // The layout that a press leads to. The button's icon shows the present layout, while its spoken
  // label names this one.
  const otherLayout = layout === 'grid' ? 'list' : 'grid';

  function pick(picked: number) {
    sheet.close();
    onPickSlot(picked);
  }

  // Rows are told apart by index, not label, so two shows with the same label remain separate
  // choices. With no slots a press on the box does nothing. Four slots give a sheet as tall as its
  // rows, five give one of half the screen.
  return (
    <View style={styles.row}>
      <PickBox
        subject="Show"
        value={slots[position]?.label}
        placeholder="Please Select Value"
        isOpen={sheet.isOpen}
        style={styles.box}
        onPress={() => slots.length > 0 && sheet.open()}
      />
      <IconButton
        icon={layout}
        size={20}
        label={`Show as ${otherLayout}`}
        style={styles.toggle}
        onPress={() => onChangeLayout(otherLayout)}
      />
      {sheet.isOpen && (
        <Sheet
          open
          title="Select Value"
          height={slots.length > FEW_SLOTS ? '50%' : 'auto'}
          onClose={sheet.close}
        >
          <View role="radiogroup">
            {slots.map(({ label }, each) => (
              <Choice
                key={each}
                kind="radio"
                label={label}
                checked={each === position}
                onPress={() => pick(each)}
              />
            ))}
          </View>
        </Sheet>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm, marginHorizontal: space.lg },
  box: { flex: 1 },
  toggle: { borderWidth: 1, borderColor: color.lineStrong, borderRadius: radius.md },
});
