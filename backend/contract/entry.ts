import { on } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import { sale } from './sale.ts';

/** The way in: the token, then the endpoint table. */
export const entry = sale((world) => ({
  mainenter: on({ token: inPath, system: 'platform' }, ({ token }) => ({
    token: `sale-${token}`,
    routes: world.at('/sale/routes'),
  })),
  routes: on({ token: inQuery }, () => ({ urls: world.urls('/sale') })),
}));
