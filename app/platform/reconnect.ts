import { onNetworkChange } from './network';

/** Calls back each time the device is online again. Returns the way to stop listening. */
export function onReconnect(listener: () => void) {
  let wasOffline = false;
  return onNetworkChange(({ isConnected }) => {
    if (wasOffline && isConnected) listener();
    wasOffline = isConnected === false;
  });
}
