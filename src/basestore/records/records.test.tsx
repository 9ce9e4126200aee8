import { screen, waitFor } from '@testing-library/react';
import { see, startApp, tap } from '../../../tests/app';
import { bodiesTo } from '../../../tests/backend';
import { baseStoreUrls, stockMenu } from '../../../tests/stock';

test('the records of the store are narrowed to kinds of business, and lead to their barcodes', async () => {
  const { subitem: typeData } = await stockMenu();
  await startApp({
    as: 'u1',
    at: 'BaseStoreOperateRecord',
    params: { urls: await baseStoreUrls(), typeData },
  });
  await screen.findAllByText('失败 1');
  expect(screen.queryByText('结存验收')).toBeNull();
  await tap('筛选');
  await tap('调拨收入');
  await tap('送货收回');
  await tap('确定');
  await see('已筛选');
  await waitFor(async () => expect(await bodiesTo('getUserTraceUrl')).toHaveLength(10));
  const bodies = await bodiesTo('getUserTraceUrl');
  expect(bodies.map(({ operateType, operateIdStr }) => [operateType, operateIdStr])).toEqual([
    ...[0, 1, 2, 3, 4].map((type) => [type, '']),
    ...[0, 1, 2, 3, 4].map((type) => [type, '1,2']),
  ]);
  expect(bodies[0]).toMatchObject({ page: 1, pageSize: 20, token: expect.any(String) });

  await tap('失败 1', 0);
  await see('提交成功/3');
  await see('M3101001');
  await see('条码已入库');
  await tap('更多');
  await see('M3101003');
});
