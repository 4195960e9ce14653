/*
 * Draws the form for changing a password or PIN. The values, errors and mode come from
 * `useChangePinPassword`, and the page itself holds no state. Typing the existing secret settles
 * the mode, which changes the labels, the hints and the button title while the form stays the
 * same. Errors that belong to no single field appear directly above the button.
 */
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { FieldError } from '@/components/fields/FieldError';
import { PasswordHints } from '@/components/fields/PasswordHints';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import { ForgotPasswordLink } from '@/Screens/Menu/SignIn/ForgotPasswordLink';
import { AccountHeader } from '../AccountHeader';
import { useChangePinPassword } from './useChangePinPassword';

export function ChangePinPasswordPage() {
  const texts = useLocalization().localize.changePinPassword;
  const { form, isPin, pending } = useChangePinPassword();
  // Read here as well because the hints follow the text as it is typed. They are left out while
  // the field is empty and for a PIN, which has other rules.
  const { newPassword } = form.values;

  return (
    <Screen scroll narrow header={<AccountHeader title={texts.changePasswordPin} />}>
      <View style={styles.first}>
        <PrimaryTextInput {...form.field('oldPassword')} />
        <ForgotPasswordLink />
      </View>
      <View style={styles.withHints}>
        <PrimaryTextInput {...form.field('newPassword')} />
        {!isPin && newPassword !== '' && <PasswordHints password={newPassword} />}
      </View>
      <PrimaryTextInput {...form.field('confirmPassword')} />
      <FieldError error={form.errors.form} />
      <Button
        title={isPin ? texts.buttonTitleChangePin : texts.buttonTitleChangePassword}
        disabled={!form.isFilled}
        busy={pending}
        onPress={form.submit}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  first: { marginTop: space.sm },
  withHints: { gap: space.sm, marginBottom: space.xs },
});
