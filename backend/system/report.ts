import { service } from '../service.ts';
import type { World } from '../world.ts';

/** A failure report, as the form that the app sends. */
export type FailureReport = Record<'url' | 'app_name' | 'app_version' | 'code' | 'content' | 'ext', string>;

export const failureReports = (world: World) => world.shelf<FailureReport[]>('failureReports', () => []);

/** Takes the failure reports of the request layer. */
export const report = service('/report', {}, (world) => ({
  'app/report': ({ body }) => {
    failureReports(world).push(body);
  },
}));
