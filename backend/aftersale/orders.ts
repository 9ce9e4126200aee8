import { pick } from '../pick.ts';
import { dayBefore } from '../clock.ts';
import type { AfterSaleOrderLine, WorkOrderEntry } from '../../src/aftersale/orders/orderLine.ts';
import type { Call } from '../call.ts';
import { pageOf } from '../service.ts';
import { customers } from './options.ts';

const workOrder = (order: number, index: number, amount: number): WorkOrderEntry => ({
  number: `GD${240300 + order * 3 + index}`,
  amount,
  oebGysName: pick(['钢质门一车间', '防火门车间', '木门车间'], order + index),
  orderType: '标准',
  dangCi: pick(['A', 'B'], order),
  fhjibie: pick(['甲级', '乙级', '无'], order),
  menkuang: '平框',
  mkhoudu: '1.5',
  menshan: pick(['单开门', '对开门'], order),
  guige: '2050*960',
  kaixiang: pick(['内右', '外左'], index),
  huase: pick(['铁艺01', '红木纹', '深灰砂纹'], order),
  suoju: '霸王锁体',
  baozhpack: '纸箱',
  jh_sh_date: dayBefore(40 + order),
  instore_date: dayBefore(32 + order),
  // One of them has left the factory; the order itself does not say so.
  outstoreDate: index === 0 ? dayBefore(30 + order) : '',
  outstoreCount: index === 0 ? amount : 0,
});

/** Orders that were delivered. */
export const orderLines: AfterSaleOrderLine[] = Array.from({ length: 45 }, (_, index) => {
  const amounts = [4 + (index % 5), 2 + (index % 3)];
  return {
    orderNum: `DD20270${1 + (index % 3)}${String(10 + index).padStart(4, '0')}`,
    customer: pick(customers, index).customerName,
    order_count: amounts[0]! + amounts[1]!,
    order_area: '浙江省',
    order_dept: pick(['华东销售部', '工程一部'], index),
    manager: pick(['周敏', '何志远'], index),
    order_date: dayBefore(60 + index),
    ...(index % 4 !== 0 && { outstoreDate: dayBefore(30 + index) }),
    gdh_detail: amounts.map((amount, part) => workOrder(index, part, amount)),
  };
});

const columns = [
  ['工单号', 'number'],
  ['制造部', 'oebGysName'],
  ['规格', 'guige'],
  ['开向', 'kaixiang'],
  ['花色', 'huase'],
  ['数量', 'amount'],
  ['出货日期', 'outstoreDate'],
].map(([headerName, field]) => ({ headerName, field }));

export function getOrder(call: Call) {
  const [orderNo, customer, from, to] = ['orderNo', 'customer', 'sdate', 'edate'].map(call.value);
  const found = orderLines.filter(
    (line) =>
      (!orderNo || line.orderNum === orderNo) &&
      line.customer!.includes(customer!) &&
      line.order_date! >= from! &&
      (!to || line.order_date! <= to),
  );
  const { list, total } = pageOf(found, call);
  return { list, count: total, header_oeb: columns };
}
