import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { choose, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';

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
