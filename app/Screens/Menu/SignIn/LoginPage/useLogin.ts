import { useEffect } from 'react';
import { showSnackbar } from '@/foundation/messages/messages';
import type { LoginParams } from '@/foundation/navigation/params/signIn';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { LoginPayload } from '@/foundation/payloads/account';
import type { PasswordLoginRequest } from '@/foundation/records/session';
import { setWishlistPage } from '@/foundation/storage/accessors';
import { AuthenticationAction, ScreenTypeAction } from '@/state/actions/authentication';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useOnAnySuccess } from '@/state/listening';
import { useRequest } from '@/state/useRequest';
import { identityEvent } from '../identityEvent';
import { useSocialSignIn } from '../social/useSocialSignIn';
import { useLeaving, useOnceSignedIn } from '../useLeaving';
import { type Exit, wayOut } from '../waysOut';

/** The next page has arrived by then. */
const WELCOME_DELAY_MS = 1000;

/** Signs a guest in, and finds the way on or back. */
export function useLogin(params: LoginParams) {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const { leave, goOn, openVisit } = useLeaving();
  const isSentWithCart = params.isGuestCartAvailable === true;
  const headerShowsCart = useAppSelector(
    ({ HomeReducer }) => (HomeReducer.resourcesData?.data?.cart?.products?.length ?? 0) > 0,
  );

  const { send, pending } = useRequest(AuthenticationAction, {
    onSuccess: ({ result: { data, message } }) => {
      if (data?.customerNo && message) setTimeout(() => showSnackbar(message), WELCOME_DELAY_MS);
    },
  });

  // A social sign-up on the page above this one counts as a sign-in too.
  useOnAnySuccess(AuthenticationAction, ({ result: { data } }) => {
    if (data?.email) void dispatch(identityEvent('Login', data.email));
  });

  function signIn(request: LoginPayload) {
    dispatch(ScreenTypeAction('login'));
    return send(request);
  }

  async function onPressLoginHandler(request: PasswordLoginRequest) {
    const hasCart = isSentWithCart || headerShowsCart;
    const outcome = await signIn({ ...request, isGuestCartAvailable: hasCart || undefined });
    return outcome.kind === 'success' && Boolean(outcome.result.data?.customerNo);
  }

  const onPressProvider = useSocialSignIn((request) =>
    signIn({ ...request, isGuestCartAvailable: isSentWithCart }),
  );

  function onPressCreateAccountButtonHandler() {
    const { clickfromPLP, auctionCode } = params;
    navigate('Register', clickfromPLP === 'ZAPDP' ? { clickfromPDP: 'ZAPDP', auctionCode } : {});
  }

  const leaveBy = (exit: Exit) => leave(wayOut(exit, openVisit()));

  useOnFocus(() => {
    void setWishlistPage(params.clickIcon === 'fromWishlist' ? 'fromWishlist' : 'done');
  });
  // Left behind, the flag would divert a later sign-in, even somebody else's.
  useEffect(() => () => void setWishlistPage('done'), []);

  useOnceSignedIn(pending, goOn);

  useHardwareBack(() => leaveBy('backKey'));

  return {
    pending,
    onPressLoginHandler,
    onPressProvider,
    onPressCreateAccountButtonHandler,
    navigationBackHandler: () => leaveBy('backArrow'),
  };
}
