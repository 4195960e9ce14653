/*
 * Combines a dropdown-style field with a sheet that lists its choices as menu items. Pressing the
 * field opens the sheet, and pressing a row closes it and hands the whole entry to the parent. The
 * chosen value is not kept here: the parent must store it and pass it back through the field
 * props.
 */
import { StyleSheet, View } from 'react-native';
import { SvgUri } from 'react-native-svg';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { PrimaryDropDownTextInput } from '@/components/fields/dropDowns';
import type { TextFieldProps } from '@/components/fields/TextField';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { size, space } from '@/foundation/theme/tokens';
import type { BottomSheetDataEntry } from './regions';

interface PrimaryBottomSheetDataProps {
  bottomSheetData: BottomSheetDataEntry;
  /**
   * Picture and tick are both off unless asked for, and the picker below asks for neither, so its
   * rows show text alone. Turning the picture on makes the entry's image URL matter.
   */
  bottomSheetDataImage?: boolean;
  bottomSheetDataCheckIcon?: boolean;
  onPressBottomSheetDataHandler: (entry: BottomSheetDataEntry) => void;
}

function PrimaryBottomSheetData({
  bottomSheetData: entry,
  bottomSheetDataImage = false,
  bottomSheetDataCheckIcon = false,
  onPressBottomSheetDataHandler,
}: PrimaryBottomSheetDataProps) {
  return (
    <Touchable
      role="menuitem"
      style={styles.row}
      onPress={() => onPressBottomSheetDataHandler(entry)}
    >
      {bottomSheetDataImage && <SvgUri uri={entry.image} width={24} height={24} />}
      <Text style={styles.text}>{entry.text}</Text>
      {bottomSheetDataCheckIcon && <Icon name="check" size={16} />}
    </Touchable>
  );
}

/**
 * The two suggestion props are left out because the choices come from the entries, not from a
 * search while typing.
 */
interface PickerFieldProps extends Omit<
  TextFieldProps,
  'autoCompleteSerachData' | 'onPressAutoCompleteSerachHandler'
> {
  /**
   * May be empty, as for a country without listed states; the sheet then opens with its title and
   * no rows. Ids must be unique within the list, since they are the row keys.
   */
  entries: readonly BottomSheetDataEntry[];
  onPick: (entry: BottomSheetDataEntry) => void;
}

/** A field whose choices open in a sheet. */
export function PickerField({ entries, onPick, ...field }: PickerFieldProps) {
  const { addAddress } = useLocalization().localize;
  const sheet = useSheet();

  // Closes before reporting, so the sheet is already told to shut when the parent reacts, for
  // instance by swapping the entries.
  function pick(entry: BottomSheetDataEntry) {
    sheet.close();
    onPick(entry);
  }

  return (
    <>
      <PrimaryDropDownTextInput {...field} onPressDropDownTextInput={() => sheet.open()} />
      <Sheet open={sheet.isOpen} title={addAddress.pleaseSelect} onClose={sheet.close}>
        <View role="menu">
          {entries.map((entry) => (
            <PrimaryBottomSheetData
              key={entry.id}
              bottomSheetData={entry}
              onPressBottomSheetDataHandler={pick}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: size.touch, flexDirection: 'row', alignItems: 'center', gap: space.md },
  text: { flex: 1 },
});
