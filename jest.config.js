/** The whole app runs in a test as it runs in a browser, against a demo backend in the test's own process. */
module.exports = {
  preset: 'jest-expo/web',
  testEnvironment: './tests/setup/page.js',
  setupFilesAfterEnv: ['./tests/setup/backend.ts'],
  testMatch: ['<rootDir>/{src,backend,tests}/**/*.test.ts?(x)'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/tests/browser/'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native|@react-navigation|expo|@expo|@shopify|@quidone|react-native-.*|hono|@hono))',
  ],
};
