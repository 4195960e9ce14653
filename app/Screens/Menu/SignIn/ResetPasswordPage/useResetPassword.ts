import { sameAs } from '@/components/fields/checks';
import { useForm } from '@/components/fields/useForm';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { messageOf } from '@/foundation/messageOf';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ResetPasswordParams } from '@/foundation/navigation/params/signIn';
import { ResetPasswordAction, ResetPasswordResetAction } from '@/state/actions/authentication';
import { useAppDispatch } from '@/state/hooks';
import { formErrors } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { useBackToLogin } from '../useBackToLogin';
import { resetModes } from './resetModes';

function readLink({ Token, email = '', isPin }: Partial<ResetPasswordParams>) {
  return Token ? { token: Token, email, isPin: isPin === 'true' } : { token: '', email: '' };
}

export function useResetPassword(params: ResetPasswordParams) {
  const { localize } = useLocalization();
  const dispatch = useAppDispatch();
  const backToLogin = useBackToLogin();
  const link = readLink(params);
  const mode = resetModes(localize)[link.isPin ? 'pin' : 'password'];

  const { send, pending } = useRequest(ResetPasswordAction, {
    showsFailure: true,
    onSettled: (outcome) => {
      if (outcome.kind !== 'success') return;
      const message = messageOf(outcome.result);
      if (message) showSnackbar(message);
      dispatch(ResetPasswordResetAction());
    },
  });

  const form = useForm({
    password: {
      label: mode.newLabel,
      input: mode.input,
      password: true,
      liveChecks: mode.checks,
      checks: mode.checks,
    },
    confirmPassword: {
      label: mode.confirmLabel,
      input: mode.input,
      password: true,
      checks: [sameAs('password', mode.mismatch)],
    },
  });

  async function submit() {
    if (!form.submit()) return;
    const outcome = await send({ ...form.values, ...link });
    form.setErrors(formErrors(outcome, 'password', AlertMessage.PasswordUnconfirmed));
    if (outcome.kind !== 'success') return;
    form.reset();
    backToLogin();
  }

  return {
    mode,
    isPin: link.isPin === true,
    form,
    canSubmit: form.isFilled && mode.canBeSent(form.values.password),
    pending,
    submit: () => void submit(),
    backToLogin,
  };
}
