/*
 * Describes the return of stored goods to a warehouse and serves the choices for its detail lines.
 * A return comes with typed lines or with an uploaded table; the form has a place for both, and
 * returnOf fills just one of them. The attributes table feeds the sample lines as well as the
 * lookup. Beside the samples led along the steps, design adds one that was refused and went back
 * to its start.
 */
import type { WorkflowUser } from '../../../src/workflow/records.ts';
import type { Call } from '../../call.ts';
import { dayBefore } from '../../clock.ts';
import { pageOf } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { block, field, listBox, options, required } from '../fields.ts';
import type { Process, Sample } from '../Process.ts';
import { demoUsers } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const warehouses = options('永康成品库', '武义中转库', '成都分仓');
/**
 * returnOf picks by position: 0 is typed, 1 is imported.
 */
const ways = options('明细输入', '表格导入');
const plans = options('折价销售', '返厂改制', '拆解报废');

/** The values of attributes that are chosen or typed, by the name of the field. */
const attributes: Record<string, string[]> = {
  商品状态: ['全新', '轻微划痕', '包装破损', '门面磕碰'],
  业务主体: ['华东销售部', '杭州余杭旗舰店', '义乌门业中心'],
  等级: ['甲级', '乙级', '丙级'],
  门扇: ['单门', '子母门', '对开门', '四开门'],
  开向: ['内左', '内右', '外左', '外右'],
};

function linesAt(lookups: string) {
  // Columns made here share one address. The request tells them apart by attributeName, so a new
  // column needs an entry in attributes or its list stays empty.
  const own = (name: string, column: string, settings = {}) =>
    field(name, column, 'selectComb', { fieldExternalValue: `${lookups}/attributes`, ...settings });
  return [
    field('产品名称', 'lbProductName', 'text', required),
    field('数量', 'lbQuantity', 'number', required),
    own('商品状态', 'lbProductStatus', required),
    field('退回原因', 'lbReasonForReturn', 'text', required),
    own('业务主体', 'lbBusinessEntity'),
    field('预计发货日期', 'lbExpectedDeliveryDate', 'date'),
    field('未发货处理日期', 'lb_disposal_date', 'date'),
    field('处理方案', 'lbDisposalPlan', 'select', { fieldExternalValue: `${lookups}/plans` }),
    own('等级', 'lbLevel'),
    own('门扇', 'lbDoorLeaf'),
    own('开向', 'lbDoorLeafOpening'),
  ];
}

/**
 * Neither lbReturnDetails nor wfReturnDetailsFile is required, as a sample holds only the one that
 * fits its wfReturnMethod.
 */
const fieldsAt = (lookups: string) => [
  ...block('申请信息', [
    field('申请人', 'wfApplyUserName', 'text', required),
    field('联系电话', 'wfApplyUserPhone', 'text', { fieldMaxLen: 11, ...required }),
    field('退回日期', 'wfReturnDate', 'date', required),
    field('所在一级部门', 'wfFirstLevelDept', 'text', required),
    field('所属部门/片区', 'wfSecondLevelDept', 'text'),
    field('所属科室/经营部', 'wfOffice', 'text'),
    field('退回库房', 'wfReturnWarehouse', 'select', { fieldOptionalValue: warehouses, ...required }),
    field('退回方式', 'wfReturnMethod', 'radio', { fieldOptionalValue: ways, ...required }),
  ]),
  ...block('其他说明', [field('备注', 'wfRemark', 'longText'), field('退回协议', 'wfAgreement', 'file')]),
  field('退回明细', 'lbReturnDetails', 'listBox', {
    dataBlock: '退回明细',
    fieldOptionalValue: linesAt(lookups),
  }),
  ...block('退回资料', [field('退回清单', 'wfReturnDetailsFile', 'file')]),
];

const doors = ['钢质防盗门', '钢木室内门', '铸铝别墅门', '防火门'];
/**
 * The text doubles as the id. A missing text gives an empty option, and with a single parameter
 * this can be handed to map directly, whose index is ignored.
 */
