/*
 * Scans goods onto a new location in the running app and checks what is posted as a stocktaking.
 * The second test leaves the screen and comes back, so it also covers the stored job.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { bodiesTo } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';

test('goods are scanned and put on another storage location', async () => {
  await startApp({ as: 'u1', at: 'LocationMoveScan', params: { searchUrls: await stockUrls() } });
  await type('请扫描条码...', 'M10010001\nM10010002\n');
  await see('匹配成功/2');
  await tap('完成');
  // The text stands in the position row and in the message about the missing position. The next
  // step waits for the message to go, so that the tap finds just one.
  expect(await screen.findAllByText('请选择仓位')).toHaveLength(2);
  await waitFor(() => expect(screen.getAllByText('请选择仓位')).toHaveLength(1));
  await tap('请选择仓位');
  await tap('B02');
  await tap('完成');
  await see('提交完成');
  const [{ sdate, edate, data }] = await bodiesTo('inventory_url');
  expect(sdate).toBe(edate);
  // Two barcodes of one product end up in one line with amount 2.
  expect(data).toMatchObject([{ product_code: 'M1001', amount: 2, position_code: 'B02' }]);
  await type('请扫描条码...', 'M10010001\n');
  await see('匹配成功/1');
  // Where it lies now, and where the next goods are put.
  expect(await screen.findAllByText('B02')).toHaveLength(2);
});

test('a position holds for all that is scanned: who replaces it is asked, also after a break', async () => {
  const params = { searchUrls: await stockUrls() };
  await startApp({ as: 'u1', at: 'LocationMoveScan', params });
  await type('请扫描条码...', 'M10010001\nM10010002\n');
  await see('匹配成功/2');
  await tap('请选择仓位');
  await tap('B02');
  await seeNot('请选择仓位');
  await pressBack();
  await seeNot('仓位移库');
  // Opened anew, the screen must bring back both the scanned goods and B02.
  await act(async () => nav.openModule('LocationMoveScan', params));
  await see('匹配成功/2');
  await tap('B02');
  await tap('A02');
  await see('已扫描的2件商品将一并计入A02，确定更换吗？');
  await tap('取消');
  await tap('完成');
  await see('提交完成');
  const [{ data }] = await bodiesTo('inventory_url');
  // The change to A02 was cancelled, so the goods still go to B02.
  expect(data).toMatchObject([{ amount: 2, position_code: 'B02' }]);
});
