import * as Application from 'expo-application';
import { Platform } from 'react-native';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';
export const hasMouse: boolean = false;

export const appVersion = Application.nativeApplicationVersion ?? '';
export const appBuildNumber = Application.nativeBuildVersion ?? '';

/** Stays the same between starts. Empty on an iPhone that has not been unlocked since it booted. */
export async function getDeviceId() {
  if (isAndroid) return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? '';
}
