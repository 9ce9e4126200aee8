import { act, screen, waitFor, within } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';

const choose = async (placeholder: string, option: string) => {
  await tap(placeholder);
  await tap(option);
};

const open = (templateId: number) =>
  startApp({ as: 'u1', at: 'ApplyAttributeIndex', params: { workflow: { templateId: [templateId] } } });

async function fillIn() {
  await open(43);
  await tapLabel('添加');
  await type('请输入联系电话', '13800000001');
  await type('请输入申请事由', '新锁');
  await tap('请选择属性名称');
  await see('请先选择生产基地');
  await tap('请选择生产基地');
  await see('请先在上方选择生产基地');
  for (const [title, option] of [
    ['请选择生产基地', '永康基地'],
    ['请选择产品类型', '防盗门'],
  ] as const) {
    await tap(title, 0);
    await tap(option);
  }
  await type('请输入属性值', '霸王锁二代');
  await choose('请选择申请性质', '新增');
}

test('constraints whose columns are missing hold an application up until they are there and filled in', async () => {
  await fillIn();
  backend.faults.answer('/attribute/columns', refuse('服务繁忙'));
  await choose('请选择属性名称', '锁具');
  await see('操作失败：服务繁忙');
  await press('保存');
  await see(/请修改相关选项后再试/);
  await tap('点击刷新');
  // The column of the attribute itself has its new value.
  await waitFor(() => expect(screen.getAllByText('霸王锁二代')).not.toHaveLength(0));
  await see('请选择合页');
  await press('保存');
  await see('请选择"申请明细1-约束条件-表面要求"选项');
  await choose('请选择表面要求', '细砂纹');
  await choose('请选择门框', '标准框');
  await choose('请选择合页', '明合页');

  // The same choice once more takes nothing away.
  await tap('永康基地', 0);
  await tap('永康基地');
  await press('保存');
  await see('发起流程');
  const [saved] = await bodiesTo('/instance/saveForm');
  expect(saved.form.wfApplyDetail.data[0].lbLbConstraintList.data).toEqual([
    {
      biaoMianYaoQiu: { id: '细砂纹', text: '细砂纹' },
      attr1: { id: '霸王锁二代', text: '霸王锁二代' },
      attr2: { id: '标准框', text: '标准框' },
      attr3: { id: '明合页', text: '明合页' },
    },
  ]);
});

test('another product type begins the rows anew, whatever was wrong with the old ones', async () => {
  await fillIn();
  backend.faults.answer('/attribute/columns', refuse('服务繁忙'));
  await choose('请选择属性名称', '锁具');
  await see('点击刷新');
  await tap('防盗门', 0);
  await tap('室内门');
  await seeNot('锁具');
  await seeNot('点击刷新');
  await choose('请选择属性名称', '饰面');
  await see('请选择线条');
});

test('a saved application comes back with its constraints', async () => {
  await open(43);
  await tap('修改');
  await see('明合页');
  expect(callsTo('/attribute/columns')).toHaveLength(1);
  expect(screen.getAllByText('深压花').length + screen.getAllByDisplayValue('深压花').length).toBe(2);
});

test.each([
  ['推荐代码确认', '满足', '不同意', 'returnNode'],
  ['推荐代码确认', '不满足', '同意', 'nextNode'],
  ['色板确认', '满足', '同意', 'nextNode'],
])('at "%s" "%s" goes out as "%s"', async (step, answer, result, way) => {
  await open(44);
  const [line] = await screen.findAllByText(new RegExp(`【${step}-周敏`));
  await act(async () => within(line!.parentElement!).getByText('审核').click());
  await tap(answer);
  if (way === 'nextNode') await choose('请选择下一步审核人', '孙丽(华东销售部)');
  await press('确认');
  await see('操作成功');
  const [sent] = await bodiesTo('/instance/check');
  expect(sent).toMatchObject({ result, [way]: { nodeId: expect.any(Number) } });
  const [kept] = Object.values(sent.subformData as Record<string, unknown>);
  expect(kept).toEqual({ id: answer === '满足' ? '1' : '2', text: answer });
});
