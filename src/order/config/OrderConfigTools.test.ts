import { SQLiteHelper } from '@/base/sqlite/SQLiteHelper';
import { requests } from '../../../tests/backend';
import { orderUrls } from '../../../tests/orderSystem';
import { OrderConfigCache } from './OrderConfigCache';
import { OrderConfigTools } from './OrderConfigTools';
import type { AttributeClass } from './records';

const classes = (class_name: string) => [{ class_name }] as AttributeClass[];

const sqlite = new SQLiteHelper();
const version = () => new Promise((done) => sqlite.getDbVersion('ordersystem', done));

test.each([
  ['1.1', undefined],
  ['1.2', classes('花色')],
])('classes kept by version %s', async (stored, left) => {
  const older = new OrderConfigCache();
  await older.insertData([{ door_type: 'M7', configmode: 1, configclass: classes('花色') }]);
  sqlite.updateDbverion('ordersystem', stored);
  expect(await new OrderConfigCache().findClasses('M7', 1)).toEqual(left);
  expect(await version()).toBe('1.2');
});

test('the newest classes of a door type and mode count, as a list or as text', async () => {
  const cache = new OrderConfigCache();
  await cache.insertData([
    { door_type: 'M7', configmode: 1, configclass: classes('花色') },
    { door_type: 'M7', configmode: 2, configclass: classes('规格') },
    { door_type: 'M7', configmode: 1, configclass: JSON.stringify(classes('开向')) },
  ]);
  expect(await cache.findClasses('M7', 1)).toEqual(classes('开向'));
  expect(await cache.findClasses('M7', 2)).toEqual(classes('规格'));
  expect(await cache.findClasses('M7')).toEqual(classes('开向'));
});

test('what the phone has kept is not asked for again until it is cleared', async () => {
  const urls = await orderUrls('u2');
  const load = async () => {
    const before = requests.length;
    const loaded = await OrderConfigTools.getConfigClass(urls, 'M9', 1);
    const remarks = await OrderConfigTools.getRemarkListData(urls, 'M9', '永康基地');
    expect(loaded.ok && loaded.data[0]!.class_name).toBe('档次');
    expect(remarks[0]!.attri_name).toBe('门框加高 20');
    return requests.length - before;
  };
  expect(await load()).toBe(3);
  expect(await load()).toBe(0);
  await OrderConfigTools.clearConfigClass();
  await OrderConfigTools.getConfigClassFromServer(urls);
  expect(await load()).toBe(2);
});
