import { Linking } from 'react-native';

// Android has been seen never to answer.
const PATIENCE_MS = 1000;

/** The address that started the app, if one did. */
export function getLaunchingLink() {
  return new Promise<string | undefined>((resolve) => {
    const timer = setTimeout(() => resolve(undefined), PATIENCE_MS);
    Linking.getInitialURL()
      .then(
        (address) => resolve(address ?? undefined),
        () => resolve(undefined),
      )
      .finally(() => clearTimeout(timer));
  });
}

/** Tells of addresses handed to the running app. Returns the way to stop listening. */
export function onIncomingLink(listener: (address: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
