import { Platform } from 'react-native';
import { vendorSdk } from './vendorSdk';

const standIn = { isStandIn: true };

test.each([
  ['a development build', { isDevelopment: true, system: 'android' }, standIn],
  ['the browser', { isDevelopment: false, system: 'web' }, standIn],
  ['any other build', { isDevelopment: false, system: 'android' }, undefined],
])('without its SDK, %s has the stand-in or nothing', (_name, build, expected) => {
  jest.replaceProperty(globalThis as { __DEV__?: boolean }, '__DEV__', build.isDevelopment);
  jest.replaceProperty(Platform, 'OS', build.system as typeof Platform.OS);

  expect(vendorSdk('MarvixSample', standIn)).toBe(expected);
});
