/*
 * Lays out a text field beside a button and lets the keyboard submit through that same button's
 * `onPress`. Settings from the caller are spread last, so they replace the defaults here,
 * including the submit handler.
 */
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/components/buttons/Button';
import type { TextFieldProps } from '@/components/fields/TextField';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { space } from '@/foundation/theme/tokens';

const HEIGHT = 48;

/** The keyboard's "done" presses the button. */
export function FieldWithButton({
  button,
  textInputConfiguration,
  ...field
}: TextFieldProps & { button: ButtonProps }) {
  // The keyboard doesn't go through the button, so its disabled and busy states have to be checked
  // here too, or "done" could send a request twice.
  const isPressable = !button.disabled && !button.busy;
  return (
    <View style={styles.row}>
      <PrimaryTextInput
        {...field}
        height={HEIGHT}
        style={styles.field}
        textInputConfiguration={{
          returnKeyType: 'done',
          onSubmitEditing: () => isPressable && button.onPress?.(),
          ...textInputConfiguration,
        }}
      />
      <Button variant="secondary" style={styles.button} {...button} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.sm },
  field: { flex: 1 },
  button: { minWidth: 96 },
});
