import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { matches } from '@/components/fields/checks';
import { EMAIL_INPUT } from '@/components/fields/emailInput';
import { FieldError } from '@/components/fields/FieldError';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useForm } from '@/components/fields/useForm';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import { Regex } from '@/foundation/validation/regex';

interface Props {
  open: boolean;
  onCloseBottomSheet: () => void;
  busy: boolean;
  formerEmail: string | undefined;
  /** Resolves with the reason if the address was not accepted. */
  onContinue: (email: string) => Promise<{ email?: string; form?: string }>;
}

export function GuestCheckoutEmailSheet({ open, onCloseBottomSheet, ...form }: Props) {
  const { login, register } = useLocalization().localize;
  return (
    <Sheet
      open={open}
      onClose={onCloseBottomSheet}
      label={login.guestCheckout}
      closeOnPressMask={false}
      closeOnDragDown={false}
    >
      <View style={styles.words}>
        <Text role="heading" variant="section" align="center">
          {login.guestCheckout}
        </Text>
        <Text tone="secondary" align="center">
          {register.invitation}
        </Text>
      </View>
      <EmailForm {...form} />
    </Sheet>
  );
}

/** It only warns of an odd address: the back end has the last word. */
function EmailForm({
  busy,
  formerEmail,
  onContinue,
}: Pick<Props, 'busy' | 'formerEmail' | 'onContinue'>) {
  const { login, register } = useLocalization().localize;
  const form = useForm(
    {
      email: {
        label: login.email,
        initial: formerEmail,
        input: EMAIL_INPUT,
        liveChecks: [matches(Regex.emailRegexNoWhiteSpace, register.validation.invalidEmail)],
        submits: true,
      },
    },
    ({ email }) => onContinue(email),
  );

  return (
    <>
      <PrimaryTextInput {...form.field('email')} />
      <FieldError error={form.errors.form} />
      <Button
        title={register.continue}
        disabled={!form.isFilled}
        busy={busy}
        onPress={form.submit}
      />
    </>
  );
}

const styles = StyleSheet.create({ words: { gap: space.xs, marginBottom: space.xs } });
