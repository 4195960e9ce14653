import { useIsFocused, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import type { RouteName } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { CheckLogsAutoLogout } from '@/services/session/remoteLog';
import { useAuth } from '@/state/signInFlag';
import { BusyPage } from './BusyPage';

/**
 * Shows its page to customers and sends guests to sign in. A guest who comes back has declined:
 * the page gives way too, or the sign-in page would open again and again.
 */
export function ProtectedRoute({ children }: { children: ReactNode }) {
  const { isLoggedIn } = useAuth();
  const isFocused = useIsFocused();
  const { name, params } = useRoute();
  const { navigate, goBack } = useNavigate();
  // Going back to a page leaves its parameters as they were; asking for it anew replaces them.
  const covered = useRef<{ params: typeof params }>(undefined);

  const turnGuestAway = useEffectEvent((isComingBack: boolean) => {
    if (isComingBack) return goBack();
    navigate('Login', { awaited: { name: name as RouteName, params } });
    void CheckLogsAutoLogout('In ProtectedRoute line no 17');
  });

  useEffect(() => {
    const isComingBack = covered.current !== undefined && covered.current.params === params;
    covered.current = isFocused ? undefined : { params };
    if (isFocused && !isLoggedIn) turnGuestAway(isComingBack);
  }, [isFocused, isLoggedIn, params]);

  return isLoggedIn ? children : <BusyPage />;
}
