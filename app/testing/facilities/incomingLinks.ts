import { act } from 'react';
import { Linking } from 'react-native';

const listeners = new Set<(event: { url: string }) => void>();

/** To be called before the app is rendered. */
export function launchWithLink(address: string | null) {
  Linking.getInitialURL = async () => address;
}

/** Hands an address to the running app. */
export async function receiveLink(url: string) {
  await act(async () => listeners.forEach((listener) => listener({ url })));
}

export function resetIncomingLinks() {
  launchWithLink(null);
  Object.assign(Linking, {
    addEventListener(_type: 'url', listener: (event: { url: string }) => void) {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  });
}
