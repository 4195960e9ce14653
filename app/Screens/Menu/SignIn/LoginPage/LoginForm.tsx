import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { isPhone, phoneOrEmail } from '@/components/fields/contactField';
import { EMAIL_INPUT } from '@/components/fields/emailInput';
import { FieldError } from '@/components/fields/FieldError';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useForm } from '@/components/fields/useForm';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { PasswordLoginRequest } from '@/foundation/records/session';
import { space } from '@/foundation/theme/tokens';
import { ResetPasswordAction } from '@/state/actions/authentication';
import { useOnAnySuccess } from '@/state/listening';
import { ForgotPasswordLink } from '../ForgotPasswordLink';
import { loginChecks } from './loginChecks';
import { useRememberMe } from './useRememberMe';

interface Props {
  onLoginFormSubmit: (request: PasswordLoginRequest) => Promise<{
    isSignedIn: boolean;
    errors: { password?: string; form?: string };
  }>;
}

export function LoginForm({ onLoginFormSubmit }: Props) {
  const { localize } = useLocalization();
  const { login, register } = localize;
  const rememberMe = useRememberMe();
  const [kindTyped, setKindTyped] = useState<string>();
  const checks = loginChecks(localize);

  const form = useForm(
    {
      username: {
        label: kindTyped ?? login.emailPhoneNumber,
        placeholder: login.emailPhoneNumber,
        initial: rememberMe.identifier,
        input: {
          ...EMAIL_INPUT,
          autoComplete: 'username',
          // The label on show follows what is typed; the name for screen readers stays.
          'aria-label': login.emailPhoneNumber,
          onChangeText: (text) =>
            setKindTyped(isPhone(phoneOrEmail(text)) ? register.phoneNumber : login.email),
        },
        read: phoneOrEmail,
        liveChecks: checks.identifierWhileTyping,
        checks: checks.identifier,
      },
      password: {
        label: login.pinPassword,
        input: { autoComplete: 'current-password' },
        password: true,
        checks: checks.secret,
        submits: true,
      },
    },
    async (request) => {
      const response = onLoginFormSubmit(request);
      void rememberMe.keepChoice(response.then(({ isSignedIn }) => isSignedIn));
      return (await response).errors;
    },
  );

  // The one that was refused no longer counts.
  useOnAnySuccess(ResetPasswordAction, () => form.setValues({ password: '' }));

  return (
    <>
      <PrimaryTextInput {...form.field('username')} />
      <View>
        <PrimaryTextInput {...form.field('password')} />
        <View style={styles.options}>
          <Choice
            kind="checkbox"
            label={login.rememberMe}
            checked={rememberMe.isTicked}
            onPress={rememberMe.toggle}
          />
          <ForgotPasswordLink />
        </View>
      </View>
      <FieldError error={form.errors.form} />
      <Button title={login.buttonTitleLogin} disabled={!form.isFilled} onPress={form.submit} />
    </>
  );
}

const styles = StyleSheet.create({
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.md,
    marginTop: space.sm,
  },
});
