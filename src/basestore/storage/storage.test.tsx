import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { pressBack, see, startApp, tap } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { baseStoreUrls, scan } from '../../../tests/stock';
import { logIn } from '../../../tests/systems';

const open = async (pageType: string) => {
  await startApp({ as: 'u1', at: 'BaseStoreStorage', params: { urls: await baseStoreUrls(), pageType } });
  await screen.findAllByText('更多');
};

const queries = (part: string) =>
  callsTo(part).map(({ url }) => Object.fromEntries(new URL(url).searchParams) as Record<string, string>);

test('the stock tells how much there is, and leaves out what is gone', async () => {
  await open('kucun');
  await screen.findAllByText(/^总数:\d+$/);
  await tap('只查看有库存的数据', 0);
  await waitFor(() => expect(queries('getInitialBalanceUrl')).toHaveLength(3));
  expect(queries('getInitialBalanceUrl').map(({ type, isCalcTotal }) => [type, isCalcTotal])).toEqual([
    ['1', 'true'],
    ['0', 'true'],
    ['1', 'false'],
  ]);
  await tap('更多', 0);
  await see('本月基地总库区域调拨价');
});

test('opening prices are amounts, stay after a failure, and wait for the scans of their half', async () => {
  await logIn();
  await scan(['M10010001'], 0, 'basestore');
  await open('qichu');
  const price = () => screen.getAllByLabelText<HTMLInputElement>('下月入库单价：')[0]!;
  const fill = (value: string) => act(async () => void fireEvent.change(price(), { target: { value } }));
  await fill('55.5');
  await fill('55.5a');
  backend.faults.answer('saveInitialBalanceUrl', refuse('本月已结账'));
  await tap('保存刷新', 0);
  await see('本月已结账');
  expect(price().value).toBe('55.5');
  await tap('保存刷新', 0);
  await see('提交完成');
  const [, { data }] = await bodiesTo('saveInitialBalanceUrl');
  expect(data).toHaveLength(20);
  expect(data[0]).toMatchObject({ product: { id: 'B1', nextPrice: '55.5' }, regionPrice: [{}, {}, {}] });
  await waitFor(() => expect(price().value).toBe('55.5'));
  expect(queries('getInitialBalanceUrl').at(-1)).not.toHaveProperty('isCalcTotal');

  await tap('无效数据');
  await tap('保存刷新');
  await see('有未提交的扫码数据，请先提交扫码数据!');
  await tap('确定');
  await pressBack();
  await see('返回后未提交的数据将会丢失，确认返回?');
});

test('a price is laid over its product as it is by now', async () => {
  const load = (quantity: number) => {
    const list = [{ product: { id: 'B1', quantity, price: '530' } }];
    backend.faults.answer('getInitialBalanceUrl', replyWith({ list, total: 1 }));
  };
  load(1);
  await open('qichu');
  const [price] = await screen.findAllByLabelText('本月入库单价：');
  fireEvent.change(price!, { target: { value: '520' } });
  load(77);
  await tap('保存刷新', 0);
  await see('提交完成');
  const [{ data }] = await bodiesTo('saveInitialBalanceUrl');
  expect(data).toEqual([{ product: { id: 'B1', quantity: 77, price: '520' } }]);
});

test('what came and went is shown for a period', async () => {
  await open('income');
  const [query] = queries('getInOutDetailUrl');
  expect(query).toMatchObject({ type: '1', pageSize: '20', startDate: expect.stringMatching(/-01$/) });
  await pressBack();
  await waitFor(() => expect(screen.queryByText('更多')).toBeNull());
});
