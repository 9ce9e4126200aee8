import { refuse } from '../../../backend/service';
import { choose, press, pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, bodiesTo, loseReplyTo, replyWith } from '../../../tests/backend';

test('a returned application saved as it was keeps its choices and photos, and leads back past its card', async () => {
  await startApp({ as: 'u1', at: 'LoadSampleIndex', params: {} });
  await tap('珍珠白 室内系列', 0);
  await see('上样照片(5)');
  await press('修改');
  await see('修改无忧上样');
  await see('孙丽(华东销售部)');
  await press('提交');
  await see('修改成功!');
  await seeNot('上样照片(5)');
  const [{ instanceId, form }] = await bodiesTo('/instance/modifyForm');
  expect(form).toMatchObject({
    id: instanceId,
    isForOther: { text: '否' },
    wfBusinessOperator: { id: 'u1', text: '周敏' },
    wfBusinessDept: '华东销售部',
    wfDeptSecond: '销售中心',
    wfProductCategory: { text: '智能门锁' },
    wfStandardUser: { userId: 'u4' },
    wfSampleImages: { length: 5, 0: { fileId: 'door' } },
  });
});

test.each([
  ['lost answer', () => loseReplyTo('/instance/modifyForm'), /网络中断/],
  ['refusal', () => backend.faults.answer('/instance/modifyForm', refuse('该申请已撤回')), '该申请已撤回'],
])('after a %s nobody comes back to the old card', async (_, fail, told) => {
  await startApp({ as: 'u1', at: 'LoadSampleIndex', params: {} });
  await tap('珍珠白 室内系列', 0);
  await press('修改');
  await see('孙丽(华东销售部)');
  fail();
  await press('提交');
  await see(told);
  await pressBack();
  await seeNot('修改无忧上样');
  await seeNot('上样照片(5)');
});

test.each([
  ['was refused', () => refuse('部门服务维护中')],
  ['came empty', () => replyWith(null)],
])('a department brings the one above it, though its tree first %s', async (_, answer) => {
  backend.faults.answer('/sample/departments', answer());
  await startApp({ as: 'u1', at: 'LoadSampleIndex', params: {} });
  await tap('再次提交', 0);
  await see('新增无忧上样');
  await choose('杨建国', '孙丽');
  await tap('华东销售部');
  await tap('工程中心');
  await tap('工程二部');
  await press('提交');
  await see('提交成功！');
  const [sent] = await bodiesTo('/instance/saveForm');
  expect(sent).not.toHaveProperty('instanceId');
  expect(sent.form).toMatchObject({
    wfBusinessOperator: { text: '孙丽' },
    wfBusinessDept: '工程二部',
    wfDeptSecond: '工程中心',
  });
});

test('who has checked an application can take that back', async () => {
  await startApp({ as: 'u1', at: 'LoadSampleIndex', params: {} });
  await tap('审核', 3);
  await tap('同意');
  await choose('请选择下一步审核人', '孙丽(华东销售部)');
  await press('提交');
  await seeNot('提交');
  await tap('撤回', 0);
  await tap('是');
  await see('操作成功');
  expect(await bodiesTo('/instance/takeBack')).toMatchObject([{ templateId: 10 }]);
});
