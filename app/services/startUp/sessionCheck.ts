import { getIsLogin } from '@/foundation/storage/accessors';
import { CheckUpdateAvailableAPIAction } from '@/state/actions/common';
import { renewSession } from '../session/refresh';
import { signOut, startGuestSession } from '../session/signOut';
import { forgetStrayCredentials, readSession } from '../session/storedSession';
import { expiresSoon } from '../session/token';
import { connectedStore } from '../storeReference';

/**
 * Ensures a usable session, then requests the configuration and waits for the outcome. `alongside`
 * sends other requests at the same moment.
 */
export async function checkAndRefreshUser({ alongside }: { alongside?: () => unknown } = {}) {
  const isCustomer = await getIsLogin();
  const { authToken } = await readSession();
  // A customer whose token cannot be read would otherwise seem signed in, and shop as a guest.
  if (!authToken) void (isCustomer ? signOut() : startAsGuest());
  else if (expiresSoon(authToken)) await refreshToken();
  alongside?.();
  await connectedStore().dispatch(CheckUpdateAvailableAPIAction());
}

function startAsGuest() {
  void forgetStrayCredentials();
  return startGuestSession();
}

export async function refreshToken() {
  await renewSession(await readSession());
}
