/*
 * Draws the content of the deletion sheet: the password field, the consent box and a button that
 * stays disabled until the box is ticked. Submitting passes the password to `deleteAccount`, and
 * the errors it resolves with go back to the form, which shows them at the password or above the
 * button. The request itself lives with the caller, who also supplies `pending`, so it can outlast
 * this form.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Checkbox } from '@/components/choices/Checkbox';
import { required } from '@/components/fields/checks';
import { FieldError } from '@/components/fields/FieldError';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useForm } from '@/components/fields/useForm';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showFailure } from '@/foundation/messages/failures';
import { ForgotPasswordLink } from '@/Screens/Menu/SignIn/ForgotPasswordLink';
import type { AccountDeletion } from './useAccountDeletion';

/** The content of the confirmation sheet. It starts empty each time the sheet opens. */
export function DeletionForm({ pending, deleteAccount }: AccountDeletion) {
  const texts = useLocalization().localize.deleteMarvixAccount;
  const isOpen = useIsMounted();
  const [consents, setConsents] = useState(false);
  const form = useForm(
    {
      password: {
        label: texts.password,
        input: { autoComplete: 'current-password' },
        password: true,
        checks: [required(texts.emptyPassword)],
      },
    },
    async ({ password }) => {
      // Spaces around the password are cut off before it is sent.
      const errors = await deleteAccount(password.trim());
      const problem = errors.form ?? errors.password;
      // Once the sheet is gone, returned errors have no place to appear, so one message is shown
      // outside it. The form's error takes precedence over the password's.
      if (problem && !isOpen()) showFailure(problem);
      return errors;
    },
  );

  return (
    <>
      <Text tone="secondary">{texts.textinputHeader}</Text>
      <View>
        <PrimaryTextInput {...form.field('password')} />
        <ForgotPasswordLink />
      </View>
      <Checkbox
        label={texts.checkBoxText}
        isChecked={consents}
        onPress={() => setConsents(!consents)}
      />
      <FieldError error={form.errors.form} />
      <Button
        variant="danger"
        title={texts.btnDeleteText}
        disabled={!consents}
        busy={pending}
        onPress={form.submit}
      />
    </>
  );
}
