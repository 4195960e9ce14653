/*
 * Builds the app's text fields by translating a few options into the props of one `TextField`,
 * which does the actual input. The one-line field keeps only the state of whether a password is
 * revealed; the text itself comes and goes through `textInputConfiguration`. That object is spread
 * over the defaults, so a caller such as a form can override most of them. The multiline field
 * follows the same pattern but decides its return key itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { space } from '@/foundation/theme/tokens';
import type { AutoCompleteSerachItem } from './ChoiceList';
import { FIELD_INSET } from './FieldFrame';
import { CARD_NUMBER_LENGTH, formatCreditCardNumber } from './formatCreditCardNumber';
import { TextField, type TextFieldProps } from './TextField';

/** A revealed password must not be capitalised, corrected or learnt by the keyboard. */
const SECRET = { secret: true, autoCapitalize: 'none', autoCorrect: false } as const;

interface PrimaryTextInputProps<Item> extends TextFieldProps<Item> {
  password?: boolean;
  phoneNumber?: boolean;
  /**
   * Without the plus, which is drawn in front of it. It shows only together with `phoneNumber`.
   */
  phoneCountryCode?: string | null;
  isCreditCard?: boolean;
  /**
   * Has no effect with `isCreditCard`, where the limit is 19 characters, dashes included.
   */
  maxLength?: number;
  calendarShow?: boolean;
  onPressCalendarIcon?: () => void;
  /** A label to press at the right end, such as "Edit". The field then takes no typing. */
  action?: string;
  onPressAction?: () => void;
}

/** The standard one-line field. */
export function PrimaryTextInput<Item extends AutoCompleteSerachItem>({
  textInputConfiguration,
  password = false,
  phoneNumber = false,
  phoneCountryCode,
  isCreditCard = false,
  maxLength,
  calendarShow = false,
  onPressCalendarIcon,
  action,
  onPressAction,
  ...field
}: PrimaryTextInputProps<Item>) {
  // Each field has its own, so revealing a password leaves its confirmation hidden.
  const [revealed, setRevealed] = useState(false);
  // Tells the buttons of several fields apart for screen readers: "Edit" on a field called "Email"
  // is read as "Edit Email". Without a name, the trim leaves just "Edit".
  const name = field.upperPlaceholder ?? field.placeholder ?? '';

  // Stays false when there is nothing to show, so that no empty box is handed on.
  const trailing = (Boolean(action) || password || calendarShow) && (
    <View style={styles.controls}>
      {action ? (
        <Button
          variant="link"
          title={action}
          label={`${action} ${name}`.trim()}
          style={styles.action}
          onPress={onPressAction}
        />
      ) : null}
      {password && (
        <IconButton
          icon={revealed ? 'eyeOff' : 'eye'}
          label={`${revealed ? 'Hide' : 'Show'} ${name}`.trim()}
          size={20}
          tone="secondary"
          onPress={() => setRevealed(!revealed)}
        />
      )}
      {calendarShow && (
        <IconButton
          icon="calendar"
          label="Choose a date"
          size={20}
          tone="secondary"
          onPress={() => onPressCalendarIcon?.()}
        />
      )}
    </View>
  );

  // The secret settings depend on `password` alone, so they still hold while the text is revealed;
  // only `secureTextEntry` follows the eye button. `format` stands after the spread and replaces
  // one from the caller. For a card, "12345" becomes "1234-5".
  return (
    <TextField
      {...field}
      textInputConfiguration={{
        ...(password && SECRET),
        secureTextEntry: password && !revealed,
        maxLength: isCreditCard ? CARD_NUMBER_LENGTH : maxLength,
        ...textInputConfiguration,
      }}
      locked={Boolean(action)}
      format={isCreditCard ? formatCreditCardNumber : undefined}
      mostSuggestions={5}
      leading={
        phoneNumber && (
          <Text tone="secondary" style={styles.countryCode}>
            +{phoneCountryCode}
          </Text>
        )
      }
      trailing={trailing}
    />
  );
}

/** A text area of three lines. Its return key begins a new one, unless it submits. */
export function PrimaryMultilineTextInput({ textInputConfiguration, ...field }: TextFieldProps) {
  // The position of each prop decides who wins: a caller may change the height, but not
  // `blankWhenFocused`. `returnKeyType` comes last because a form sets "next" or "done" on each
  // field, which would be wrong on a key that begins a new line.
  return (
    <TextField
      height={88}
      {...field}
      textInputConfiguration={{
        multiline: true,
        style: styles.lines,
        ...textInputConfiguration,
        returnKeyType: textInputConfiguration.submitBehavior ? 'done' : 'default',
      }}
      blankWhenFocused
    />
  );
}

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', alignItems: 'center', paddingRight: space.xxs },
  action: { paddingHorizontal: space.md },
  countryCode: { paddingLeft: FIELD_INSET, paddingRight: space.sm, lineHeight: 19 },
  lines: {
    marginTop: FIELD_INSET,
    marginBottom: space.md,
    lineHeight: 20,
    textAlignVertical: 'top',
  },
});
