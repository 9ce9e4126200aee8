import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { freeButtons, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { scan, stockUrls } from '../../../tests/stock';
import { logIn } from '../../../tests/systems';

const open = async (pageType?: string) => {
  await startApp({ as: 'u1', at: 'ScanCacheDetail', params: { searchUrls: await stockUrls(), pageType } });
  await screen.findAllByText('更多');
};

/** The inputs of a price, from the first row on. */
const inputs = (label: string) => screen.getAllByLabelText<HTMLInputElement>(label);
const fill = (label: string, text: string) =>
  fireEvent.change(inputs(label)[0]!, { target: { value: text } });

/** Saves a tab. */
const save = async (tab = 0) => {
  await act(async () => void fireEvent.click(screen.getAllByText('保存刷新')[tab]!));
};

test('typed prices stay over a search and a failed save, and are there after a good one', async () => {
  await open('期初');
  fill('本月单价：', '612.50');
  await tapLabel('搜索');
  await type('输入搜索条件', 'PQ117');
  await tap('搜索');
  await waitFor(() => expect(inputs('本月单价：')).toHaveLength(1));
  fill('下月单价：', '99');
  await tap('取消');
  await waitFor(() => expect(inputs('本月单价：')[0]!.value).toBe('612.50'));

  backend.faults.answer('saveOpeningStock', refuse('本月已结账'));
  await save();
  await see('本月已结账');
  expect(inputs('本月单价：')[0]!.value).toBe('612.50');
  const stored = backend.world.shelf<{ id: string; benyuedj: string }[]>('openingStock', () => []);
  stored.find(({ id }) => id === 'Q18')!.benyuedj = '777';
  await save();
  await see('提交完成');
  const [, { data }] = await bodiesTo('saveOpeningStock/type/1/');
  // What the search has shown is not loaded any more.
  expect(data).toHaveLength(11);
  expect(data[10]).toMatchObject({ id: 'Q18', benyuedj: '777', xiayuedj: '99' });
  expect(data[0]).toMatchObject({ id: 'Q1', benyuedj: '612.50', qichusl: 1 });
  await waitFor(() => expect(inputs('本月单价：')[0]!.value).toBe('612.50'));
});

test('a price that is corrected and corrected back is the last one', async () => {
  await open('期初');
  const price = () => inputs('本月单价：')[0]!.value;
  for (const typed of ['530', '520', '530', '520']) {
    fill('本月单价：', typed);
    freeButtons();
    await save();
    await see('提交完成');
    await seeNot('刷新中');
    expect(price()).toBe(typed);
  }
});

test('a price stays with its product, which others change meanwhile, and undoes none of theirs', async () => {
  const load = (qichusl: number, benyuedj: string) => {
    const submit_url = backend.world.at('/stock/saveOpeningStock');
    const list = ['Q1', 'Q2'].map((id) => ({ id, qichusl, benyuedj, update_time: qichusl }));
    backend.faults.answer('get_qichu_url/type/1', replyWith({ list, total: 2, submit_url }));
  };
  load(1, '');
  await open('期初');
  // For each of two saves, and after a lost answer.
  for (let reload = 1; reload <= 3; reload += 1) load(7, '777');
  fill('本月单价：', '530');
  loseReplyTo('saveOpeningStock');
  await save();
  await see(/网络中断/);
  fill('本月单价：', '520');
  freeButtons();
  await save();
  await tap('确定');
  await see('提交完成');
  const sent = (benyuedj: string) => [
    { id: 'Q1', qichusl: 7, benyuedj, update_time: 7 },
    { id: 'Q2', qichusl: 7, benyuedj: '777', update_time: 7 },
  ];
  const bodies = await bodiesTo('saveOpeningStock');
  expect(bodies.map(({ data }) => data)).toEqual([sent('530'), sent('520')]);
});

test('a price is an amount, whatever is typed or scanned there', async () => {
  const goods = { id: 'Q1', benyuedj: '530.0000', xiayuedj: '' };
  backend.faults.answer('get_qichu_url', replyWith({ list: [goods], total: 1 }));
  await open('期初');
  const [price] = inputs('本月单价：');
  const shown = [
    '530.000',
    '530.00',
    '53',
    'abc',
    '1,280.5',
    '53.5.',
    '53.5M700010001',
    '53.555',
    '53.5',
  ].map((typed) => {
    fill('本月单价：', typed);
    return price!.value;
  });
  expect(shown).toEqual(['530.000', '530.00', '53', '53', '53', '53', '53', '53', '53.5']);
  fill('本月单价：', '53.5700010001');
  await act(async () => void fireEvent.keyDown(price!, { key: 'Enter' }));
  expect(price!.value).toBe('53.5');
});

test('opening stock waits for the scans of its own half', async () => {
  await logIn();
  await scan(['M10010001']);
  await open('期初');
  await save();
  await see('有未提交的扫码数据，请先提交扫码数据!');
  await tap('确定');
  await tap('无效数据');
  await save(1);
  await see('提交完成');
  expect(callsTo('saveOpeningStock').map(({ url }) => url)).toEqual([expect.stringContaining('/type/0/')]);
  await pressBack();
  await seeNot('无效数据');
});

test('scanned goods get a customer and a way of delivery, and nobody leaves them unasked', async () => {
  await open();
  await tap(/^提货方式/);
  await tap('送货上门');
  await save();
  await see('提交完成');
  const [{ data }] = await bodiesTo('saveScannedGoods');
  expect(
    data.filter((goods: { deliver_method: string }) => goods.deliver_method === '送货上门'),
  ).toHaveLength(1);
  await pressBack();
  await see('返回后未提交的数据将会丢失，确认返回?');
  await tap('取消');
  await see('商品缓存明细');
});
