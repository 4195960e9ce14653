import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome'];

const UNWANTED_FEATURES = [
  // The address bar's pop-ups are pages, which cost every journey a second of processor time.
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'WebUIOmniboxFullPopup',
  // Our list replaces Playwright's, so it repeats what Playwright relies on.
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'SuppressFullscreenFromUnfocusedView',
  'ThirdPartyStoragePartitioning',
];

export const QUIET_FLAGS = [
  `--disable-features=${UNWANTED_FEATURES.join(',')}`,
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--disable-quic',
  '--no-first-run',
];

export function findChromium(): string | undefined {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => NAMES.map((name) => join(folder, name))).find(existsSync);
}

function installDebianChromium() {
  console.log('Chromium is missing: installing it with apt.');
  const install = 'apt-get update -qq && apt-get install -y -qq --no-install-recommends chromium';
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '--non-interactive'];
  spawnSync('env', [...asRoot, 'env', 'DEBIAN_FRONTEND=noninteractive', 'sh', '-c', install], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

export function ensureChromium(): string {
  if (!findChromium() && existsSync('/etc/debian_version')) installDebianChromium();
  const path = findChromium();
  if (path) return path;
  throw new Error(
    'The journeys need Chromium. Install it (on Debian: sudo apt-get install chromium), ' +
      'or set CHROMIUM_PATH to a Chromium or Chrome that you have.',
  );
}
