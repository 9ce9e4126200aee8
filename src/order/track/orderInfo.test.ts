import type { OrderHeader } from '../records';
import { orderInfoOf } from './orderInfo';

const header: OrderHeader = {
  oea01: 'DD1',
  customer_name: '杭州余杭旗舰店',
  handlerinfo: { handler: '周敏' },
  base: '永康基地',
  addtime: '2027-01-01',
  address_info: { linkman: '陈国强', telphone: '' },
  pre_payment_amount: '0.00',
  order_nature: '正常订单',
  projectinfo: { pj_name: '云邸', pj_kind: null },
};

const titles = (entries: { title: string }[]) => entries.map(({ title }) => title).join();

test.each([
  ['the staff sees two', header, 'in', '订单号,客户'],
  ['a dealer four', header, 'out', '订单号,客户,经手人,生产基地'],
  ['never beyond the first group', { ...header, base: '', addtime: null }, 'out', '订单号,客户,经手人'],
  ['whose own rule does not count', { oea01: '', address_info: header.address_info }, 'out', '收货人'],
] as const)('what shows at first: %s', (_, head, role, expected) => {
  expect(titles(orderInfoOf(head, role).first)).toBe(expected);
});

test('what the order does not tell is left out', () => {
  const { order, project } = orderInfoOf(header, 'in');
  expect(titles(order)).toBe('订单号,客户,经手人,生产基地,下单时间,收货人,订单性质');
  expect(titles(project)).toBe('项目名称');
});
