import type { WorkflowTemplateField, WorkflowUser } from '../../../src/workflow/records.ts';
import type { Call } from '../../call.ts';
import { dayBefore } from '../../clock.ts';
import { pageOf, refuse, type Answer } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Process } from '../Process.ts';
import { applicantOf } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const path = 'api/qualityAfterSales';

const natures = options('渠道零售', '工程项目', '直营门店');
const productCategories = options('常规产品', '重点产品', '定制产品');
const partCategories = options('电子锁', '自产拉手', '重点产品');
const keyProducts = options('铸铝别墅门', '甲级防火门', '智能指纹锁');
const complaints = options('中间产品质量追溯', '中间产品退换');
const treatments = options('销售自行处理', '生产部门维修', '更换产品');
const problems = [
  { id: '1', text: '外观问题', children: options('划伤', '色差', '掉漆') },
  { id: '2', text: '五金问题', children: options('锁具失灵', '合页异响') },
  { id: '3', text: '尺寸不符' },
];
const responsibilities = [
  { id: '1', text: '生产责任', dictType: 'PRODUCTION' },
  { id: '2', text: '物流责任', dictType: 'LOGISTICS' },
];
const responsibilityDetails: Record<string, string[]> = {
  PRODUCTION: ['喷涂车间', '装配车间', '包装车间'],
  LOGISTICS: ['装车', '运输途中'],
};

const customer = (text: string, county: string, detail: string) => ({
  id: text,
  text,
  phone: '0579-86661234',
  province: '浙江省',
  city: '金华市',
  county,
  addressDetail: detail,
});
const customers = [
  customer('永康城东门业店', '永康市', '华丰东路88号'),
  customer('义乌门业中心', '义乌市', '稠州北路620号'),
];
const projects = [customer('永康江南府一期', '永康市', '江南街道望春东路')];

/** Orders that were delivered. */
const orders = Array.from({ length: 45 }, (_, index) => ({
  orderNo: `DD${20260801 + index}`,
  customer: customers[index % 2]!.text,
  orderAmount: 2 + ((index * 7) % 12),
  orderDate: `2026-08-${String(1 + (index % 28)).padStart(2, '0')}`,
  shipDate: `2026-09-${String(1 + (index % 28)).padStart(2, '0')}`,
  extraOrder: `DD${20260801 + index};`,
  extraProductBase: '永康基地;',
  extraProductType: '防盗门;',
  extraProductDept: '钢质门一车间;',
  orderItemList: [{ orderItem: 1 }],
}));

const orderTable = (...positions: number[]) => ({
  data: positions.map((position) => {
    const { orderItemList: _, ...line } = orders[position % orders.length]!;
    return {
      ...line,
      lbLbOrderNo: line.orderNo,
      lbLbAmount: line.orderAmount,
      lbLbShipDate: line.shipDate,
      lbLbOrderDate: line.orderDate,
    };
  }),
  header: [],
});

/** What went wrong, a row each. */
export function problemColumns(base: string): WorkflowTemplateField[] {
  const from = (name: string) => ({ fieldExternalValue: `${base}/${path}/${name}` });
  return [
    field('产品类别', 'lbProductCategory', 'select', { ...from('productCategories'), ...required }),
    field('重点产品', 'lbKeyProducts', 'select', from('keyProducts')),
    field('质量问题', 'lbProblem', 'selectLayer', { ...from('problems'), ...required }),
    field('问题数量', 'lbProblemNum', 'number', required),
    field('订单信息', 'lbOrder', 'text', { fieldLabel: 'lb_lb_order_no', ...from('orders') }),
  ];
}

/** What the loss comes to, by which the service grades the case. */
export const lossFields = (base: string) => [
  field('业务性质', 'businessNature', 'radio', { fieldOptionalValue: natures, ...required }),
  field('预估损失（元）', 'estimatedLosses', 'float', { fieldLabel: 'wf_estimated_losses', ...required }),
  field('质量事故等级', 'problemLevel', 'text', {
    fieldLabel: 'wf_problem_level',
    fieldExternalValue: `${base}/${path}/problemLevel`,
    onlyRead: 1,
    textTips: '自动计算',
  }),
];

