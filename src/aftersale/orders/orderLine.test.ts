import { getOrderNumTotal, getOrderNumTotalBase, withShippingDate } from './orderLine';

test.each([
  ['the last of its work orders', ['2023-03-01', '', '2023-04-15'], '2023-04-15'],
  ['none, where no work order left', ['', undefined], undefined],
  ['none, where one can not be read', ['2023-03-01', '待定'], undefined],
])('the shipping date of an order is %s', (_, dates, date) => {
  const gdh_detail = dates.map((outstoreDate) => ({ outstoreDate }));
  expect(withShippingDate({ orderNum: 'DD1', gdh_detail }).outstoreDate).toBe(date);
});

test('sums count what is a number', () => {
  const lines = [
    { orderNum: 'DD1', order_count: '1,200', gdh_detail: [{ oebGysName: '一车间', amount: 12 }] },
    { orderNum: 'DD2', order_count: '待定', gdh_detail: null },
    {
      orderNum: 'DD3',
      order_count: 3,
      gdh_detail: [
        { oebGysName: '二车间', amount: '2' },
        { oebGysName: '一车间', amount: 'x' },
      ],
    },
  ];
  expect(getOrderNumTotal(lines)).toBe(1203);
  expect(getOrderNumTotalBase(lines)).toBe('一车间 12; 二车间 2');
});
