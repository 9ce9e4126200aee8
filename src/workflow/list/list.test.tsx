import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { onEvent } from '@/base/events';
import type { ScreenProps } from '@/base/nav/routes';
import { setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import {
  addScreens,
  pressBack,
  scrollToEnd,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, replyWith, requests } from '../../../tests/backend';
import type { WorkflowInstanceRow, WorkflowParams } from '../records';
import { calculateNumCount } from './calculateNumCount';
import type { ScrapForm } from './ContentIndexList';
import { IndexList } from './IndexList';
import { WorkFlowIndex, type WorkFlowIndexParams } from './WorkFlowIndex';

declare module '@/base/nav/routes' {
  interface Routes {
    testFilings: WorkFlowIndexParams;
    testFiling: WorkflowParams;
  }
}

const opened: WorkflowParams[] = [];
const Filing = ({ params }: ScreenProps<WorkflowParams>) => {
  opened.push(params);
  return <Text>{`${params.title} ${params.rowData?.form?.billNo ?? '新增'}`}</Text>;
};

class FilingList extends IndexList {
  override renderRow = (row: WorkflowInstanceRow) => (
    <>
      <Text onPress={() => this.toDetail(row)}>{row.form?.billNo}</Text>
      {this.renderOperateView(row)}
    </>
  );
}

/** A process of another module, which speaks the action protocol. */
class FilingIndex extends WorkFlowIndex {
  protected override apiVer = 'v1';
  protected override process = {
    templateId: '34',
    title: '备案',
    list: 'discountedList' as const,
    backend: 'loadSample' as const,
    form: 'testFiling',
    approval: 'testFiling',
    detail: 'testFiling',
  };
  protected override list = FilingList;
}

addScreens({ testFilings: FilingIndex, testFiling: Filing });

const pages = async () => (await bodiesTo('pageListApp')).map(({ data }) => [data.page, data.pageSize]);

test('a row action loads again what is shown, and scrolling goes on behind it', async () => {
  await startApp({ as: 'u1', at: 'DeclareIndex', params: { index: 2 } });
  await see(/072$/);
  await scrollToEnd();
  await see(/048$/);
  await scrollToEnd();
  await waitFor(async () => expect(await pages()).toHaveLength(3));
  await see(/031$/);

  await tap('撤回');
  await see(/即将撤回审核结果/);
  await tap('否');
  await seeNot(/即将撤回审核结果/);
  expect(await bodiesTo('takeBack')).toEqual([]);

  await tap('撤回');
  await tap('是');
  await see('操作成功');
  await waitFor(async () => expect(await pages()).toHaveLength(4));
  await scrollToEnd();
  await waitFor(async () =>
    expect((await pages()).slice(3)).toEqual([
      [1, 60],
      [4, 20],
    ]),
  );
});

test('an application whose form is null keeps its place', async () => {
  const data = { list: [{ form: null }], count: 1 };
  backend.faults.answer('pageListApp', replyWith(data));
  await startApp({ as: 'u1', at: 'DeclareIndex', params: { index: 2 } });
  await see('未知状态');
});

test('what was changed since the list came is read before it is decided on', async () => {
  const listWith = (applyDept: string) => {
    const form = { id: 33092, billNo: 'BG092', applyDept };
    const row = { form, currentNode: { nodeId: 3302 }, operateList: ['check'] };
    return replyWith({ list: [row], count: 1 });
  };
  backend.faults.answer('pageListApp', listWith('外贸部'));
  await startApp({ as: 'u1', at: 'DeclareIndex' });
  await see('外贸部');
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000);
  backend.faults.answer('pageListApp', listWith('单证部'));
  await tap('审核');
  await see('该记录已变更，请核对');
  await see('单证部');
  clock.mockReturnValue(Date.now() + 120_000);
  backend.faults.answer('pageListApp', refuse('服务器繁忙'));
  await tap('审核');
  await see('部门经理审核');
  clock.mockRestore();
});

test('an application that newer ones have pushed to the next page has not changed', async () => {
  const listWith = (count: number, ...ids: number[]) => {
    const rowOf = (id: number) => ({ form: { id, billNo: `BG${id}` }, currentNode: { nodeId: 3302 } });
    return replyWith({ list: ids.map((id) => ({ ...rowOf(id), operateList: ['check'] })), count });
  };
  backend.faults.answer('pageListApp', listWith(1, 33092));
  await startApp({ as: 'u1', at: 'DeclareIndex' });
  await see('BG33092');
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_000);
  backend.faults.answer('pageListApp', listWith(2, 33095));
  backend.faults.answer('pageListApp', listWith(2, 33095, 33092));
  await tap('审核');
  await see('部门经理审核');
  clock.mockRestore();
});

test('what is done in one tab shows in the others', async () => {
  await startApp({ as: 'u1', at: 'DeclareIndex', params: { index: 5 } });
  await see(/087$/);
  await tap('待审核');
  await see(/091$/);
  await tap('取消');
  await tap('是');
  await see('操作成功');
  const [tab] = screen.getAllByText('已取消');
  await act(async () => void fireEvent.click(tab!));
  const cancelled = async () => (await bodiesTo('pageListApp')).filter(({ data }) => data.status === '4');
  await waitFor(async () => expect(await cancelled()).toHaveLength(2));
});

test('a search counts once it is wanted; tabs that nobody looked at load nothing', async () => {
  await startApp({ as: 'u1', at: 'DeclareIndex' });
  await see(/092$/);
  await type('搜索关键字..', '外贸部');
  await see(/092$/);
  await tapLabel('搜索');
  await seeNot(/092$/);
  await type('搜索关键字..', '');
  await see(/092$/);
  expect((await bodiesTo('pageListApp')).map(({ data }) => [data.status, data.searchKey])).toEqual([
    ['-1', undefined],
    ['-1', '外贸部'],
    ['-1', undefined],
  ]);
});

