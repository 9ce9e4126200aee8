import { service, type Module } from '../service.ts';
import { inQuery } from '../terms.ts';

const entry = service('/centerstore', { token: inQuery }, (world) => ({
  setup: ({ person }) => ({
    baseData: { url: world.urls('/centerstore'), base: [], office: [] },
    userInfo: { name: person?.name, phone: person?.phone },
  }),
}));

export const centerstore: Module = {
  services: [entry],
  home: { zxkfkf: { name: '中心库房', tag: '库房物流', for: 'staff', url: '/centerstore/setup' } },
};
