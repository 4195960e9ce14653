/* The rule passes in silence when an import cannot be resolved, so it is proven to bite. */
import { spawnSync } from 'node:child_process';

interface Report {
  messages: { line: number; ruleId: string | null }[];
}

/** The lines that lint would refuse in a file of that path. */
function refusedLines(path: string, lines: string[]) {
  const eslint = ['node_modules/eslint/bin/eslint.js', '--format', 'json'];
  const { stdout } = spawnSync(process.execPath, [...eslint, '--stdin', '--stdin-filename', path], {
    input: lines.join('\n'),
    encoding: 'utf8',
  });
  const [report] = JSON.parse(stdout) as Report[];
  return report?.messages
    .filter(({ ruleId }) => ruleId === 'import/no-restricted-paths')
    .map(({ line }) => lines[line - 1]);
}

test('lint refuses every way of importing from a higher layer, and no other import', () => {
  const allowed = ["import '@/foundation/configuration';", "import { note } from './journal';"];
  const refused = [
    "import { Text } from '@/components/basics/Text';",
    "import { Icon } from '../components/basics/Icon';",
    "import type { TouchableProps } from '@/components/basics/Touchable';",
    "export { App } from '@/App';",
    "void import('@/components/basics/Card');",
    "import '@/testing/journal';",
    "import '../../shop/createShop.ts';",
  ];

  expect(refusedLines('app/platform/sample.ts', [...allowed, ...refused])).toEqual(refused);
}, 60_000);
