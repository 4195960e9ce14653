import { createContext, use, useSyncExternalStore, type PropsWithChildren } from 'react';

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

const AuthContext = createContext({ isLoggedIn: false, setIsLoggedIn });

export function AuthProvider({ children }: PropsWithChildren) {
  const isLoggedIn = useSyncExternalStore(subscribe, () => signedIn);
  return <AuthContext value={{ isLoggedIn, setIsLoggedIn }}>{children}</AuthContext>;
}

/** Whether a customer is signed in. A guest has a session too, but does not count. */
export function useAuth() {
  return use(AuthContext);
}
