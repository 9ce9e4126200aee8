import { screen, waitFor } from '@testing-library/react';
import * as questions from '@/ui/overlay/questions';
import { reviewers } from '../../../backend/aftersale/options';
import { refuse } from '../../../backend/service';
import { enterAfterSale } from '../../../tests/aftersale';
import { pickPhotos } from '../../../tests/album';
import { choose, press, see, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import type { AfterSaleCaseRow } from '../cases/records';
import { formatDefaultLabel } from './handling';
import { costsOf } from './repairCosts';
import { handlingSteps } from './steps';

jest.mock('expo-image-picker');

/** Opens the step with this title, at a case of the demo that stands there. */
async function openStep(title: string, changes: Partial<AfterSaleCaseRow> = {}, route = 'AfterSaleOperaNew') {
  const urls = await enterAfterSale('u4');
  const index = handlingSteps.findIndex((step) => step.title === title);
  const callback = jest.fn();
  const rowData = {
    apply_id: `SH${20270301 + Math.max(index, 0)}`,
    step_id: index + 1,
    aduit_label: handlingSteps[index]?.content ?? title,
    business_type: '集采工程',
    ...changes,
  };
  await startApp({
    as: 'u4',
    at: route as 'AfterSaleOperaNew',
    params: { urls, rowData, doortype: 1, callback },
  });
  return callback;
}

const pickDay = async (title: string, date: string) => {
  jest.spyOn(questions, 'askDate').mockReturnValueOnce({ answer: Promise.resolve(date), close: () => {} });
  await tap(title);
};

const sentStep = async () => (await bodiesTo('/doors/check')).at(-1).data;

test('a step that nobody knows can only be looked at', async () => {
  await openStep('总经理审批');
  await see('不支持的审核流程总经理审批');
  expect(screen.queryByText('提交')).toBeNull();
  await tap('详情');
  await see('申报编号：');
});

test('the next handler and the entrusted department follow the way of handling', async () => {
  await openStep('基地售后处理');
  await choose('生产处理方式', '委托销售部门处理');
  await choose('委托部门', '工程一部');
  await choose('下一步处理人', '何志远');
  await choose('生产处理方式', '生产部门维修');
  await see('请选择下一步处理人');
  expect(screen.queryByText('委托部门')).toBeNull();
  await choose('下一步处理人', '孙丽');
});

test('a step of which nothing came can be asked for again', async () => {
  backend.faults.answer('/doors/dropDown', replyWith(null));
  await openStep('业务主管审核');
  await see('数据格式错误');
  await tap('点击刷新');
  await see('处理结果');
});

test('what a second feedback says stands in place of the first, and inputs hold texts', () => {
  const oldCheckInfo = {
    apply_count: 3,
    second_apply_count: 5,
    remark: null,
    cc_user_2: [{ username: '孙丽' }],
  };
  expect(formatDefaultLabel({ oldCheckInfo })).toMatchObject({
    apply_count: '5',
    cc_user_2_1: { username: '孙丽' },
    faultTypes: [{ selectOrderList: [] }],
  });
  expect(formatDefaultLabel({})).toEqual({});
});

test('a step that was refused is judged anew, with its figures as they were', () => {
  const refused = { result: '不同意', remark: '图片不清', next_check_user: { username: '孙丽' } };
  const begun = formatDefaultLabel({ oldCheckInfo: { ...refused, actual_fix_num: 2 } });
  expect(begun).toMatchObject({ actual_fix_num: '2' });
  for (const name of Object.keys(refused)) expect(begun).not.toHaveProperty(name);
});

test.each([
  [{ travel_fee: '12.5', material_fee: '3' }, '15.5'],
  [{ total_repair_fee: '80' }, '80'],
  [{ travel_fee: '', total_repair_fee: '80' }, '0'],
  [{}, ''],
])('%p cost %p together', (costs, total) => expect(costsOf(costs)).toBe(total));

test('who does not agree only says why, but the quantities must fit', async () => {
  const callback = await openStep('基地售后处理');
  const isAskedFor = (title: string) =>
    screen.getAllByText(title)[0]!.parentElement!.textContent!.includes('*');
  const titles = ['维修总量', '订单号', '产品类别', '处理具体措施'];
  expect(titles.map(isAskedFor)).toEqual([true, true, true, true]);
  await tap('不同意');
  expect(titles.map(isAskedFor)).toEqual([true, false, false, false]);
  await press('提交');
  await see('请输入详细原因说明..');
  await type('请输入详细原因说明..', '未见划痕 & 凹陷');
  await press('提交');
  await see('仅一个质量问题时，维修总量必须等于对应明细问题维修数量');
  await tap('关闭');
  expect(callsTo('/doors/check')).toEqual([]);
  await type('请输入维修总量', '2');
  backend.faults.answer('/doors/check', refuse('该步骤已处理'));
  await press('提交');
  await see('该步骤已处理');
  expect(callback).not.toHaveBeenCalled();
  await press('提交');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
  expect(await sentStep()).toMatchObject({
    apply_id: 'SH20270303',
    step_id: 3,
    result: '不同意',
    remark: '未见划痕 & 凹陷',
    chuli_way: null,
    next_check_user: {},
    actual_fix_num: '2',
    processing_cycle: null,
    cc_user_2: [],
  });
});

test.each([
  ['left alone', [], '200'],
  ['raised', ['300.5'], '500.5'],
  ['raised and cleared', ['300', ''], '200'],
])('an earlier share that is %s', async (_, entries, total) => {
  const choices = { resultList: ['同意'], next_check_user: reviewers };
  backend.faults.answer('/doors/dropDown', replyWith({ ...choices, oldCheckInfo: { produce_fee: 200 } }));
  const callback = await openStep('费用承担确认');
  await tap('同意');
  await choose('下一步处理人', '孙丽');
  for (const entry of entries) await type('请输入生产承担费用', entry);
  await see(total);
  await press('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect(await sentStep()).toMatchObject({
    produce_fee: entries.at(-1) || null,
    total_produce_fee: total,
    total_sell_fee: '0',
  });
});

