import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

type Environment = Record<string, string | undefined>;
type Settings = Record<string, string>;

const optionalSettings = [
  'MARVIX_PUBNUB_ORIGIN',
  'MARVIX_REFERRAL_WIDGET_CLASS',
  'MARVIX_TURNTO_BASE_URL',
  'MARVIX_TURNTO_KEY',
  'MARVIX_CLARITY_KEY',
  'MARVIX_SITE24X7_KEY',
];

/** Every deployment setting, with the value that fits the local shop. */
export function localSettings(): Settings {
  return parseEnv(readFileSync('.env.example', 'utf8')) as Settings;
}

export const isRelease = (environment: Environment) => environment.MARVIX_RELEASE === '1';

/** The settings of a build. A release never falls back to the local shop. */
export function readSettings(environment: Environment): Settings {
  const release = isRelease(environment);
  const settings = Object.entries(localSettings()).map(
    ([name, local]) => [name, environment[name] ?? (release ? '' : local)] as const,
  );
  const missing = settings
    .filter(([name, value]) => value.trim() === '' && !optionalSettings.includes(name))
    .map(([name]) => name)
    .sort();
  if (release && missing.length > 0) {
    throw new Error(
      `A release build needs these settings (see .env.example): ${missing.join(', ')}`,
    );
  }
  return Object.fromEntries(settings);
}
