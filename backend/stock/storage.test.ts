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
  expect(await sums()).toEqual([stock, base]);

  const page = `page=1&pageSize=10&startDate=2000&endDate=3&token=${token}`;
  const { list } = await call(`basestore/getTransferCentralGroupUrl?${page}`);
  const { detailUrl: _, ...group } = list[0];
  await call(`basestore/acceptGoods?token=${token}`, { data: [group], pageType: 'list' });
  expect(await sums()).toEqual([stock, base + group.uncheckedAmount]);
});
