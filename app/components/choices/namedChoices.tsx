/*
 * Offers `Choice` in three arrangements that show only its mark and leave the words to the caller
 * or to a text beside it. In the first two, an option is checked when its own name equals
 * `selected`, so the parent keeps one name for the whole group. The third takes a plain boolean
 * instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';
import { Choice } from './Choice';

interface SelectionProps {
  /**
   * Null or undefined checks no option, as neither equals a name. Names must differ within a
   * group, or two options would be checked together.
   */
  selected?: string | null;
  /**
   * Gets no argument, so the parent has to bind the option's name itself.
   */
  onSelect: () => void;
}

interface PrimaryRadioBoxProps extends SelectionProps {
  nameRadio: string;
  /** The name for screen readers. */
  label: string;
}

/**
 * Drawn and announced as a check box, though it is checked by name like one of a set.
 */
export function PrimaryRadioBox({ nameRadio, selected, label, onSelect }: PrimaryRadioBoxProps) {
  return (
    <Choice
      kind="checkbox"
      markOnly
      label={label}
      checked={selected === nameRadio}
      onPress={onSelect}
    />
  );
}

interface CountryRadioButtonProps extends SelectionProps {
  name: string;
  /** The flag. */
  icon?: ReactNode;
}

/**
 * Only the mark takes a tap; the flag and the visible name lie outside `Choice`.
 */
export function CountryRadioButton({ name, selected, icon, onSelect }: CountryRadioButtonProps) {
  return (
    <View style={styles.row}>
      <Choice kind="radio" markOnly label={name} checked={selected === name} onPress={onSelect} />
      {icon}
      <Text style={styles.country}>{name}</Text>
    </View>
  );
}

interface CheckboxProps {
  isChecked: boolean;
  onPress: () => void;
  /** Shown unless there is a `labelComponent`; always the name for screen readers. */
  label: string;
  labelComponent?: ReactNode;
  /**
   * Applies to the plain label only; a `labelComponent` brings its own styles.
   */
  labelStyles?: StyleProp<TextStyle>;
}

/** Only the box takes a tap, so its label may hold links. */
export function Checkbox({
  isChecked,
  onPress,
  label,
  labelComponent,
  labelStyles,
}: CheckboxProps) {
  return (
    <View style={[styles.row, styles.fromTop]}>
      <Choice kind="checkbox" markOnly label={label} checked={isChecked} onPress={onPress} />
      <View style={styles.label}>
        {labelComponent ?? (
          <Text variant="caption" style={labelStyles}>
            {label}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  fromTop: { alignItems: 'flex-start' },
  country: { marginLeft: space.xs },
  label: { flex: 1, paddingVertical: 9 },
});
