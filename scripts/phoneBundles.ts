import { globSync } from 'node:fs';
import { runExpo } from './expo.ts';
import { localEnvironment } from './settings.ts';

export const PHONES = ['android', 'ios'] as const;

const FOLDER = '.cache/phones';

/** Builds the phones' code for the local shop, as source: Gradle and Xcode compile it themselves. */
export function buildPhoneBundles() {
  const platforms = PHONES.flatMap((phone) => ['--platform', phone]);
  const asSource = ['--no-bytecode', '--no-minify'];
  runExpo(['export', ...platforms, ...asSource, '--output-dir', FOLDER], localEnvironment());
}

export function phoneBundle(phone: (typeof PHONES)[number]) {
  const [file] = globSync(`${FOLDER}/_expo/static/js/${phone}/*.js`);
  if (!file) throw new Error(`There is no bundle for ${phone}. "npm run check:bundles" builds it.`);
  return file;
}
