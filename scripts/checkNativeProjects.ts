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
  withoutAdvertisingId,
} from './native/expectedFiles.ts';
import { FIREBASE_FILES, FIREBASE_PACKAGES } from './native/firebase.ts';
import {
  APP_ID,
  APPLE_TEAM_ID,
  placeholderRelease,
  placeholderServiceFiles,
} from './native/placeholders.ts';
import { localSettings } from './settings.ts';

const ROOT = process.cwd();
const PLATFORMS = ['android', 'ios'];
const OPTIONAL_PACKAGES = [...FIREBASE_PACKAGES, 'react-native-ux-cam'];
const SOURCES = [
  'package.json',
  'app.config.ts',
  'react-native.config.ts',
  '.env.example',
  'scripts',
  'app/assets',
  'app/navigation/deepLinks/pathTable.ts',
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

const prebuild = () => runExpo(['prebuild', '--no-install']);

function writeDotEnv(settings: Record<string, string>) {
  const lines = Object.entries(settings).map(([name, value]) => `${name}=${value}\n`);
  fs.writeFileSync('.env', lines.join(''));
}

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

/** Runs a package's script as Gradle and Xcode do: in the platform's folder, with no settings. */
function runNativeStep(platform: string, script: string, words: string[]) {
  return execFileSync(process.execPath, [resolve('node_modules', script), ...words], {
    cwd: platform,
    env: { PATH: process.env.PATH, NODE_ENV: 'production' },
    encoding: 'utf8',
  });
}

function linkedOptionalPackages(platform: string) {
  const words = ['react-native-config', '--json', '--platform', platform];
  const { dependencies } = JSON.parse(runNativeStep(platform, 'expo/bin/autolinking', words));
  return OPTIONAL_PACKAGES.filter((name) => dependencies[name]?.platforms[platform]);
}

/** The app to which iPhones open the web shop's links, by the file that the web shop is to serve. */
function linkedAppleApps() {
  const printed = execFileSync(process.execPath, ['scripts/appSiteAssociation.ts']).toString();
  return JSON.parse(printed).applinks.details.flatMap(({ appIDs }: { appIDs: string[] }) => appIDs);
}

/** The settings that end up inside the app. */
function embeddedSettings(platform: string) {
  const words = [resolve('.'), resolve(platform), platform, 'false', 'production'];
  runNativeStep(platform, 'expo-constants/scripts/getAppConfig.js', words);
  return JSON.parse(fs.readFileSync(join(platform, 'app.config'), 'utf8')).extra.settings;
}

inProjectCopy('a release with Firebase and session recording', () => {
  assert.throws(() => runExpo(['config'], placeholderRelease), /from \.env/);
  writeDotEnv({ ...localSettings(), MARVIX_RELEASE: '1' });
  assert.throws(() => runExpo(['config']), /MARVIX_BASE_URL \(the local shop's\)/);
  writeDotEnv(placeholderRelease);
  fs.writeFileSync(FIREBASE_FILES.android, placeholderServiceFiles.android);
  assert.throws(() => runExpo(['config']), /GoogleService-Info.plist is missing/);
  fs.writeFileSync(FIREBASE_FILES.ios, placeholderServiceFiles.ios);
  prebuild();

  const expected = [inEveryBuild, fromTheSettings, forFirebase];
  assert.deepEqual(
    expected.flatMap((files) => compare(files).missing),
    [],
  );
  assert.deepEqual(compare(withoutAdvertisingId).found, []);
  assert.deepEqual(linkedAppleApps(), [`${APPLE_TEAM_ID}.${APP_ID}`]);
  const { MARVIX_RELEASE, ...settings } = placeholderRelease;
  for (const platform of PLATFORMS) {
    assert.deepEqual(linkedOptionalPackages(platform), OPTIONAL_PACKAGES);
    assert.deepEqual(embeddedSettings(platform), settings);
  }
});

inProjectCopy('a development build without them', () => {
  prebuild();

  assert.deepEqual(compare(inEveryBuild).missing, []);
  assert.deepEqual(compare(withoutAdvertisingId).missing, []);
  assert.deepEqual(compare(forFirebase).found, []);
  assert.deepEqual(PLATFORMS.flatMap(linkedOptionalPackages), []);
});
