const preset = require('jest-expo/android/jest-preset');

// The preset neither compiles `import()` nor runs React Compiler; the bundles do both.
const [babelJest, babelOptions] = preset.transform['\\.[jt]sx?$'];
const likeTheBundles = {
  ...babelOptions,
  plugins: ['@babel/plugin-transform-dynamic-import'],
  caller: { ...babelOptions.caller, supportsReactCompiler: true },
};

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

module.exports = {
  // The first test to open a screen also pays for compiling it.
  testTimeout: 60_000,
  workerIdleMemoryLimit: '1GB',
  // On a busy machine a worker needs more than the default 500 ms to free that much memory.
  workerGracefulExitTimeout: 3_000,
  projects: [
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/app/**/*.test.ts?(x)'],
      resolver: 'react-native-reanimated/jest/resolver.js',
      transform: { '/app/.*\\.tsx?$': [babelJest, likeTheBundles] },
      moduleNameMapper: { '\\.svg$': 'react-native-svg', '^@/(.*)$': '<rootDir>/app/$1' },
      setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/app/testing/phone.ts'],
      setupFilesAfterEnv: ['<rootDir>/app/testing/facilities/install.ts'],
    },
    {
      ...shared,
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/(shop|scripts)/**/*.test.ts'],
      transform: { '\\.[jt]s$': [babelJest, babelOptions] },
    },
  ],
};
