/*
 * Answers the entry calls of the project system and bundles them with the handover, stock and page
 * services. The list reply also tells the client where to go next: it carries the endpoint tables
 * of stock, journal and handover, and the address of the menu.
 */
import { service } from '../../service.ts';
import { tokenOf } from '../../tokenOf.ts';
import { webPage } from '../../webPage.ts';
import { projectSystem } from '../system.ts';
import { handover } from './handover.ts';
import { menuOf } from './menu.ts';
import { projectsIn } from './projects.ts';
import { stockSum } from './stockSum.ts';

const types = ['住宅', '精装', '酒店', '医院'].map((name, index) => ({ id: index + 1, name }));

/** The way into the project system, and the projects themselves. */
const entry = service('/project', projectSystem, (world) => ({
  token: tokenOf('project'),
  list: (call) => ({
    ...projectsIn(world).list(call),
    project_type: types,
    detailurl: world.at('/project/menu'),
    urls: world.urls('/project/stockSum'),
    jouralurls: world.urls('/project/journal'),
    handOverurls: world.urls('/project/handover'),
    h5Modules: [{ menuname: '工程看板', url: world.at('/h5/project/board'), menuModId: 31 }],
  }),
  menu: () => menuOf(world),
}));

/**
 * `board` is the page that `h5Modules` in the list reply points to, so path and name must match
 * there.
 */
const pages = service('/h5/project', {}, () => ({
  board: () =>
    webPage(
      '工程看板',
      '<section><h2>在建项目 24 个</h2><small>本月到货 1,280 樘，已安装 960 樘</small></section>',
      'fillsScreen',
    ),
}));

/**
 * This is an array, which is why the project module flattens its list of services.
 */
export const home = [entry, handover, stockSum, pages];
