import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { TextField, type TextFieldProps } from '@/components/fields/TextField';
import type { AddressSuggestion } from '@/foundation/records/address';
import { size, space } from '@/foundation/theme/tokens';

export function ShippingAddressTextInput(field: TextFieldProps<AddressSuggestion>) {
  return <TextField {...field} mostSuggestions={3} blankWhenFocused />;
}

interface ShippingCountryRadioButtonProps {
  name: string;
  /** The name of the country that is chosen. */
  selected: string;
  icon: ReactNode;
  onSelect: () => void;
}

export function ShippingCountryRadioButton({
  name,
  selected,
  icon,
  onSelect,
}: ShippingCountryRadioButtonProps) {
  const checked = selected === name;
  return (
    <Touchable role="radio" aria-checked={checked} style={styles.radio} onPress={() => onSelect()}>
      <ChoiceMark kind="radio" checked={checked} />
      {icon}
      <Text variant={checked ? 'bodyStrong' : 'body'}>{name}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  radio: { minHeight: size.touch, flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
