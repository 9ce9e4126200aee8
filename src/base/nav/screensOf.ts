/**
 * Loaders for the screens of a module that come as one file:
 *
 *     const screen = screensOf(() => import('./screens'));
 *     export const routes = { transDetail: screen('TransDetail') } satisfies Partial<RouteTable>;
 *
 * Were each screen a file of its own, the browser would load all that two of them share with the start of the app.
 */
export const screensOf =
  <Screens extends object>(load: () => Promise<Screens>) =>
  <Name extends keyof Screens>(name: Name) =>
  async () => ({ default: (await load())[name] });
