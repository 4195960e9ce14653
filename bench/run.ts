/*
 * Measures the browser client beside bare pages that show the same data, so that the ratio holds
 * on any machine. Every file in `measures/` is one measure, as are `bundleSizes` and `phoneModules`.
 *
 *   npm run bench -- [names of measures] [--rounds 5] [--slowdown 4] [--no-build]
 */
import { globSync } from 'node:fs';
import { availableParallelism, loadavg } from 'node:os';
import { basename } from 'node:path';
import { parseArgs } from 'node:util';
import { buildWebClient } from '../scripts/webClient.ts';
import { reportBundleSizes } from './bundleSizes.ts';
import type { Measure, Readings } from './measure.ts';
import { reportPhoneModules } from './phoneModules.ts';
import { report } from './report.ts';
import { openTestBed } from './testBed.ts';

const { values: options, positionals: chosen } = parseArgs({
  allowPositionals: true,
  allowNegative: true,
  options: {
    rounds: { type: 'string' },
    slowdown: { type: 'string', default: '4' },
    build: { type: 'boolean', default: true },
  },
});
const measures = globSync('bench/measures/*.ts').map((file) => basename(file, '.ts'));
const all = [...measures, 'bundleSizes', 'phoneModules'];
const unknown = chosen.find((name) => !all.includes(name));
if (unknown) throw new Error(`There is no measure "${unknown}". Choose from ${all.join(', ')}.`);
const isChosen = (name: string) => chosen.length === 0 || chosen.includes(name);

if (options.build) buildWebClient();
const testBed = await openTestBed(Number(options.slowdown));

try {
  for (const name of measures.filter(isChosen).sort()) {
    const { measure }: { measure: Measure } = await import(`./measures/${name}.ts`);
    const [app, bare]: [Readings[], Readings[]] = [[], []];
    // In turns, so that whatever else the machine does weighs on both alike.
    for (let round = 0; round < Number(options.rounds ?? measure.rounds ?? 3); round++) {
      app.push(await testBed.onFreshPhone(measure.app));
      bare.push(await testBed.onFreshPhone(measure.bare));
    }
    report(measure, app, bare);
  }
} finally {
  await testBed.close();
}

if (isChosen('bundleSizes')) reportBundleSizes();
if (isChosen('phoneModules')) await reportPhoneModules(options);
console.log(
  `\nFigures are medians. A slowed processor is ${options.slowdown} times slower. ` +
    `Load of the machine: ${loadavg()[0]?.toFixed(1)} on ${availableParallelism()} cores.`,
);
