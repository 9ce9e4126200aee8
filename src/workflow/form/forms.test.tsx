import { act, screen, waitFor } from '@testing-library/react';
import { PluginList } from '@/base/native/PluginList';
import { nav, navigationRef } from '@/base/nav/nav';
import { settings } from '@/base/settings';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { logIn } from '../../../tests/systems';
import type { WorkflowInstanceRow, WorkflowTemplateField, WorkflowUrls } from '../records';
import { WorkflowTools } from '../WorkflowTools';

const choose = async (placeholder: string, option: string) => {
  await tap(placeholder);
  await tap(option);
};

/** The addresses of the workflow service, for a user who is logged in there. */
async function enterWorkflow(): Promise<WorkflowUrls> {
  await logIn();
  const login = await WorkflowTools.getWorkflowToken();
  if (!login.ok) throw new Error(login.text);
  return { workflow: login.data.urls };
}

const field = (fieldName: string, fieldType: string, settings = {}): WorkflowTemplateField => ({
  fieldName,
  fieldType,
  showColumn: fieldName,
  fieldLabel: fieldName,
  showOrHide: 0,
  ...settings,
});

test('a new application is saved and sent, and the list is back with one more', async () => {
  await startApp({ as: 'u1', at: 'DeclareIndex', params: {} });
  await tapLabel('添加');
  await see('申请信息');
  await choose('请选择业务类型', '一般贸易');
  await tap('永康基地');
  await tap('客户系统');
  await choose('请选择客户名称', '迪拜门业中心');
  await type('请输入合同金额（元）', '1,200');
  await tap('海运');
  await type('请输入货物名称', '防火门');
  await type('请输入数量', '3');
  await type('请输入单价', '400');
  await type('请输入申报说明', '客户催货');
  await press('保存');
  await see('输入的合同金额不符合规范');
  await type('请输入合同金额（元）', '1200');
  await press('保存');
  await see('保存成功!即将跳转到下一步');
  await see('发起流程');

  // The only opinion that an applicant can have is given.
  await choose('请选择下一步', '部门经理审核');
  await choose('请选择下一步审核人', '徐秀英(华东销售部)');
  backend.faults.answer('/instance/check', refuse('服务器繁忙'));
  await press('确认');
  await see('服务器繁忙');
  await press('确认');
  await see('操作成功');
  await seeNot('发起流程');
  await seeNot('申请信息');
  await screen.findByPlaceholderText('搜索关键字..');
  expect(await bodiesTo('/saveForm')).toMatchObject([{ form: { applyDept: '华东销售部' } }]);
  const [failed, sent] = await bodiesTo('/instance/check');
  expect(sent).toEqual(failed);
  expect(sent.nextNode.checkUserList.map(({ username }: any) => username)).toEqual(['徐秀英(华东销售部)']);
});

test.each([false, true])(
  'going back from an application asks where it is filled in: %p',
  async (isFilledIn) => {
    const question = '有未提交的内容，确定离开吗？';
    await startApp({ as: 'u1', at: 'DeclareIndex', params: {} });
    await tapLabel('添加');
    await see('申请信息');
    if (isFilledIn) await tap('永康基地');
    await pressBack();
    if (isFilledIn) {
      await see(question);
      await tap('确定');
    }
    await seeNot('申请信息');
    expect(screen.queryByText(question)).toBeNull();
  },
);

