import { decimal } from '@/kit/money';
import type { OrderRow } from '../records';

/** What the lists by state tell of an order's quantities. */

export interface Quantity {
  title: string;
  label: keyof OrderRow & string;
  color: string;
}

export const quantities: Quantity[] = [
  { title: '订单量', label: 'oea0012', color: '#E8E8E8' },
  { title: '装车量', label: 'outstore_total', color: '#58A0FF' },
  { title: '开工量', label: 'lot_total', color: '#FFA74A' },
  { title: '结存量', label: 'jiecun', color: '#FF5400' },
  { title: '完工量', label: 'instoreTotal', color: '#10DBDD' },
];

export const stages: Quantity[] = [
  { title: '已开工', label: 'lot_total', color: '#FFA74A' },
  { title: '已完工', label: 'instoreTotal', color: '#10DBDD' },
  { title: '已装车', label: 'outstore_total', color: '#58A0FF' },
  { title: '结存量', label: 'jiecun', color: '#FF5400' },
];

/** The order as a road: what is loaded, then what is only finished, then what is only started, then the rest. */
export function road(order: OrderRow) {
  const [started, finished, loaded] = stages.map(({ label }) => Number(order[label]) || 0) as [
    number,
    number,
    number,
  ];
  const ahead = Math.max(started, finished, loaded);
  const parts: [color: string, count: number][] = [
    ['#58A0FF', loaded],
    ['#10DBDD', Math.max(finished - loaded, 0)],
    ['#FFA74A', Math.max(ahead - Math.max(finished, loaded), 0)],
    ['#E9EDF2', Math.max((Number(order.oea0012) || 0) - ahead, 0)],
  ];
  return parts.filter(([, count]) => count > 0);
}

/** The loaded share of an order in percent, with one decimal rounded down. */
export function loadedShare({ outstore_total, oea0012 }: Pick<OrderRow, 'outstore_total' | 'oea0012'>) {
  const ordered = decimal(oea0012);
  return ordered.eq(0) ? 0 : decimal(outstore_total).times(100).div(ordered).round(1, 0).toNumber();
}
