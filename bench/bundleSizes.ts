/*
 * Sizes the web client's scripts, plain and gzipped, in two groups: those that `index.html` names
 * and the rest. It prints both and judges only the first group against the limit. The files are
 * read from disk, so the client must have been built.
 */
import { globSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { gzipSync } from 'node:zlib';
import { WEB_CLIENT_FOLDER } from '../scripts/webClient.ts';
import { printVerdict } from './report.ts';

const START_LIMIT_KB = 750;

function sizeOf(files: string[]) {
  const contents = files.map((file) => readFileSync(file));
  // Units of 1,000 bytes, rounded: 750,400 bytes count as 750 and still meet the limit.
  const kilobytes = (parts: Buffer[]) => Math.round(Buffer.concat(parts).length / 1000);
  // Each file is compressed by itself before the sizes are added, as the browser fetches them
  // separately.
  return {
    files: files.length,
    kB: kilobytes(contents),
    'kB, gzip': kilobytes(contents.map((content) => gzipSync(content))),
  };
}

/** The browser's code. `npm run check:bundles` builds the phones' and tells their size. */
export function reportBundleSizes() {
  const page = readFileSync(`${WEB_CLIENT_FOLDER}/index.html`, 'utf8');
  const scripts = globSync(`${WEB_CLIENT_FOLDER}/_expo/static/js/web/*.js`);
  const isAtStart = (file: string) => page.includes(basename(file));
  const atStart = sizeOf(scripts.filter(isAtStart));

  console.log("\nThe browser's bundles");
  console.table({
    'loaded at the start': atStart,
    'loaded when needed': sizeOf(scripts.filter((file) => !isAtStart(file))),
  });
  printVerdict(
    `at most ${START_LIMIT_KB} kB gzip at the start`,
    atStart['kB, gzip'] <= START_LIMIT_KB,
  );
}