test('a saved application is changed: its rows keep what is theirs', async () => {
  const urls = await enterWorkflow();
  const columns = [
    field('名称', 'text', { mustHaveValue: 1 }),
    field('装柜日期', 'date'),
    field('承运', 'select', { fieldOptionalValue: [{ text: '海运' }] }),
    field('单位', 'text', { fieldOptionalValue: '樘' }),
  ];
  const fields = [
    field('货物', 'listBox', { fieldOptionalValue: columns }),
    field('币种', 'text', { fieldOptionalValue: '人民币' }),
    field('地址', 'address'),
    field('合同', 'file'),
    field('申请人', 'select', {
      showColumn: 'wfApplyUser',
      fieldOptionalValue: [{ text: '周敏(华东销售部)' }],
      event: { onChange: `${settings.workflowUrl}/api/user/applicants` },
    }),
  ];
  const contract = [{ originalFilename: '合同.pdf', fileId: 'contract', fileSize: 5 }];
  const rows = ['甲', '乙', '丙'].map((name) => ({ 名称: name, 承运: { text: '陆运' }, 单位: '套' }));
  const wfApplyUser = { text: '孙丽(华东销售部)' };
  const saved = { 货物: { header: [], data: rows }, 币种: '美元', 地址: null, 合同: contract, wfApplyUser };
  const { saveForm, detail } = urls.workflow!;
  const { data } = (await WorkflowTools.fetchHttpData(saveForm, 'WorkflowToken', 'post', '', {
    templateId: 33,
    form: saved,
  })) as { data?: any };
  const apply_id = data.instanceId;
  const found = await WorkflowTools.fetchHttpData<WorkflowInstanceRow>(
    `${detail}?templateId=33&instanceId=${apply_id}`,
  );
  const rowData = found.ok ? found.data : {};
  const params = { templateId: '33', urls, apply_id, rowData, dropDownDataMap: { 33: fields } };
  await startApp({ as: 'u1', at: 'DeclareAdd', params });

  await see('承运的原选项已失效，请重新选择！');
  await see('货物3');
  await tap('删除');
  await tap('添加货物');
  await type('请输入名称', '丁');
  await tap('请选择装柜日期');
  await tap('确定');
  await tap('请选择地址');
  await see('地址选择');
  await pressBack();
  await type('请输入币种', '');
  await press('保存');
  await see('修改成功!即将跳转到下一步');
  const [{ instanceId, form }] = await bodiesTo('/modifyForm');
  expect(instanceId).toBe(apply_id);
  expect(form).toMatchObject({ 币种: null, 合同: contract, wfApplyUser });
  expect(form.货物.data).toMatchObject([
    { 名称: '甲', 装柜日期: null, 承运: null, 单位: '套' },
    { 名称: '乙', 装柜日期: null, 单位: '套' },
    { 名称: '丁', 装柜日期: expect.stringMatching(/^\d{4}-\d\d-\d\d$/), 单位: '樘' },
  ]);

  await see('发起流程');
  await pressBack();
  await seeNot('发起流程');
  expect(screen.queryByText('货物1')).toBeNull();
});

test('what is filled in by itself shows, and goes along where nobody sees it', async () => {
  const applicant = { text: '周敏', erpDeptName: '华东销售部' };
  const source = field('来源', 'text', { showOrHide: 1, fieldOptionalValue: '手机' });
  const fields = [
    field('部门', 'text', { showColumn: 'applyDept' }),
    field('申请人', 'select', { showColumn: 'applyUser', fieldOptionalValue: [applicant] }),
    source,
    field('货物', 'listBox', { fieldOptionalValue: [field('名称', 'text'), source] }),
  ];
  const params = { templateId: '33', urls: await enterWorkflow(), dropDownDataMap: { 33: fields } };
  await startApp({ as: 'u1', at: 'DeclareAdd', params });
  await screen.findByDisplayValue('华东销售部');
  await press('保存');
  await see('发起流程');
  const [{ form }] = await bodiesTo('/saveForm');
  expect(form).toMatchObject({ applyUser: applicant, 来源: '手机', 货物: { data: [{ 来源: '手机' }] } });
});

test('what is sent once more as a new application goes on to its approval', async () => {
  const params = {
    templateId: '33',
    urls: await enterWorkflow(),
    apiVer: 'v1',
    isAgainUp: true,
    apply_id: 5,
    rowData: { form: { id: 5, 名称: '甲' } },
    dropDownDataMap: { 33: [field('名称', 'text')] },
  };
  await startApp({ as: 'u1', at: 'DeclareAdd', params });
  await see('名称');
  await press('保存');
  await see('发起流程');
  expect((await bodiesTo('action=saveForm'))[0].data).not.toHaveProperty('instanceId');
});

const people = (...names: string[]) => names.map((username) => ({ username }));
const preCheck = {
  currentNode: {
    nodeId: 3302,
    nodeName: '经理审核',
    refuseRemarkRequire: 1,
    subformFields: [
      field('运输合同', 'radio', {
        showColumn: 'nfNeedContract3910',
        // The service may send a text for the number.
        showOrHide: '0',
        fieldOptionalValue: ['需要', '不需要'].map((text) => ({ text })),
      }),
    ],
  },
  resultList: ['同意', '不同意'],
  nextNodeList: [
    { nodeId: 1, nodeName: '财务审核', checkUserList: people('财甲', '财乙') },
    { nodeId: 2, nodeName: '办理运输合同', checkUserList: people('运甲') },
    { nodeId: 3, nodeName: '仓库备货', checkUserList: people('仓甲'), checkMode: 'candidate' },
  ],
  returnNodeList: [
    { nodeId: 3301, nodeName: '发起申请', checkUserList: people('申请人') },
    { nodeId: 3300, nodeName: '资料补录', checkUserList: people('文员') },
  ],
};

async function openApproval(apiVer?: string, data: object = preCheck) {
  const urls = await enterWorkflow();
  backend.faults.answer(apiVer ? '/httpHandler' : '/preCheck', replyWith(data));
  const params = { templateId: '33', urls, apply_id: 7, nodeId: 3302, apiVer, rowData: { form: { id: 7 } } };
  await startApp({ as: 'u1', at: 'DeclareApproval', params });
  await see('经理审核');
}

