import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, tapTwice, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { draft } from '../../../tests/planDraft';
import { enter } from '../../../tests/systems';
import type { PlanLine } from '../records';

const answer = (call: string, data: unknown) => backend.faults.answer(call, replyWith(data));

const lines = (count: number, fields: (index: number) => PlanLine = () => ({})): PlanLine[] =>
  Array.from({ length: count }, (_, index) => ({
    orderNo: 'DD1',
    orderItem: index,
    oebLot: `GD${index}`,
    designColor: `花色${index}`,
    deliveryNumber: 4,
    originPrice: 100,
    productBaseName: '永康基地',
    proBaseName: '永康基地',
    ...fields(index),
  }));

describe('a plan from the stock of a base', () => {
  const open = async (list: PlanLine[], total = list.length) => {
    answer('/baseWarehouse', { list, total });
    const urls = await enter('order', '/shipping', 'u1');
    await startApp({ as: 'u1', at: 'addJidiFahuoPlan', params: { urls } });
    await see('花色0');
  };

  test('takes in the later pages once all is picked, and what was picked outlives another filter', async () => {
    await open(lines(20), 21);
    await tap('全选');
    answer('/baseWarehouse', { list: lines(21).slice(20), total: 21 });
    await scrollToEnd();
    await see('数量:21');
    await tap('筛选');
    await type('输入订单号', ' DD9 ');
    answer('/baseWarehouse', { list: [], total: 0 });
    await tap('筛选');
    await seeNot('花色0');
    await see('数量:21');
    expect((await bodiesTo('/baseWarehouse')).at(-1)).toEqual({ page: 1, pageSize: 20, orderNo: 'DD9' });
    // Others have taken the first one meanwhile.
    await tap('筛选');
    await type('输入订单号', 'DD1');
    answer('/baseWarehouse', { list: lines(1, () => ({ deliveryNumber: 0 })), total: 1 });
    await tap('筛选');
    await see('数量:20');
    await tap('清空');
    await see('数量:0');
  });

  test('warns of work orders that others have taken, and goes on if the user wants to', async () => {
    await open(lines(1));
    await tapLabel('选择GD0');
    await tapLabel('加');
    answer('/warehouseRemind', { list: [{ oebLot: 'GD0', amount: 3 }] });
    await tapTwice('提交');
    await see('部分已发货!');
    await tap('返回修改');
    await seeNot('部分已发货!');
    backend.faults.answer('/warehouseRemind', refuse('服务器繁忙'));
    await tap('提交');
    await see('编辑计划单');
    expect(await bodiesTo('/warehouseRemind')).toEqual([['GD0'], ['GD0']]);
    expect(draft).toMatchObject({
      fromPage: 'jidiPlan',
      fittingRemarkAsk: '订单配件配齐',
      isFitting: 0,
      submitData: [{ oebLot: 'GD0', deliveryNumber: 2, settlementPrice: 100 }],
    });
  });

  test.each<[what: string, fields: (index: number) => PlanLine, problem: string]>([
    ['nothing left', () => ({ deliveryNumber: 0 }), '有产品数量小于0，不能提交'],
    [
      'two bases',
      (index) => ({ orderNo: `DD${index}`, productBaseName: `基地${index}` }),
      '不同基地的订单无法一起提交拼接需求！',
    ],
  ])('is refused with %s', async (_, fields, problem) => {
    await open(lines(2, fields));
    await tap('全选');
    await tap('提交');
    await see(problem);
    expect(callsTo('/warehouseRemind')).toEqual([]);
  });
});

describe('a demand for borrowed stock', () => {
  const open = async (list: PlanLine[], reBack = jest.fn()) => {
    const urls = await enter('order', '/shipping', 'u1');
    await startApp({ as: 'u1', at: 'addJoinStoragePlan', params: { urls, reBack } });
    await see('请先筛选属性后查询');
    await tap('筛选');
    await tap('筛选');
    expect(callsTo('/borrowFilterQuery')).toEqual([]);
    await tap('筛选');
    await type('输入工单号', 'GD');
    answer('/borrowFilterQuery', { list, total: list.length });
    await tap('筛选');
    await screen.findAllByText(/^DD/);
    return reBack;
  };

  test('begins with one piece where the server names no quantity, and sends what it shows', async () => {
    const offered = (borrowAmount: number) =>
      lines(2, (index) => ({ orderNo: `DD${index}`, borrowAmount: index ? borrowAmount : '' }));
    const reBack = await open(offered(5));
    await tap('提交');
    await see('请选择需要提交的数据！');
    await tap('全选');
    await tapLabel('加', 0);
    backend.faults.answer('/addBorrow', refuse('库存不足'));
    answer('/borrowFilterQuery', { list: offered(3), total: 2 });
    await tap('提交');
    await see('库存不足');
    await screen.findByDisplayValue('3');
    await see('已选(2)');
    await tapTwice('提交');
    await see('提交成功');
    await seeNot(/^已选/);
    const bodies = await bodiesTo('/addBorrow');
    expect(bodies).toHaveLength(2);
    expect(bodies[1]).toMatchObject([
      { orderNo: 'DD0', borrowAmount: 2, initAmount: true },
      { orderNo: 'DD1', borrowAmount: 3 },
    ]);
    expect(reBack).toHaveBeenCalledTimes(1);
    expect(callsTo('/borrowFilterQuery')).toHaveLength(2);
  });

  test('is not made again unasked after a lost answer: the stock does not show it', async () => {
    await open(lines(1));
    await tap('全选');
    loseReplyTo('/addBorrow');
    answer('/borrowFilterQuery', { list: lines(1), total: 1 });
    await tap('提交');
    await see(/网络中断/);
    await waitFor(() => expect(callsTo('/borrowFilterQuery')).toHaveLength(2));
    await seeNot(/网络中断/);
    await tap('提交');
    await see(/没有收到答复/);
    expect(callsTo('/addBorrow')).toHaveLength(1);
  });

  test('takes stock of one base only', async () => {
    await open(lines(2, (index) => ({ proBaseName: `基地${index}` })));
    await tap('全选');
    await tap('提交');
    await see('不同基地的订单无法一起提交拼接需求！');
    await waitFor(() => expect(callsTo('/addBorrow')).toEqual([]));
  });
});
