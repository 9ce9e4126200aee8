import { failure } from '@/base/outcome';
import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { logIn } from '../../../tests/systems';
import type { EffectiveType } from '../types';
import type { Store } from '../store';
import { CodeEntry, type ScanPurpose } from './CodeEntry';
import { scanDatabases } from './database';
import { parseProductContent, type StockProduct } from './product';
import { ScanCache, scansIn } from './ScanCache';
import { monthBoundary } from './times';

const address = 'http://localhost/demo/stock/query_url';

/** A phone clock. Timers go on as ever. */
const at = (time: string) => jest.setSystemTime(new Date(time.replace(' ', 'T')));

beforeEach(async () => {
  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'clearTimeout', 'setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask'],
  });
  at('2024-05-20 10:00:00');
  await logIn();
});
afterEach(() => jest.useRealTimers());

/** What a keeper sees of a half: what he scanned by product, and what has none. */
async function listOf(cache: ScanCache, half: EffectiveType = 1, key: 'typekey' | 'gdcode' = 'typekey') {
  const { successData, failData } = await cache.getNewData(half, key);
  const counts = (rows: { num: number }[]) => rows.map(({ num }) => num).sort();
  return { matched: counts(successData), others: counts(failData) };
}

const ofAnhui: ScanPurpose = { effectiveType: 1, selection: {}, region: '安徽' };

const enter = (cache: ScanCache, code: string, effectiveType: EffectiveType = 1) =>
  new CodeEntry(cache, () => address).enter(code, { effectiveType, selection: {} });

test('the first barcode of a type asks the server, and the others join its product', async () => {
  const cache = new ScanCache();
  expect(await enter(cache, 'M10010001')).toMatchObject({
    fate: 'stored',
    product: { product_code: 'PM1001' },
  });
  expect(await enter(cache, 'M10010002')).toMatchObject({
    fate: 'known',
    product: { product_code: 'PM1001' },
  });
  expect(await enter(cache, 'M10010001')).toMatchObject({ fate: 'twice' });
  expect(await enter(cache, 'X20010001')).toEqual({ fate: 'noProduct', errcode: 0, msg: '未查询到条码商品' });
  expect(await enter(cache, 'F30010001')).toEqual({ fate: 'failed', errcode: -1, msg: '服务器繁忙' });
  expect(callsTo('query_url')).toHaveLength(3);
  expect(await listOf(cache)).toEqual({ matched: [2], others: [1, 1] });
  expect(await cache.getHistoryLocalDataFail(0, 1)).toMatchObject([{ scan: 'X20010001' }]);
  expect(await cache.getHistoryLocalDataFail(-1, 1)).toMatchObject([{ scan: 'F30010001' }]);
  expect(await cache.getHistoryLocalDataSuccess(1)).toMatchObject([{ num: 2 }]);
});

test.each<Store>(['stock', 'basestore'])('%s keeps valid and invalid goods apart', async (store) => {
  const cache = new ScanCache(store);
  const product = { product_md5: "O'Neil", note: `"'; DROP TABLE Invoic_scan` };
  for (const half of [1, 0] as const) {
    await cache.saveHistory("M'1001", 1, { ...product }, half);
    expect(await cache.insertScan("M'", "O'Neil", '', "M'1001", half)).toMatchObject({ ok: true });
    expect(await cache.insertScan("M'", "O'Neil", '', "M'1001", half)).toMatchObject({ ok: false, code: -1 });
  }
  expect(await cache.queryScanBarCode("O'Neil", 1)).toEqual([{ scan: "M'1001" }]);
  expect(await cache.queryScanNumber("M'1002", false, 1, monthBoundary())).toMatchObject({
    code: 2,
    md5typekey: "O'Neil",
  });
  const other = new ScanCache(store === 'stock' ? 'basestore' : 'stock');
  expect(await other.queryCountEffectiveType()).toEqual([]);
  expect(await ScanCache.hasScanData()).toBe(true);

  await cache.deleteType(1);
  await cache.deleteScan(1);
  expect(await listOf(cache, 1)).toEqual({ matched: [], others: [] });
  expect(await listOf(cache, 0)).toEqual({ matched: [1], others: [] });
  expect(await cache.deleteHistory("M'1001", 1)).toMatchObject({ data: false });
  expect(await cache.deleteHistory("M'1001", 0)).toMatchObject({ data: true });
  await ScanCache.cleanAllScanData();
  expect(await ScanCache.hasScanData()).toBe(false);
});

