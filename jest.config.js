/** The whole app runs in a test as it runs in a browser, against a demo backend in the test's own process. */
module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: './tests/setup/page.js',
  setupFiles: ['./tests/setup/lists.ts'],
  setupFilesAfterEnv: ['./tests/setup/backend.ts'],
  // A test may start the whole app several times, on a busy machine.
  testTimeout: 20000,
  testMatch: ['<rootDir>/{src,backend,tests}/**/*.test.ts?(x)'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/tests/browser/'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^expo-sqlite$': '<rootDir>/tests/setup/sqlite.ts',
  },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native|@react-navigation|expo|@expo|@shopify|@quidone|react-native-.*|hono|@hono))',
  ],
};
