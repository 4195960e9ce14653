import { navigationService } from '@/foundation/navigation/navigationService';
import { signOut } from '@/services/session/signOut';

/**
 * Closes every page and signs out in the same render. A protected page that was still focused
 * would take the sign-out for an expired session, open the sign-in page and log it.
 */
export function signOutToHome(options?: Parameters<typeof signOut>[0]) {
  navigationService.reset([{ name: 'DrawerNavigation' }]);
  return signOut(options);
}
