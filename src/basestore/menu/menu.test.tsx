/*
 * Opens the store menu in the running app and follows the params it hands on, the store that is
 * entered, and its behaviour when the entry request fails. Refusals and a bad gateway answer stand
 * for the failures.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { nav, topRoute } from '@/base/nav/nav';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { enteredStore } from '@/stock/parts';
import { refuse } from '../../../backend/service';
import { pressBack, see, startApp, tap } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { stockMenu } from '../../../tests/stock';

async function open() {
  const { suburl: urls, subitem: typeData } = await stockMenu();
  await startApp({ as: 'u1', at: 'BaseStore', params: { urls, typeData, deptName: '永康经营部' } });
}

test('its screens get its own endpoints and kinds of business, for as long as it is open', async () => {
  // Stored before the start, so the scan card finds a last type to open with.
  await setRecord('basestore_jxc_typeSelected_u1' as 'basestore_jxc_typeSelected', {
    classId: 0,
    typeName: '调拨支出',
    oper_type: '6',
  });
  await open();
  await see('查看全部记录');
  await tap('收支明细');
  await waitFor(() => expect(nav.current()).toBe('BaseStoreStorage'));
  const common = { fromPage: 'basestore', fromPageName: '基地总库', typeData: [{ classtype: '收支' }] };
  expect(topRoute()!.params).toMatchObject({ ...common, pageType: 'income', pageLabel: 'incomeinfo' });
  const { urls, searchUrls } = topRoute()!.params as Record<string, Record<string, string>>;
  // `urls` joins the table from the params with the store's own endpoints, while `searchUrls`
  // stays the table from the params alone.
  expect(urls).toMatchObject({ menu: searchUrls!.menu, getUserTraceUrl: expect.any(String) });
  expect(searchUrls).not.toHaveProperty('getUserTraceUrl');
  await pressBack();

  await tap('扫码');
  await waitFor(() => expect(nav.current()).toBe('BaseStoreScan'));
  // The stored class id 0 is handed on as an empty string, and `oper_type` as `typeId`.
  expect(topRoute()!.params).toMatchObject({ ...common, classId: '', typename: '调拨支出', typeId: '6' });
  expect(enteredStore()).toBe('basestore');
  await pressBack();
  await pressBack();
  // The first step back leaves the scan screen, the second the menu, and only then is the ordinary
  // stock entered again.
  await waitFor(() => expect(enteredStore()).toBe('stock'));
  expect(await getRecord(await ownKey('BaseStore_mainClassTypeInfo'))).toBeNull();
});

test('a tap brings the kinds of business that are missing, without which nothing opens', async () => {
  const fail = () => backend.faults.answer('/basestore/entry', refuse('服务器繁忙'));
  fail();
  await open();
  // The first refusal met the load on opening; this one meets the load that the tap repeats. The
  // second tap then gets an answer.
  fail();
  await tap('库存');
  await see('主入口数据获取失败！服务器繁忙');
  expect(nav.current()).toBe('BaseStore');
  await tap('库存');
  await waitFor(() => expect(nav.current()).toBe('BaseStoreStorage'));
  // Neither failed load asked for the latest record, so the one request belongs to the load that
  // succeeded.
  expect(callsTo('getUserTraceUrl')).toHaveLength(1);
  await pressBack();
  await see('查看全部记录');
  expect(screen.queryByText('点击刷新')).toBeNull();
});

test('without an answer it works with what it had last, also on its scan screen', async () => {
  await open();
  await see('查看全部记录');
  await pressBack();
  // The first visit was answered, so there is something to fall back on when the second gets a
  // 502.
  backend.faults.answer('/basestore/entry', new Response('', { status: 502 }));
  const { suburl: urls } = await stockMenu();
  await act(async () => nav.openModule('BaseStore', { urls }));
  await tap('扫码');
  await tap('确定');
  await see('完成');
});
