import type { JwtTokenRecord } from '@/base/records';
import type { BackendWay } from '@/kit/enterBackend';
import type { OrderRouteTable, Role } from './records';

const routeOf = ({ k8s_order_route, new_route }: JwtTokenRecord) => k8s_order_route || new_route;

/** The way into the order system for a screen that is opened from outside, by the address of its token. */
export const orderEntry = (tokenUrl = ''): BackendWay<JwtTokenRecord> => ({
  tokenUrl,
  accept: (record) => Boolean(routeOf(record)),
  table: routeOf,
});

export const roleOf = ({ is_kefu }: OrderRouteTable): Role => (Number(is_kefu) === 1 ? 'in' : 'out');
