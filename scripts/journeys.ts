/* Builds the browser client and walks through it. Arguments go to Playwright. */
import { spawnSync } from 'node:child_process';
import { ensureChromium } from './chromium.ts';
import { buildWebClient } from './webClient.ts';

ensureChromium();
buildWebClient();

const { status } = spawnSync(
  process.execPath,
  ['node_modules/@playwright/test/cli.js', 'test', ...process.argv.slice(2)],
  { stdio: 'inherit' },
);
process.exit(status ?? 1);
