/* Generates the Android and iOS projects in a temporary folder, and reads what they hold. */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import * as fs from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { runExpo } from './expo.ts';
import {
  type ExpectedFiles,
  forFirebase,
  fromTheSettings,
  inEveryBuild,
} from './native/expectedFiles.ts';
import { FIREBASE_FILES, FIREBASE_PACKAGES } from './native/firebase.ts';
import { placeholderRelease, placeholderServiceFiles } from './native/placeholders.ts';
import { localSettings } from './settings.ts';

const ROOT = process.cwd();
const SOURCES = [
  'package.json',
  'app.config.ts',
  'react-native.config.ts',
  '.env.example',
  'scripts',
  'app/assets',
];

function inProjectCopy(title: string, check: () => void) {
  const folder = fs.mkdtempSync(join(tmpdir(), 'marvix-native-'));
  SOURCES.forEach((path) => fs.cpSync(path, join(folder, path), { recursive: true }));
  fs.symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  process.chdir(folder);
  try {
    check();
    console.log(`✓ ${title}`);
  } finally {
    process.chdir(ROOT);
    fs.rmSync(folder, { recursive: true });
  }
}

const prebuild = (settings: Record<string, string>) =>
  runExpo(['prebuild', '--no-install'], settings);

/** Which of the expected texts the generated files hold, and which they lack. */
function compare(expected: ExpectedFiles) {
  const found: string[] = [];
  const missing: string[] = [];
  for (const [file, texts] of Object.entries(expected)) {
    const content = fs.existsSync(file) ? fs.readFileSync(file, 'utf8') : '';
    texts.forEach((text) => (content.includes(text) ? found : missing).push(`${file}: ${text}`));
  }
  return { found, missing };
}

function linkedFirebasePackages(platform: string) {
  const words = ['node_modules/expo/bin/autolinking', 'react-native-config', '-j', '-p', platform];
  const { dependencies } = JSON.parse(execFileSync(process.execPath, words, { encoding: 'utf8' }));
  return FIREBASE_PACKAGES.filter((name) => dependencies[name]?.platforms[platform]);
}

inProjectCopy('a release with Firebase', () => {
  fs.writeFileSync(FIREBASE_FILES.android, placeholderServiceFiles.android);
  assert.throws(
    () => runExpo(['config'], placeholderRelease),
    /GoogleService-Info.plist is missing/,
  );
  fs.writeFileSync(FIREBASE_FILES.ios, placeholderServiceFiles.ios);
  prebuild(placeholderRelease);

  const expected = [inEveryBuild, fromTheSettings, forFirebase];
  assert.deepEqual(
    expected.flatMap((files) => compare(files).missing),
    [],
  );
  assert.deepEqual(linkedFirebasePackages('android'), FIREBASE_PACKAGES);
  assert.deepEqual(linkedFirebasePackages('ios'), FIREBASE_PACKAGES);
});

inProjectCopy('a development build without Firebase', () => {
  prebuild(localSettings());

  assert.deepEqual(compare(inEveryBuild).missing, []);
  assert.deepEqual(compare(forFirebase).found, []);
  assert.deepEqual(['android', 'ios'].flatMap(linkedFirebasePackages), []);
});
