import { act, fireEvent, screen } from '@testing-library/react';
import { choose, see, startApp, tap, tapLabel, type } from '../../../tests/app';
import { bodiesTo, callsTo } from '../../../tests/backend';
import { stockMenu } from '../../../tests/stock';
import type { StockTypeSelection } from '../types';

/** Keepers who change their minds: each body is what they saw when they sent it. */

const open = async (planInfo: StockTypeSelection) => {
  const { subitem, suburl } = await stockMenu();
  await startApp({
    as: 'u1',
    at: 'invoicingindex',
    params: { mainData: { subitem, suburl }, urls: suburl, planInfo },
  });
};

const scan = async (...codes: string[]) => {
  await type('请扫描条码...', codes.map((code) => `${code}\n`).join(''));
  await see(`匹配成功/${codes.length}`);
};

const submit = async () => {
  await tap('完成');
  await see('提交完成');
  await see('匹配成功/0');
};

const last = async () => (await bodiesTo('scan_save_url')).at(-1)!;

test('a keeper scraps goods with an income, which is booked once and with nothing else', async () => {
  await open({ classId: 0, typeName: '报废支出', oper_type: '12' });
  await choose('请选择收支明细', '运输损坏');
  await type('输入处理收入', '100');
  await tap('确定');
  await scan('M10010001');
  await submit();
  expect(await last()).toMatchObject({ customer_name: '运输损坏', customer_type: 3, handle_income: '100' });
  await scan('M10010002');
  await submit();
  expect(await last()).toMatchObject({ customer_name: '运输损坏', handle_income: '' });

  await tap('报废支出');
  await type('输入处理收入', '200');
  await tap('调拨支出');
  await tap('选择部门');
  await tap('宁波经营部');
  await tap('确定');
  await scan('M10010003');
  await submit();
  expect(await last()).toMatchObject({ oper_type: '6', customer_name: '宁波经营部', handle_income: '' });
});

test('a keeper ships for a plan that he corrects twice', async () => {
  await open({ classId: 0, typeName: '调拨支出', oper_type: '6' });
  await type('搜索计划单编号...', 'JHZT001\n');
  await see('客户自提');
  await type('搜索计划单编号...', 'JH2027002\n');
  await see('杭州经营部');
  expect(screen.queryByText('客户自提')).toBeNull();
  // A slip, and back again.
  await tap('报废支出');
  await tap('调拨支出');
  await type('搜索计划单编号...', 'JH2027003');
  await tap('配送车');
  await tap('车辆');
  await tap('浙G12345', 0);
  await tap('确定');
  await scan('M10010001', 'M10010002', 'M10010003');
  await submit();
  expect(await last()).toMatchObject({
    planNumber: 'JH2027003',
    customer_name: '杭州经营部',
    dept_id: '103',
    incomeExpendCustomer: '西湖门店',
    delivery_mode: '配送车',
    delivery_type: '整车',
    route_plan: '永康—金华—杭州',
    vehicle: '浙G12345',
  });

  await tap('调拨支出');
  await tapLabel('清除规划路线');
  await tap('确定');
  await tap('调拨支出');
  await see('选择规划路线');
  await tap('确定');
  await scan('M10010004', 'M10010005', 'M10010006');
  await submit();
  expect(await last()).toMatchObject({ planNumber: 'JH2027003', delivery_mode: '配送车', route_plan: null });
});

test('a keeper sells to two customers, in two ways, and moves the rest', async () => {
  await open({ classId: 1, typeName: '销售支出', classType: '销售', oper_type: '11', handled_by: '周敏' });
  await tap('选择客户');
  await tap('安国强');
  await tap('直销直卖');
  await tap('现款销售');
  await type('输入欠费额', '500');
  await tap('确定');
  await scan('M10010001');
  await submit();
  expect(await last()).toMatchObject({ customer_id: 'C1', customer_tel: '13900001000', owe_fee: '500' });

  await tap('安国强', 0);
  await tap('白国强');
  await scan('M10010002');
  await tapLabel('编辑价格');
  const price = await screen.findByLabelText('销售价格');
  await act(async () => void fireEvent.change(price, { target: { value: '999' } }));
  await tap('确定');
  await tap('销售支出');
  await tap('半销半卖');
  await tap('代销');
  await tap('确定');
  await see('999');
  await submit();
  const sale = await last();
  expect(sale).toMatchObject({ customer_name: '白国强', customer_tel: '13900001003', owe_fee: '' });
  expect(sale.data).toMatchObject([{ sales_mode: '半销半卖', owe_fee: '0', sale_price: '999' }]);
  // The prices of the other way were asked for before they went out.
  expect(callsTo('query_url').map(({ url }) => new URL(url).searchParams.get('sales_model'))).toEqual([
    ...['直销直卖', '直销直卖', '半销半卖'],
  ]);

  await scan('M10010003');
  await tapLabel('编辑价格');
  const other = await screen.findByLabelText<HTMLInputElement>('销售价格');
  const usual = other.value;
  await act(async () => void fireEvent.change(other, { target: { value: '1' } }));
  await tap('确定');
  await tap('销售支出');
  await tap('收支');
  await tap('调拨支出');
  await tap('确定', 0);
  await submit();
  expect((await last()).data).toMatchObject([{ sale_price: usual, sales_mode: '' }]);
});
