/*
 * Measures the browser client beside bare pages that show the same data, so that the ratio holds
 * on any machine. Every file in `measures/` is one measure.
 *
 *   npm run bench -- [names of measures] [--rounds 5] [--slowdown 4] [--no-build]
 */
import { globSync } from 'node:fs';
import { availableParallelism, loadavg } from 'node:os';
import { basename } from 'node:path';
import { parseArgs } from 'node:util';
import { buildWebClient } from '../scripts/webClient.ts';
import { bundleSizes } from './bundleSizes.ts';
import type { Measure, Readings } from './measure.ts';
import { report } from './report.ts';
import { openTheatre } from './stage.ts';

const { values: options, positionals: chosen } = parseArgs({
  allowPositionals: true,
  allowNegative: true,
  options: {
    rounds: { type: 'string', default: '5' },
    slowdown: { type: 'string', default: '4' },
    build: { type: 'boolean', default: true },
  },
});
const all = globSync('bench/measures/*.ts').map((file) => basename(file, '.ts'));

if (options.build) buildWebClient();
const theatre = await openTheatre(Number(options.slowdown));

try {
  for (const name of chosen.length > 0 ? chosen : all.sort()) {
    const { measure }: { measure: Measure } = await import(`./measures/${name}.ts`);
    const [app, bare]: [Readings[], Readings[]] = [[], []];
    // In turns, so that whatever else the machine does weighs on both alike.
    for (let round = 0; round < Number(options.rounds); round++) {
      app.push(await theatre.onFreshStage(measure.app));
      bare.push(await theatre.onFreshStage(measure.bare));
    }
    report(measure, app, bare);
  }
} finally {
  await theatre.close();
}

console.log("\nThe browser's bundles");
console.table(bundleSizes());
console.log(
  `Medians of ${options.rounds} rounds, the processor ${options.slowdown} times slower. ` +
    `Load of the machine: ${loadavg()[0]?.toFixed(1)} on ${availableParallelism()} cores.`,
);
