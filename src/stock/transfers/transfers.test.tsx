import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import * as questions from '@/ui/overlay/questions';
import { refuse } from '../../../backend/service';
import { see, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';

const open = async (pageType?: string) =>
  startApp({ as: 'u1', at: 'BaseTransferDetail', params: { searchUrls: await stockUrls(), pageType } });

test('the server names the kinds, and how much there is stands above each', async () => {
  backend.faults.answer('get_jidiwuliuDBMX_url', refuse('服务器繁忙'));
  await open('明细');
  await see('服务器繁忙');
  await tap('点击刷新');
  await see('基地物流调拨明细');
  expect(await screen.findAllByText('总条数:17')).toHaveLength(2);
  expect(screen.getByText('总数量:51')).toBeTruthy();
});

test('a row of an older server reads like one of a newer', async () => {
  backend.faults.answer(
    'get_pricecy_url',
    replyWith({
      body: [
        { huase: '古铜', shuliang: 2, leixing: '调拨支出', hehumc: "O'Neil", zongdj: '622', amount: '' },
      ],
    }),
  );
  await open('差异');
  await see('物流调拨差异');
  await see('(数量:2)');
  await see('调拨支出');
  expect((await see(/^总单价/)).parentElement!.textContent).toContain('622');
  expect((await see(/^小微加价/)).parentElement!.textContent).toContain('0');
  expect(screen.queryByLabelText('搜索')).toBeNull();
  expect(callsTo('get_pricecy_url/option/door/page/1/pageSize/10/sdate/')).toHaveLength(1);
});

test('the ends of the period are free, and the same day again asks for nothing', async () => {
  await open('差异');
  const end = await screen.findByLabelText(/^终止时间/);
  const pick = async (day: string) => {
    jest.spyOn(questions, 'askDate').mockReturnValue({ answer: Promise.resolve(day), close: () => {} });
    await act(async () => void fireEvent.click(end));
  };
  await pick('2020-01-01');
  await waitFor(() => expect(callsTo('/edate/2020-01-01')).toHaveLength(1));
  await pick('2020-01-01');
  expect(callsTo('get_pricecy_url')).toHaveLength(2);
});