export const customerFields = (base: string) => [
  field('客户来源', 'customerSource', 'radio', {
    fieldOptionalValue: options('客户系统', '工程项目'),
    ...required,
  }),
  field('客户名称', 'customerName', 'select', {
    fieldExternalValue: `${base}/${path}/customers`,
    event: { fromCustomer: `${base}/${path}/customers`, fromProject: `${base}/${path}/projects` },
    ...required,
  }),
];

export const evidenceFields = block('举证资料', [
  field('举证图片', 'evidenceImages', 'file', required),
  field('举证视频', 'evidenceVideo', 'file', { fieldLabel: 'wf_evidence_video' }),
]);

const posted = { showOrHide: 1 };
const kindFields = [
  field('流程类型', 'wfType', 'text', { fieldLabel: 'wf_type', ...posted }),
  field('产品分类', 'wfCategory', 'text', { fieldLabel: 'wf_category', ...posted }),
];

const problemBox = (base: string) =>
  field('质量问题', 'problemDetail', 'listBox', {
    dataBlock: '质量问题',
    fieldOptionalValue: problemColumns(base),
    ...required,
  });

const doorFields = (base: string) => [
  ...block('申请信息', [
    applicant(base),
    field('申请部门', 'applyDept', 'text', { onlyRead: 1, textTips: '选择申请人后自动带出' }),
    ...kindFields,
    field('申报数量', 'applyTotalNum', 'number', required),
  ]),
  ...block('客户信息', [
    ...customerFields(base),
    field('客户电话', 'customerPhone', 'text'),
    field('客户地址', 'customerAddress', 'address'),
  ]),
  problemBox(base),
  ...block('损失与处理', [
    ...lossFields(base),
    field('期望处理方式', 'expectedProcessing', 'select', { fieldOptionalValue: treatments, ...required }),
  ]),
  ...evidenceFields,
];

const middleFields = (base: string) => [
  ...block('申请信息', [
    applicant(base),
    field('申请部门', 'applyDept', 'text', { onlyRead: 1, textTips: '选择申请人后自动带出' }),
    field('申请日期', 'applyDate', 'date', required),
    ...kindFields,
    field('产品大类', 'productCategory', 'select', {
      fieldLabel: 'wf_product_category',
      fieldExternalValue: `${base}/${path}/productCategories`,
      ...required,
    }),
    field('投诉类别', 'complaintCategory', 'radio', { fieldOptionalValue: complaints, ...required }),
  ]),
  problemBox(base),
  ...block('损失与处理', [
    ...lossFields(base),
    field('期望处理方式', 'expectedProcessing', 'select', { fieldOptionalValue: treatments, ...required }),
  ]),
  ...block('成品门维修', [
    field('客户名称', 'customerName', 'select', { fieldOptionalValue: customers, ...required }),
    field('门产品数量', 'doorProductNumber', 'number', required),
    field('门质量问题', 'doorProblem', 'text', required),
    field('维修期限', 'doorRepairDeadline', 'date'),
    field('差旅费', 'travelFee', 'float'),
    field('材料费', 'materialFee', 'float'),
    field('人工费', 'laborFee', 'float'),
    field('运费', 'freightFee', 'float'),
    field('其他费用', 'otherFee', 'float'),
    field('维修总费用', 'totalRepairFee', 'float'),
  ]),
  ...evidenceFields,
];

