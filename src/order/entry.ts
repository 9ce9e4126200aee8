import { pending, success } from '@/base/outcome';
import type { JwtTokenRecord } from '@/base/records';
import { Api } from '@/kit/Api';
import { ensureToken } from '@/kit/ensureToken';
import { tokenInQuery } from './OrderApi';
import type { OrderRouteTable, Role } from './records';

interface Entry {
  /** Hands out the order system's token for the main one. */
  tokenUrl: string;
  /** Holds the endpoint table; without it the table that the token record names. */
  routeUrl?: string;
  /** Whether a stored record that has not expired will do. */
  accept?(record: JwtTokenRecord): boolean;
}

const routeOf = ({ k8s_order_route, new_route }: JwtTokenRecord) => k8s_order_route || new_route;

/** The way into the order system for a screen that is opened from outside: its token, then its endpoint table. */
export const enterOrderSystem = ({
  tokenUrl,
  routeUrl,
  accept = (record) => Boolean(routeUrl || routeOf(record)),
}: Entry) =>
  pending<OrderRouteTable>(async () => {
    const entry = await ensureToken<JwtTokenRecord>('order', tokenUrl, { accept });
    if (!entry.ok) return entry;
    const address = routeUrl || routeOf(entry.data.record!) || '';
    const table = await new Api('order').get<OrderRouteTable | null>(address, undefined, tokenInQuery);
    return table.ok ? success(table.data ?? ({} as OrderRouteTable)) : table;
  });

export const roleOf = ({ is_kefu }: OrderRouteTable): Role => (Number(is_kefu) === 1 ? 'in' : 'out');
