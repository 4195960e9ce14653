import type { Store } from '@reduxjs/toolkit';

// The store starts the workers, which call the clients: these cannot import it in turn.
let connected: Store | undefined;

export function connectStore(store: Store) {
  connected = store;
}

export function connectedStore(): Store {
  if (!connected) throw new Error('A request was made before the store was created.');
  return connected;
}
