import type { ExpoConfig } from 'expo/config';
import { readSettings } from './scripts/settings.ts';

const config: ExpoConfig = {
  name: 'Marvix',
  slug: 'marvix',
  version: '1.0.0',
  scheme: 'marvixrn',
  // Portrait is locked at start; declaring it here would keep iOS videos from turning.
  orientation: 'default',
  platforms: ['android', 'ios', 'web'],
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: { settings: readSettings(process.env) },
};

export default config;
