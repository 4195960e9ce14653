import { useSyncExternalStore } from 'react';

// The flag lives outside React, because a forced sign-out starts in the HTTP client.
let signedIn = false;
const listeners = new Set<() => void>();

export function setIsLoggedIn(value: boolean) {
  signedIn = value;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Whether a customer is signed in. A guest has a session too, but does not count. Each caller
 * subscribes by itself, because a frozen screen would miss the change of a context.
 */
export function useAuth() {
  const isLoggedIn = useSyncExternalStore(subscribe, () => signedIn);
  return { isLoggedIn, setIsLoggedIn };
}
