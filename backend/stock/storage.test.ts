import { createBackend } from '../index';

const backend = createBackend();
const token = 'u1.1';

async function call(address: string, body?: object) {
  const init = body && { method: 'POST', body: JSON.stringify(body) };
  const reply = await backend.app.fetch(new Request(`http://localhost/demo/${address}`, init));
  return (await reply.json()).data;
}

/** How many pieces the ordinary stock has, and the base general store. */
const sums = async () => [
  (await call(`stock/get_storage_url/type/1/page/1/pagesize/10/token/${token}`)).sum,
  (await call(`basestore/getInitialBalanceUrl?type=1&page=1&pageSize=10&token=${token}`)).sum,
];

const scanned = (oper_type: string, ...scan: string[]) =>
  call(`stock/scan_save_url?token=${token}`, { oper_type, type: 1, data: [{ detail: { scan } }] });

test('goods are where the last job has left them, and what is not there can not go out', async () => {
  const [stock, base] = await sums();
  expect(await scanned('1', 'K10010001', 'K10010002')).toMatchObject({ errnum: 0 });
  expect((await sums())[0]).toBe(stock + 2);
  expect(await scanned('11', 'K10010001', 'K10010002', 'K10010003', 'K20010001')).toMatchObject({
    errnum: 2,
    errtype0: [{ barcode: 'K10010003', errdetail: '库存不足' }, { barcode: 'K20010001' }],
  });
  expect(await scanned('6', 'K10010001')).toMatchObject({ errtype0: [{ errdetail: '条码已出库' }] });
  // It is brought back, and sold once more.
  for (const kind of ['2', '11']) expect(await scanned(kind, 'K10010001')).toMatchObject({ errnum: 0 });
  expect(await sums()).toEqual([stock, base]);

  const { list: doors } = await call(`stock/get_manual_url?type=1&page=1&pageSize=20&token=${token}`);
  for (const amount of [2, 99]) {
    const data = [{ ...doors.at(-1), amount }];
    await call(`stock/save_manual_url?token=${token}`, { oper_type: '11', type: 1, data });
  }
  expect(await sums()).toEqual([stock - 2, base]);

  const page = `page=1&pageSize=10&startDate=2000&endDate=3&token=${token}`;
  const { list } = await call(`basestore/getTransferCentralGroupUrl?${page}`);
  const { detailUrl: _, ...group } = list[0];
  await call(`basestore/acceptGoods?token=${token}`, { data: [group], pageType: 'list' });
  expect(await sums()).toEqual([stock - 2, base + group.uncheckedAmount]);
});

test('what is sold straight from the factory is among the sales and never in the stock', async () => {
  const before = await sums();
  const { submit_url, list } = await call(`stock/acceptLines/group/10/page/1/pageSize/10/token/${token}`);
  const data = list.map((line: object) => ({ ...line, customer_name: '安国强', sale_price: '900' }));
  await call(`${submit_url.split('/demo/')[1]}/token/${token}`, { data });
  expect(await sums()).toEqual(before);
  const page = `page=1&pageSize=10&keyword=&startDate=2000&endDate=3&token=${token}`;
  const sales = await call(`stock/get_record_sales_detail_url?${page}`);
  expect(sales.list[0]).toMatchObject({ customerName: '安国强', unitPrice: '900' });
});

test('what is transferred waits for the other department, and lies in its stock once that has accepted it', async () => {
  const keeper = 'u4.1';
  await call(`stock/refreshDept?deptId=103&token=${keeper}`, { deptId: '103' });
  const stored = async (who: string) =>
    (await call(`stock/get_storage_url/type/1/page/1/pagesize/10/token/${who}`)).sum;
  const before = [await stored(token), await stored(keeper)];
  const data = [{ detail: { scan: ['M10010001', 'M10010002'] } }];
  const transfer = { oper_type: '6', type: 1, customer_name: '杭州经营部', data };
  await call(`stock/scan_save_url?token=${token}`, transfer);
  // One piece goes on as it comes from headquarters.
  await call(`stock/one_click_delivery_url?token=${token}`, {
    data: [{ invoice_number: 'ZB2027200' }],
    info: { oper_type: '6', dept_name: '杭州经营部', income_expend_customer: '' },
  });

  const waiting = async (who: string) =>
    (await call(`stock/getBusinessDeptList/page/1/pageSize/25/sdate/2000/token/${who}`)).list;
  const [{ source_dept_id, create_date, ...group }] = await waiting(keeper);
  expect(group).toMatchObject({ source_dept_name: '永康经营部', unchecked_amount: 3 });
  expect(await waiting(token)).toHaveLength((await waiting(keeper)).length - 1);
  await call(`stock/acceptGroups?token=${keeper}`, {
    data: { dept_date: [{ source_dept_id, create_date }] },
  });
  expect([await stored(token), await stored(keeper)]).toEqual([before[0] - 2, before[1] + 3]);
  const { list } = await call(`stock/get_usertracelist_url/opertype/4/page/1/pageSize/10/token/${keeper}`);
  expect(list[0].item[0].subitem[0]).toMatchObject({ dept_name: '杭州经营部', user_name: '孙丽' });
});
