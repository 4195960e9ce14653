import { createListeners } from '../listeners';

let offline = false;
const listeners = createListeners();

export const isOffline = () => offline;
export const onOfflineChange = listeners.subscribe;

/** Call it when the offline sheet opens or closes. */
export function setOffline(isNowOffline: boolean) {
  if (offline === isNowOffline) return;
  offline = isNowOffline;
  listeners.notify();
}
