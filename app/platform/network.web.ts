import type { NetworkState } from './network';

const currentState = (): NetworkState => ({ isConnected: navigator.onLine });

export const getNetworkState = async () => currentState();

export function onNetworkChange(listener: (state: NetworkState) => void) {
  const listening = new AbortController();
  const tell = () => listener(currentState());
  window.addEventListener('online', tell, { signal: listening.signal });
  window.addEventListener('offline', tell, { signal: listening.signal });
  tell();
  return () => listening.abort();
}
