import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** To be called while the program loads, before the first render. */
export function keepSplashUp() {
  preventAutoHideAsync().catch(() => {});
}

export function hideSplash() {
  hide();
}
