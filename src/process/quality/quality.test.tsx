import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { choose, press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';

const begin = async (params: object, as = 'u1') => {
  await startApp({ as, at: 'AfterSaleNewIndex', params });
  await tapLabel('添加');
  await see('申请信息');
};

test('a key product is asked for in its own row, and is not for the dealer to mend', async () => {
  await begin({ templateId: '22', type: '门配' });
  expect((await bodiesTo('/doorPageListApp'))[0].data).toMatchObject({ templateId: '22', category: '门配' });
  await choose('请选择期望处理方式', '销售自行处理');
  await seeNot('重点产品*');
  await tap('重点产品');
  await see('请选择期望处理方式');
  await choose('请选择重点产品', '智能指纹锁');
  await tap('添加质量问题');
  expect(screen.getAllByText('重点产品')).toHaveLength(3);
});

test('the service grades the loss; that it fails holds nothing up', async () => {
  await begin({ templateId: '22' });
  backend.faults.answer('/problemLevel', refuse('服务器繁忙'));
  await type('请输入预估损失（元）', '60000');
  expect(callsTo('/problemLevel')).toEqual([]);
  await tap('直营门店');
  await see('质量事故等级计算失败：服务器繁忙');
  // The list below names the levels of its cases.
  const levels = screen.getAllByText('特大').length;
  await tap('工程项目');
  await waitFor(() => expect(screen.getAllByText('特大')).toHaveLength(levels + 1));
});

test('a loss that is not asked for has no grade', async () => {
  await begin({ templateId: '23', type: '中间产品' });
  const levels = () => screen.queryAllByText('特大').length;
  const before = levels();
  await type('请输入预估损失（元）', '60000');
  await tap('工程项目');
  await waitFor(() => expect(levels()).toBe(before + 1));
  await tap('中间产品质量追溯');
  await waitFor(() => expect(levels()).toBe(before));
});

test('another customer leaves the orders of the former one behind', async () => {
  await begin({ templateId: '22' });
  await tap('客户系统');
  await choose('请选择客户名称', '永康城东门业店');
  await tap('手动填写');
  await type('请输入订单号..', 'DD20260801');
  await tap('确定');
  await see('DD20260801');
  await choose('永康城东门业店', '义乌门业中心');
  await seeNot('DD20260801');
  await see('浙江省金华市义乌市');
});

test('who repairs decides where a case goes on', async () => {
  await startApp({ as: 'u1', at: 'AfterSaleNewIndex', params: { templateId: '22', index: 1 } });
  await tap(/^【售后方式确认-周敏/);
  await tap('委托维修');
  await see('委托部门维修');
  await choose('请选择委托部门', '义乌服务站');
  await choose('请选择下一步审核人', '孙丽(华东销售部)');
  await tap('生产部门维修');
  await see('售后服务处理');
  await see('请选择下一步审核人');
  await seeNot(/^委托部门/);
});

test('the details of a responsibility belong to the one that was chosen last', async () => {
  await startApp({ as: 'u1', at: 'AfterSaleNewIndex', params: { templateId: '22', index: 1 } });
  await tap(/^【质量责任判定-周敏/);
  const answer = backend.faults.hold('/responsibilityDetails');
  await choose('请选择责任归属', '生产责任');
  await choose('请选择责任归属', '物流责任');
  await see('物流责任');
  answer();
  await tap('请选择责任明细');
  await see('运输途中');
  expect(screen.queryByText('喷涂车间')).toBeNull();
});

test('a subsidy, too, tells its kind of product, which nobody fills in', async () => {
  const kind = {
    fieldName: '产品分类',
    fieldType: 'text',
    fieldLabel: 'wf_category',
    showColumn: 'category',
  };
  backend.faults.answer('/template/getFields', replyWith([{ ...kind, showOrHide: 0, mustHaveValue: 1 }]));
  await startApp({ as: 'u1', at: 'SalesSubsidiesIndex', params: { type: '门配' } });
  await tapLabel('添加');
  await choose('请选择下一步', '销售部审核');
  await choose('请选择审核人', '孙丽(华东销售部)');
  await press('提交');
  await see('提交成功！');
  expect((await bodiesTo('/start'))[0].form).toMatchObject({ category: { id: '2', text: '门配' } });
});
