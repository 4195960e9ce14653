import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { projectFile } from './projectFile.ts';

type Environment = Record<string, string | undefined>;
type Settings = Record<string, string>;

const optionalSettings = [
  'MARVIX_PUBNUB_ORIGIN',
  'MARVIX_REFERRAL_WIDGET_CLASS',
  'MARVIX_TURNTO_BASE_URL',
  'MARVIX_TURNTO_KEY',
  'MARVIX_UXCAM_KEY',
  'MARVIX_UXCAM_MAVEN_URL',
  'MARVIX_CLARITY_KEY',
  'MARVIX_SITE24X7_KEY',
  'MARVIX_PAYPAL_SANDBOX_URL',
  'MARVIX_PAYPAL_SANDBOX_CLIENT_ID',
  'MARVIX_PAYPAL_SANDBOX_SECRET',
  'MARVIX_IOS_NON_EXEMPT_ENCRYPTION',
  'MARVIX_ANDROID_ADVERTISING_ID',
];

/** What a release may share with the local shop. */
const commonSettings = ['MARVIX_BUILD_NUMBER', 'MARVIX_GOOGLE_PAY_ENVIRONMENT'];

/** Not a fault, because builds for testers may need it. */
const TEST_PAYMENTS =
  'Google Pay will charge nobody in this release: MARVIX_GOOGLE_PAY_ENVIRONMENT is not PRODUCTION.';

const readEnvFile = (name: string) => parseEnv(readFileSync(projectFile(name), 'utf8')) as Settings;

/** Every deployment setting, with the value that fits the local shop. */
export const localSettings = () => readEnvFile('.env.example');

/** The environment of a build for the local shop, whatever the developer's `.env` says. */
export const localEnvironment = () => ({ ...localSettings(), EXPO_NO_DOTENV: '1' });

/** What `.env` holds, unless Expo's switch turns that file off. */
export const readDotEnv = (environment: Environment): Environment =>
  !environment.EXPO_NO_DOTENV && existsSync(projectFile('.env')) ? readEnvFile('.env') : {};

/** Any value counts: "true" must not build the local shop's settings into an app for the stores. */
export const isRelease = (variables: Environment) => Boolean(variables.MARVIX_RELEASE);

function isOptional(name: string, settings: Settings) {
  // Without the SDK, the key would record nothing.
  if (name === 'MARVIX_UXCAM_MAVEN_URL' && settings.MARVIX_UXCAM_KEY) return false;
  return optionalSettings.includes(name);
}

function faultOf(name: string, settings: Settings, local?: string) {
  const value = settings[name] ?? '';
  if (value.trim() === '') return isOptional(name, settings) ? undefined : 'missing';
  if (value === local && !commonSettings.includes(name)) return "the local shop's";
  return /^http:/i.test(value) ? 'not https' : undefined;
}

function checkRelease(settings: Settings) {
  const local = localSettings();
  const faults = Object.keys(settings).flatMap((name) => {
    const fault = faultOf(name, settings, local[name]);
    return fault ? [`${name} (${fault})`] : [];
  });
  if (faults.length === 0) return;
  throw new Error(
    `A release build needs these settings in .env (see .env.example): ${faults.sort().join(', ')}`,
  );
}

/**
 * The settings of a build. A release reads `.env` only: Gradle and Xcode evaluate the app config
 * again without the shell's variables, and would fall back to the local shop unnoticed.
 */
export function readSettings(environment: Environment, dotEnv: Environment = {}): Settings {
  const release = isRelease(dotEnv);
  if (isRelease(environment) && !release) {
    throw new Error('A release takes MARVIX_RELEASE=1 and its settings from .env, not the shell.');
  }
  const settings = Object.fromEntries(
    Object.entries(localSettings()).map(([name, local]) => [
      name,
      release ? (dotEnv[name] ?? '') : (environment[name] ?? local),
    ]),
  );
  if (release) {
    checkRelease(settings);
    if (settings.MARVIX_GOOGLE_PAY_ENVIRONMENT !== 'PRODUCTION') console.warn(TEST_PAYMENTS);
  }
  return settings;
}