describe('barcodes of one type', () => {
  test('that failed are all matched once one of them is entered again', async () => {
    const cache = new ScanCache();
    backend.faults.answer('query_url', refuse('超时'));
    backend.faults.answer('query_url', refuse('超时'));
    await enter(cache, 'M10010001');
    await enter(cache, 'M10010002');
    expect(await listOf(cache)).toEqual({ matched: [], others: [2] });
    await enter(cache, 'M10010001');
    expect(await listOf(cache)).toEqual({ matched: [2], others: [] });
  });

  test('share a lookup while they come in together, and each has its own where that brings nothing', async () => {
    const cache = new ScanCache();
    const page = new CodeEntry(cache, () => address);
    const enterThree = (type: string, effectiveType: EffectiveType = 1) =>
      Promise.all(
        [1, 2, 3].map((piece) => page.enter(`${type}000${piece}`, { effectiveType, selection: {} })),
      );
    await Promise.all([enterThree('M1001'), enterThree('M1001', 0), enterThree('M1002')]);
    expect(callsTo('query_url')).toHaveLength(3);
    expect(await listOf(cache)).toEqual({ matched: [3, 3], others: [] });
    expect(await listOf(cache, 0)).toEqual({ matched: [3], others: [] });

    backend.faults.answer('query_url', refuse('超时'));
    await enterThree('M1003');
    expect(callsTo('query_url')).toHaveLength(6);
    expect(await listOf(cache)).toEqual({ matched: [3, 3, 3], others: [] });
  });

  test('keep their product when a lookup fails beside it', async () => {
    const cache = new ScanCache();
    const release = backend.faults.hold('query_url');
    const slow = enter(cache, 'M10010001');
    await enter(cache, 'M10010002');
    release(refuse('超时'));
    expect(await slow).toMatchObject({ fate: 'known', product: { product_code: 'PM1001' } });
    expect(await listOf(cache)).toEqual({ matched: [2], others: [] });
  });
});

test('a barcode that was submitted before its own lookup ended does not come back', async () => {
  const cache = new ScanCache();
  const release = backend.faults.hold('query_url');
  const late = enter(cache, 'M10010001');
  await enter(cache, 'M10010002');
  expect(await listOf(cache)).toEqual({ matched: [2], others: [] });
  await cache.deleteSubmitted(['M10010001', 'M10010002'], 1);
  release();
  await late;
  expect(await listOf(cache)).toEqual({ matched: [], others: [] });
});

test('a barcode is kept before its lookup ends', async () => {
  const cache = new ScanCache();
  const release = backend.faults.hold('query_url');
  const entered = enter(cache, 'M10010001');
  await new Promise((done) => setTimeout(done, 20));
  expect((await cache.getNewData(1, 'typekey')).failData).toMatchObject([{ num: 1, issuccess: null }]);
  expect(await cache.getHistoryLocalDataFail(-1, 1)).toMatchObject([{ scan: 'M10010001' }]);
  release();
  expect(await entered).toMatchObject({ fate: 'stored' });
  expect(await listOf(cache)).toEqual({ matched: [1], others: [] });
});

