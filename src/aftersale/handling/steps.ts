/**
 * What the steps of handling ask for, and what users read there. The names are those under which the service records
 * the values. The history of a case shows them in this order.
 */
export const blockTitles = {
  result: '处理结果',
  chuli_way: '生产处理方式',
  other_chuli: '其他处理方式',
  entrust_dept: '委托部门',
  baseid: '受理基地',
  responsibility_link: '责任环节',
  responsibility_link_dept: '责任环节部门',
  responsibilityLinkDept: '事故责任部门',
  detailsOfQualityProblems: '质量问题处理明细',
  actual_fix_num: '维修总量',
  start_date: '处理开始日期',
  end_date: '处理完成日期',
  processing_cycle: '事故处理周期(天)',
  estimated_loss: '预估损失',
  estimated_loss_name: '质量事故等级',
  maintenance_costs: '维修费用',
  produce_fee: '生产承担费用',
  total_produce_fee: '生产承担费用合计',
  sell_fee: '销售承担费用',
  total_sell_fee: '销售承担费用合计',
  evaluation: '评价',
  zl_image: '回执单',
  scene_attachment: '现场验收附件',
  next_check_user: '下一步处理人',
  cc_user: '抄送人员',
  remark: '备注',
} as const;

export type BlockName = keyof typeof blockTitles;

/** What is told by the `state` of a step: some of them have rules of their own. */
export const stepStates = {
  closing: 1,
  repair: 2,
  assignment: 4,
  productionShare: 5,
  salesShare: 6,
  supervision: 8,
  entrustedRepair: 16,
  costs: 17,
} as const;

/** A step of handling a batch case. */
export interface HandlingStep {
  /** The `aduit_label` of the cases that stand at it. */
  content: string;
  title: string;
  state: number;
  /** From top to bottom. */
  blocks: readonly BlockName[];
}

const period = ['start_date', 'end_date', 'processing_cycle'] as const;
const shares = ['produce_fee', 'total_produce_fee', 'sell_fee', 'total_sell_fee'] as const;
const handOver = ['next_check_user', 'cc_user', 'remark'] as const;

/** In the order in which a case goes through them. Not every case has to take all of them. */
export const handlingSteps: readonly HandlingStep[] = [
  {
    content: '业务主管审核',
    title: '业务主管审核',
    state: stepStates.supervision,
    blocks: ['result', ...handOver],
  },
  {
    content: '售后受理',
    title: '售后受理',
    state: stepStates.assignment,
    blocks: ['result', 'baseid', 'responsibility_link', 'responsibility_link_dept', ...handOver],
  },
  {
    content: '基地售后处理',
    title: '基地售后处理',
    state: stepStates.repair,
    blocks: [
      ...(['result', 'chuli_way', 'other_chuli', 'entrust_dept', 'detailsOfQualityProblems'] as const),
      ...(['actual_fix_num', ...period, 'estimated_loss', 'estimated_loss_name', ...handOver] as const),
    ],
  },
  {
    content: '受托部门处理',
    title: '受托部门处理',
    state: stepStates.entrustedRepair,
    blocks: [
      ...(['result', 'detailsOfQualityProblems', 'actual_fix_num', ...period] as const),
      ...(['maintenance_costs', 'scene_attachment', ...handOver] as const),
    ],
  },
  {
    content: '维修费用登记',
    title: '维修费用登记',
    state: stepStates.costs,
    blocks: ['result', 'detailsOfQualityProblems', ...period, 'scene_attachment', 'zl_image', ...handOver],
  },
  {
    content: '生产费用确认',
    title: '生产费用确认',
    state: stepStates.productionShare,
    blocks: [
      'result',
      'chuli_way',
      'other_chuli',
      ...period,
      'responsibilityLinkDept',
      ...shares,
      ...handOver,
    ],
  },
  {
    content: '费用承担确认',
    title: '费用承担确认',
    state: stepStates.salesShare,
    blocks: ['result', ...shares, ...handOver],
  },
  {
    content: '申请人评价',
    title: '申请人评价',
    state: stepStates.closing,
    blocks: ['result', 'evaluation', 'remark'],
  },
];

/** The reviews of a sporadic case. `content` is the `checkAuth` of the cases that wait for one. */
export const reviewSteps: readonly Omit<HandlingStep, 'blocks'>[] = [
  { content: '1', title: '业务经理审核', state: 1 },
  { content: '2', title: '业务经理填制费用', state: 2 },
  { content: '3', title: '销售财务审核', state: 3 },
];
