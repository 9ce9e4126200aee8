import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { choose, press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';

test('a company payment is claimed by its record, any other by its figures', async () => {
  await startApp({ as: 'u1', at: 'TransFileIndexNew', params: {} });
  await tapLabel('添加');
  await type('请输入收款金额', '500');
  await type('输入或选择付款单位', '张三');
  await tap('公司户资金');
  await seeNot('张三');
  await tap('请选择资金流水号');
  await see(/^GH202612003/);
  // Somebody has claimed it.
  expect(screen.queryByText(/^GH202612001/)).toBeNull();
  await tap(/^GH202612003/);
  await tap('门店收款');
  await seeNot('资金流水号');
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入收款金额').value).toBe('');

  await tap('公司户资金');
  await choose('请选择资金流水号', /^GH202612002/);
  await choose('请选择下一步', '财务审核');
  await choose('请选择审核人', '孙丽(华东销售部)');
  await press('提交');
  await see('19330元');
  const [{ form }] = await bodiesTo('/instance/start');
  expect(form).toMatchObject({
    wfFundSerialNumber: { id: 'GH202612002' },
    wfPayer: null,
    wfPayDate: null,
    wfCollectionAmount: null,
  });
});

test('a change leaves the claim as it is, and starts one of its own', async () => {
  await startApp({ as: 'u1', at: 'TransFileIndexNew', params: {} });
  const billNo = (await see(/^RL\d+014$/)).textContent!;
  const change = async (reason: string) => {
    await tap('变更', 0);
    await choose('请选择变更原因', reason);
    await press('变更');
  };
  await change('金额错误');
  await see('提交');
  await pressBack();
  await seeNot('提交');
  await change('金额错误');
  await choose('请选择下一步', '财务审核');
  await choose('请选择审核人', '孙丽(华东销售部)');
  await press('提交');
  await seeNot('提交');
  expect(await bodiesTo('/instance/start')).toMatchObject([
    { form: { extraOriginalBillNo: billNo, extraChangeReason: { text: '金额错误' } } },
  ]);
  expect(callsTo('/instance/check')).toEqual([]);

  await change('认领主体错误');
  await waitFor(() => expect(callsTo('New/change')).toHaveLength(1));
  expect(await bodiesTo('New/change')).toMatchObject([
    { data: { originalId: 61014, originalBillNo: billNo, extraIsChangeApply: '1' } },
  ]);
  await tap('现金变更');
  expect(await screen.findAllByText(billNo)).toHaveLength(3);
});

test('a changed claim is saved, even where its next step is refused', async () => {
  // Its own payment is claimed.
  backend.faults.answer('/funds', replyWith([{ id: 'GH1', text: 'GH1' }]));
  await startApp({ as: 'u1', at: 'TransFileIndexNew', params: {} });
  await tap('修改');
  await tap('全款');
  await tap('是');
  await choose('请选择项目序号', '无');
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入项目名称').value).toBe('无');
  await choose('请选择下一步', '财务审核');
  await choose('请选择审核人', '孙丽(华东销售部)');
  backend.faults.answer('/instance/check', refuse('审核人已离职'));
  await press('提交');
  await see('审核人已离职');
  expect(screen.queryByText('修改失败')).toBeNull();
  await press('提交');
  await seeNot('提交');
  expect(await bodiesTo('/instance/check')).toHaveLength(2);
  expect((await bodiesTo('/modifyForm'))[0]).toMatchObject({
    instanceId: 61007,
    form: { id: 61007, wfFundSerialNumber: { id: 'GH202612007' } },
  });
});

test('claims show without the states that only narrow them', async () => {
  backend.faults.answer('/comm/stateList', replyWith(null));
  await startApp({ as: 'u1', at: 'TransFileIndexNew', params: {} });
  await see(/^RL\d+014$/);
});
