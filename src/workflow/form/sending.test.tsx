import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';

const choose = async (placeholder: string, option: string) => {
  await tap(placeholder);
  await tap(option);
};

async function findOrders(...numbers: string[]) {
  await tap('手动填写');
  for (const [index, number] of numbers.entries()) {
    if (index) await tapLabel('添加');
    await type('请输入订单号..', number);
  }
  await tap('确定');
}

const ordersShown = () => screen.queryAllByText(/^DD2027/).map(({ textContent }) => textContent);

test('an application is on its way as soon as it is sent', async () => {
  await startApp({ as: 'u1', at: 'urgentForkliftIndex', params: {} });
  await tapLabel('添加');
  await type('请输入申请部门', '仓储部');
  await choose('请选择车辆', '9号牵引车');
  await type('请输入故障', '无法启动');
  await choose('请选择仓库', '成品库');
  await press('提交');
  await see('请选择订单信息');

  // Others contain the first number; the last one is found twice.
  const alike = ['DD20270002', 'DD202700021'].map((orderNo) => ({ orderNo, orderAmount: 20 }));
  backend.faults.answer('/orders', replyWith({ list: alike }));
  await findOrders('DD20270002', 'DD20270003', 'DD20270003');
  await see('DD20270003');
  // What a mistyped number doesn't find takes nothing away.
  await findOrders('DD1');
  await see('未找到订单：DD1');
  expect(ordersShown()).toEqual(['DD20270002', 'DD20270003']);

  // Each refusal leaves the button free.
  await tap('提交');
  await see('请选择下一步');
  await choose('请选择下一步', '仓储审核');
  await choose('请选择审核人', '孙丽(华东销售部)');
  backend.faults.answer('/instance/start', refuse('服务器繁忙'));
  await tap('提交');
  await see('服务器繁忙');
  await tap('提交');
  await see('提交成功！');
  await seeNot('受影响仓库1');
  const [refused, sent] = await bodiesTo('/instance/start');
  expect(sent).toEqual(refused);
  expect(sent).toMatchObject({
    form: {
      wfFault: '无法启动',
      lbDelays: { data: [{ lbOrder: { data: [{ lbLbOrderNo: 'DD20270002' }, { lbLbAmount: 20 }] } }] },
    },
    currentNode: { nodeId: 9001 },
    nextNode: { nodeId: 9002, checkUserList: [{ username: '孙丽(华东销售部)' }] },
  });
  expect(sent.form.lbDelays.data[0].lbOrder.data[0]).not.toHaveProperty('orderItemList');
  expect(callsTo('/instance/check')).toEqual([]);
});

test('what is changed at its first step goes on from there', async () => {
  await startApp({ as: 'u1', at: 'urgentForkliftIndex', params: {} });
  await tap('修改');
  await choose('请选择下一步', '维修确认');
  await choose('请选择审核人', '孙丽(华东销售部)');
  await tap('提交');
  await see('修改成功!');
  expect(await bodiesTo('/modifyForm')).toMatchObject([{ instanceId: 90004, form: { id: 90004 } }]);
  expect((await bodiesTo('/modifyForm'))[0]).not.toHaveProperty('nextNode');
  expect(await bodiesTo('/instance/check')).toMatchObject([
    { instanceId: 90004, result: '同意', nextNode: { nodeId: 9003, checkUserList: [{ userId: 'u4' }] } },
  ]);
});

test('a finished application begins a new one, whose approval learns what was saved', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: { index: 4 } });
  await tap('再次提交', 0);
  await tap('保存');
  await see('发起流程');
  const [{ form, ...saved }] = await bodiesTo('/saveForm');
  expect(form).toMatchObject({ wfFault: expect.any(String), wfPhotos: [{ fileId: 'door' }] });
  expect(saved).not.toHaveProperty('instanceId');
  const preChecks = callsTo('/preCheck');
  expect(preChecks.map(({ method }) => method)).toEqual(['GET', 'POST']);
  expect(await preChecks[1]!.json()).toMatchObject({ templateId: '90', form });
});

test('what it begins with is the same when he comes again: he is asked before a second one is saved', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: { index: 4 } });
  await tap('再次提交', 0);
  loseReplyTo('/saveForm');
  await tap('保存');
  await see(/网络中断/);
  await pressBack();
  await tap('再次提交', 0);
  await tap('保存');
  await see(/没有收到答复/);
  expect(callsTo('/saveForm')).toHaveLength(1);
});

test('some fields are changed apart from the steps', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  await tap('【费用填写】', 0);
  await screen.findAllByText('维修费用');
  await tap('确认');
  await see('请输入维修费用');
  await type('请输入维修费用', '350');
  await tap('确认');
  await see('操作成功');
  await seeNot('费用凭证');
  expect(await bodiesTo('/updateInnerInfo')).toEqual([
    { data: { instanceId: expect.any(Number), nfCost: 350, nfCostFiles: [] } },
  ]);
  expect(callsTo('/preCheck')).toEqual([]);
});

test('without a word on what can be decided nothing is', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  backend.faults.answer('/preCheck', replyWith(null));
  await screen.findAllByText('审核');
  await tap('审核');
  await see('获取数据失败,请稍后再试!');
  expect(screen.queryByText('确认')).toBeNull();
  await tap('点击刷新');
  await see('审核意见');
});

test('a list that was out of date loads again on the way back from a refusal', async () => {
  await startApp({ as: 'u1', at: 'forkliftIndex', params: {} });
  await tap('修改');
  backend.faults.answer('/modifyForm', refuse('当前状态不能执行该操作，请刷新'));
  await tap('保存');
  await see('当前状态不能执行该操作，请刷新');
  expect(await bodiesTo('pageListApp')).toHaveLength(1);
  await pressBack();
  await seeNot('受影响仓库1');
  await waitFor(async () => expect(await bodiesTo('pageListApp')).toHaveLength(2));
});
