import { act, screen, waitFor } from '@testing-library/react';
import { emitEvent, onEvent } from '@/base/events';
import { demandsOf } from '../../../backend/shipping/demands';
import { plansOf } from '../../../backend/shipping/plans';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { draft } from '../../../tests/planDraft';
import { enter } from '../../../tests/systems';
import type { PlanListParams } from '../records';

const open = async (plantype?: PlanListParams['plantype']) => {
  const urls = await enter('order', '/shipping', 'u1');
  await startApp({ as: 'u1', at: 'fahuoPlanList', params: { urls, plantype } });
};

describe('the money check', () => {
  test('asks before it tells the service, and brings back all that was shown', async () => {
    for (const plan of plansOf(backend.world)) plan.status = 3;
    await open('moneyCheck');
    await see('FH2027010100');
    for (const next of ['FH2027010110', 'FH2027010120']) {
      await scrollToEnd();
      await see(next);
    }
    await tap('不通过');
    await tap('取消');
    expect(callsTo('/fundAudit')).toEqual([]);
    await tap('不通过');
    await tap('确定');
    await see('操作成功');
    await see('资金未通过');
    expect(callsTo('/fundAudit')[0]!.url).toMatch(/\?jhdId=jhd25&status=5&isFitting=true&/);
    expect((await bodiesTo('/queryFundJhdPage')).map(({ page, pageSize }) => [page, pageSize])).toEqual([
      [1, 10],
      [2, 10],
      [3, 10],
      [1, 30],
    ]);
  });
});

test('plans are narrowed to a base, a department and what is searched for', async () => {
  demandsOf(backend.world).splice(0);
  await open();
  await see('FH2027010100');
  expect((await bodiesTo('/queryJhdPage'))[0]).toEqual({
    page: 1,
    pageSize: 10,
    maker: 'app',
    status: '1,2,3,4,5,6',
    statusList: [1, 2, 3, 4, 5, 6],
  });
  await tap('选择基地');
  await tap('成都基地');
  await seeNot('FH2027010100');
  await tap('订货部门');
  await tap('全部部门');
  await type('客户名称', '余杭');
  await tapLabel('搜索', 0);
  await waitFor(async () =>
    expect((await bodiesTo('/queryJhdPage')).at(-1)).toMatchObject({
      base: '成都基地',
      deptId: null,
      customerName: '余杭',
    }),
  );
  // The base counts for both lists.
  expect((await bodiesTo('/queryBorrowList')).map(({ proBaseName }) => proBaseName)).toEqual([
    null,
    '成都基地',
  ]);
});

describe('a demand for borrowed stock', () => {
  test('can be planned once it has its stock, with the quantity that the user wants', async () => {
    const [first, second, third] = demandsOf(backend.world);
    Object.assign(first!, { status: 2, statusName: '已审核' });
    Object.assign(second!, { status: '4', deliveryNumber: 4 });
    demandsOf(backend.world).splice(3);
    await open();
    await tap('拼借库存需求单');
    await see(second!.oebLot!);
    expect(screen.queryByLabelText(`选择${first!.oebLot}`)).toBeNull();
    await tap('制作计划单');
    await see('请选择产品');
    await tap('全选');
    await see('已选(2)');
    await tapLabel(`选择${third!.oebLot}`);
    await tapLabel('减', 0);
    await tap('制作计划单');
    await see('编辑计划单');
    expect(draft).toMatchObject({
      pagetype: 'add',
      fromOrign: 'joinStoragePlan',
      amountData: { totalAmount: 3 },
      submitData: [{ oebLot: second!.oebLot, deliveryNumber: 3 }],
    });
    await act(async () => draft.callback!());
    expect(await bodiesTo('/queryBorrowList')).toHaveLength(2);
  });

  test('is audited with a reason, and the menu hears of it', async () => {
    const counted = jest.fn();
    const stop = onEvent('refreshWaitCount', counted);
    const [demand] = demandsOf(backend.world).splice(0, 1);
    demandsOf(backend.world).splice(0, 99, demand!);
    await open('joinStorageCheck');
    expect(screen.queryByText('选择基地')).toBeNull();
    await tap('审核');
    await tap('确定');
    await see('请输入审核意见');
    await type(/^请输入审核意见/, '同意 & 尽快');
    backend.faults.answer('/auditBorrow', refuse('库存不足'));
    await tap('确定');
    await see('操作失败：库存不足');
    expect(counted).not.toHaveBeenCalled();

    await tap('确定');
    await see('操作成功');
    await seeNot(demand!.oebLot!);
    expect(counted).toHaveBeenCalledWith(1);
    expect((await bodiesTo('/auditBorrow'))[1]).toEqual({
      oebLotList: [demand!.oebLot],
      isAgree: true,
      auditRemark: '同意 & 尽快',
    });
    stop();
  });
});

test('a plan of fittings that was submitted is in the lists', async () => {
  plansOf(backend.world).splice(1);
  await open('peijian');
  await see('暂无数据');
  plansOf(backend.world)[0]!.isFitting = 1;
  await act(async () => emitEvent('reFahuoPlanList'));
  await see('FH2027010100');
  expect(screen.queryByText('编辑')).toBeNull();
  await see('加配件');
});
