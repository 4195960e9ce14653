import type { AppStore } from '@/state/storeTypes';

// Breaks an import cycle: the store imports the workers, which import the clients.
let connected: AppStore | undefined;

export function connectStore(store: AppStore) {
  connected = store;
}

export function connectedStore(): AppStore {
  if (!connected) throw new Error('A request was made before the store was created.');
  return connected;
}