test('a second feedback goes on with its own share', async () => {
  const oldCheckInfo = { produce_fee: 200, second_produce_fee: 50 };
  backend.faults.answer('/doors/dropDown', replyWith({ oldCheckInfo }));
  await openStep('费用承担确认');
  await type('请输入生产承担费用', '300');
  await see('350');
});

test('costs are asked for problem by problem; what was uploaded goes out once', async () => {
  const callback = await openStep('维修费用登记');
  await tap('同意');
  await press('提交');
  await see('请输入“质量问题明细1”-处理具体措施！');
  await type('请输入处理具体措施..', '补漆');
  await type('请输入差旅费', '12.5');
  await press('提交');
  await see('请输入“质量问题明细1”-材料费！');
  for (const cost of ['材料费', '人工费', '运费', '其他费用']) await type(`请输入${cost}`, '3');
  await see('24.5');
  await pickDay('处理开始日期', '2027-01-31');
  await pickDay('处理完成日期', '2027-01-30');
  await see('处理完成日期必须大于处理开始日期');
  await pickDay('处理完成日期', '2027-02-01');
  await press('提交');
  await see('请上传现场验收附件!');
  await pickPhotos('receipt.jpg');
  await tapLabel('添加附件');
  await tap('图片');
  await waitFor(() => expect(screen.getAllByLabelText('receipt.jpg')).toHaveLength(2));
  await choose('下一步处理人', '孙丽');

  const release = backend.faults.hold('/doors/upload');
  backend.faults.answer('/doors/upload', refuse('文件过大'));
  await press('提交');
  await waitFor(() => expect(callsTo('/doors/upload')).toHaveLength(2));
  release();
  await see('文件过大');
  expect(callsTo('/doors/check')).toEqual([]);
  await press('提交');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
  expect(callsTo('/doors/upload')).toHaveLength(3);
  expect(await sentStep()).toMatchObject({
    processing_cycle: 1,
    scene_attachment: [{ url: expect.stringMatching(/^http/), name: 'receipt.jpg' }],
    zl_image: [expect.stringMatching(/^http/)],
    detailsOfQualityProblems: [
      {
        appearance_class: '外观问题',
        description: '补漆',
        apply_amount: '2',
        travel_fee: '12.5',
        total_repair_fee: '24.5',
        fee_remark: '',
      },
    ],
  });
});

test('copies go to people of the base that takes the case', async () => {
  const callback = await openStep('售后受理');
  await tap('抄送人员1');
  await see('请先选择受理基地');
  await choose('受理基地', '永康基地');
  await choose('抄送人员1', '孙丽');
  await choose('受理基地', '武义基地');
  await see('请选择抄送人员1');
  await choose('抄送人员1', '何志远');
  await choose('责任环节', '运输');
  await choose('下一步处理人', '孙丽');
  await tap('同意');
  await press('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect(await sentStep()).toMatchObject({
    baseid: 2,
    basename: '武义基地',
    responsibility_link: '运输',
    cc_user_2: [{ username: '何志远' }],
  });
});

test('the applicant ends a case with his rating', async () => {
  const callback = await openStep('申请人评价');
  await tap('同意');
  await press('结束流程');
  await see('请评价服务态度！');
  for (const which of [0, 1, 2]) await tapLabel('5星', which);
  await press('结束流程');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect((await sentStep()).evaluation).toEqual({
    service: '10',
    quality: '10',
    speed: '10',
    otherRemark: '',
    receiptImage: [],
  });
});

test('the older form has everything in the path and wants the way of handling alone', async () => {
  const callback = await openStep('基地售后处理', {}, 'AfterSaleOpera');
  await press('提交');
  await see('请选择生产处理方式!');
  await choose('生产处理方式', '生产部门维修');
  await press('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  expect(callsTo('/dropDown')[0]!.url).toMatch(
    /\/dropDown\/applyid\/SH20270303\/stepid\/3\/token\/afterSale-/,
  );
  expect(callsTo('/doors/check')[0]!.url).toMatch(/\/check\/token\/afterSale-/);
  expect(await sentStep()).toEqual({
    apply_id: 'SH20270303',
    step_id: 3,
    chuli_way: '生产部门维修',
    result: '',
    other_chuli: '',
    entrust_dept: '',
    actual_fix_num: '',
    next_check_user: '',
    remark: '',
    start_date: '',
    end_date: '',
    repair_cycle: '',
    estimated_loss: '12000',
    estimated_loss_name: '重大',
  });
});
