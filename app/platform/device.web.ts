import Constants from 'expo-constants';
import { setting } from '@/foundation/settings';
import { newUuid } from './uuid';

const DEVICE_ID_KEY = 'deviceId';

export const isAndroid: boolean = false;
export const isIOS: boolean = false;

/** Rather than a finger. */
export const hasMouse = matchMedia('(hover: hover) and (pointer: fine)').matches;

export const appVersion = Constants.expoConfig?.version ?? '';
export const appBuildNumber = setting('MARVIX_BUILD_NUMBER');

export async function getDeviceId() {
  const id = localStorage.getItem(DEVICE_ID_KEY) ?? newUuid();
  localStorage.setItem(DEVICE_ID_KEY, id);
  return id;
}