/** What the steps of a door case fill in. */
const subforms = (base: string) => ({
  2203: block('责任判定', [
    field('实际损失（元）', 'nfEstimatedLosses2203', 'float', {
      fieldLabel: 'nf_estimated_losses2203',
      ...required,
    }),
    field('质量事故等级', 'nfProblemLevel2203', 'text', {
      fieldLabel: 'nf_problem_level2203',
      fieldExternalValue: `${base}/${path}/problemLevel`,
    }),
    field('责任归属', 'nfResponsibility', 'select', { fieldOptionalValue: responsibilities, ...required }),
    field('责任明细', 'nfResponsibilityDetail', 'select', {
      fieldExternalValue: `${base}/${path}/responsibilityDetails`,
      ...required,
    }),
  ]),
  2205: block('售后方式', [
    field('售后方式', 'nfAfterSalesMethod2205', 'radio', {
      fieldOptionalValue: options('生产部门维修', '委托维修'),
      ...required,
    }),
    field('委托部门', 'nfEntrustedDept2205', 'select', {
      fieldOptionalValue: options('永康服务站', '义乌服务站'),
      ...required,
    }),
  ]),
  2208: [
    ...block('处理结果', [
      field('处理开始日期', 'nfProcessingStartDate', 'date'),
      field('处理完成日期', 'nfProcessingEndDate', 'date'),
      field('处理周期（天）', 'nfProcessingCycle', 'text', { onlyRead: 1, textTips: '自动计算' }),
      field('差旅费', 'nfTravelFee', 'float'),
      field('材料费', 'nfMaterialFee', 'float'),
      field('人工费', 'nfLaborFee', 'float'),
      field('运费', 'nfFreightFee', 'float'),
      field('其他费用', 'nfOtherFee', 'float'),
      field('维修总费用', 'nfTotalRepairFee', 'float', { onlyRead: 1, textTips: '自动计算' }),
      field('维修总量', 'nfActualRepairNumber', 'number', required),
    ]),
    field('维修明细', 'nfProblemDetail', 'listBox', {
      dataBlock: '维修明细',
      fieldOptionalValue: problemColumns(base),
      ...required,
    }),
  ],
});

function doorSteps(base: string, world: World) {
  const { 2203: liability, 2205: method, 2208: repair } = subforms(base);
  const [start, ...others] = straightWay(world, 22, [
    { nodeId: 2203, nodeName: '质量责任判定', subformFields: liability },
    { nodeId: 2205, nodeName: '售后方式确认', next: [2206, 2208], subformFields: method },
    { nodeId: 2206, nodeName: '委托部门维修' },
    { nodeId: 2208, nodeName: '售后服务处理', subformFields: repair },
  ]);
  // Small cases need no judgement.
  return [{ ...start!, next: [2203, 2208] }, ...others];
}

const fileOf = (world: World, name: 'door' | 'site' | 'video') => {
  const { originalFilename, fileId, fileSize } = filesOf(world).sample(name);
  return { originalFilename, fileId, fileSize };
};

export const evidenceOf = (world: World) => ({
  evidenceImages: [fileOf(world, 'door'), fileOf(world, 'site')],
  evidenceVideo: [fileOf(world, 'video')],
});

export const problemRows = (base: string, index: number) =>
  listBox(problemColumns(base), [
    {
      lbProductCategory: productCategories[index % 2],
      lbKeyProducts: index % 2 ? keyProducts[0] : null,
      lbProblem: { id: '1', text: '外观问题', children: { id: '1', text: '划伤' } },
      lbProblemNum: String(1 + (index % 2)),
      lbOrder: orderTable(index, index + 1),
    },
  ]);

const levels = ['特大', '重大', '重度', '中度', '轻度'];
const limits = [100_000, 50_000, 10_000, 2000, 0];

/** Projects weigh twice. */
const levelOf = (losses: number, nature: string) =>
  levels[limits.findIndex((limit) => losses * (nature === '工程项目' ? 2 : 1) >= limit)];

export function lossOf(index: number) {
  const businessNature = natures[index % 3]!;
  const estimatedLosses = [800, 3200, 15_000, 68_000, 120_000][index % 5]!;
  return { businessNature, estimatedLosses, problemLevel: levelOf(estimatedLosses, businessNature.text) };
}

const caseOf = (base: string, world: World) => (by: WorkflowUser, index: number) => ({
  applyUser: applicantOf(by),
  applyDept: by.dept,
  wfType: { id: '22', text: '门产品' },
  wfCategory: index % 4 === 3 ? { id: '2', text: '门配' } : { id: '1', text: '门' },
  applyTotalNum: 1 + (index % 6),
  customerSource: { id: '1', text: '客户系统' },
  customerName: customers[index % 2],
  customerPhone: customers[index % 2]!.phone,
  customerAddress: { province: '浙江省', city: '金华市', county: '永康市', detail: '华丰东路88号' },
  problemDetail: problemRows(base, index),
  ...lossOf(index),
  expectedProcessing: treatments[1],
  ...evidenceOf(world),
});

