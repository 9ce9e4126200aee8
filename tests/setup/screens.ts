/** What the app loads as one file, or with its start. A test loads the screens of the modules that it opens. */
const mockWhenUsed = (parts: Record<string, () => unknown>) => {
  const getters = Object.entries(parts).map(([name, get]) => [name, { get }]);
  return Object.defineProperties({ __esModule: true }, Object.fromEntries(getters));
};

jest.mock('@/app/screens', () => {
  const { readdirSync } = require('node:fs');
  const loaders = readdirSync('src').map((module: string) => [
    module,
    () => jest.requireActual(`@/${module}/screens`),
  ]);
  return mockWhenUsed({ ...Object.fromEntries(loaders), ui: () => jest.requireActual('@/ui/lateParts') });
});
jest.mock('@/home/HomeContainer', () =>
  mockWhenUsed({ HomeContainer: () => jest.requireActual('@/home/HomeContainer').HomeContainer }),
);
