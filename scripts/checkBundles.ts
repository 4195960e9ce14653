/* Builds the phones' production bundles, compiles them for Hermes, and says how large they are. */
import { execFile } from 'node:child_process';
import { stat } from 'node:fs/promises';
import { promisify } from 'node:util';
import { buildPhoneBundles, phoneBundle, PHONES } from './phoneBundles.ts';

const systems: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx', win32: 'win64' };
const COMPILER = `node_modules/hermes-compiler/hermesc/${systems[process.platform] ?? 'linux64'}-bin/hermesc`;

async function compile(phone: (typeof PHONES)[number]) {
  const source = phoneBundle(phone);
  const bytecode = source.replace(/\.js$/, '.hbc');
  await promisify(execFile)(COMPILER, ['-emit-binary', '-O', '-w', '-out', bytecode, source]);
  console.log(`✓ ${phone}: ${((await stat(bytecode)).size / 1e6).toFixed(1)} MB`);
}

buildPhoneBundles();
await Promise.all(PHONES.map(compile));
