import { dayBefore } from '../clock.ts';
import { plansOf } from '../centerstore/plans.ts';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';

export const drivers = ['王海', '李建国', '赵刚', '陈勇', '孙立'];
export const plate = (index: number) => `浙G${12345 + index}`;

/** Some vehicles went more than once. */
const history = () =>
  Array.from({ length: 27 }, (_, index) => ({
    vehicleDate: dayBefore(1 + index),
    driver: drivers[index % 3],
    vehicle: plate(index % 3),
    carNumber: 27 - index,
  }));

/** The shipping plans by the end of their number: what is wrong with them. */
const states: Record<string, object> = {
  D: { state: '2' },
  C: { state: '3' },
  N: { state: '4', checked_state: '0' },
  T: { isTransit: 1 },
};

/** The vehicles that goods go with, and the plans that they belong to. */
export const trips = service('/stock', { token: inQuery }, (world: World) => {
  const search = { search: 'keyword', filters: [] };
  return {
    getVehicleHistory: records(world, 'vehicleHistory', history, search).list,
    getVehicleWaveNumber: ({ value }) => ({ waveNumber: 3 + (value('carNumber').length % 5) }),
    get_open_store_customer_url: on({ token: inPath }, ({ value }) => {
      const number = value('plan_number').toUpperCase();
      const demand = plansOf(world)
        .all()
        .find(({ planno }) => planno === number);
      if (demand) return { ...demand, dept_id: demand.office_id, dept_name: demand.office_name };
      if (!number.startsWith('JH')) return refuse('计划单不存在');
      return {
        dept_name: '杭州经营部',
        dept_id: '103',
        customer_name: '西湖门店',
        delivery_mode: number.includes('ZT') ? '客户自提' : '配送',
        state: '1',
        checked_state: '1',
        ...states[number.slice(-1)],
      };
    }),
  };
});
