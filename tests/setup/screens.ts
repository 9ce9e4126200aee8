/** The app loads the screens of all modules as one file. A test loads those of the modules that it opens. */
jest.mock('@/app/screens', () => {
  const { readdirSync } = require('node:fs');
  const loaders = readdirSync('src').map((module: string) => [
    module,
    { get: () => jest.requireActual(`@/${module}/screens`) },
  ]);
  const FormDialog = { get: () => jest.requireActual('@/ui/form/FormDialog').FormDialog };
  return Object.defineProperties({ __esModule: true }, { ...Object.fromEntries(loaders), FormDialog });
});
