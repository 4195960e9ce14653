const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const globals = require('globals');

// From the bottom up: a folder may import its own tier and those before it.
const tiers = [
  ['foundation', 'platform'],
  ['state'],
  ['services'],
  ['components'],
  ['features'],
  ['Screens'],
  ['navigation'],
  ['App.tsx', 'main.ts'],
];

const inApp = (names) => names.map((name) => `./app/${name}`);

const layerZones = tiers.slice(0, -1).map((tier, index) => ({
  target: inApp(tier),
  from: inApp(tiers.slice(index + 1).flat()),
  message: `Imports point one way: ${tiers.map((names) => names.join(', ')).join(' ← ')}.`,
}));

// Each folder of `Screens` keeps its code to itself; what two of them share lives in `features`.
const screenZones = require('node:fs')
  .readdirSync(`${__dirname}/app/Screens`)
  .map((folder) => ({
    target: `./app/Screens/${folder}`,
    from: './app/Screens',
    except: [`./${folder}`],
    message: 'Reach another folder of screens by route name. Move shared code to `features`.',
  }));

const shippedCodeZone = {
  target: './app',
  from: ['./shop', './e2e', './phones', './bench', './scripts', './app/testing'],
  message: 'The client ships without the local shop and the test helpers.',
};

const shopModelZone = {
  target: './shop/model',
  from: ['./shop/responses', './shop/routes'],
  message: 'The model knows nothing of the wire format.',
};

const farImports = { group: ['../../*'], message: 'Use the `@/` alias.' };

const bareParts = {
  name: 'react-native',
  importNames: ['Text', 'TextInput', 'Pressable', 'TouchableOpacity', 'Modal'],
  message: 'Take it from `components/basics` or `components/overlays`: they carry the theme.',
};

// Types, Jest and Chromium accept these, so only a phone would show the crash.
const notInHermes = (instead) => `Hermes lacks it. Use ${instead}.`;
const hermesRules = {
  'no-restricted-globals': ['error', { name: 'crypto', message: notInHermes('expo-crypto') }],
  'no-restricted-properties': [
    'error',
    { property: 'toSorted', message: notInHermes('`[...list].sort()`') },
    { object: 'Array', property: 'fromAsync', message: notInHermes('`Promise.all`') },
    { object: 'globalThis', property: 'crypto', message: notInHermes('expo-crypto') },
    { object: 'Date', property: 'parse', message: 'Use `readDate` of `foundation/time`.' },
  ],
};

const liveRegion = {
  selector:
    ':matches(JSXAttribute[name.name="aria-live"], JSXAttribute[name.name="role"] > [value=/^(alert|status)$/])',
  message: 'Only browsers speak it, and they have one live region. Use `useAnnouncement`.',
};

module.exports = defineConfig([
  globalIgnores(['.cache', '.expo', 'android', 'ios']),
  expo,
  {
    files: ['**/*.{ts,tsx}'],
    settings: { 'import/resolver': { typescript: true } },
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true }],
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', 'sibling'],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
      // TypeScript checks these, and much faster.
      'import/default': 'off',
      'import/export': 'off',
      'import/namespace': 'off',
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
      'import/no-unresolved': 'off',
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: ['app/testing/**', '**/*.test.{ts,tsx}'],
    rules: {
      'import/no-restricted-paths': [
        'error',
        { zones: [...layerZones, ...screenZones, shippedCodeZone] },
      ],
      'no-restricted-imports': ['error', { patterns: [farImports] }],
      'no-console': 'error',
      'no-restricted-syntax': ['error', liveRegion],
      ...hermesRules,
    },
  },
  {
    files: ['app/{components,features,Screens}/**/*.tsx'],
    ignores: ['app/components/{basics,overlays}/**', '**/*.test.tsx'],
    rules: { 'no-restricted-imports': ['error', { patterns: [farImports], paths: [bareParts] }] },
  },
  {
    files: ['shop/model/**'],
    ignores: ['**/*.test.ts'],
    rules: { 'import/no-restricted-paths': ['error', { zones: [shopModelZone] }] },
  },
  {
    // Playwright's fixtures are handed a function that looks like a React hook.
    files: ['e2e/**', 'phones/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
  { files: ['**/*.cjs'], languageOptions: { globals: globals.node } },
]);
