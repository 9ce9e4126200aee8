import { service, type Module } from '../service.ts';
import { inQuery } from '../terms.ts';

/** The menu of the stock leads here. */
const entry = service('/basestore', { token: inQuery }, (world) => ({
  entry: () => ({ subItem: [], subUrl: world.urls('/basestore') }),
}));

export const basestore: Module = { services: [entry] };
