/* Runs every check and times each. `--phones` adds the generated projects for Android and iOS. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';

type Stages = Record<string, string>;

const isForPhones = process.argv.includes('--phones');

// The stages of a round run side by side. Tests get the machine to themselves: they use all cores.
const rounds: Stages[] = [
  {
    Types: 'npm run -s types',
    Lint: 'npm run -s lint',
    'Browser client': 'node scripts/prepareJourneys.ts',
    'Bundles for Android and iOS': 'npm run -s check:bundles',
    ...(isForPhones && { 'Native projects': 'npm run -s check:native' }),
  },
  { Tests: 'jest' },
  { 'Journeys on phones': 'playwright test --config phones' },
  { 'Journeys in the browser': 'playwright test' },
];

const times: string[] = [];

/** A stage that runs beside others prints its output when it ends, so that lines don't mix. */
async function run(title: string, command: string, isAlone: boolean) {
  const start = Date.now();
  const output: Buffer[] = [];
  if (isAlone) console.log(`\n== ${title}`);

  const child = spawn(command, { shell: true, stdio: isAlone ? 'inherit' : 'pipe' });
  for (const stream of [child.stdout, child.stderr]) {
    stream?.on('data', (chunk: Buffer) => output.push(chunk));
  }
  const [status] = await once(child, 'close');

  if (!isAlone) console.log(`\n== ${title}\n${Buffer.concat(output)}`.trimEnd());
  const seconds = Math.round((Date.now() - start) / 1000);
  times.push(`${`${seconds}`.padStart(5)} s  ${title}${status === 0 ? '' : ': FAILED'}`);
  return status === 0;
}

for (const round of rounds) {
  const stages = Object.entries(round);
  const passed = await Promise.all(
    stages.map(([title, command]) => run(title, command, stages.length === 1)),
  );
  if (passed.includes(false)) {
    process.exitCode = 1;
    break;
  }
}
console.log(`\n${times.join('\n')}`);
