import { screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { openAfterSale, type AfterSaleUser } from '../../../tests/aftersale';
import { pressBack, see, startApp, tap, tapLabel } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';

test.each<[AfterSaleUser, string, string[], boolean]>([
  ['u1', 'an applicant', ['批量问题', '零星问题'], true],
  ['u4', 'a reviewer', ['批量问题', '待审核', '零星问题'], false],
])('%s, %s, finds lists', async (as, _, tabs, declares) => {
  await openAfterSale(as);
  await see(/操作\s流程/);
  expect(['批量问题', '待审核', '零星问题'].filter((tab) => screen.queryByText(tab))).toEqual(tabs);
  expect(screen.queryAllByLabelText('添加')).toHaveLength(declares ? 1 : 0);
  if (!declares) return;
  await tapLabel('添加');
  await see('新建申报');
});

test('an external user declares at once, whatever else he may do, and sees how far his cases are', async () => {
  await openAfterSale('u2');
  await see('申报人');
  expect(screen.queryByText(/批量问题|操作\s流程/)).toBeNull();
  await tap('进度查询');
  await see('LX20270401');
});

test('parts of doors have cases of their own, and an entry that failed can be tried again', async () => {
  backend.faults.answer('/doors/entry', refuse('服务器繁忙'));
  await startApp({
    as: 'u4',
    at: 'AfterSaleMain',
    params: { urls: { quality: 'http://localhost/demo/aftersale/doors/entry' } },
  });
  await tap('销售售后');
  await see('服务器繁忙');
  expect(callsTo('/getList')).toEqual([]);
  await tap('点击刷新');
  await screen.findAllByText('SH20270307');
  const asked = [...callsTo('/getList'), ...callsTo('/listOfHandler')].map(
    ({ url }) => new URL(url).searchParams,
  );
  expect(asked.map((values) => values.get('applyType'))).toEqual(['2', '2', '2']);
  expect(asked.map((values) => values.get('canCheck'))).toEqual([null, '1', null]);
  await pressBack();
  await see('中间产品');
});
