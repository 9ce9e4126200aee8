import { onEvent } from '@/base/events';
import { addLabels } from '@/base/labels';
import { settings } from '@/base/settings';
import { ownKey, setRecord } from '@/base/storage/store';
import { backend, requests } from '../../tests/backend';
import { logIn } from '../../tests/systems';
import { WorkflowTools, type WorkflowTarget } from '.';
import { WorkflowApi } from './WorkflowApi';

test('a login serves the calls after it', async () => {
  expect(await WorkflowTools.getWorkflowToken()).toMatchObject({ ok: false, text: '请登录' });
  expect(requests).toEqual([]);
  await logIn();
  const login = await WorkflowTools.getWorkflowToken();
  if (!login.ok) throw new Error(login.text);
  const { urls, userInfo } = login.data;
  expect(userInfo).toMatchObject({ text: '周敏', deptSecond: '销售中心', dept: '华东销售部' });
  expect(await WorkflowTools.fetchHttpData(`${urls.needToDoCount}?a=1`)).toMatchObject({
    data: expect.arrayContaining([{ templateId: 33, count: 5 }]),
  });
  const token = requests.at(-1)!.headers.get('workflow-token');
  expect(token).toMatch(/^workflow-/);
  expect(requests.at(-1)!.url).toBe(`${urls.needToDoCount}?a=1&token=${token}`);
});

test('only a decision or a new application that succeeded changes the to-do counts', async () => {
  const changed = jest.fn();
  const stop = onEvent('workFlowTodoChange', changed);
  for (const [address, resultcode] of [
    ['instance/check', -1],
    ['instance/branchCheck', 0],
    ['instance/check', 0],
    ['instance/modifyForm', 0],
    ['instance/saveForm', 0],
    ['httpHandler/exec?action=detail&ver=v1', 0],
    ['httpHandler/exec?action=check&ver=v1', 0],
  ]) {
    backend.faults.answer(String(address).split('?')[0]!, Response.json({ resultcode, data: null }));
    await WorkflowTools.fetchHttpData(`${settings.workflowUrl}/api/${address}`, 'token', 'post');
  }
  stop();
  expect(changed).toHaveBeenCalledTimes(3);
});

test('calls for one application go to the base of the login', async () => {
  await logIn();
  await WorkflowTools.getWorkflowToken();
  const base = `${settings.workflowUrl}/api`;
  const form = { applyDept: '外贸部' };
  const calls = [
    [() => WorkflowApi.getField(33, 0), `GET ${base}/template/getFields?token=*&templateId=33`],
    [
      () => WorkflowApi.getPreCheck(33, 5, 3301),
      `GET ${base}/instance/preCheck?token=*&templateId=33&instanceId=5&nodeId=3301`,
    ],
    [() => WorkflowApi.getPreCheck(33, 5, 3301, form), `POST ${base}/instance/preCheck?token=*`],
    [
      () => WorkflowApi.getQuery('common/getSysDict', { token: 'own' }),
      `GET ${base}/common/getSysDict?token=own`,
    ],
  ] as const;
  for (const [call, expected] of calls) {
    await call();
    const { method, url } = requests.at(-1)!;
    expect(`${method} ${url.replace(/workflow-u1[^&]*/, '*')}`).toBe(expected);
  }
  expect(await requests.at(-2)!.json()).toEqual({ templateId: 33, instanceId: 5, nodeId: 3301, form });
});

test('a template opens the screen of its module', async () => {
  addLabels({ vkq: { declare: { page: 'DeclareIndex' } } });
  await setRecord(await ownKey('maindata_vkq'), {
    function: [
      { label: 'declare', name: '报关申请' },
      { label: 'skfhjh', name: '发货计划' },
      { label: 'exit', name: '出门单', workflow: { templateId: ['50', '51'] } },
      { label: 'taxArchives', name: '含税业务', module_type: 1 },
    ],
  });
  const opened: WorkflowTarget[] = [];
  const row = { otherid: 8, instanceId: 9 };
  for (const template of [33, 34, 51, 27, 47, 6]) {
    await WorkflowTools.goWorkFlowMoudle(row, template, (target) => opened.push(target));
  }
  expect(opened.map(({ name, param }) => [name, param.title, param.noNav, param.instanceId])).toEqual([
    ['DeclareIndex', '报关申请', false, 8],
    ['FahuoDiscountedScrap', '折价报废申请', false, 8],
    ['ExiteNoteIndex', '合作公司费用报销', false, 8],
    ['commonWebPage', '含税业务', true, 8],
  ]);
  expect(opened[2]!.param.workflow?.templateId).toEqual([51, '50']);
});
