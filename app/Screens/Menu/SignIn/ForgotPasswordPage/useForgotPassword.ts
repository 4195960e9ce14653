import { leadToTitle } from '@/components/basics/PageTitle';
import { matches } from '@/components/fields/checks';
import { EMAIL_INPUT } from '@/components/fields/emailInput';
import { useForm } from '@/components/fields/useForm';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { Regex } from '@/foundation/validation/regex';
import { ForgotPasswordAction, ResetForgotPasswordAction } from '@/state/actions/authentication';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { formErrors } from '@/state/outcome';
import { useAuth } from '@/state/signInFlag';
import { useRequest } from '@/state/useRequest';
import { useBackToLogin } from '../useBackToLogin';

export function useForgotPassword() {
  const { forgotPassword, login } = useLocalization().localize;
  const dispatch = useAppDispatch();
  const backToLogin = useBackToLogin();
  const { goBack } = useNavigate();
  const { isLoggedIn } = useAuth();
  // From the store, so that a shopper who comes back still sees where the e-mail went.
  const result = useAppSelector((state) => state.AuthenticationReducer.forgotPasswordResult);

  const { send, pending } = useRequest(ForgotPasswordAction, {
    showsFailure: true,
    onSuccess: () => leadToTitle(),
  });

  const form = useForm(
    {
      email: {
        label: forgotPassword.email,
        input: EMAIL_INPUT,
        checks: [
          { passes: (text) => text !== '', message: login.validation.emptyEmail },
          matches(Regex.regexEmail, login.validation.invalidEmail),
        ],
        submits: !pending,
      },
    },
    async ({ email }) => formErrors(await send({ email }), 'email'),
  );

  const onChangeEmail = () => void dispatch(ResetForgotPasswordAction());

  function backHandlerForgotPasswordPage() {
    onChangeEmail();
    if (isLoggedIn) goBack();
    else backToLogin();
  }

  return {
    form,
    pending,
    /** Undefined until an e-mail has been sent. */
    sentTo: result && !result.errorCode ? (result.data?.email ?? '') : undefined,
    onChangeEmail,
    backHandlerForgotPasswordPage,
  };
}
