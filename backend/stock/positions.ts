import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { on, pageOf, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { positions as placesInStock } from './counterparts.ts';
import { productOf } from './products.ts';
import { storedGoods } from './storage.ts';

const states = ['使用中', '即将到期', '待清退'];
const dealers = ['陈国强', '林丽华', "O'Neil 门业 & 装饰", '王建军'];

/** Each position has one more of them than the one before. */
const goods = () =>
  Array.from({ length: 22 }, (_, index) => ({
    ...productOf(`B${500 + index}`),
    place: index,
    jiecun: 2 + index,
  }));

const positions = () =>
  Array.from({ length: 23 }, (_, index) => ({
    storeId: `C${index + 1}`,
    storeState: 1 + (index % 3),
    storeStateText: states[index % 3]!,
    userName: dealers[index % 4]!,
    deptName: index % 6 === 5 ? '' : '永康经营部',
    beseName: index % 2 ? '永康基地' : '',
    availability: `${30 + 3 * index}%`,
    area: 120 + 10 * index,
    usablearea: index % 5 === 3 ? 0 : 40 + 5 * index,
    turnoverRate: `${(1.2 + index / 10).toFixed(1)}次/月`,
    balances: goods()
      .slice(0, index)
      .reduce((total, { jiecun }) => total + jiecun, 0),
    orderNum: 15 + index,
    deliveryNum: 8 + index,
    noStartNum: index % 4,
    producingNum: 3,
  }));

/** How many doors a location has room for. */
const room = 200;

/** The locations of a department, with what lies there at present. */
const locations = (world: World, call: Call) => {
  const goods = storedGoods(world, call, 1).all();
  return placesInStock.map((code, index) => {
    const amount = goods.reduce((sum, one) => sum + (one.position_code === code ? one.storage : 0), 0);
    return {
      code,
      amount,
      use: `${Math.round((100 * amount) / room)}%`,
      keeper: index % 2 ? '王海' : '周敏',
    };
  });
};

const months = () =>
  Array.from({ length: 12 }, (_, index) => ({
    month: `2026-${String(12 - index).padStart(2, '0')}`,
    area: 120,
    used: 40 + 5 * index,
    arrived: 30 + index,
    left: 28 + index,
    balance: 90 - 3 * index,
  }));

/** Where the goods lie: the positions of the dealers, and the locations of a department. */
export const storePositions = service('/stock', { token: inPath }, (world: World) => {
  const all = records(world, 'storePositions', positions, {
    key: 'storeId',
    search: 'searchkey',
    filters: [],
    reply: ['list', 'count'],
    only: ({ storeStateText }, { value }) => ['', storeStateText].includes(value('state')),
  });
  return {
    positions: () => ({
      list: states.map((name, index) => ({ id: index + 1, name })),
      urls: world.urls('/stock'),
    }),
    getlistInfo: all.list,
    getHistoryList: () => ({
      header: [
        { headerName: '月份', field: 'month' },
        {
          headerName: '面积',
          children: [
            { headerName: '总面积', field: 'area' },
            { headerName: '使用', field: 'used' },
          ],
        },
        {
          headerName: '数量',
          children: [
            { headerName: '入库', field: 'arrived' },
            { headerName: '出库', field: 'left' },
            { headerName: '结存', field: 'balance' },
          ],
        },
      ],
      list: months(),
    }),
    getBalanceList: records(world, 'positionGoods', goods, {
      filters: [],
      only: ({ place }, { value }) => place + 1 < Number(value('storeId').slice(1)),
    }).list,
    getWarehousePositionSummary: on({ token: inQuery }, (call) => ({
      ...pageOf(locations(world, call), call),
      header: [
        { headerName: '仓位', field: 'code' },
        { headerName: '数量', field: 'amount' },
        { headerName: '使用率', field: 'use' },
        { headerName: '仓管', field: 'keeper' },
      ],
    })),
  };
});
