import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

type Environment = Record<string, string | undefined>;

/** Every deployment setting, with the value that fits the local shop. */
export function localSettings(): Record<string, string> {
  return parseEnv(readFileSync('.env.example', 'utf8')) as Record<string, string>;
}

export const isRelease = (environment: Environment) => environment.MARVIX_RELEASE === '1';

/** The settings of a build. A release never falls back to the local shop. */
export function readSettings(environment: Environment): Record<string, string> {
  const defaults = Object.entries(localSettings());
  const missing = defaults.map(([name]) => name).filter((name) => environment[name] === undefined);
  if (isRelease(environment) && missing.length > 0) {
    throw new Error(
      `A release build needs these settings (see .env.example): ${missing.join(', ')}`,
    );
  }
  return Object.fromEntries(defaults.map(([name, local]) => [name, environment[name] ?? local]));
}
