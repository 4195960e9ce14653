const babelOf = (platform) => require(`jest-expo/${platform}/jest-preset`).transform['\\.[jt]sx?$'];

// The presets neither compile `import()` nor run React Compiler; the bundles do both.
const likeTheBundles = ([babelJest, options]) => [
  babelJest,
  {
    ...options,
    plugins: ['@babel/plugin-transform-dynamic-import'],
    caller: { ...options.caller, supportsReactCompiler: true },
  },
];

const untranspiled = [
  'react-native',
  '@react-native',
  '@react-navigation',
  '@shopify',
  'expo',
  '@expo',
  'react-redux',
  '@reduxjs',
  'immer',
  '@noble',
  'cookie',
  'htmlparser2',
  'dom',
  'entities',
];

const shared = {
  cacheDirectory: '<rootDir>/.cache/jest',
  modulePathIgnorePatterns: ['<rootDir>/.cache'],
  transformIgnorePatterns: [`/node_modules/(?!(${untranspiled.join('|')}))`],
};

const appOn = (platform) => ({
  ...shared,
  preset: `jest-expo/${platform}`,
  resolver: 'react-native-reanimated/jest/resolver.js',
  transform: { '/app/.*\\.tsx?$': likeTheBundles(babelOf(platform)) },
  moduleNameMapper: { '\\.svg$': 'react-native-svg', '^@/(.*)$': '<rootDir>/app/$1' },
  setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/app/testing/phone.ts'],
  setupFilesAfterEnv: ['<rootDir>/app/testing/facilities/install.ts'],
});

module.exports = {
  // The first test to open a screen also pays for compiling it.
  testTimeout: 60_000,
  workerIdleMemoryLimit: '1GB',
  // On a busy machine a worker needs more than the default 500 ms to free that much memory.
  workerGracefulExitTimeout: 3_000,
  projects: [
    { ...appOn('android'), displayName: 'app', testMatch: ['<rootDir>/app/**/*.test.ts?(x)'] },
    // Little differs by platform, so only the test that opens every route runs twice.
    { ...appOn('ios'), displayName: 'ios', testMatch: ['<rootDir>/app/**/everyRoute.test.tsx'] },
    {
      ...shared,
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/(shop|scripts)/**/*.test.ts'],
      transform: { '\\.[jt]s$': babelOf('android') },
    },
  ],
};
