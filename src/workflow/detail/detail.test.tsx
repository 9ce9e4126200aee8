import { act, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { disk } from '@/base/files/disk';
import { PluginList } from '@/base/native/PluginList';
import { nav } from '@/base/nav/nav';
import { setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import {
  addScreens,
  choose,
  pressBack,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  type,
} from '../../../tests/app';
import { backend, callsTo, loseReplyTo } from '../../../tests/backend';
import type {
  FieldValues,
  InstanceForm,
  WorkflowFile,
  WorkflowInstanceRow,
  WorkflowTemplateField,
} from '../records';
import { WorkflowTools } from '..';
import { WorkflowDetailView, type DetailParams } from './WorkflowDetailView';

declare module '@/base/nav/routes' {
  interface Routes {
    saleDetail: DetailParams;
    loadingDetail: DetailParams;
  }
}

interface SaleForm extends InstanceForm {
  papers?: WorkflowFile[];
}

/** The detail of a process, which states only what is its own. */
class SaleDetail extends WorkflowDetailView<SaleForm> {
  override title = '明细';
  protected override AppendOtherFields = [{ fieldName: '意见', showColumn: 'opinion' }];

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    if (field.showColumn === 'applyDept') return undefined;
    const item = super.buildObj(field, values)!;
    return field.showColumn === 'applyUser'
      ? {
          ...item,
          newDataBlock: true,
          cardTitle: '谁',
          renderView: () => <Text>{`由${item.content}提出`}</Text>,
        }
      : item;
  }

  protected override renderTopContent() {
    const files = this.detailData.papers;
    return (
      <>
        <Text onPress={() => this.toDownloadAll(files, 'papers', '合同_')}>全部下载</Text>
        <Text onPress={() => this.toDownloadAll([], 'none')}>空的</Text>
      </>
    );
  }
}
class SampleDetail extends WorkflowDetailView {
  protected override process = {
    templateId: '33',
    title: '上样',
    backend: 'loadSample' as const,
    list: 'customhouseList' as const,
    form: 'loadingDetail',
    approval: 'loadingDetail',
    detail: 'loadingDetail',
    folder: '上样',
  };
}

addScreens({ saleDetail: SaleDetail, loadingDetail: SampleDetail });

const fields = [
  { fieldName: '申请人', showColumn: 'applyUser', dataBlock: '申请信息' },
  { fieldName: '部门', showColumn: 'applyDept', dataBlock: '申请信息' },
  { fieldName: '检查', showColumn: 'checks', fieldType: 'grid' },
  { fieldName: '内部', showColumn: 'secret', dataBlock: '申请信息', showOrHide: 1 },
];

/** Opens the newest application of the demo, as it lies in the user's list. */
async function open(
  route: 'DeclareDetail' | 'saleDetail' | 'loadingDetail' = 'DeclareDetail',
  params: DetailParams = {},
  form = {},
) {
  await startApp({ as: 'u1' });
  await WorkflowTools.getWorkflowToken('', '33', 'loadSampleToken');
  const login = await WorkflowTools.getWorkflowToken();
  if (!login.ok) throw new Error(login.text);
  const { urls } = login.data;
  const search = { data: { templateId: '33', page: 1, pageSize: 1, status: '' } };
  const found = await WorkflowTools.fetchHttpData<{ list: WorkflowInstanceRow[] }>(
    urls.customhouseList,
    'WorkflowToken',
    'post',
    '',
    search,
  );
  if (!found.ok) throw new Error(found.text);
  const row = found.data.list[0]!;
  const rowData = { ...row, form: { ...row.form, ...form } };
  await act(async () => nav.push(route, { templateId: '33', rowData, urls: { workflow: urls }, ...params }));
}

const commentInput = () => screen.getByPlaceholderText<HTMLTextAreaElement>('输入评论内容..');

test('a comment is sent once, however often the button is tapped, and not lost on the way back', async () => {
  await open();
  await see('审批进度');
  await tap('评论');
  await see('请输入评论内容！');
  await type('输入评论内容..', '请附上发票');

  backend.faults.answer('/instance/comment', refuse('服务器繁忙'));
  await tap('评论');
  await see('服务器繁忙');
  await pressBack();
  await tap('取消');
  expect(commentInput().value).toBe('请附上发票');

  await tap('评论');
  await tap('评论');
  await see('操作成功');
  await see('评论意见');
  await see('请附上发票');
  expect(commentInput().value).toBe('');
  expect(callsTo('/instance/comment')).toHaveLength(2);
  expect(await callsTo('/instance/comment')[1]!.json()).toMatchObject({
    templateId: '33',
    commentText: '请附上发票',
  });
});

test('whether a comment arrived that nobody answered shows in the history', async () => {
  await open();
  await see('审批进度');
  await type('输入评论内容..', '请附上发票');
  loseReplyTo('/instance/comment');
  await tap('评论');
  await see('评论意见');
  expect(commentInput().value).toBe('请附上发票');
});

test('a process with a token of its own never speaks in the name of another user', async () => {
  await setRecord('WorkflowToken', { token: 'workflow-u4.1' });
  await open('loadingDetail');
  await setRecord('WorkflowToken', { token: 'workflow-u4.1' });
  await type('输入评论内容..', '请附上发票');
  await tap('评论');
  await see('操作成功');
  const calls = ['/taskHistory', '/instance/comment'].flatMap(callsTo);
  expect(calls.map(({ headers }) => headers.get('token')?.split('.')[0])).toEqual(
    Array(3).fill('workflow-u1'),
  );
});

test('without its fields a detail says why, and can try again', async () => {
  backend.faults.answer('/template/getFields', refuse('模板已停用'));
  await open('DeclareDetail', { requestDetail: true });
  await see('获取详情数据失败！模板已停用');
  expect(screen.queryByPlaceholderText('输入评论内容..')).toBeNull();
  expect(callsTo('/taskHistory')).toEqual([]);
  await tap('点击刷新');
  await see('审批进度');
  expect(commentInput()).toBeTruthy();
});

test('a process changes what it shows, and leaves the fields of its list alone', async () => {
  const dropDownDataMap = { 33: fields };
  const before = structuredClone(dropDownDataMap);
  const checks = [{ id: 1, text: '门锁', checked: '-1' }];
  await open('saleDetail', { dropDownDataMap }, { applyUser: { text: '李芳' }, opinion: '同意折价', checks });
  await see('谁');
  await see('由李芳提出');
  await see('同意折价');
  await see('不正常');
  await see('明细');
  expect(screen.queryByText('部门')).toBeNull();
  expect(screen.queryByText('内部')).toBeNull();
  expect(dropDownDataMap).toEqual(before);
  expect(callsTo('/template/getFields')).toEqual([]);
});

test('all attachments come as one zip, whose name stays in the download folder', async () => {
  const openFile = jest.spyOn(PluginList, 'openFile').mockImplementation();
  const papers = ['notes', 'report'].map((fileId) => ({ fileId, originalFilename: '合同.pdf' }));
  const form = { papers, createUser: '../../李芳', createTime: '2024-03-01 10:20' };
  await open('saleDetail', { dropDownDataMap: { 33: fields } }, form);
  await tap('空的');
  await see('没有文件需要下载');
  backend.faults.answer('/downloadFiles', refuse('文件已过期'));
  await tap('全部下载');
  await see('下载失败文件已过期');
  await tap('全部下载');
  await see('下载成功');
  await tap('全部下载');
  expect(callsTo('/downloadFiles')).toHaveLength(2);
  expect(await callsTo('/downloadFiles')[1]!.json()).toEqual({
    fileIds: ['notes', 'report'],
    isSource: true,
  });
  const [[path, extension]] = openFile.mock.calls as [[string, string]];
  expect(openFile.mock.calls).toEqual([
    [path, 'zip'],
    [path, 'zip'],
  ]);
  expect([path, extension]).toEqual([expect.stringMatching(/^\/documents\/柘岭掌册\/[^/]+\.zip$/), 'zip']);
  expect(await disk.info(path)).toBeTruthy();
});

test('a process keeps the copies of its files in its own folder', async () => {
  const openFile = jest.spyOn(PluginList, 'openFile').mockImplementation();
  const papers = [{ fileId: 'notes', originalFilename: '说明.pdf' }];
  const rowData = { form: { id: 33001, papers } as InstanceForm };
  const dropDownDataMap = { 33: [{ fieldName: '资料', showColumn: 'papers', fieldType: 'file' }] };
  await startApp({ as: 'u1', at: 'loadingDetail', params: { templateId: '33', rowData, dropDownDataMap } });
  await tapLabel('下载');
  await waitFor(() =>
    expect(openFile).toHaveBeenCalledWith(expect.stringMatching(/^\/documents\/柘岭掌册\/上样\//), 'pdf'),
  );
});

test('the files of a field come together, and a video plays', async () => {
  const papers = [{ fileId: 'notes', originalFilename: '说明.pdf' }];
  const evidenceVideo = [{ fileId: 'clip', originalFilename: '门锁.mp4' }];
  const dropDownDataMap = {
    33: ['papers', 'evidenceVideo'].map((showColumn) => ({
      fieldName: '资料',
      showColumn,
      fieldType: 'file',
    })),
  };
  await open('DeclareDetail', { dropDownDataMap }, { papers, evidenceVideo });
  await see('举证视频');
  expect(screen.queryByText('门锁.mp4')).toBeNull();
  await tap('下载全部文件');
  await waitFor(() => expect(callsTo('/downloadFiles')).toHaveLength(1));
  expect(await callsTo('/downloadFiles')[0]!.json()).toMatchObject({ fileIds: ['notes'] });
});

test('columns of the same name are told apart by their groups', async () => {
  const columns = [
    { fieldName: '姓名', showColumn: 'payer', dataBlock: '付款' },
    { fieldName: '金额', showColumn: 'amount', dataBlock: '付款' },
    { fieldName: '姓名', showColumn: 'buyer', dataBlock: '购货' },
  ];
  const header = columns.map(({ fieldName, showColumn }) => ({ headerName: fieldName, field: showColumn }));
  const sales = { header, data: [{ payer: '张三', amount: 5, buyer: '李四' }] };
  const box = { fieldName: '明细', showColumn: 'sales', fieldType: 'listBox', fieldOptionalValue: columns };
  await open('DeclareDetail', { dropDownDataMap: { 33: [box] } }, { sales });
  const card = (await see('明细1')).parentElement!;
  expect(card.textContent).toBe('明细1付款姓名张三金额5购货姓名李四');
});

test('the approver is found by name and handed back once', async () => {
  const reBack = jest.fn();
  const approvers = ['王小明(华东)', '李芳', undefined].map((approver_name, id) => ({ id, approver_name }));
  await startApp({ at: 'selApprover', params: { approvers, reBack } });
  await see('小明');
  await type('搜索关键字', '周');
  await see('暂无数据');
  await type('搜索关键字', '李');
  await seeNot('小明');
  await type('搜索关键字', '');
  await see('小明');
  const row = await see('王小明(华东)');
  await act(async () => {
    row.click();
    row.click();
  });
  await seeNot('请选择');
  expect(reBack.mock.calls).toEqual([[approvers[0]]]);

  await act(async () => nav.push('selApprover', { approvers, title: '转交给', reBack }));
  await see('转交给');
  await pressBack();
  await seeNot('转交给');
  expect(reBack).toHaveBeenCalledTimes(1);
});

test('what the list had of an application shows, without a history, where its detail fails', async () => {
  backend.faults.answer('/instance/detail', refuse('服务器繁忙'));
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  await tap(/^CC/);
  await see('出现错误 服务器繁忙');
  await see('故障说明');
  expect(screen.queryByText('审批进度')).toBeNull();
});

test('a history that was there stays, and a comment that nobody answered brings one', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  backend.faults.answer('/instance/detail', refuse('服务器繁忙'));
  await tap(/^CC/);
  await see('出现错误 服务器繁忙');
  await type('输入评论内容..', '请附上发票');
  loseReplyTo('/instance/comment');
  await tap('评论');
  await see('评论意见');

  await tap('审核');
  await tap('不同意');
  await type('请输入会签意见', '重填');
  await choose('请选择退回到哪一级', /发起申请/);
  backend.faults.answer('/instance/detail', refuse('服务器繁忙'));
  await tap('确认');
  await see('出现错误 服务器繁忙');
  await see('评论意见');
});

test('the detail of a process leads to its approval, and back to it from there', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  await tap(/^CC/);
  await see('审批进度');
  await tap('审核');
  await tap('详情');
  await waitFor(() => expect(screen.getAllByText('审批进度')).toHaveLength(2));
  await tap('审核');
  await waitFor(() => expect(screen.getAllByText('审批进度')).toHaveLength(1));
  expect(screen.getAllByText('会签意见')).toHaveLength(1);
});
