import { spawnSync } from 'node:child_process';

export const EXPO_CLI = 'node_modules/expo/bin/cli';

/** Keeps Expo's command line from calling home or downloading a debugger. */
export const expoEnvironment = {
  ...process.env,
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  EXPO_UNSTABLE_HEADLESS: '1',
};

/** Runs one Expo command to its end, and speaks only when it fails. */
export function runExpo(words: string[], settings: Record<string, string> = {}) {
  const { status, stdout, stderr } = spawnSync(process.execPath, [EXPO_CLI, ...words], {
    env: { ...expoEnvironment, ...settings },
    encoding: 'utf8',
  });
  if (status !== 0) throw new Error(`expo ${words.join(' ')} failed:\n${stdout}${stderr}`);
}
