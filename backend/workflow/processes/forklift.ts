/*
 * Describes the request to repair a forklift and answers the two lookups that its form and steps
 * refer to. The route is written out in stepsAt, since the start may go to the warehouse check or
 * skip it. The samples take their delayed orders from the same list that the order search pages
 * through.
 */
import type { Call } from '../../call.ts';
import { dayBefore } from '../../clock.ts';
import { pageOf } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { block, field, listBox, options, required } from '../fields.ts';
import type { Process, Sample, Step } from '../Process.ts';
import { colleague, demoUsers, inDepartment, staffOf } from '../staff.ts';

const forklifts = options('1号叉车', '2号叉车', '5号叉车', '8号堆高车', '9号牵引车');
const faults = ['液压漏油', '电瓶无法充电', '刹车失灵', '货叉变形'];

/** Orders that wait for a forklift. */
const orders = Array.from({ length: 45 }, (_, index) => ({
  orderNo: `DD${20270001 + index}`,
  customer: ['丽水莲都店', '杭州余杭旗舰店', '义乌门业中心'][index % 3],
  orderAmount: 6 + ((index * 7) % 30),
  orderDate: dayBefore(1 + (index % 28)),
  shipDate: dayBefore(-7),
  orderItemList: [{ orderItem: 1 }],
}));

/**
 * The order column is the only one here that needs an address; the selects carry their options
 * along.
 */
function fieldsAt(lookups: string) {
  const delays = [
    field('仓库', 'lbStore', 'select', { fieldOptionalValue: options('成品库', '配件库'), ...required }),
    field('延误订单', 'lbOrder', 'text', {
      fieldLabel: 'lb_lb_order_no',
      fieldExternalValue: `${lookups}/orders`,
      ...required,
    }),
  ];
  return [
    ...block('申请信息', [
      field('申请部门', 'applyDept', 'text', required),
      field('车辆', 'wfForklift', 'select', { fieldOptionalValue: forklifts, ...required }),
      field('故障', 'wfFault', 'text', required),
      field('故障说明', 'wfReason', 'longText'),
      field('照片', 'wfPhotos', 'file'),
    ]),
    field('受影响仓库', 'lbDelays', 'listBox', { dataBlock: '受影响仓库', fieldOptionalValue: delays }),
    ...block('费用', [
      field('维修费用', 'nfCost', 'float', { showOrHide: 3 }),
      field('费用凭证', 'nfCostFiles', 'file', { showOrHide: 3 }),
    ]),
  ];
}

/**
 * next and back name nodes of this list, and sample names 9003 and 9004 as well, so renumbering
 * touches both places. The checkers of 9002 are fetched from checkUsers, those of 9003 are fixed.
 * 9004 has no next and ends the route.
 */
const stepsAt = (lookups: string, world: World): Step[] => [
  {
    nodeId: 9001,
    nodeName: '发起申请',
    next: [9002, 9003],
    back: [],
    resultList: ['同意'],
    ccUserList: inDepartment(world, '财务部'),
  },
  {
    nodeId: 9002,
    nodeName: '仓储审核',
    next: [9003],
    back: [9001],
    resultList: ['同意', '不同意'],
    checkUserExternalUrl: `${lookups}/checkUsers`,
    refuseRemarkRequire: 1,
  },
  {
    nodeId: 9003,
    nodeName: '维修确认',
    next: [9004],
    back: [9001, 9002],
    resultList: ['同意', '不同意'],
    checkUserList: inDepartment(world, '华东销售部'),
    subformFields: block('维修信息', [field('完工日期', 'nfRepairDate', 'date', required)]),
  },
  { nodeId: 9004, nodeName: '流程结束', next: [], back: [], resultList: [] },
];

function sample(world: World, index: number): Sample {
  const { zhou, sun } = demoUsers(world);
  const by = [zhou, sun, colleague(index)][index % 3]!;
  // Requests of zhou go to sun and the rest to zhou, so neither of these two checks their own.
  const checker = by === zhou ? sun : zhou;
  const { originalFilename, fileId, fileSize } = filesOf(world).sample('door');
  // design asks for 14 samples and there are 45 orders, so the index always finds one.
  const order = orders[index]!;
  const { orderItemList: _, ...line } = order;
  const delay = {
    lbStore: { id: '1', text: '成品库' },
    lbOrder: { data: [{ ...line, lbLbOrderNo: order.orderNo, lbLbAmount: order.orderAmount }], header: [] },
  };
  // Skips 9002, which is allowed because the next of 9001 holds 9003 too.
  const send = { by, decision: { result: '同意', to: { nodeId: 9003, checkUserList: [checker] } } };
  const end = { by: checker, decision: { result: '同意', remark: '已修好', to: { nodeId: 9004 } } };
  // For the decisions the test by three comes first: index 2 is sent and waits at 9003, and so
  // does index 11, although 11 % 4 is 3. Index 3 has no decision at all, index 0 has both and is
  // finished. Cancelling is counted apart and hits 6 and 13.
  return {
    by,
    form: {
      applyDept: by.dept,
      wfForklift: forklifts[index % 4],
      wfFault: faults[index % faults.length],
      wfReason: '影响装车，请尽快安排维修。',
      wfPhotos: [{ originalFilename, fileId, fileSize }],
      lbDelays: listBox([field('仓库', 'lbStore', 'select'), field('延误订单', 'lbOrder', 'text')], [delay]),
    },
    decisions: [[], [send], [send, end]][index % 3 === 2 ? 1 : index % 4 === 3 ? 0 : 2]!,
    cancelled: index % 7 === 6,
  };
}

/** The repair of a forklift, the model process of the developers' page. */
export const forklift: Process = {
  templateId: 90,
  code: 'CC',
  listPath: 'api/forkliftRepair/pageListApp',
  design(base, world) {
    // The page gets its addresses with base in front, while the keys in answers go without it.
    const lookups = `${base}/api/forkliftRepair`;
    return {
      fields: fieldsAt(lookups),
      steps: stepsAt(lookups, world),
      samples: Array.from({ length: 14 }, (_, index) => sample(world, index)),
    };
  },
  answers: (world) => ({
    'api/forkliftRepair/checkUsers': () => staffOf(world).slice(0, 8),
    'api/forkliftRepair/orders': (call: Call) => {
      // Number and customer are searched as one text, so a word may match either, and an empty one
      // matches every order.
      const words = call.value('searchKey');
      return pageOf(
        orders.filter(({ orderNo, customer }) => `${orderNo}${customer}`.includes(words)),
        call,
      );
    },
  }),
};
