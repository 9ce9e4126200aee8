import { on, service, type Module } from '../service.ts';
import { anyHow, inPath } from '../terms.ts';
import type { World } from '../world.ts';
import { acceptance } from './acceptance.ts';
import { archives } from './archives.ts';
import { counterparts } from './counterparts.ts';
import { customerBalances } from './customerBalances.ts';
import { changesOfDepartment, departmentOf } from './departments.ts';
import { lookup } from './lookup.ts';
import { storePositions } from './positions.ts';
import { prices } from './prices.ts';
import { queries } from './queries.ts';
import { submissions } from './submissions.ts';
import { traces } from './traces.ts';
import { trains } from './trains.ts';
import { trips } from './trips.ts';
import { subItem, typeClasses } from './typeClasses.ts';

/** The app adds what follows to these addresses without a slash of its own. */
const openEnded = ['get_qichu_url', 'get_barcodetrace_url', 'add_customer_url', 'update_customer_url'];

/** The endpoint table of the stock: every address below it by its name. */
const endpoints = (world: World) => ({
  ...Object.fromEntries(
    Object.entries(world.urls('/stock')).map(([name, url]) => [
      name,
      openEnded.includes(name) ? `${url}/` : url,
    ]),
  ),
  getMainCentral: world.at('/basestore/entry'),
});

const entry = service('/stock', { token: inPath }, (world) => ({
  // The menu asks for it, and the scan screens in a way and form of their own.
  menu: on(anyHow, ({ person, places }) => {
    const suburl = endpoints(world);
    const common = { nickname: person?.name, dept_name: departmentOf(world, person).deptName, banner: [] };
    return 'token' in places.query
      ? { ...common, subItem, subUrl: suburl }
      : { ...common, subitem: typeClasses, suburl };
  }),
}));

export const stock: Module = {
  services: [
    entry,
    lookup,
    prices,
    counterparts,
    trips,
    trains,
    traces,
    submissions,
    acceptance,
    customerBalances,
    changesOfDepartment,
    archives,
    queries,
    storePositions,
  ],
  home: {
    kcgl: {
      name: '仓储管理',
      tag: '库房物流',
      for: 'users',
      url: '/stock/menu',
      workflow: { templateId: [48] },
      search_word: ['扫码', '盘点'],
    },
    storeMngIndex: { name: '仓位管理', tag: '库房物流', for: 'dealer', url: '/stock/positions' },
  },
};