describe('a month of the stock', () => {
  test.each([
    ['2024-06-01 03:59:59', false],
    ['2024-06-01 04:00:00', false],
    ['2024-06-01 04:00:01', true],
  ])('at %s the barcodes of May are those of the last one: %s', async (time, isOver) => {
    const cache = new ScanCache();
    await enter(cache, 'M10010001');
    at(time);
    expect(await cache.hasLastMonthData(monthBoundary())).toBe(isOver);
    // The night still belongs to May: who agreed to clear April then, or a lookup that fails, takes nothing away.
    await cache.delLastMonthData(new CodeEntry(cache, () => address).boundary);
    backend.faults.answer('query_url', refuse('超时'));
    await enter(cache, 'M10010002');
    expect(await listOf(cache)).toEqual(isOver ? { matched: [], others: [1] } : { matched: [2], others: [] });
  });

  test('begins with new lookups, and without the barcodes of the last one, also on a page left open', async () => {
    const cache = new ScanCache();
    const page = new CodeEntry(cache, () => address);
    await page.enter('M10010001', { effectiveType: 1, selection: {} });
    at('2024-06-03 08:00:00');
    expect(await cache.hasLastMonthData(page.boundary)).toBe(true);
    await cache.delLastMonthData(page.boundary);
    expect(await page.enter('M10010002', { effectiveType: 1, selection: {} })).toMatchObject({
      fate: 'stored',
    });
    expect(callsTo('query_url')).toHaveLength(2);
    expect(
      await cache.queryScanBarCode((await cache.getNewData(1, 'typekey')).successData[0]!.typekey!, 1),
    ).toEqual([{ scan: 'M10010002' }]);
  });
});

test('a truck has its goods by work order, and those without one by product', async () => {
  const cache = new ScanCache();
  const goods: [barcode: string, product: StockProduct][] = [
    ['A0001', { product_md5: 'door', gongdanh: 'G1' }],
    ['B0001', { product_md5: 'door', gongdanh: 'G2' }],
    ['C0001', { product_md5: 'door' }],
    ['D0001', { product_md5: 'frame' }],
  ];
  for (const [barcode, product] of goods) {
    const saved = await cache.saveHistory(barcode, 1, product, 1);
    if (!saved.ok) throw saved;
    const { type, product_md5, gongdanh } = saved.data;
    await cache.insertScan(type, product_md5, gongdanh, barcode, 1);
  }
  expect(await listOf(cache, 1)).toMatchObject({ matched: [1, 3] });
  expect(await listOf(cache, 1, 'gdcode')).toMatchObject({ matched: [1, 1, 1, 1] });
  const barcodes = async (gdcode?: string) =>
    (await cache.queryScanBarCode('door', 1, gdcode)).map(({ scan }) => scan);
  expect([await barcodes('G2'), await barcodes(''), await barcodes()]).toEqual([
    ['B0001'],
    ['C0001'],
    ['A0001', 'B0001', 'C0001'],
  ]);

  await cache.updatePrice({ product_md5: 'door', qc_price: '9' }, 'G1');
  await cache.updatePrice({ product_md5: 'door', qc_price: '5' }, '');
  const { successData } = await cache.getNewData(1, 'gdcode');
  const prices = successData.map(({ gdcode, countent }) => [gdcode, parseProductContent(countent)!.qc_price]);
  expect(Object.fromEntries(prices)).toMatchObject({ G1: '9', G2: undefined });
  expect(prices).toContainEqual(['', '5']);
});

test('each region has its prices, and a price that the user typed is no region’s', async () => {
  const cache = new ScanCache('basestore');
  const entry = new CodeEntry(cache, () => 'http://localhost/demo/basestore/getBarcodeCentralInfoUrl');
  const enter = async (code: string, region?: string) => {
    const { product } = await entry.enter(code, { effectiveType: 1, selection: {}, region });
    return Number(product!.price);
  };
  const usual = await enter('M10010001');
  expect(await enter('M10010002', '安徽')).toBe(usual + 20);
  await cache.updatePrice({ ...(await entry.enter('M10010003', ofAnhui)).product, transferPrice: '700' });
  expect(callsTo('getBarcodeCentralInfoUrl')).toHaveLength(2);

  // The first night of a month belongs to the last one, and so do its prices.
  at('2024-06-01 00:20:00');
  expect(await cache.pricedElsewhere(1, {}, '安徽')).toEqual([]);
  expect(await cache.pricedElsewhere(1, {}, '江苏')).toEqual(['M10010001']);
  backend.faults.answer('getBarcodeCentralInfoUrl', refuse('超时'));
  await entry.lookUp('M10010001', { ...ofAnhui, region: '江苏' });
  expect(await cache.pricedElsewhere(1, {}, '江苏')).toEqual(['M10010001']);
  const { product } = await entry.lookUp('M10010001', { ...ofAnhui, region: '江苏' });
  expect(product).toMatchObject({ price: usual + 10, transferPrice: '700' });
});

