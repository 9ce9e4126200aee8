import type { WorkflowTemplateField, WorkflowUser } from '../../../src/workflow/records.ts';
import { dayBefore } from '../../clock.ts';
import { filesOf } from '../../system/files.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Filled, Process } from '../Process.ts';
import { applicantOf } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const companies = ['永康市恒达安装有限公司', '杭州城北门业安装部', '义乌市远航运输有限公司'];
const dayOf = (index: number) => dayBefore(1 + (index % 28));

// Exit notes

const bases = options('永康基地', '武义园区', '澜坪');
const goodsKinds = [
  { id: '1', text: '成品门', wfReceivingDept: '物流管理部' },
  { id: '2', text: '废旧物资', wfReceivingDept: '行政部' },
  { id: '3', text: '样品' },
];
const goods = [
  field('货物名称', 'lbLbGoodsName', 'text', required),
  field('数量', 'lbLbGoodsQuality', 'text', required),
];

const exitNoteFields = (base: string) => [
  ...block('申请信息', [
    applicant(base),
    field('申请部门', 'applyUserDept', 'text'),
    field('基地或园区', 'wfBase', 'select', { fieldOptionalValue: bases, ...required }),
    field('货物类别', 'wfGoodsCategory', 'select', { fieldOptionalValue: goodsKinds, ...required }),
    field('接收部门', 'wfReceivingDept', 'text', { onlyRead: 1, textTips: '选择货物类别后自动带出' }),
    field('装车方式', 'wfLpLoadingType', 'select', { fieldOptionalValue: options('叉车', '人工', '吊装') }),
  ]),
  ...block('运输信息', [
    field('客户', 'wfCustomer', 'text', required),
    field('车牌号', 'wfPlateNumber', 'text', required),
    field('承运方', 'wfDriver', 'text'),
    field('数量或重量', 'wfQuantityOrWeight', 'text', required),
    field('发货时间', 'wfDeliveryDate', 'date', required),
  ]),
  field('货物明细', 'lbGoodsDetails', 'listBox', { dataBlock: '货物明细', fieldOptionalValue: goods }),
];

const customers = ['杭州余杭旗舰店', '义乌门业中心', '丽水莲都店'];
const doors = ['钢质防盗门', '钢木室内门', '铸铝别墅门', '防火门'];

const exitNoteOf = (by: WorkflowUser, index: number) => ({
  applyUser: applicantOf(by),
  applyUserDept: by.dept,
  wfBase: bases[index % 3],
  wfGoodsCategory: goodsKinds[0],
  wfReceivingDept: goodsKinds[0]!.wfReceivingDept,
  wfLpLoadingType: index % 3 === 2 ? { id: '1', text: '叉车' } : null,
  wfCustomer: customers[index % 3],
  wfPlateNumber: `浙G${String(20371 + index * 37)}`,
  wfDriver: '义乌市远航运输有限公司',
  wfQuantityOrWeight: `${12 + index}樘`,
  wfDeliveryDate: dayOf(index),
  lbGoodsDetails: listBox(goods, [
    { lbLbGoodsName: doors[index % 4], lbLbGoodsQuality: `${8 + index}樘` },
    { lbLbGoodsName: '门套线', lbLbGoodsQuality: '4件' },
  ]),
});

export const exitNote: Process = {
  templateId: 39,
  code: 'CM',
  design(base, world) {
    const steps = straightWay(world, 39, [
      {
        nodeName: '部门审核',
        subformFields: block('装车信息', [field('装车附件', 'nfLoadingAccessories', 'file')]),
      },
      { nodeId: 3909, nodeName: '门卫放行' },
    ]);
    const { originalFilename, fileId, fileSize } = filesOf(world).sample('door');
    return {
      fields: exitNoteFields(base),
      steps,
      samples: samplesAlong(world, steps, {
        count: 48,
        formOf: exitNoteOf,
        subformAt: (nodeId) =>
          nodeId === 3902 ? { nfLoadingAccessories: [{ originalFilename, fileId, fileSize }] } : undefined,
      }),
    };
  },
};

/** The note that the guard at the gate sees. */
export function exitSlipOf(form: object) {
  const { id, createUser, wfDeliveryDate, wfDriver, wfPlateNumber, lbGoodsDetails } = form as Filled;
  const { data = [] } = (lbGoodsDetails ?? {}) as Partial<ReturnType<typeof listBox>>;
  return {
    exitSlipNo: `CMT${String(id)}`,
    exitSlipDate: wfDeliveryDate,
    driver: wfDriver,
    plateNumber: wfPlateNumber,
    goodsDetail: data,
    consignor: createUser,
    remark: null,
  };
}

