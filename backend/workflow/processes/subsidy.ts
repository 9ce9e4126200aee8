import { dayBefore } from '../../clock.ts';
import type { WorkflowUser } from '../../../src/workflow/records.ts';
import type { World } from '../../world.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Process, Sample } from '../Process.ts';
import { applicantOf, demoUsers, inDepartment } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';
import {
  customerFields,
  evidenceFields,
  evidenceOf,
  lossFields,
  lossOf,
  problemColumns,
  problemRows,
} from './quality.ts';

const yesOrNo = options('是', '否');
const methods = options('冲抵货款', '转账支付');
const calculations = options('按樘计算', '按金额计算');
const choice = { ...required, fieldOptionalValue: yesOrNo };

const subsidyColumns = [
  field('计算方式', 'lbSubsidyCalc', 'select', { fieldOptionalValue: calculations, ...required }),
  field('是否含税', 'lbOurTax', 'radio', choice),
  field('是否我方出厂', 'lbOurLeaveFactory', 'radio', choice),
  field('是否我方拉手', 'lbOurHandle', 'radio', choice),
  field('是否我方闭门器', 'lbOurDoorCloser', 'radio', choice),
  field('补贴金额（元）', 'lbSubsidyAmount', 'float', required),
];

const fieldsAt = (base: string) => [
  ...block('申请信息', [
    applicant(base),
    field('申请部门', 'applyUserDept', 'text', { onlyRead: 1, textTips: '选择申请人后自动带出' }),
    field('申请日期', 'applyDate', 'date', required),
    field('产品类别', 'productType', 'text', required),
    field('下单基地', 'orderBase', 'text', required),
    field('补贴方式', 'subsidyMethods', 'select', { fieldOptionalValue: methods, ...required }),
    field('补贴期间', 'subsidyPeriod', 'dateRange'),
  ]),
  ...block('客户信息', customerFields(base)),
  field('补贴明细', 'subsidyDetail', 'listBox', {
    dataBlock: '补贴明细',
    fieldOptionalValue: subsidyColumns,
    ...required,
  }),
  field('质量问题', 'problemDetail', 'listBox', {
    dataBlock: '质量问题',
    fieldOptionalValue: problemColumns(base),
  }),
  ...block('损失', lossFields(base)),
  ...evidenceFields,
  ...block('内部信息', [
    field('内部信息', 'nfInnerInfo', 'longText', { showOrHide: 3 }),
    field('内部文件', 'nfInnerFile', 'file', { showOrHide: 3 }),
  ]),
];

const subsidyOf = (base: string, world: World) => (by: WorkflowUser, index: number) => ({
  applyUser: applicantOf(by),
  applyUserDept: by.dept,
  applyDate: dayBefore(12),
  productType: ['防盗门', '室内门', '防火门'][index % 3],
  orderBase: ['永康基地', '武义基地'][index % 2],
  subsidyMethods: methods[index % 2],
  customerSource: { id: '1', text: '客户系统' },
  customerName: { id: '永康城东门业店', text: '永康城东门业店' },
  subsidyDetail: listBox(subsidyColumns, [
    {
      lbSubsidyCalc: calculations[0],
      lbOurTax: yesOrNo[0],
      lbOurLeaveFactory: yesOrNo[0],
      lbOurHandle: yesOrNo[1],
      lbOurDoorCloser: yesOrNo[1],
      lbSubsidyAmount: 600 + 50 * index,
    },
  ]),
  problemDetail: problemRows(base, index),
  ...lossOf(index),
  ...evidenceOf(world),
});

/** A dealer's application that was sent back to him. */
function refusedOf(world: World, form: Sample['form'], by: WorkflowUser): Sample {
  const { zhou } = demoUsers(world);
  const send = { result: '同意', to: { nodeId: 3202, checkUserList: [zhou] } };
  const refusal = { result: '不同意', remark: '请补充照片', to: { nodeId: 3201 } };
  return {
    by,
    form,
    decisions: [
      { by, decision: send },
      { by: zhou, decision: refusal },
    ],
  };
}

/** What a dealer gets for repairing doors himself. */
export const subsidy: Process = {
  templateId: 32,
  code: 'BT',
  listPath: 'api/salesSubsidies/pageListApp',
  design(base, world) {
    const ccUserList = inDepartment(world, '财务部').slice(0, 3);
    const paid = block('补贴核定', [field('核定金额（元）', 'nfSubsidyAmount', 'float', required)]);
    const [start, ...others] = straightWay(world, 32, [
      { nodeName: '销售部审核', ccUserList },
      { nodeName: '补贴核定', ccUserList, subformFields: paid },
    ]);
    const steps = [{ ...start!, ccUserList }, ...others];
    const formOf = subsidyOf(base, world);
    const { chen } = demoUsers(world);
    return {
      fields: fieldsAt(base),
      steps,
      samples: [
        ...samplesAlong(world, steps, { count: 26, formOf }),
        refusedOf(world, formOf(chen, 3), chen),
      ],
    };
  },
};
