import type { AppStore } from '@/state/storeTypes';

// The store starts the workers, which call the clients: these cannot import it in turn.
let connected: AppStore | undefined;

export function connectStore(store: AppStore) {
  connected = store;
}

export function connectedStore(): AppStore {
  if (!connected) throw new Error('A request was made before the store was created.');
  return connected;
}