/** Refuses, then thinks better of it, while the service refuses everything. */
async function decideTwice(address: string) {
  const answer = () => backend.faults.answer(address, refuse('服务器繁忙'));
  await tap('不同意');
  await type('请输入会签意见', '  ');
  await press('确认');
  await see('请输入会签意见');
  await type('请输入会签意见', '缺少装箱单');
  await press('确认');
  await see('请选择退回到哪一级');
  await choose('请选择退回到哪一级', '发起申请');
  answer();
  await press('确认');
  await see('服务器繁忙');
  await tap('同意');
  answer();
  await press('确认');
}

test('a decision goes back or on, never both', async () => {
  await openApproval();
  await choose('请选择下一步', '仓库备货');
  await decideTwice('/instance/check');
  await act(() => new Promise((done) => setTimeout(done, 50)));
  const [refused, agreed] = await bodiesTo('/instance/check');
  expect(refused).toMatchObject({ result: '不同意', returnNode: preCheck.returnNodeList[0] });
  expect(refused).not.toHaveProperty('nextNode');
  expect(agreed).toMatchObject({ result: '同意', nextNode: preCheck.nextNodeList[2] });
  expect(agreed).not.toHaveProperty('returnNode');
});

test('a template that is downloaded reaches the user of a browser', async () => {
  const openFile = jest.spyOn(PluginList, 'openFile').mockImplementation();
  const template = field('装箱明细模板', 'text', {
    fieldLabel: 'nf_download_template',
    event: { onClick: `${WorkflowTools.getfileManagerUrl().imgdownload}prices` },
  });
  const currentNode = { ...preCheck.currentNode, subformFields: [template] };
  await openApproval(undefined, { ...preCheck, currentNode });
  await tap('模板下载');
  await see(/^已下载到：/);
  expect(openFile).toHaveBeenCalledTimes(1);
});

test('each of several next nodes keeps its approver, whoever takes part', async () => {
  await openApproval('v1');
  await choose('请选择审核人', '财乙');
  expect(screen.queryByText('办理运输合同')).toBeNull();
  await tap('需要');
  await see('办理运输合同');
  await choose('请选择审核人', '运甲');
  await decideTwice('/httpHandler');
  await tap('不需要');
  await seeNot('办理运输合同');
  backend.faults.answer('/httpHandler', refuse('服务器繁忙'));
  await press('确认');
  await act(() => new Promise((done) => setTimeout(done, 50)));
  const decisions = (await bodiesTo('action=check')).map(({ data }) => data.checkParamDTO);
  const approvers = decisions.map(({ nextNodeList }) =>
    nextNodeList?.map(({ nodeId, checkUserList: [user] }: any) => [nodeId, user.username]),
  );
  const [finance, transport, store] = [
    [1, '财乙'],
    [2, '运甲'],
    [3, '仓甲'],
  ];
  expect(approvers).toEqual([undefined, [finance, transport, store], [finance, store]]);
  expect(decisions[0].returnNode.nodeId).toBe(3301);
  expect(decisions[1]).not.toHaveProperty('returnNode');
});

test('what somebody else has decided is gone from the list after the attempt', async () => {
  await startApp({ as: 'u1', at: 'DeclareIndex', params: {} });
  backend.faults.answer('/preCheck', refuse('该步骤已处理，请刷新'));
  await tap('审核');
  await see('该步骤已处理，请刷新');
  expect(await bodiesTo('pageListApp')).toHaveLength(1);
  await pressBack();
  await waitFor(async () => expect(await bodiesTo('pageListApp')).toHaveLength(2));
});

test('an approval closes together with the form from which it comes', async () => {
  const urls = await enterWorkflow();
  const fields = { 33: [field('名称', 'text')] };
  await startApp({ as: 'u1', at: 'DeclareAdd', params: { templateId: '33', urls, dropDownDataMap: fields } });
  await see('保存');
  const listPageKey = navigationRef.getRootState()!.routes.at(-1)!.key;
  await act(async () => nav.push('DeclareApproval', { templateId: '33', urls, listPageKey }));
  await see('发起流程');
  await pressBack();
  await seeNot('发起流程');
  await seeNot('保存');
});

test('without a node the fields of a step are shown and nothing is asked', async () => {
  const rowData = {
    subformFields: [field('运费', 'float'), field('成本', 'float', { showContent: 0 })],
    subformData: { 运费: 350 },
  };
  await startApp({ as: 'u1', at: 'DeclareApproval', params: { templateId: '33', rowData } });
  await see('350');
  await see('已隐藏');
  expect(screen.queryByText('确认')).toBeNull();
  expect(callsTo('preCheck')).toEqual([]);
});
