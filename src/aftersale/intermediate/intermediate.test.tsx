import { screen, waitFor } from '@testing-library/react';
import * as questions from '@/ui/overlay/questions';
import { refuse } from '../../../backend/service';
import { pickPhotos } from '../../../tests/album';
import { choose, press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import type { DoorMiddleUrls } from '../service';
import { getDescLabel, roleOf } from './caseProgress';
import type { AfterSaleDoorMiddleCaseRow, DropList } from './records';

jest.mock('expo-image-picker');

const origin = 'http://localhost/demo/aftersale/middle';
const openList = async (as = 'u1') => {
  await startApp({ as, at: 'AfterSaleDoorMiddleMy', params: { urls: { middleRoot: `${origin}/entry` } } });
  await screen.findAllByText('ZJ20270139');
};

const queriesOf = (part: string) =>
  callsTo(part).map(({ url }) => {
    const { token, ...values } = Object.fromEntries(new URL(url).searchParams);
    return values;
  });

test.each([
  [
    { stepCheckName: '部门主管审核', checkUser: '周敏', checkResult: '待审核' },
    '部门主管审核(周敏) - 待审核',
  ],
  [{ stepCheckName: '部门主管审核', checkUser: '周敏', checkResult: '不同意' }, '部门主管审核 - 不同意'],
  [{ stepCheckName: '已结束', checkUser: '周敏', checkResult: '已通过' }, '已结束 - 已通过'],
])('%p reads %s', (row, text) => expect(getDescLabel({ applyId: '1', stepId: 2, ...row }).text).toBe(text));

test('a user with several rights acts in the first of his roles, and never on an application', () => {
  const appAuths = { checkAfterSalesManager: 1, checkDeptManager: 1, checkProductionService: 0 };
  const row = { applyId: '1', appAuths };
  expect([2, 1].map((stepId) => roleOf({ ...row, stepId }))).toEqual([7, 0]);
  expect(roleOf({ ...row, stepId: 2, appAuths: null })).toBe(0);
});

test('both lists are narrowed by what is searched for, and a typed text counts once it is', async () => {
  await openList();
  await type('搜索关键字 ...', ' 锁具 & 面板 ');
  const narrowed = () => queriesOf('/pageList').map(({ stepState, keyword }) => [stepState, keyword]);
  expect(narrowed()).toEqual([
    ['全部', undefined],
    ['待审核', undefined],
  ]);
  await tapLabel('搜索');
  await waitFor(() => expect(narrowed().at(-1)).toEqual(['待审核', '锁具 & 面板']));
  await type('搜索关键字 ...', '');
  await waitFor(() => expect(narrowed().at(-1)).toEqual(['待审核', undefined]));
  await tap('状态');
  await tap('不同意');
  await waitFor(() => expect(narrowed().at(-1)).toEqual(['不同意', undefined]));
});

test('a case is declared, and waits for whom its applicant chose', async () => {
  await openList();
  await tapLabel('添加');
  await see('新增申请');
  await choose('实际损失部门', '采购部');
  await tap('来料检验、使用过程中');
  await choose('产品大类', '锁具');
  await seeNot('请选择产品大类');
  await choose('产品小类', '锁芯');

  // The pair stays until the small classes of the other large one are there.
  backend.faults.answer('/dropDown', refuse('服务器繁忙'));
  await choose('产品大类', '涂料 & 胶水');
  await see('服务器繁忙');
  await see('锁芯');
  await choose('产品大类', '涂料 & 胶水');
  await seeNot('锁芯');
  await choose('产品小类', '面漆');

  await type('请输入产品型号及规格', "O'Neil 5L");
  await type('请输入数量', '12.5');
  await type('请输入申报数量单位', '桶');
  await choose('质量问题分类', '性能不合格');
  await type('请输入质量问题明细描述', '无');
  await press('提交');
  await see('请输入质量问题明细描述');
  await type('请输入质量问题明细描述', '结块');
  await press('提交');
  await see('请上传举证图片!');
  await pickPhotos('1.jpg', '2.jpg');
  await type('请输入预估损失', '300元');
  await type('请输入预估损失', '300');
  await choose('期望处理方式', '换货');

  // More managers are there than the form loads.
  await tap('审批主管');
  await type('搜索审批主管', '何海涛');
  await tap('何海涛');
  await choose('抄送部门主管1', '孙丽');
  await choose('抄送部门主管2', '刘芳');
  await tapLabel('清空抄送部门主管2');

  backend.faults.answer('/postImgUrl', refuse('文件过大'));
  await press('提交');
  await see('文件过大');
  expect(callsTo('/addApply')).toEqual([]);
  await press('提交');
  await see('申报成功!');
  await screen.findAllByText('部门主管审核(何海涛) - 待审核');

  expect(callsTo('/postImgUrl')).toHaveLength(3);
  const [{ data }] = await bodiesTo('/addApply');
  expect(data).toEqual({
    applyDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    afterSalesDept: '采购部',
    complaintType: '来料检验、使用过程中',
    productCategoryBig: '涂料 & 胶水',
    productCategorySmall: '面漆',
    productModel: "O'Neil 5L",
    applyCount: '12.5',
    applyUnit: '桶',
    qualityProblem: '性能不合格',
    footnote: '结块',
    images: [expect.stringMatching(/^http/), expect.stringMatching(/^http/)],
    videos: '',
    estimatedLoss: '300',
    askHandlingMethod: '换货',
    nextCheckUser: expect.objectContaining({ userName: '何海涛' }),
    copyUserL: expect.objectContaining({ userName: '孙丽' }),
    copyUserOptL: {},
  });
});

const stored: AfterSaleDoorMiddleCaseRow = {
  applyId: 'ZJ20270137',
  stepId: 1,
  afterSalesDept: '采购部',
  complaintType: '中间产品质量追溯',
  productCategoryBig: '锁具',
  productCategorySmall: '锁芯',
  productModel: 'Z3',
  applyCount: '3套',
  applyUnit: '套',
  qualityProblem: '性能不合格',
  footnote: '卡滞',
  images: ['http://localhost/view?fileId=door'],
  videos: 'http://localhost/view?fileId=video',
  copyUser: '孙丽',
  // He is not among the first managers that the form loads.
  copyUserOpt: '何海涛',
};
const repaired = {
  isRepaired: '是',
  projectName: '滨江云邸',
  doorProjectNum: 'LX-1',
  doorComplaint: '打不开',
  doorRepairedDate: '2027-01-01',
  travelLoss: '100',
  materialLoss: '0',
  artificialLoss: '20.5元',
  freightLoss: '7',
  otherLoss: '3',
};
const dropList: DropList = [];

test.each<[string, Partial<AfterSaleDoorMiddleCaseRow>, object]>([
  [
    'was repaired',
    { ...repaired, estimatedLoss: '9', askHandlingMethod: '退货' },
    { ...repaired, askHandlingMethod: '退货', totalLoss: '130.5' },
  ],
  [
    'was not repaired',
    { ...repaired, isRepaired: '否', estimatedLoss: '9', askHandlingMethod: '退货' },
    { isRepaired: '否', estimatedLoss: '9', askHandlingMethod: '退货' },
  ],
])(
  'an edit of a case that %s keeps what it does not touch, and sends its video no more',
  async (_, changes, sent) => {
    const urls = (await enter('afterSaleDoorMiddle', '/aftersale/middle', 'u1')) as DoorMiddleUrls;
    const rowData = { ...stored, ...changes };
    const callback = jest.fn();
    await startApp({
      as: 'u1',
      at: 'AfterSaleDoorMiddleAdd',
      params: { pageTitle: '修改', urls, rowData, isEdit: true, dropList, callback },
    });
    await choose('审批主管', '周敏');
    await press('提交');
    await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
    const { applyId, stepId, copyUser, copyUserOpt, ...kept } = stored;
    const [{ data }] = await bodiesTo('/updateApply');
    expect(data).toEqual({
      ...kept,
      ...sent,
      applyId,
      applyDate: expect.any(String),
      nextCheckUser: expect.objectContaining({ userName: '周敏' }),
      copyUserL: expect.objectContaining({ userName: '孙丽' }),
      copyUserOptL: expect.objectContaining({ userName: '何海涛' }),
    });
    expect(callsTo('/postImgUrl')).toEqual([]);
  },
);

test('a manager who got a copy and is gone is not dropped without a word', async () => {
  const urls = (await enter('afterSaleDoorMiddle', '/aftersale/middle', 'u1')) as DoorMiddleUrls;
  const rowData = { ...stored, copyUserOpt: '王离职' };
  await startApp({
    as: 'u1',
    at: 'AfterSaleDoorMiddleAdd',
    params: { urls, rowData, isEdit: true, dropList },
  });
  await see('未找到抄送部门主管王离职，请重新选择');
});

test('a review that is still to come stands in the progress without a name and a result', async () => {
  const urls = (await enter('afterSaleDoorMiddle', '/aftersale/middle', 'u1')) as DoorMiddleUrls;
  const data = [{ taskName: '售后主管审核', checkUser: null, checkResult: null }];
  backend.faults.answer('/logs', replyWith(data));
  await startApp({ as: 'u1', at: 'AfterSaleDoorMiddleDetail', params: { urls, rowData: stored } });
  await see('售后主管审核');
  expect(screen.queryByText(/null/)).toBeNull();
});

test('the after-sales manager entrusts a case to its applicants, and chooses among them again', async () => {
  await openList('u4');
  // 孙丽 is the manager whom this case waits for.
  await tap('审核');
  await see('售后主管审核');
  await press('提交');
  await see('请选择审核结果');
  await tap('不同意');
  await press('提交');
  await see('请输入审核备注..');
  await tap('同意');
  await choose('售后处理方式', '生产服务处理');
  await choose('下一步审核人', '刘芳');
  await choose('售后处理方式', '委托立项部门处理');
  await press('提交');
  await see('请选择被委托部门');
  await choose('被委托部门', '质检部');
  await press('提交');
  await see('请选择下一步审核人');
  await choose('下一步审核人', '周敏');
  await press('提交');
  await waitFor(() => expect(callsTo('/check')).toHaveLength(1));
  const [{ data }] = await bodiesTo('/check');
  expect(data).toMatchObject({
    stepId: 3,
    checkForm: {
      checkResult: '同意',
      checkRemark: '',
      nextCheckUser: { userName: '周敏' },
      appendInfo: { handlingMethod: '委托立项部门处理', entrustDept: '质检部' },
    },
  });
});

test('a case that was refused and corrected is judged anew, with the costs as they were', async () => {
  const urls = (await enter('afterSaleDoorMiddle', '/aftersale/middle', 'u1')) as DoorMiddleUrls;
  const oldCheckData = {
    checkResult: '不同意',
    checkRemark: '图片不清',
    feeDept: '锁具分厂',
    otherLoss3: '3',
  };
  backend.faults.answer('/preCheck', replyWith({ oldCheckData }));
  await startApp({
    as: 'u1',
    at: 'AfterSaleDoorMiddleAudit',
    params: { urls, rowData: { ...stored, stepId: 5 }, showState: 4, dropList },
  });
  await see('锁具分厂');
  await screen.findByDisplayValue('3');
  expect(screen.queryByDisplayValue('图片不清')).toBeNull();
  await press('提交');
  await see('请选择审核结果');
});

test('the production service corrects what was declared, and records time and cost', async () => {
  const urls = (await enter('afterSaleDoorMiddle', '/aftersale/middle', 'u1')) as DoorMiddleUrls;
  const rowData = { ...stored, applyId: 'ZJ20270138', stepId: 5, applyCount: '3', askHandlingMethod: '退货' };
  const callback = jest.fn();
  await startApp({
    as: 'u1',
    at: 'AfterSaleDoorMiddleAudit',
    params: {
      urls,
      rowData,
      showState: 4,
      callback,
      dropList: [{ className: '售后处理部门', list: [{ value: '锁具分厂' }] }],
    },
  });
  const pickDay = async (title: string, date: string) => {
    jest.spyOn(questions, 'askDate').mockReturnValueOnce({ answer: Promise.resolve(date), close: () => {} });
    await tap(title);
  };
  await tap('同意');
  await choose('实际处理方式', '返工');
  await type('请输入数量', '2');
  await pickDay('处理开始日期', '2027-01-05');
  await pickDay('处理结束日期', '2027-01-04');
  await see('处理完成日期必须大于处理开始日期');
  await pickDay('处理结束日期', '2027-01-05');
  await type('请输入差旅费', '12.5');
  await type('请输入其他', '3');
  await see('15.5');
  await choose('费用承担部门', '锁具分厂');
  await choose('下一步审核人', '孙丽');
  backend.faults.answer('/check', new Response('<html>502</html>', { status: 502 }));
  await press('提交');
  await waitFor(() => expect(callsTo('/middle/check')).toHaveLength(1));
  expect(callback).not.toHaveBeenCalled();
  await press('提交');
  await see(/没有收到答复/);
  await tap('确定');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
  const [, { data }] = await bodiesTo('/middle/check');
  expect(data.checkForm.appendInfo).toEqual({
    handlingMethod3: '返工',
    productCategoryBig1: '锁具',
    productCategorySmall1: '锁芯',
    productModel1: 'Z3',
    applyCount1: '2',
    applyUnit1: '套',
    qualityProblem1: '性能不合格',
    askHandlingMethod: '退货',
    footnote1: '卡滞',
    startDate: '2027-01-05',
    endDate: '2027-01-05',
    circle: '0',
    travelLoss3: '12.5',
    materialLoss3: '',
    artificialLoss3: '',
    freightLoss3: '',
    otherLoss3: '3',
    actualLoss3: '15.5',
    feeDept: '锁具分厂',
  });
});
