import { lockAsync, OrientationLock } from 'expo-screen-orientation';

// A tablet that shares its screen with another app refuses, and that is fine.
function lock(orientation: OrientationLock) {
  lockAsync(orientation).catch(() => {});
}

export const lockPortrait = () => lock(OrientationLock.PORTRAIT_UP);
export const lockLandscape = () => lock(OrientationLock.LANDSCAPE);
