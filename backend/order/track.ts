import { dayBefore } from '../clock.ts';
import type { OrderLine } from '../../src/order/records.ts';
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { attributes } from './doors.ts';
import { ordersOf, visibleOrders } from './orders.ts';
import { orderSystem } from './system.ts';

const findOrder = (world: World, number: string) => ordersOf(world).find(({ oea01 }) => oea01 === number);

const findLine = (world: World, order: string, item: string) =>
  findOrder(world, order)?.lines.find(({ oeb03 }) => String(oeb03) === item);

const processes = [
  ['成型', 'machingNum'],
  ['钣金', 'sheetMetalNum'],
  ['表面', 'surfaceNum'],
  ['总装', 'assembleNum'],
] as const;

/** The processes of a line in production. The last one tells when its doors are done. */
const workOrdersOf = (line: OrderLine) =>
  processes.map(([process_name, field], index) => {
    const planned = Number(line.amount);
    const done = Number(line[field]);
    return {
      process_name,
      jihual: planned,
      amount: done,
      chaque: planned - done,
      jihuarq: dayBefore(6 - 3 * index),
      plan_complete_day: done < planned ? dayBefore(-1 - 2 * index) : '',
    };
  });

const materials = ['冷轧钢板 0.8', '锁体 30*240', '明铰链', '转印膜 锦绣前程', '填充板', '密封条', '猫眼'];
const buyers = [
  { buyer: '徐建平', telephone: '13800000031' },
  { buyer: '方琳', telephone: '057912345678' },
  { buyer: '赵永强', telephone: '' },
];

const materialHeader = [
  { headerName: '物料名称', field: 'materialName' },
  { headerName: '是否满足', field: 'isSatisfyName' },
  { headerName: '需求量', field: 'need' },
  { headerName: '库存量', field: 'stock' },
  { headerName: '到料计划', field: 'materialPlanDate' },
  { headerName: '物料说明', field: 'materialDetails' },
  { headerName: '采购员', field: 'buyer' },
  { headerName: '联系电话', field: 'telephone' },
  { headerName: '更新时间', field: 'createDate' },
];

/** For how much a line changes hands. Some of it is open until the price is confirmed. */
export function transferPrice(call: Call, line?: { oeb03: unknown; oeb_lot?: unknown; oeb13?: unknown }) {
  if (!line) return refuse('未找到该项次的调拨价');
  const isConfirmed = call.value('type') === '2';
  return {
    orderNo: call.value('orderNo'),
    item: line.oeb03,
    workOrderNo: line.oeb_lot,
    doorPrice: Number(line.oeb13 ?? 1180) - (isConfirmed ? 80 : 0),
    customized: 0,
    microm: isConfirmed ? 35 : null,
    sample: null,
    columnData: Object.entries(attributes).map(([order_column_name, { title }]) => ({
      order_column_name,
      class_name: title,
    })),
    valueData: { menkuang: 60, jiaolian: 25 },
  };
}

/** Some lines need more than two pages of them. */
const materialsOf = (item: number) =>
  Array.from({ length: item === 1 ? 100 : 6 }, (_, index) => {
    const isThere = index % 3 !== 1;
    return {
      materialName: `${materials[index % materials.length]}${index < materials.length ? '' : ` 批次${index}`}`,
      isSatisfyName: isThere ? '是' : '否',
      need: 12 + index,
      stock: isThere ? 40 + index : 3,
      materialPlanDate: isThere ? '' : dayBefore(-4 - (index % 5)),
      materialDetails: index % 4 ? '' : '与门框同批次，需先送样确认色差后再投入生产',
      ...buyers[index % buyers.length],
      createDate: `${dayBefore(index % 3)} 08:30`,
    };
  });

const departments = [
  {
    deptId: '1',
    deptName: '华东大区',
    children: [
      { deptId: '11', deptName: '杭州办事处' },
      { deptId: '12', deptName: '宁波办事处' },
    ],
  },
  { deptId: '2', deptName: '西南大区', children: [{ deptId: '21', deptName: '成都办事处' }] },
];

