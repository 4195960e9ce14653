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
