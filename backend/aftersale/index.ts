import { on, service, type Module } from '../service.ts';
import { inQuery } from '../terms.ts';

const doors = service('/aftersale/doors', { token: inQuery, system: 'afterSale' }, (world) => ({
  entry: on({ system: 'platform' }, ({ person, token }) => ({
    token: `afterSale-${token}`,
    urls: world.urls('/aftersale/doors'),
    name: person?.name,
    phone: person?.phone,
  })),
}));

/** What the factory makes for itself, with a token of its own. */
const intermediate = service(
  '/aftersale/middle',
  { token: inQuery, system: 'afterSaleDoorMiddle' },
  (world) => ({
    entry: on({ system: 'platform' }, ({ person, token }) => ({
      token: `afterSaleDoorMiddle-${token}`,
      urls: world.urls('/aftersale/middle'),
      tokenInfo: { userName: person?.name, phone: person?.phone },
    })),
  }),
);

export const aftersale: Module = {
  services: [doors, intermediate],
  home: {
    afterSale: {
      name: '质量售后',
      tag: '客户售后',
      for: 'users',
      urls: { quality: '/aftersale/doors/entry', middleRoot: '/aftersale/middle/entry' },
      search_word: ['投诉', '维修'],
    },
  },
};