const offices = departments.flatMap(({ deptId, children }) =>
  children.map((office) => ({ ...office, region: deptId })),
);

/** The orders of a period by office, with the sum of all. */
function statisticsOf(world: World, call: Call) {
  const [start, end, dept] = ['startDate', 'endDate', 'deptId'].map(call.value) as [string, string, string];
  const orders = visibleOrders(world, call).filter(({ addtime }) => {
    const day = addtime.slice(0, 10);
    return day >= start && day <= end;
  });
  const count = (name: string, from: typeof orders) => ({
    deptName: name,
    orders: from.length,
    doors: from.flatMap(({ lines }) => lines).reduce((sum, { amount }) => sum + Number(amount), 0),
  });
  const wanted = offices.filter(({ deptId, region }) => !dept || dept === deptId || dept === region);
  const rows = wanted.map(({ deptId, deptName }) =>
    count(
      deptName,
      orders.filter(({ oea01 }) => offices[Number(oea01.at(-1)) % offices.length]!.deptId === deptId),
    ),
  );
  const sumOf = (field: 'orders' | 'doors') => rows.reduce((sum, row) => sum + row[field], 0);
  return {
    header: [
      { headerName: '部门', field: 'deptName' },
      { headerName: '订单数', field: 'orders' },
      { headerName: '数量(樘)', field: 'doors' },
    ],
    ...pageOf(rows, call),
    sum: { deptName: '合计', orders: sumOf('orders'), doors: sumOf('doors') },
  };
}

export const track = service('/order', { ...orderSystem, token: inQuery }, (world) => ({
  order_detail: ({ value }) =>
    (findOrder(world, value('orderNo'))?.lines ?? [])
      .filter(({ oeb_lot }) => oeb_lot)
      .map((line) => ({ ...line, orderItem: line.oeb03 })),

  gongdan_process: ({ value }) => {
    const line = findLine(world, value('oea01'), value('oeb03'));
    return { data: line?.oeb_lot ? workOrdersOf(line) : [] };
  },

  order_deleteOrder: on({ token: inPath }, ({ value }) => {
    const order = findOrder(world, value('oea01'));
    const line = findLine(world, value('oea01'), value('oeb03'));
    if (!order || !line) return refuse('该项次不存在或已删除');
    if (!line.delete_flag) return refuse('该项次已开工，不能删除');
    order.lines.splice(order.lines.indexOf(line), 1);
    if (!order.lines.length) ordersOf(world).splice(ordersOf(world).indexOf(order), 1);
  }),

  modifyPayDate: on({ token: inPath }, ({ body }) => {
    const { oea01, pay_date } = body.data.orderinfo;
    const order = findOrder(world, oea01);
    if (!order) return refuse('订单不存在');
    if (order.state !== '9') return refuse('订单已开工，不能修改开工日期');
    if (pay_date < dayBefore(0)) return refuse('开工日期不能早于今天');
    order.pay_date = pay_date;
  }),

  material_query: (call) => {
    const rows = materialsOf(Number(call.value('orderItem')));
    const [page, size] = [Number(call.value('page')), Number(call.value('rows'))];
    return { header: materialHeader, list: rows.slice((page - 1) * size, page * size), total: rows.length };
  },

  getPriceList: (call) => transferPrice(call, findLine(world, call.value('orderNo'), call.value('itemId'))),

  get_attri: (call) => {
    const all = Array.from({ length: 130 }, (_, index) => ({
      attri_id: `h${index}`,
      attri_name: `${attributes.huase!.values[index % 5]}${index < 5 ? '' : index}`,
      picture_url: index % 7 ? `${world.origin}/demo/platform/drawing/door/${index}.jpg` : '',
    }));
    return pageOf(
      all.filter(({ attri_name }) => attri_name.includes(call.value('searchKey'))),
      call,
    );
  },

  statistics: (call) => statisticsOf(world, call),
  order_statisticsdept: () => departments,
}));
