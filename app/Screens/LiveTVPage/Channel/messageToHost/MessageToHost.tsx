/*
 * Draws the two parts of a message to the host: the field on the page, and the sheet that asks a
 * guest for a contact. Both work on the same `message` object, which holds the text, the error and
 * the progress and decides when the sheet opens. They only show that state and report presses and
 * typing back to it.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { TextField, type TextFieldProps } from '@/components/fields/TextField';
import { Sheet } from '@/components/overlays/Sheet';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import { MessageHostWidget } from './MessageHostWidget';
import type { MessageToHost } from './useMessageToHost';

/**
 * The text is controlled by `message` and not by the field, so it can be kept after a refusal or
 * cleared after sending. An error goes away as soon as the field is focused again.
 */
export function MessageField({ message }: { message: MessageToHost }) {
  const texts = useLocalization().localize.liveTV;
  return (
    <View style={styles.block}>
      <Text role="heading" variant="bodyStrong">
        {texts.sendAMessageHost}
      </Text>
      <ActionTextInput
        placeholder={texts.enterMessage}
        upperPlaceholder={texts.enterMessage}
        error={message.error}
        action={texts.send}
        busy={message.pending}
        textInputConfiguration={{
          value: message.text,
          onChangeText: message.setText,
          autoCapitalize: 'words',
          returnKeyType: 'next',
        }}
        onFocus={message.clearError}
        onPressAction={message.send}
      />
    </View>
  );
}

interface ActionTextInputProps extends TextFieldProps {
  action: string;
  busy: boolean;
  onPressAction: () => void;
}

/** A field with a button at its end. Unlike `PrimaryTextInput` with an action, it takes typing. */
function ActionTextInput({ action, busy, onPressAction, ...field }: ActionTextInputProps) {
  const button = (
    <Button
      title={action}
      size="medium"
      busy={busy}
      style={styles.action}
      onPress={onPressAction}
    />
  );
  // `trailing` comes after the spread, so the button cannot be replaced by a property of the same
  // name in `field`.
  return <TextField {...field} blankWhenFocused trailing={button} />;
}

/**
 * Returning null unmounts the form, so each opening starts afresh, with `returnedContact` as the
 * only contact filled in.
 */
export function GuestSheet({ message }: { message: MessageToHost }) {
  const texts = useLocalization().localize.liveTV;
  if (!message.isSheetOpen) return null;

  // A tap beside the sheet or a drag does not close it, because an entry would be lost with it. Of
  // the form's result only `user` is used here, and the links send the typed contact along with
  // the page to open.
  return (
    <Sheet
      open
      title={texts.messageHost}
      closeOnPressMask={false}
      closeOnDragDown={false}
      onClose={message.closeSheet}
    >
      <MessageHostWidget
        currentEmailValue={message.returnedContact}
        onPressDone={({ user }) => message.acceptContact(user)}
        onPressTAndC={(typed) => message.openWebPage('T&C', AppLinks.termsConditions, typed)}
        onPressPrivacyPolicy={(typed) =>
          message.openWebPage('Privacy Policy', AppLinks.privacyPolicy, typed)
        }
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  block: { gap: space.md, marginHorizontal: space.lg },
  action: { marginHorizontal: 5 },
});
