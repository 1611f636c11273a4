/** Logic runs as the browser build does: `.web` files, React Native mapped to its web half. */
module.exports = {
  preset: 'jest-expo/web',
  setupFiles: ['<rootDir>/src/testing/browserGaps.js'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/patience.js'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
  // The first test of a file waits for its modules, which takes a busy machine long.
  testTimeout: 30_000,
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@radio/([^/]+)$': '<rootDir>/packages/$1/src/index.ts',
    '^react-native$': 'react-native-web',
  },
};
