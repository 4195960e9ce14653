import Constants from 'expo-constants';

/** A deployment setting, by its name in `.env.example`. */
export function setting(name: `MARVIX_${string}`): string {
  const value: unknown = Constants.expoConfig?.extra?.settings?.[name];
  if (typeof value !== 'string') throw new Error(`${name} is not a setting of this build.`);
  return value;
}
