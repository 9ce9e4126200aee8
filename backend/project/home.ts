/*
 * Hands out the token of the project system, the project list and the menu, all for one world.
 */
import { on, service } from '../service.ts';
import { menuOf } from './menu.ts';
import { projectsIn } from './projects.ts';
import { projectSystem } from './system.ts';

const types = ['住宅', '精装', '酒店', '医院'].map((name, index) => ({ id: index + 1, name }));

/** The way into the project system, and the projects themselves. */
export const home = service('/project', projectSystem, (world) => {
  const projects = projectsIn(world);
  return {
    token: on({ system: 'platform' }, ({ token }) => ({
      token: `project-${token}`,
      expiration: Date.now() + 3600_000,
    })),
    // The added keys come after the spread, so they win over keys of the same name in the list's
    // reply.
    list: (call) => ({
      ...projects.list(call),
      project_type: types,
      detailurl: world.at('/project/menu'),
    }),
    menu: () => menuOf(world),
  };
});
