import { useRef, useState } from 'react';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { getIsLogout, setIsLogout } from '@/foundation/storage/accessors';
import { gateOpen } from '@/services/session/sessionGate';
import { signOut } from '@/services/session/signOut';
import { LogoutUserAction } from '@/state/actions/authentication';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { useAppDispatch } from '@/state/hooks';

/** The customer's own sign-out. It is `pending` until the guest is in. */
export function useLogout() {
  const dispatch = useAppDispatch();
  const { navigate, closeDrawer } = useNavigate();
  const [pending, setPending] = useState(false);
  const isUnderWay = useRef(false);

  /** The confirmation may come after the next sign-in, so it touches nothing but its own flag. */
  async function notifyServer() {
    await dispatch(LogoutUserAction());
    await setIsLogout(false).catch(() => {});
  }

  async function logOut() {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setPending(true);

    // Before the sign-out, so that it leaves with the customer's session.
    if ((await getIsLogout()) !== true) void notifyServer();
    await signOut();
    closeDrawer();
    navigate('Home');
    await gateOpen();
    void dispatch(HomeResourcesAPIAction());

    isUnderWay.current = false;
    setPending(false);
  }

  return { pending, logOut: () => void logOut() };
}
