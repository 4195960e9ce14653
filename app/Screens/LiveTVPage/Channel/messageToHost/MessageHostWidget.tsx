/*
 * Shows the form that asks a guest how the host can reply, and leaves everything after that to its
 * callbacks. The typed contact lives in `useForm`, which checks it when the guest presses the
 * button, and the checkbox is kept beside it. Both are handed over together on success, while the
 * two links pass on the contact as it stands.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CountryFlag } from '@/components/basics/CountryFlag';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { contactChecks, phoneOrEmail } from '@/components/fields/contactField';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useForm } from '@/components/fields/useForm';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { size, space } from '@/foundation/theme/tokens';

interface MessageHostProps {
  /**
   * Only the starting value of the field. What is typed afterwards is kept by the form.
   */
  currentEmailValue?: string;
  onPressDone: (form: { user: string; canadian: boolean }) => void;
  /** Both links get what has been typed so far. */
  onPressTAndC: (typed: string) => void;
  onPressPrivacyPolicy: (typed: string) => void;
}

/** Asks a guest for an e-mail address or a phone number. */
export function MessageHostWidget(props: MessageHostProps) {
  const texts = useLocalization().localize.liveTV;
  // Not a field of the form, so it is neither checked nor passed to the links, and it starts
  // unticked whenever the form is mounted.
  const [canadian, setCanadian] = useState(false);
  const form = useForm(
    {
      user: {
        label: texts.emailAddressPhoneNumber,
        initial: props.currentEmailValue,
        input: { autoCapitalize: 'none', autoCorrect: false },
        read: phoneOrEmail,
        checks: contactChecks(texts.validation),
      },
    },
    ({ user }) => props.onPressDone({ user, canadian }),
  );

  // The links read the current value of the field without any check, so an unfinished entry can be
  // carried along and offered again through `currentEmailValue`.
  const link = (words: string, open: (typed: string) => void) => (
    <Text role="link" variant="captionStrong" tone="ink" onPress={() => open(form.values.user)}>
      {words}
    </Text>
  );

  // The button needs only a filled field, not a valid one. An entry such as "512 at home" can be
  // submitted and then gets its error.
  return (
    <>
      <Text tone="secondary">{texts.stepWorldEndlessShoppingPossibilities}</Text>
      <PrimaryTextInput {...form.field('user')} />
      <Touchable
        role="checkbox"
        aria-checked={canadian}
        style={styles.residence}
        onPress={() => setCanadian(!canadian)}
      >
        <ChoiceMark kind="checkbox" checked={canadian} />
        <CountryFlag country="CANADA" />
        <Text>
          {texts.iAmResident} <Text variant="bodyStrong">{texts.canada}</Text>
        </Text>
      </Touchable>
      <Button title={texts.buttonTitleDone} disabled={!form.isFilled} onPress={form.submit} />
      <Text variant="caption" tone="secondary" align="center">
        {texts.byContinuingAgreeMarvix} {link(texts.tandC, props.onPressTAndC)} {texts.and}{' '}
        {link(texts.privacyPolicy, props.onPressPrivacyPolicy)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  residence: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: size.touch },
});
