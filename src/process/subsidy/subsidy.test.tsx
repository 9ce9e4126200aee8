import { press, pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';

const open = (index: number) => startApp({ as: 'u1', at: 'SalesSubsidiesIndex', params: { index } });

test('whoever is on offer gets a copy of an approval', async () => {
  await open(0);
  await tap(/^【补贴核定-周敏/);
  await type('请输入核定金额（元）', '500');
  await tap('同意');
  await press('确认');
  await see('操作成功');
  const [{ currentNode, subformData }] = await bodiesTo('/instance/check');
  expect(currentNode.ccUserList).toHaveLength(3);
  expect(subformData).toEqual({ nfSubsidyAmount: 500 });
});

test('internal information is noted apart from the steps', async () => {
  await open(0);
  await tap('【内部信息填写】');
  await tap('详情');
  await see('补贴明细1');
  await pressBack();
  await press('确认');
  await see('请输入内部信息');
  expect(callsTo('updateInnerInfo')).toEqual([]);
  await type('请输入内部信息', '已核对');
  await press('确认');
  await seeNot('内部文件');
  const [{ data }] = await bodiesTo('updateInnerInfo');
  expect(data).toMatchObject({ nfInnerInfo: '已核对', nfInnerFile: [] });
});

test('a way to pay that is offered no more is chosen anew, not replaced by the first one', async () => {
  const [fieldName, showColumn] = ['补贴方式', 'subsidyMethods'];
  const way = { fieldName, showColumn, fieldType: 'select', showOrHide: 0, mustHaveValue: 1 };
  const fieldOptionalValue = [{ text: '现金' }];
  // The form fills this one in by itself, and hides it.
  const kind = { ...way, fieldName: '产品分类', fieldLabel: 'wf_category', showColumn: 'businessNature' };
  const fields = [way, kind].map((field) => ({ ...field, fieldOptionalValue }));
  backend.faults.answer('/template/getFields', replyWith(fields));
  await startApp({ as: 'u2', at: 'SalesSubsidiesIndex', params: { index: 0 } });
  await tap('编辑');
  await see('补贴方式的原选项已失效，请重新选择！');
  await press('提交');
  await see('请选择补贴方式');
});