// Payments of partner companies

const receiveWays = options('银行卡', '微信', '支付宝', '现金');
const received = (fields: WorkflowTemplateField[]) =>
  block('收款信息', [
    field('收款方式', 'wfReceiveWay', 'select', { fieldOptionalValue: receiveWays, ...required }),
    field('开户行', 'wfOpeningBank', 'text'),
    field('收款码图片', 'wfReceiveImages', 'file'),
    ...fields,
  ]);

const paymentFields = (base: string) => [
  ...block('申请信息', [
    applicant(base, 'wfApplyUser'),
    field('公司名称', 'wfApplyCompany', 'text', required),
    field('申请日期', 'wfApplyDate', 'date', required),
    field('付款金额', 'wfApplyMoney', 'float', required),
    field('付款事由', 'wfApplyReason', 'longText', required),
  ]),
  ...received([field('账号', 'wfAccountNumber', 'text')]),
];

const paymentOf = (by: WorkflowUser, index: number) => ({
  wfApplyUser: applicantOf(by),
  wfApplyCompany: companies[index % 3],
  wfApplyDate: dayOf(index),
  wfApplyMoney: 86000 + index * 4250,
  wfApplyReason: '第四季度安装工程款',
  wfReceiveWay: receiveWays[0],
  wfOpeningBank: '永康农商银行',
  wfAccountNumber: '6228 4803 3512 0567 812',
});

export const largePayment: Process = {
  templateId: 50,
  code: 'DE',
  design(base, world) {
    const steps = straightWay(world, 50, [{ nodeName: '部门审核' }, { nodeName: '财务审核' }]);
    const samples = samplesAlong(world, steps, { count: 9, formOf: paymentOf });
    return { fields: paymentFields(base), steps, samples };
  },
};

const paymentMethods = [
  { id: '1', text: '对公转账', remark: '需附增值税发票，3个工作日到账' },
  { id: '2', text: '备用金冲抵', remark: '冲抵本公司未结清的备用金' },
];
const expenses = [
  field('费用名称', 'lbExpenseName', 'text', required),
  field('金额', 'lbAmount', 'float', required),
  field('付款方式', 'lbPaymentMethod', 'select', { fieldOptionalValue: paymentMethods, ...required }),
  field('账号', 'lbAccountNumber', 'text'),
];

const reimbursementFields = (base: string) => [
  ...block('申请信息', [
    applicant(base, 'wfApplyUser'),
    field('公司名称', 'wfApplyCompany', 'text', required),
    field('报销日期', 'wfExpenseDate', 'date', required),
  ]),
  field('报销明细', 'lbExpenses', 'listBox', { dataBlock: '报销明细', fieldOptionalValue: expenses }),
  ...block('合计', [
    field('总金额', 'wfExpenseTotalMoney', 'text', { onlyRead: 1, textTips: '自动合计' }),
    field('总金额大写', 'wfExpenseTotalMoneyCn', 'text', { onlyRead: 1, textTips: '自动合计' }),
  ]),
  ...received([]),
];

const reimbursementOf = (by: WorkflowUser, index: number) => ({
  wfApplyUser: applicantOf(by),
  wfApplyCompany: companies[index % 3],
  wfExpenseDate: dayOf(index),
  lbExpenses: listBox(expenses, [
    { lbExpenseName: '差旅费', lbAmount: 860, lbPaymentMethod: paymentMethods[0], lbAccountNumber: null },
    { lbExpenseName: '餐费', lbAmount: 140, lbPaymentMethod: paymentMethods[1], lbAccountNumber: null },
  ]),
  wfExpenseTotalMoney: '1000.00',
  wfExpenseTotalMoneyCn: '壹仟',
  wfReceiveWay: receiveWays[3],
});

export const reimbursement: Process = {
  templateId: 51,
  code: 'BX',
  design(base, world) {
    const steps = straightWay(world, 51, [{ nodeName: '部门审核' }]);
    const samples = samplesAlong(world, steps, { count: 8, formOf: reimbursementOf });
    return { fields: reimbursementFields(base), steps, samples };
  },
};
