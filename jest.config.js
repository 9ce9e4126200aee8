const shared = {
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^expo-sqlite$': '<rootDir>/tests/setup/sqlite.ts',
  },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native|@react-navigation|expo|@expo|@shopify|@quidone|react-native-.*|@exodus|hono|@hono))',
  ],
};

/** The whole app runs in a test as it runs in a browser, against a demo backend in the test's own process. */
const browser = {
  ...shared,
  preset: 'jest-expo/web',
  testEnvironment: './tests/setup/page.js',
  setupFiles: ['./tests/setup/warnings.ts', './tests/setup/lists.ts', './tests/setup/screens.ts'],
  setupFilesAfterEnv: ['./tests/setup/backend.ts'],
  testMatch: ['<rootDir>/{src,backend,tests}/**/*.test.ts?(x)'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/tests/browser/', '<rootDir>/tests/android/'],
};

/** The same with the files of the phone, on stand-ins for what only a phone has. */
const android = {
  ...shared,
  preset: 'jest-expo/android',
  setupFiles: ['./tests/setup/lists.ts'],
  setupFilesAfterEnv: ['./tests/setup/phone.ts'],
  testMatch: ['<rootDir>/tests/android/**/*.test.ts?(x)'],
};

module.exports = {
  projects: [browser, android],
  // A test may start the whole app several times, on a busy machine that compiles it for the first time.
  testTimeout: 60000,
  // A worker leaves its garbage lying as long as the machine has memory. A new one takes its place in time.
  workerIdleMemoryLimit: '800MB',
};
