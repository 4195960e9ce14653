/* Stands in for the phone under Jest. Everything above `platform/` is the real thing. */
/* eslint-disable @typescript-eslint/no-require-imports -- mock factories cannot use imports */

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: {
    expoConfig: {
      version: require('../../package.json').version,
      extra: { settings: require('../../scripts/settings.ts').localSettings() },
    },
  },
}));
jest.mock('expo-secure-store', () => {
  const keychain = new Map<string, string>();
  return {
    getItemAsync: jest.fn(async (key: string) => keychain.get(key) ?? null),
    setItemAsync: jest.fn(async (key: string, text: string) => void keychain.set(key, text)),
    deleteItemAsync: jest.fn(async (key: string) => void keychain.delete(key)),
  };
});
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  getRandomValues: (bytes: Uint8Array) => require('node:crypto').randomFillSync(bytes),
  randomUUID: () => require('node:crypto').randomUUID(),
}));
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock('react-native-drawer-layout', () => ({
  ...jest.requireActual('react-native-drawer-layout'),
  Drawer: require('./facilities/drawer').Drawer,
}));
// The app draws alerts as it does in a browser, so that tests can read and press them.
jest.mock('@/platform/alert', () => require('@/platform/alert.web'));
// Nothing is laid out here, so a long list is told of a phone's screen and of cells like cards.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (width: number, height: number) => () => ({ x: 0, y: 0, width, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(400, 700),
    measureFirstChildLayout: box(400, 700),
    measureItemLayout: box(200, 300),
  };
});