test('a submission takes its own barcodes out, and leaves a record', async () => {
  const cache = new ScanCache();
  for (const code of ['M10010001', 'M20010001', 'X10010001']) await enter(cache, code);
  // Scanned while the others are on their way to the server.
  await enter(cache, 'M10010002');
  const submitted = ['M10010001', 'M20010001'];
  await cache.deleteInfoCopy(1, submitted);
  await cache.deleteSubmitted(submitted, 1);
  expect(await listOf(cache)).toEqual({ matched: [1], others: [1] });
  expect(await enter(cache, 'M10010001')).toMatchObject({ fate: 'known' });
  const record = await scanDatabases.stock.query<{ scan: string }>('SELECT scan FROM Invoic_scan_sent');
  expect(record.map(({ scan }) => scan).sort()).toEqual([...submitted, 'X10010001']);
});

test.each<Store>(['stock', 'basestore'])(
  'the lists of %s read past the products, which are long',
  async (store) => {
    const list = `EXPLAIN QUERY PLAN SELECT typekey, count(*) FROM ${scansIn()} WHERE issuccess = 1 GROUP BY typekey`;
    const steps = await scanDatabases[store].query<{ detail: string }>(list);
    expect(steps.map(({ detail }) => detail).join()).toContain('COVERING INDEX Invoic_type_found');
  },
);

test('a new price shows at once, also while the list is being read', async () => {
  const cache = new ScanCache();
  await enter(cache, 'M10010001');
  const priceIn = async () =>
    parseProductContent((await cache.getNewData(1, 'typekey')).successData[0]!.countent);
  const product = (await priceIn())!;
  const reading = priceIn();
  await cache.updatePrice({ ...product, qc_price: '812.5' });
  await reading;
  expect((await priceIn())!.qc_price).toBe('812.5');
});

test('what can not be written is not entered', async () => {
  const cache = new ScanCache();
  jest.spyOn(scanDatabases.stock, 'handle').mockResolvedValue(failure('database or disk is full'));
  expect(await enter(cache, 'M10010001')).toEqual({ fate: 'notStored', msg: 'database or disk is full' });
  jest.restoreAllMocks();
});

test.each([
  ['no product', {}, { errcode: 0, msg: '查无产品' }],
  ['one without a key', { product: { suit: '古铜' } }, { errcode: 0, msg: '查无产品md5' }],
  [
    'a product',
    { product: { productMd5: 'k', workOrderNo: 'G1' }, regionPrice: [1] },
    { product: { productMd5: 'k', workOrderNo: 'G1', gongdanh: 'G1', regionPrice: [1] } },
  ],
])('the base general store answers with %s', async (_, data, found) => {
  backend.faults.answer('query_url', replyWith(data));
  const selection = { sales_mode: '直销 & 直卖', dept_id: 7 };
  expect(await new ScanCache('basestore').searchFromServer(address, 'M10010001', 0, selection)).toEqual(
    found,
  );
  const { searchParams } = new URL(callsTo('query_url')[0]!.url);
  expect(Object.fromEntries(searchParams)).toMatchObject({
    barcode: 'M10010001',
    effectiveType: '0',
    salesMode: '直销 & 直卖',
    deptId: '7',
  });
});

test('without a login nothing is asked, and the barcode is kept', async () => {
  await setStorage('token', 'guest');
  const cache = new ScanCache();
  expect(await enter(cache, 'M10010001')).toEqual({ fate: 'notLoggedIn', errcode: -2 });
  expect(callsTo('query_url')).toEqual([]);
  expect(await listOf(cache)).toEqual({ matched: [], others: [1] });
});