const optionOf = (text = '') => ({ id: text, text });

/**
 * The remainder by 4 fits the length of the attribute lists used with it; a shorter list would
 * give empty options. Index 5 gives 钢木室内门, quantity '2', 轻微划痕, 子母门 and 内右.
 */
const lineOf = (index: number) => ({
  lbProductName: doors[index % doors.length],
  lbQuantity: String(1 + (index % 4)),
  lbProductStatus: optionOf(attributes.商品状态![index % 4]),
  lbReasonForReturn: '客户取消订单',
  lbBusinessEntity: optionOf('华东销售部'),
  lbExpectedDeliveryDate: null,
  lb_disposal_date: null,
  lbDisposalPlan: plans[index % 3],
  lbLevel: optionOf('甲级'),
  lbDoorLeaf: optionOf(attributes.门扇![index % 4]),
  lbDoorLeafOpening: optionOf(attributes.开向![index % 4]),
});

const returnOf = (world: World, lookups: string) => (by: WorkflowUser, index: number) => {
  const isImported = index % 3 === 1;
  // Used only when the return is imported: index 1 shows two files, index 4 just one.
  const files = (index % 2 ? (['prices', 'door'] as const) : (['prices'] as const)).map((name) => {
    const { originalFilename, fileId, fileSize } = filesOf(world).sample(name);
    return { originalFilename, fileId, fileSize };
  });
  const lines = Array.from({ length: 1 + (index % 4) }, (_, line) => lineOf(index + line));
  // The name is cut at the first bracket; one without a bracket stays whole.
  return {
    wfApplyUserName: by.username.replace(/\(.*/, ''),
    wfApplyUserPhone: by.phone,
    wfReturnDate: dayBefore(1 + (index % 28)),
    wfFirstLevelDept: '销售中心',
    wfSecondLevelDept: by.dept,
    wfOffice: index % 2 ? '' : '余杭经营部',
    wfReturnWarehouse: warehouses[index % 3],
    wfReturnMethod: ways[isImported ? 1 : 0],
    wfRemark: '请安排车辆上门提货',
    ...(isImported ? { wfReturnDetailsFile: files } : { lbReturnDetails: listBox(linesAt(lookups), lines) }),
  };
};

const path = 'api/tempGoodsReturn';

/** Goods that were stored for a while and go back to a warehouse. */
export const goodsReturn: Process = {
  templateId: 38,
  code: 'ZT',
  listPath: `${path}/pageListApp`,
  design(base, world) {
    const lookups = `${base}/${path}`;
    const steps = straightWay(world, 38, [{ nodeName: '部门审核' }, { nodeName: '仓储审核' }]);
    const samples = samplesAlong(world, steps, { count: 26, formOf: returnOf(world, lookups) });
    const { zhou, chen } = demoUsers(world);
    // Node numbers are taken from the steps instead of being written out. This relies on the start
    // standing first and the first check right behind it.
    const [start, check] = steps;
    // Index 0 means typed lines, and a single one of them. Chen sends it, zhou refuses, and it
    // lies at the start again.
    const returned: Sample = {
      by: chen,
      form: returnOf(world, lookups)(chen, 0),
      decisions: [
        {
          by: chen,
          decision: { result: '同意', to: { nodeId: check!.nodeId, checkUserList: [zhou] } },
        },
        {
          by: zhou,
          decision: { result: '不同意', remark: '请补充退回原因', to: { nodeId: start!.nodeId } },
        },
      ],
    };
    return { fields: fieldsAt(lookups), steps, samples: [...samples, returned] };
  },
  answers: () => ({
    [`${path}/plans`]: (call: Call) => pageOf(plans, call),
    // An unknown attribute gets an empty page instead of an error.
    [`${path}/attributes`]: (call: Call) =>
      pageOf((attributes[call.body.data.attributeName] ?? []).map(optionOf), call),
  }),
};
