import { firebase } from '@/platform/firebase/firebase';
import { monitoring } from '@/platform/monitoring';

const { performance } = firebase;

export const startFirebaseTrace = (name: string) => performance.startTrace(name);

export const stopFirebaseTrace = () => performance.stopTrace();

export const startManualNetworkTrace = (url: string, method: string) =>
  performance.startManualNetworkTrace(url, method);

/** Takes the response's HTTP status, or nothing when no response came. */
export const stopManualNetworkTrace = (status?: number | string | null) =>
  performance.stopManualNetworkTrace(Number.parseInt(String(status), 10) || 0);

export const reportScreenTime = (screenName: string, milliseconds: number) =>
  monitoring?.addScreen(screenName, milliseconds);
