import { screen, waitFor } from '@testing-library/react';
import { setStorage } from '@/base/storage/store';
import { refuse } from '../../../../backend/service';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../../tests/backend';
import { enter } from '../../../../tests/systems';
import type { ConsJournalRecord } from './record';

async function openJournal() {
  const urls = await enter('project', '/project/journal', 'u1');
  await startApp({ as: 'u1', at: 'ConsJournal', params: { urls } });
}

async function openForm(rowData?: ConsJournalRecord) {
  const urls = await enter('project', '/project/journal', 'u1');
  await startApp({ as: 'u1', at: 'ConsJournalAdd', params: { urls, rowData } });
}

const withoutReminder = () => setStorage('closeProjectConsJournalToast', '1');

test('the reminder opens by itself until the user has had enough of it', async () => {
  await openJournal();
  await see('工序填报提醒');
  await tap('不再显示此提示');
  await seeNot('工序填报提醒');
  await tapLabel('工序详情');
  await see('打胶收尾');
});

test('a refused audit can be sent again, and its words belong to what was ticked alone', async () => {
  await withoutReminder();
  await openJournal();
  await tap('项目经理审核');
  await see('请选择待审核的记录！');
  await tapLabel('选择', 0);
  await tapLabel('选择', 1);
  await tap('项目经理审核');
  await tap('不通过');
  await tap('确认');
  await see('请输入审核意见！');
  await type(/^请输入审核意见/, '数量不符 ');
  backend.faults.answer('checkUrl', refuse('服务器繁忙'));
  await tap('确认');
  await see('服务器繁忙');
  await tap('关闭');
  await tapLabel('选择', 1);
  await see('已选(1)');
  await tap('项目经理审核');
  expect((await screen.findByPlaceholderText<HTMLInputElement>(/请输入审核意见/)).value).toBe('');
  await tap('关闭');
  await tapLabel('选择', 1);
  await tap('项目经理审核');
  await screen.findByDisplayValue('数量不符');
  await tap('确认');
  await seeNot(/^已选/);
  const bodies = await bodiesTo('checkUrl');
  expect(bodies).toHaveLength(2);
  expect(bodies[1]).toEqual({
    data: { id: ['journal1', 'journal2'], result: 2, remark: '数量不符', auth: '2' },
  });
});

test('what is deleted is no longer chosen', async () => {
  await withoutReminder();
  await openJournal();
  await tap('全选');
  await see('已选(15)');
  await see('取消全选');
  await tapLabel('删除', 0);
  await tap('确定');
  await see('已选(14)');
  expect(await bodiesTo('deleteUrl')).toEqual([{ data: { ids: ['journal1'] } }]);
});

test('nothing of the project before stays with one that could not be looked up', async () => {
  await openForm();
  await tap('请选择产品大类');
  await see('请先选择项目序号');
  await tap('请选择项目序号');
  await tap('XH2');
  await see('GC20270002');
  await tap('请选择产品大类');
  await tap('车库门');
  await see('翻板车库门');

  backend.faults.answer('getProjectInfo', refuse('超时'));
  const release = backend.faults.hold('getchiocecondition');
  await tap('XH2');
  await tap('XH3#东区');
  await see('合同量获取失败#超时');
  release(refuse('超时'));
  await see('获取产品大类失败');
  for (const gone of ['GC20270002', '车库门', '翻板车库门']) await seeNot(gone);
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入合同量').value).toBe('');
  await type('请输入修正项目序号', 'XH3');
  await type('请输入合同量', '90');
  await tap('加载失败，点击重试');
  await tap('请选择产品大类');
  await tap('防火门');
  await tap('请选择产品分类');
  await tap('防火窗');
  await tap('请选择工序');
  await tap('灌浆');
  expect(callsTo('getProcessnew').at(-1)!.url).toContain('/project_xh/XH3/');
  await tap('请选择施工分类');
  await tap('返工');
  await type('请输入施工量', '250');

  const save = async () => {
    await press('确认');
  };
  await save();
  await see('请选择规格(高*宽)');
  await tap('请选择规格(高*宽)');
  await tap('其他规格');
  await tap('确定');
  await type('请输入规格...', '2100x900');
  await save();
  await see('规格格式不对');
  await type('请输入规格...', '2100*900');
  await type('请输入施工量', '250.');
  await see('1.89');
  await save();
  await see('请输入异常事项备注');
  await type('(必填)请输入异常事项备注', '两班施工');
  await type('请输入施工量', '250.5');
  await save();
  await see('施工量必须为非0整数！');
  await type('请输入施工量', '250');
  await save();
  await see('提交成功');
  const [{ data }] = await bodiesTo('addUrl');
  expect(data).toMatchObject({
    project_xh: 'XH3#东区',
    amend_project_xh: 'XH3',
    project_code: '',
    contract_totalnum: '90',
    guige: '2100*900',
    shigong_area: '1.89',
    process: '灌浆',
    createman: '周敏',
  });
});

test('who enters a record is named, even where the first try to ask failed', async () => {
  backend.faults.answer('getProcess', refuse('超时'));
  await openForm();
  await tap('加载失败，点击重试');
  await see('周敏');
});

test('a process without a product hides its fields and still sends them', async () => {
  const rowData: ConsJournalRecord = {
    id: 'journal1',
    project_xh: 'XH1',
    project_code: '',
    keshi: null as never,
    project_name: '',
    modify: true,
    contract_totalnum: '120.0000',
    product_dalei: '防火门',
    product_fenlei: '防火窗',
    process: '灌浆',
    guige: '2100*900',
    shigong_type: '返工',
    shigong_num: '5.00',
    shigong_area: '1.89',
    abnormal_remark: '',
    createman: '',
  };
  await openForm(rowData);
  await tap('灌浆');
  await tap('验收');
  await seeNot('防火窗');
  await tap('确认');
  await see('提交成功');
  const { modify: _, ...record } = rowData;
  expect(await bodiesTo('editUrl')).toEqual([
    { data: { ...record, amend_project_xh: '', process: '验收', createman: '周敏' } },
  ]);
});

test('the summary keeps its filter until it is taken back', async () => {
  await withoutReminder();
  await openJournal();
  await tap('汇总表');
  await tap('筛选');
  await tap('请选择产品分类');
  await see('请先选择产品大类！');
  await type('输入项目序号', "XH1'&");
  await tap('筛选');
  await see('取消筛选');
  expect(new URL(callsTo('journalSummary').at(-1)!.url).searchParams.get('projectXh')).toBe("XH1'&");
  await tap('取消筛选');
  await waitFor(() => expect(screen.getByDisplayValue("XH1'&")).toBeTruthy());
  await tap('重置');
  await seeNot('取消筛选');
});
