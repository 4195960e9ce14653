import { AlertMessage } from '@/foundation/constants/alertMessages';
import { forgetDraft } from '@/foundation/drafts';
import { showSnackbar } from '@/foundation/messages/messages';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import type { RegisterRequest } from '@/foundation/records/session';
import { getIsGuestCartEmpty } from '@/foundation/storage/accessors';
import {
  AuthenticationAction,
  RegisterAuthenticationAction,
  ScreenTypeAction,
} from '@/state/actions/authentication';
import { useAppDispatch } from '@/state/hooks';
import { formErrors } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { identityEvent } from '../identityEvent';
import { useSocialSignIn } from '../social/useSocialSignIn';
import { useBackToLogin } from '../useBackToLogin';
import { useLeaving, useOnceSignedIn } from '../useLeaving';
import { REGISTRATION_DRAFT } from './registerFields';

const EMAIL_TAKEN = 'An account already exists for this email address.';

/** Makes a guest a customer, by the form or by a provider, and finds the way on or back. */
export function useRegistration() {
  const dispatch = useAppDispatch();
  const backToLogin = useBackToLogin();
  const { leave, goOn } = useLeaving();

  const byForm = useRequest(RegisterAuthenticationAction, {
    onSuccess: ({ result: { data } }) => {
      if (data?.customerNo && data.email) void dispatch(identityEvent('Signup', data.email));
    },
    showsFailure: true,
  });
  const byProvider = useRequest(AuthenticationAction, {
    onSuccess: ({ result: { data } }) => {
      if (!data?.customerNo) showSnackbar(AlertMessage.ServiceOff);
    },
  });
  const pending = byForm.pending || byProvider.pending;

  async function onPressRegisterHandler(request: RegisterRequest) {
    const outcome = await byForm.send(request);
    if (outcome.kind === 'dropped') return {};
    if (outcome.kind === 'success') {
      // Without a customer number in the response, no account was created.
      if (!outcome.result.data?.customerNo) return { form: AlertMessage.ServiceOff };
      forgetDraft(REGISTRATION_DRAFT);
      return {};
    }
    const cause = outcome.message === EMAIL_TAKEN ? 'email' : 'form';
    return formErrors(outcome, cause, AlertMessage.AccountUnconfirmed);
  }

  const onPressProvider = useSocialSignIn(async (request) => {
    // Against its name, the stored flag says that the cart holds products.
    const isGuestCartAvailable = (await getIsGuestCartEmpty()) === true;
    dispatch(ScreenTypeAction('Register'));
    await byProvider.send({ ...request, isGuestCartAvailable });
  });

  useOnceSignedIn(pending, goOn);
  useHardwareBack(leave);

  return {
    pending,
    onPressRegisterHandler,
    onPressProvider,
    backHandlerOnRegisterPage: leave,
    onPressLogIn: backToLogin,
  };
}
