/*
 * Describes the request for discounting or scrapping goods and answers the lookups its form makes.
 * design builds the fields, the steps and 45 samples; answers serves the order search, a single
 * order line and the details of its door. Samples and answers read the same fixed orderLines, so a
 * line seen in a sample can be looked up again. Node numbers tie the rest together: decisionsOf
 * moves the samples along them, and keeps names the opinions by them.
 */
import type { WorkflowUser } from '../../../src/workflow/records.ts';
import { dayBefore } from '../../clock.ts';
import { pageOf } from '../../service.ts';
import { newerProductOf } from '../../stock/products.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Decision, Process, Sample } from '../Process.ts';
import { applicantOf, colleague, demoUsers, inDepartment } from '../staff.ts';
import { straightWay } from '../straightWay.ts';

/**
 * The addresses in the form and the keys in answers are both built from this, so they change
 * together.
 */
const path = 'api/discountScrap';
const ways = options('折价销售', '报废处理', '返厂维修');
const reasons = options('运输磕碰', '尺寸错误', '色差', '锁孔偏位');
const departments = options('物流管理部', '成品仓库', '制造一部');

const columnsAt = (base = '') => [
  field('订单号', 'lbOrderNo', 'text', {
    event: {
      getOrderList: `${base}/${path}/orderList`,
      getOrderItem: `${base}/${path}/orderItem`,
      getProductDetail: `${base}/${path}/productDetail`,
    },
    ...required,
  }),
  field('项次', 'lbItemNo', 'text', required),
  field('客户', 'lbCustomer', 'text'),
  field('基地', 'lbOrderBase', 'text'),
  field('账面结存', 'lbBalance', 'number'),
  field('折价报废数量', 'lbScrapQuantity', 'number', required),
];

const fieldsAt = (base: string) => [
  ...block('申请信息', [
    applicant(base),
    field('申请部门', 'applyDept', 'text', required),
    field('联系电话', 'wfApplyUserPhone', 'text', { fieldMaxLen: 11 }),
    field('日期', 'wfApplyDate', 'date', required),
  ]),
  field('折价报废明细', 'lbScrapDetail', 'listBox', {
    dataBlock: '折价报废明细',
    fieldOptionalValue: columnsAt(base),
  }),
  ...block('处理信息', [
    field('处理方式', 'wfProcessingMethod', 'select', { fieldOptionalValue: ways, ...required }),
    field('折价报废原因', 'wfReasonSelect', 'select', { fieldOptionalValue: reasons, ...required }),
    field('损失承担部门', 'wfLossBearingDept', 'select', { fieldOptionalValue: departments }),
    field('报废原因', 'wfScrapReason', 'longText', required),
    field('现场照片', 'wfPhotos', 'file'),
    field('备注', 'wfRemark', 'longText'),
  ]),
];

const customers = ['杭州余杭旗舰店', '义乌门业中心', '丽水莲都店', '工程直营部'];

/** Thirty orders with two lines each. Of every seventh line nothing is left in the books. */
const orderLines = Array.from({ length: 60 }, (_, index) => ({
  lbOrderNo: `DD2612${String(101 + (index >> 1))}`,
  lbItemNo: String(1 + (index % 2)),
  lbCustomer: customers[(index >> 1) % customers.length]!,
  lbOrderBase: ['永康', '武义'][(index >> 1) % 2]!,
  lbBalance: index % 7 === 3 ? 0 : 2 + ((index * 5) % 11),
}));

/** Of a door that is scrapped. */
export const attributes = [
  { headerName: '制造部门', field: 'manufacturingSector' },
  { headerName: '其他', field: 'other' },
  { headerName: '档次', field: 'grade' },
  { headerName: '花色', field: 'suit' },
  { headerName: '规格', field: 'specification' },
  { headerName: '开向', field: 'openTo' },
];

/**
 * Both parts must match exactly and as text: item numbers are the strings '1' and '2', orders run
 * from DD2612101 to DD2612130. Gives undefined when nothing fits.
 */
const lineAt = (orderNo: string, itemNo: string) =>
  orderLines.find(({ lbOrderNo, lbItemNo }) => lbOrderNo === orderNo && lbItemNo === itemNo);

const first = 3401;
/**
 * Written out by hand, while the steps come from straightWay with 34, so the two have to agree on
 * the numbers.
 */
const deciders = [3402, 3403, 3404];

