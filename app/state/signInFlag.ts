import { useSyncExternalStore } from 'react';
import { createListeners } from '@/foundation/listeners';

// The flag lives outside React, because a forced sign-out starts in the HTTP client.
let signedIn = false;
const listeners = createListeners();

export function setIsLoggedIn(value: boolean) {
  signedIn = value;
  listeners.notify();
}

/** Whether a customer is signed in. A guest has a session too, but does not count. */
export const isCustomer = () => signedIn;

/** Each caller subscribes by itself, because a frozen screen would miss the change of a context. */
export function useAuth() {
  const isLoggedIn = useSyncExternalStore(listeners.subscribe, isCustomer);
  return { isLoggedIn, setIsLoggedIn };
}
