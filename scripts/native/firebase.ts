/* Firebase goes into a build only when both of its service files lie in the project's root. */
import { existsSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { projectFile } from '../projectFile.ts';
import { isRelease, readDotEnv } from '../settings.ts';

export const FIREBASE_FILES = {
  android: './google-services.json',
  ios: './GoogleService-Info.plist',
};

export const FIREBASE_PACKAGES = ['app', 'analytics', 'perf', 'remote-config'].map(
  (name) => `@react-native-firebase/${name}`,
);

export function usesFirebase(environment: Record<string, string | undefined>) {
  const missing = Object.values(FIREBASE_FILES).filter((file) => !existsSync(projectFile(file)));
  if (missing.length === 1 && isRelease(readDotEnv(environment))) {
    throw new Error(`Firebase needs both of its service files, and ${missing[0]} is missing.`);
  }
  return missing.length === 0;
}

export const firebasePlugins: NonNullable<ExpoConfig['plugins']> = [
  ['@react-native-firebase/app', { ios: { disableSPM: true } }],
  '@react-native-firebase/analytics',
  '@react-native-firebase/perf',
  ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
  './scripts/native/withFirebaseStart.cjs',
];