const middleCaseOf = (base: string, world: World) => (by: WorkflowUser, index: number) => ({
  applyUser: applicantOf(by),
  applyDept: by.dept,
  applyDate: dayBefore(14),
  wfType: { id: '23', text: '中间产品' },
  wfCategory: { id: '1', text: '中间产品' },
  productCategory: productCategories[index % 3],
  complaintCategory: complaints[0],
  problemDetail: problemRows(base, index),
  ...lossOf(index),
  customerName: customers[index % 2],
  doorProductNumber: String(1 + (index % 3)),
  doorProblem: '门扇漆面起泡',
  ...evidenceOf(world),
});

const search = (all: { text: string }[]) => (call: Call) =>
  pageOf(
    all.filter(({ text }) => text.includes(call.value('searchKey'))),
    call,
    20,
  );

/** Options that depend on what the form is for, and are asked for with it. */
const askedFor =
  (optionsFor: (data: Record<string, any>) => unknown): Answer =>
  ({ body }) =>
    body.data?.showColumn ? optionsFor(body.data) : refuse('参数错误');

const workOrdersOf = (call: Call) => {
  const order = orders.find(({ orderNo }) => orderNo === call.value('orderNo'));
  return {
    header: [
      { headerName: '工单号', field: 'workOrderNo' },
      { headerName: '制造部', field: 'dept' },
      { headerName: '规格', field: 'size' },
      { headerName: '数量', field: 'quantity' },
    ],
    list: order
      ? [1, 2].map((part) => ({
          workOrderNo: `GD${order.orderNo.slice(2)}-${part}`,
          dept: '钢质门一车间',
          size: '2050*960',
          quantity: part === 1 ? order.orderAmount - 1 : 1,
        }))
      : [],
  };
};

/** A complaint about doors or their parts. */
export const doorCase: Process = {
  templateId: 22,
  code: 'ZL',
  listPath: `${path}/doorPageListApp`,
  design(base, world) {
    const steps = doorSteps(base, world);
    const samples = samplesAlong(world, steps, { count: 48, formOf: caseOf(base, world) });
    return { fields: doorFields(base), steps, samples };
  },
  answers: () => ({
    [`${path}/productCategories`]: askedFor(({ form }) =>
      form?.category === '门配' ? partCategories : productCategories,
    ),
    [`${path}/keyProducts`]: (call) =>
      call.method === 'GET' ? keyProducts : askedFor(() => keyProducts)(call),
    [`${path}/problems`]: (call) => (call.method === 'GET' ? problems : askedFor(() => problems)(call)),
    [`${path}/responsibilityDetails`]: askedFor(({ dictType, searchKey = '' }) =>
      options(...(responsibilityDetails[dictType] ?? []).filter((text) => text.includes(searchKey))),
    ),
    [`${path}/customers`]: search(customers),
    [`${path}/projects`]: search(projects),
    [`${path}/problemLevel`]: ({ value }) =>
      levelOf(Number(value('estimatedLosses')), value('businessNature')) ?? refuse('损失金额错误'),
    [`${path}/orders`]: (call) => {
      const words = call.value('searchKey');
      return pageOf(
        orders.filter(({ orderNo, customer }) => `${orderNo}${customer}`.includes(words)),
        call,
      );
    },
    [`${path}/queryOrderItems`]: workOrdersOf,
  }),
};

/** A complaint of one workshop about the products of another. */
export const middleCase: Process = {
  templateId: 23,
  code: 'ZJ',
  listPath: `${path}/middlePageListApp`,
  design(base, world) {
    const steps = straightWay(world, 23, [{ nodeName: '质量部审核' }, { nodeName: '责任部门处理' }]);
    const samples = samplesAlong(world, steps, { count: 24, formOf: middleCaseOf(base, world) });
    return { fields: middleFields(base), steps, samples };
  },
};
