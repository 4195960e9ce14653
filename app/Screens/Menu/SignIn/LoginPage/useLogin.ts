import { showSnackbar } from '@/foundation/messages/messages';
import type { LoginParams } from '@/foundation/navigation/params/signIn';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { PasswordLoginRequest } from '@/foundation/records/session';
import { AuthenticationAction, ScreenTypeAction } from '@/state/actions/authentication';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useOnAnySuccess } from '@/state/listening';
import { formErrors, type Success } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { identityEvent } from '../identityEvent';
import { useSocialSignIn } from '../social/useSocialSignIn';
import { useLeaving, useOnceSignedIn } from '../useLeaving';

/** The next page has arrived by then. */
const WELCOME_DELAY_MS = 1000;

function welcome({ result: { data, message } }: Success<typeof AuthenticationAction.family>) {
  if (data?.customerNo && message) setTimeout(() => showSnackbar(message), WELCOME_DELAY_MS);
}

/** Signs a guest in, and finds the way on or back. */
export function useLogin({ isGuestCartAvailable }: LoginParams) {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const { leave, goOn } = useLeaving();
  const isSentWithCart = isGuestCartAvailable === true;
  const headerShowsCart = useAppSelector(
    ({ HomeReducer }) => (HomeReducer.resourcesData?.data?.cart?.products?.length ?? 0) > 0,
  );

  const byProvider = useRequest(AuthenticationAction, { onSuccess: welcome });
  const byForm = useRequest(AuthenticationAction, {
    onSuccess: welcome,
    showsFailure: true,
  });
  const pending = byProvider.pending || byForm.pending;

  // A social sign-up on the page above this one counts as a sign-in too.
  useOnAnySuccess(AuthenticationAction, ({ result: { data } }) => {
    if (data?.email) void dispatch(identityEvent('Login', data.email));
  });

  async function onPressLoginHandler(request: PasswordLoginRequest) {
    const hasCart = isSentWithCart || headerShowsCart;
    dispatch(ScreenTypeAction('login'));
    const outcome = await byForm.send({ ...request, isGuestCartAvailable: hasCart || undefined });
    return {
      isSignedIn: outcome.kind === 'success' && Boolean(outcome.result.data?.customerNo),
      errors: formErrors(outcome, 'password'),
    };
  }

  const onPressProvider = useSocialSignIn((request) => {
    dispatch(ScreenTypeAction('login'));
    void byProvider.send({ ...request, isGuestCartAvailable: isSentWithCart });
  });

  useOnceSignedIn(pending, goOn);

  useHardwareBack(leave);

  return {
    pending,
    onPressLoginHandler,
    onPressProvider,
    onPressCreateAccountButtonHandler: () => navigate('Register'),
    navigationBackHandler: leave,
  };
}
