/** Tests use the same code as the browser build: `.web` files and React Native for the web. */
module.exports = {
  preset: 'jest-expo/web',
  setupFiles: ['<rootDir>/src/testing/browserGaps.js'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/patience.js'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
  // The first test of a file also loads its modules, which is slow on a busy machine.
  testTimeout: 30_000,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@radio/([^/]+)$': '<rootDir>/packages/$1/src/index.ts',
    '^react-native$': 'react-native-web',
  },
};