/** The three opinions as far as they were given. */
function decisionsOf(index: number, by: WorkflowUser, checker: WorkflowUser): Sample['decisions'] {
  const to = (nodeId: number) => ({ nodeId, checkUserList: [checker] });
  const submitted = { by, decision: { result: '同意', to: to(deciders[0]!) } };
  // Remainders 0 and 1 are only sent and wait at 3402.
  if (index % 4 < 2) return [submitted];
  if (index % 4 === 2) {
    const decision = { result: '不同意', remark: '照片不清晰', to: { nodeId: first } };
    return [submitted, { by: checker, decision }];
  }
  // Hides the ways of the module. Index 3 takes one step more and waits at 3403; index 7 passes
  // 3403 and 3404 and reaches 3499.
  const ways = [...deciders.slice(1), 3499].slice(0, index % 8 === 7 ? 3 : 1);
  const decisions = ways.map((nodeId) => ({ result: '同意', remark: '按规定处理', to: to(nodeId) }));
  return [submitted, ...decisions.map((decision) => ({ by: checker, decision }))];
}

function sample(world: World, index: number): Sample {
  const { zhou, chen, sun } = demoUsers(world);
  const by = [zhou, chen, colleague(index)][index % 3]!;
  // The list covers remainders 0 and 1; for 2, 3 and 4 it yields undefined and a colleague steps
  // in. The inner test keeps zhou from checking his own request: index 6 is sent by zhou and goes
  // to sun, index 1 is sent by chen and goes to zhou.
  const checker = [sun, by === zhou ? sun : zhou][index % 5] ?? colleague(index * 5 + 4);
  const { originalFilename, fileId, fileSize } = filesOf(world).sample('door');
  const lines = [orderLines[index]!, orderLines[index + 1]!].filter(({ lbBalance }) => lbBalance);
  // The quantity is 1 or 2 and a remaining balance is at least 2, so a sample never scraps more
  // than the books hold.
  const scrapped = lines.map((line, place) => ({ ...line, lbScrapQuantity: 1 + ((index + place) % 2) }));
  return {
    by,
    form: {
      applyUser: applicantOf(by),
      applyDept: by.dept,
      wfApplyUserPhone: by.phone,
      wfApplyDate: dayBefore(1 + (index % 28)),
      lbScrapDetail: listBox(columnsAt(), scrapped),
      wfTotalQuantity: index % 2 ? scrapped.reduce((sum, line) => sum + line.lbScrapQuantity, 0) : null,
      wfProcessingMethod: ways[index % ways.length],
      wfReasonSelect: reasons[index % reasons.length],
      wfLossBearingDept: departments[index % departments.length],
      wfScrapReason: '卸车时发现门面磕碰，无法按原价销售。',
      wfPhotos: [{ originalFilename, fileId, fileSize }],
      wfRemark: index % 3 ? '客户已同意换货' : null,
    },
    decisions: decisionsOf(index, by, checker),
  };
}

/** Goods that were damaged on their way and are sold at a discount or scrapped. */
export const discountScrap: Process = {
  templateId: 34,
  code: 'ZB',
  listPath: `${path}/pageListApp`,
  design: (base, world) => ({
    fields: fieldsAt(base),
    steps: straightWay(
      world,
      34,
      ['负责人处理', '二级部门主管处理', '一级部门主管处理'].map((nodeName) => ({
        nodeName,
        checkUserList: [...inDepartment(world, '仓储部'), ...inDepartment(world, '华东销售部')],
        ccUserExternalUrl: `${base}/api/comm/getDailyDeptPageList`,
      })),
    ),
    samples: Array.from({ length: 45 }, (_, index) => sample(world, index)),
  }),
  // Gives false for a node without an opinion, such as 3401. A refusal at 3403 becomes
  // nfCheckResult3403 and nfCheckRemark3403, so the opinions do not overwrite one another.
  keeps: (nodeId: number, { result, remark }: Decision) =>
    deciders.includes(nodeId) && { [`nfCheckResult${nodeId}`]: result, [`nfCheckRemark${nodeId}`]: remark },
  answers: () => ({
    [`${path}/orderList`]: (call) => {
      const words = call.value('searchKey');
      // An empty search word is contained in any text and finds all sixty lines. Lines without a
      // balance are found too.
      const found = orderLines.filter(
        ({ lbOrderNo, lbCustomer }) => lbOrderNo.includes(words) || lbCustomer.includes(words),
      );
      const { list, total: count } = pageOf(found, call, 20);
      return { list, count };
    },
    [`${path}/orderItem`]: ({ value }) => lineAt(value('lbOrderNo'), value('lbItemNo')) ?? null,
    // Answers only for a line that exists. The item number is checked but has no say in which
    // product is picked.
    [`${path}/productDetail`]: ({ value }) =>
      lineAt(value('lbOrderNo'), value('lbItemNo')) && {
        header: attributes,
        list: [{ ...newerProductOf(value('lbOrderNo')), other: '门面有轻微划痕' }],
      },
  }),
};
