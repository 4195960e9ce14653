import { useState } from 'react';
import { useForm } from '@/components/fields/useForm';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { messageOf } from '@/foundation/messageOf';
import { showSnackbar } from '@/foundation/messages/messages';
import { ChangePinPasswordAction } from '@/state/actions/authentication';
import { formErrors, type Outcome, type Refused } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { signOutToHome } from '../signOutToHome';
import { changeFields, type Mode, modeOf } from './changeFields';

type Family = typeof ChangePinPasswordAction.family;

const endsSession = ({ httpStatus, message }: Refused<Family>) =>
  httpStatus === 401 || message === 'Redirect to Login page';

function finishChange(outcome: Outcome<Family>) {
  if (outcome.kind === 'refused' && endsSession(outcome)) {
    void signOutToHome();
    showSnackbar(AlertMessage.SignedOut, { length: 'long' });
  }
  if (outcome.kind !== 'success') return;

  const { result } = outcome;
  const message = messageOf(result);
  if (result.data?.status !== true) {
    return showSnackbar(message ?? AlertMessage.ServiceOff, { length: 'long' });
  }
  void signOutToHome();
  if (message) showSnackbar(message);
}

export function useChangePinPassword() {
  const texts = useLocalization().localize.changePinPassword;
  const [typedMode, setTypedMode] = useState<Mode>();
  const isPin = typedMode === 'Pin';
  const { send, pending } = useRequest(ChangePinPasswordAction, {
    onSettled: finishChange,
    showsFailure: true,
  });

  const form = useForm(
    changeFields(texts, typedMode, (existing) => setTypedMode(modeOf(existing))),
    async (values) =>
      formErrors(await send({ ...values, isPin }), 'oldPassword', AlertMessage.PasswordUnconfirmed),
  );
  const { newPassword, confirmPassword } = form.values;

  return {
    form,
    isPin,
    canSubmit: form.isFilled && newPassword.length === confirmPassword.length,
    pending,
  };
}
