import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { FieldError } from '@/components/fields/FieldError';
import { HintBox } from '@/components/fields/HintBox';
import { PasswordHints } from '@/components/fields/PasswordHints';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { space } from '@/foundation/theme/tokens';
import { Regex } from '@/foundation/validation/regex';
import { RecoveryPage } from '../RecoveryPage';
import { useResetPassword } from './useResetPassword';

/** Opened by the link in the reset e-mail. A second link begins with an empty form. */
export function ResetPasswordPage({ params }: ScreenProps<'ResetPassword'>) {
  return <ResetForm key={params.Token} params={params} />;
}

function ResetForm({ params }: ScreenProps<'ResetPassword'>) {
  const { localize } = useLocalization();
  const { mode, isPin, form, canSubmit, pending, submit, backToLogin } = useResetPassword(params);
  const { password } = form.values;

  return (
    <RecoveryPage icon="lock" heading={mode.heading} lead={mode.lead} onPressBack={backToLogin}>
      <View style={styles.withHints}>
        <PrimaryTextInput {...form.field('password')} />
        {isPin ? (
          <HintBox
            enable={Regex.regexPinFourDigit.test(password)}
          >{`4 ${localize.number}`}</HintBox>
        ) : (
          <PasswordHints password={password} />
        )}
      </View>
      <PrimaryTextInput {...form.field('confirmPassword')} />
      <FieldError error={form.errors.form} />
      <Button title={mode.buttonTitle} disabled={!canSubmit} busy={pending} onPress={submit} />
    </RecoveryPage>
  );
}

const styles = StyleSheet.create({ withHints: { gap: space.sm, marginBottom: space.xs } });
