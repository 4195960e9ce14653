import { CheckUpdateAvailableAPIAction } from '@/state/actions/common';
import { refreshTokenAPI, renewSession } from '../session/refresh';
import { startGuestSession } from '../session/signOut';
import { readSession } from '../session/storedSession';
import { expiresSoon } from '../session/token';
import { connectedStore } from '../storeReference';

/** Sees to a usable session, then asks for the configuration and waits for the outcome. */
export async function checkAndRefreshUser() {
  const { authToken } = await readSession();
  if (!authToken) void startGuestSession();
  else if (expiresSoon(authToken)) await refreshToken();
  await connectedStore().dispatch(CheckUpdateAvailableAPIAction());
}

export async function refreshToken() {
  await renewSession(await readSession(), refreshTokenAPI);
}
