/* Builds the production bundles of all three platforms, and says how large they are. */
import assert from 'node:assert/strict';
import { globSync, readFileSync } from 'node:fs';
import { runExpo } from './expo.ts';
import { localEnvironment } from './settings.ts';

const FOLDER = '.cache/bundles';
const HERMES_MAGIC = 'c61fbc03c103191f';

runExpo(['export', '--platform', 'all', '--output-dir', FOLDER], localEnvironment());

for (const platform of ['android', 'ios', 'web']) {
  const files = globSync(`${FOLDER}/_expo/static/js/${platform}/*`).map((file) =>
    readFileSync(file),
  );
  assert.ok(files.length > 0, `There is no bundle for ${platform}.`);
  if (platform !== 'web') {
    const isBytecode = files.every((bytes) => bytes.toString('hex', 0, 8) === HERMES_MAGIC);
    assert.ok(isBytecode, `The bundle for ${platform} is not Hermes bytecode.`);
  }
  const megabytes = files.reduce((sum, bytes) => sum + bytes.length, 0) / 1e6;
  console.log(`✓ ${platform}: ${megabytes.toFixed(1)} MB in ${files.length} file(s)`);
}