test('who leaves a list finds its numbers in the menus', async () => {
  const counts = () => requests.filter(({ url }) => url.includes('needToDoCount')).length;
  await startApp({ as: 'u1', at: 'DeclareIndex', overHome: true });
  await see(/092$/);
  await waitFor(() => expect(counts()).toBe(1));
  await pressBack();
  await waitFor(() => expect(counts()).toBe(2));
});

test('what one user hands over waits for the other', async () => {
  const todosChanged = jest.fn();
  const stop = onEvent('workFlowTodoChange', todosChanged);
  await startApp({ as: 'u1', at: 'DeclareIndex' });
  const number = (await see(/089$/)).textContent!;
  await type('搜索关键字..', number);
  await tapLabel('搜索');
  await seeNot(/092$/);
  await tap('转交');
  await tap('孙丽(华东销售部)');
  await see(/当前数据的 \[财务审核\] 权限\s将转交给 \[孙丽\(华东销售部\)\]/);
  await tap('转交');
  await see('- 暂无内容 -');
  stop();
  expect(todosChanged).toHaveBeenCalledTimes(1);

  cleanup();
  await startApp({ as: 'u4', at: 'DeclareIndex' });
  await see(number);
});

test('a step is handed to somebody who can decide there', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  await see(/012$/);
  backend.faults.answer('/preCheck', refuse('该步骤已处理，请刷新'));
  await tap('转交');
  await see('该步骤已处理，请刷新');
  await tap('转交');
  await see('转交给');
  // A colleague of another department stands in the address book alone.
  expect(screen.queryByText(/单证部/)).toBeNull();
  await tap('孙丽(华东销售部)');
  await see(/当前数据的 \[维修确认\] 权限/);
  await tap('转交');
  await see('操作成功');
  expect(await bodiesTo('/transfer')).toMatchObject([
    { currentNode: { nodeId: 9003 }, nextNode: { nodeId: 9003, checkUserList: [{ userId: 'u4' }] } },
  ]);
});

test('all of a card opens the detail, but for the lines and buttons on it', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  await tap(/^当前节点：/, 0);
  await see('审批进度');
  await pressBack();
  await seeNot('审批进度');
  await tap('【费用填写】', 0);
  await see('费用凭证');
  await pressBack();
  await seeNot('费用凭证');
  await tap('转交', 0);
  await see('转交给');
  expect(screen.queryByText('审批进度')).toBeNull();
});

test('a refused action says why and leaves the list as it is', async () => {
  await startApp({ as: 'u1', at: 'DeclareIndex', params: { index: 1 } });
  await see(/091$/);
  await tap('催办');
  await see('操作成功');
  await waitFor(async () => expect(await pages()).toHaveLength(2));
  await tap('催办');
  await see('已催办，请耐心等待');
  await waitFor(async () => expect(await pages()).toHaveLength(3));
});

test('a process of its own, in the action protocol', async () => {
  await startApp({ as: 'u1', at: 'testFilings', params: { pageTitle: '我的备案' } });
  await see('我的备案');
  // Nothing of it asks with the token that the other processes share.
  await setRecord('WorkflowToken', { token: 'ended' });
  backend.faults.answer('httpHandler', refuse('模版已停用'));
  const number = (await see(/043$/)).textContent!;
  await tap(number);
  await see('获取模版信息失败：模版已停用');
  expect(opened).toEqual([]);

  await tap(number);
  await see(`我的备案 ${number}`);
  const { templateId, apply_id, nodeId, dropDownDataMap } = opened[0]!;
  expect({ templateId, apply_id, nodeId }).toEqual({ templateId: '34', apply_id: 34043, nodeId: 3401 });
  expect(dropDownDataMap!['34']!.length).toBeGreaterThan(3);
  // The list that lies below comes anew when the screen says that something has changed.
  await act(async () => opened[0]!.callback!());
  expect(await pages()).toHaveLength(2);

  await pressBack();
  await seeNot(`我的备案 ${number}`);
  await tapLabel('添加');
  await see('我的备案 新增');
  expect(opened.at(-1)).toMatchObject({ rowData: {}, apply_id: '', nodeId: null });

  await pressBack();
  await seeNot('我的备案 新增');
  await tap('取消');
  await tap('是');
  await see('操作成功');
  const posted = requests.filter(({ url }) => url.includes('action=cancel&ver=v1'));
  expect(await posted[0]!.json()).toEqual({
    data: {
      templateId: '34',
      instanceId: expect.any(Number),
      currentNodeId: expect.any(Number),
      applicationFrom: 'app',
    },
  });
});

test.each([
  ['aliTokenLogin', refuse('账号未开通'), '账号未开通'],
  ['getSysDict', replyWith([]), '获取数据失败,请稍后再试!'],
])('without %s there are no tabs', async (call, answer, text) => {
  backend.faults.answer(call, answer);
  await startApp({ as: 'u1', at: 'DeclareIndex' });
  await see(text);
});

test.each<[ScrapForm, number | string]>([
  [{ wfTotalQuantity: '12' }, '12'],
  [
    {
      wfTotalQuantity: 0,
      lbScrapDetail: { header: [], data: [{ lbScrapQuantity: '3樘' }, { lbScrapQuantity: 4 }] },
    },
    7,
  ],
  [{ lbScrapDetail: { header: [], data: [{ lbScrapQuantity: '约5' }, {}] } }, 0],
  [{}, 0],
])('the quantity of %p', (form, count) => expect(calculateNumCount(form)).toBe(count));
