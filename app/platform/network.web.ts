import type { NetworkState } from './network';

const currentState = (): NetworkState => ({ isConnected: navigator.onLine });

export const getNetworkState = async () => currentState();

export function onNetworkChange(listener: (state: NetworkState) => void) {
  const listening = new AbortController();
  const notify = () => listener(currentState());
  window.addEventListener('online', notify, { signal: listening.signal });
  window.addEventListener('offline', notify, { signal: listening.signal });
  notify();
  return () => listening.abort();
}
