import { act, screen, waitFor } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { stockMenu } from '../../../tests/stock';

const lists = () => callsTo('get_usertracelist_url').map(({ url }) => decodeURIComponent(url));

test('records are narrowed to kinds of business, and load again only for other ones', async () => {
  const { suburl: searchUrls, subitem: typeData } = await stockMenu();
  await startApp({ as: 'u1', at: 'OperaRecord', params: { searchUrls, typeData } });
  await screen.findAllByText('永康经营部-周敏');
  expect(lists()).toHaveLength(6);
  await tap('筛选');
  await tap('恢复默认');
  await tap('筛选');
  await tap('销售支出');
  await pressBack();
  await tap('筛选');
  await tap('调拨收入');
  await tap('确定');
  await see('已筛选');
  await waitFor(() => expect(lists()).toHaveLength(12));
  expect(lists().at(-1)).toMatch(/oper_id\/1\/.*\/opertype\/6\//);
});

test('the period goes on with the time until the user picks its end', async () => {
  const { suburl: searchUrls } = await stockMenu();
  await startApp({ as: 'u1', at: 'OperaRecord', params: { searchUrls } });
  await screen.findAllByText('永康经营部-周敏');
  const later = Date.now() + 3_600_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  // Something was booked, and nobody has answered.
  await act(async () => emitEvent('outdated', 'unanswered'));
  await waitFor(() => expect(lists()).toHaveLength(7));
  clock.mockRestore();
  const [, end] = /edate\/([^/]*)/.exec(lists().at(-1)!)!;
  expect(new Date(end!).getTime()).toBeGreaterThan(later);
  await see(end!);
});

test('the barcodes of a submission, and what was done with one of them', async () => {
  const { suburl: searchUrls } = await stockMenu();
  await startApp({ as: 'u1', at: 'OperaRecord', params: { searchUrls } });
  await tap('失败 1', 0);
  await see('提交成功/3');
  await see('M3101001');
  expect(screen.queryByText('M3101002')).toBeNull();
  await tap('更多');
  await see('M3101002');
  await tap('提交失败/1');
  await see('条码已入库');
});

test('the history of a barcode stays while the next one fails', async () => {
  const { suburl: searchUrls } = await stockMenu();
  await startApp({ as: 'u1', at: 'trackscan', params: { searchUrls, code: 'M3101001' } });
  await see(/扫码录入/);
  backend.faults.answer('get_barcodetrace_url', refuse('服务器繁忙'));
  await type('请输入条码', 'M9991000\n');
  await see('服务器繁忙');
  await see('M3101001');
  await type('请输入条码', 'M9991000\n');
  await see('失败');
  await seeNot('M3101001');
});
