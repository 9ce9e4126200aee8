import { on, service } from '../service.ts';
import { projectSystem } from './system.ts';

/** The way into the project system, and the projects themselves. */
export const home = service('/project', projectSystem, () => ({
  token: on({ system: 'platform' }, ({ token }) => ({
    token: `project-${token}`,
    expiration: Date.now() + 3600_000,
  })),
}));
