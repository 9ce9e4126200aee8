/*
 * Defines the customs declaration: its form, its five steps, its samples and its lookups. `design`
 * builds the fields once and gives them to the samples too, because `formOf` copies the columns of
 * the two list boxes from them. `samplesFor` then writes out the decisions of each application by
 * node id, so it has to agree with the steps in `stepsAt` on ids, results and order. The choices
 * at the top are shared by the fields, the sample forms and the lookups.
 */
import type { WorkflowTemplateField, WorkflowUser } from '../../../src/workflow/records.ts';
import type { Call } from '../../call.ts';
import { dayBefore } from '../../clock.ts';
import { pageOf } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Process, Sample, Step } from '../Process.ts';
import { applicantOf, colleague, demoUsers, inDepartment, staffOf } from '../staff.ts';

const bases = options('永康基地', '武义基地', '成都基地', '沈阳基地');
const ways = options('海运', '陆运', '空运', '铁路');
const tradeKinds = options('一般贸易', '样品出口', '退运返修');
const carriers = options('宁波远洋物流', '义乌国际货运', '中欧班列金华平台', '浙中陆港运输');
const doors = ['钢质防盗门', '钢木室内门', '铸铝别墅门', '防火门', '不锈钢子母门'];
/**
 * Seven towns with three kinds each make 21 customers, numbered town by town: ids 1 to 3 are in
 * the first town, 4 to 6 in the second.
 */
const customers = options(
  ...['迪拜', '利雅得', '莫斯科', '雅加达', '拉各斯', '利马', '第比利斯'].flatMap((town) =>
    ['建材贸易公司', '门业中心', '家居进口商'].map((kind) => `${town}${kind}`),
  ),
);
const projects = options('迪拜棕榈岛公寓', '莫斯科河畔酒店', '雅加达中央公园二期');

/**
 * Ids are unique only among siblings: '1' is 门类 and also 防盗门 below it. A choice therefore has to
 * keep its whole path, as `wfGoodsKind` in `formOf` does with `children`. 锁具 has '21' so that it
 * does not clash with 合页 and 拉手, which `options` numbers 1 and 2.
 */
const goodsKinds = [
  { id: '1', text: '门类', children: options('防盗门', '室内门', '防火门') },
  {
    id: '2',
    text: '五金配件',
    children: [{ id: '21', text: '锁具', children: options('机械锁', '智能锁') }, ...options('合页', '拉手')],
  },
  { id: '3', text: '样品' },
];

/**
 * The grid of the form starts with these entries. `formOf` spreads the same ones and overwrites
 * `selected`, so ids and texts agree in both.
 */
const documents = options('销售合同', '形式发票', '装箱单', '原产地证').map((entry) => ({
  ...entry,
  selected: 3,
}));

function fieldsAt(base: string, lookups: string): WorkflowTemplateField[] {
  // The columns of one row of goods. The rows in `formOf` use these same keys, and a column
  // renamed here has to be renamed there.
  const goods = [
    field('运输方式', 'lbTransportationMethod', 'radio', { fieldOptionalValue: ways, ...required }),
    field('货物名称', 'lbGoodsName', 'text', required),
    field('规格型号', 'lbGoodsModel', 'text'),
    field('数量', 'lbGoodsQuantity', 'number', required),
    field('单价', 'lbGoodsUnitPrice', 'float', required),
    field('金额', 'lbGoodsMoney', 'float'),
    field('国内运输公司', 'lbInternalShippingCompany', 'select', {
      fieldExternalValue: `${lookups}/carriers`,
    }),
    field('装柜日期', 'lbLoadingDate', 'date'),
    field('装柜照片', 'lbLoadingPhotos', 'file', { fieldMaxLen: 3 }),
  ];
  // The internal cost is marked with `showOrHide`, and the sample row keeps its key with null.
  const costs = [
    field('费用名称', 'lbCostName', 'select', {
      fieldOptionalValue: options('海运费', '报关费', '港杂费', '保险费'),
      ...required,
    }),
    field('金额', 'lbCostMoney', 'float', required),
    field('内部成本', 'lbCostInternal', 'float', { showOrHide: 1 }),
  ];
  // A list box is a single field with its own `dataBlock`, so it stands outside `block`. Its
  // `fieldOptionalValue` holds the descriptions of its columns and not choices, which is what
  // `columnsOf` in `formOf` relies on. `customerName` has one lookup for customers and one for
  // projects, to go with the two sources offered by the field before it.
  return [
    ...block('申请信息', [
      applicant(base),
      field('申请部门', 'applyDept', 'text', { onlyRead: 1, textTips: '选择申请人后自动带出' }),
      field('联系电话', 'applyUserPhone', 'text', { fieldMaxLen: 11 }),
      field('业务类型', 'wfType', 'select', { fieldOptionalValue: tradeKinds, ...required }),
      field('申请日期', 'wfApplyDate', 'date'),
      field('期望放行时间', 'wfReleaseTime', 'datetime'),
      field('来源', 'wfSource', 'text', { showOrHide: 1, fieldOptionalValue: '手机' }),
    ]),
    ...block('发货地', [
      field('发货地', 'wfPlaceOfShipment', 'radio', { fieldOptionalValue: bases, ...required }),
    ]),
    ...block('客户信息', [
      field('客户来源', 'customerSource', 'radio', {
        fieldOptionalValue: options('客户系统', '工程项目'),
        ...required,
      }),
      field('客户名称', 'customerName', 'select', {
        fieldExternalValue: `${lookups}/customers`,
        event: { fromCustomer: `${lookups}/customers`, fromProject: `${lookups}/projects` },
        ...required,
      }),
      field('收货地址', 'wfAddress', 'address'),
    ]),
    ...block('贸易信息', [
      field('贸易术语', 'wfTradeTerm', 'selectComb', {
        fieldOptionalValue: options('FOB', 'CIF', 'EXW', 'DDP'),
      }),
      field('付款方式', 'wfPayment', 'radioComb', {
        fieldOptionalValue: [...options('电汇', '信用证'), { id: '9', text: '其他', extra: { value: '' } }],
      }),
      field('合同金额', 'wfContractMoney', 'float', { textTips: '请输入合同金额（元）', ...required }),
      field('货柜数', 'wfContainers', 'number', { fieldMaxLen: 3 }),
      field('币种', 'wfCurrency', 'text', { fieldOptionalValue: '人民币' }),
      field('汇率', 'wfExchangeRate', 'float', { onlyRead: 1, fieldOptionalValue: '7.12' }),
      field('毛利率', 'wfProfitRate', 'text', { showContent: 0 }),
      field('货物类别', 'wfGoodsKind', 'selectLayer', { fieldOptionalValue: goodsKinds }),
      field('船期', 'wfShippingPeriod', 'dateRange'),
    ]),
    field('货物', 'lbGoodsList', 'listBox', { dataBlock: '货物', fieldOptionalValue: goods, ...required }),
    field('费用', 'lbCostList', 'listBox', {
      dataBlock: '费用',
      fieldOptionalValue: costs,
      notInitDefault: true,
    }),
    ...block('单证资料', [
      field('随附单证', 'wfDocuments', 'grid', { fieldOptionalValue: documents }),
      field('合同及发票', 'wfContractFiles', 'file', { fieldMaxLen: 5 }),
      field('申报说明', 'wfReason', 'longText', { fieldMaxLen: 200, ...required }),
      field('备注', 'wfRemark', 'multilineText'),
      field('放行回执', 'wfReceipt', 'attachment', { onlyRead: 1, showOrHide: 4, textTips: '由单证部补充' }),
    ]),
  ];
}

/**
 * The way runs from 3301 to 3305, but 3301 may skip to 3303 and 3302 to 3304, as their `next`
 * lists say. `samplesFor` counts on consecutive ids, so a step put in between would shift its
 * decisions to the wrong nodes.
 */
function stepsAt(lookups: string, world: World): Step[] {
  // The two users of the demo are put among the candidates of the finance step, so that either can
  // be chosen there whatever their department.
  const { zhou, sun } = demoUsers(world);
  const checks = ['箱体完好', '铅封完整', '数量相符', '标签清晰'];
  // These fields belong to step 3303 alone. The samples fill in `nfShippingCostBearer`, which is
  // required, when they pass that step.
  const shipping = block('装运信息', [
    field('报关单号', 'billNo', 'billNo'),
    field('装箱明细模板', 'nfDownloadTemplate', 'text', {
      event: { onClick: `${world.origin}/demo/file/api/file/download?fileId=prices` },
    }),
    field('我方承担运费', 'nfShippingCostBearer', 'radio', {
      fieldOptionalValue: options('是', '否'),
      ...required,
    }),
    field('运输公司', 'nfTransportCompany', 'select', { fieldExternalValue: `${lookups}/carriers` }),
    field('运费', 'nfTransportMoney', 'float'),
    field('司机姓名', 'nfDriverName', 'text'),
    field('司机电话', 'nfDriverPhone', 'text'),
    field('运输合同', 'nfTransportFile', 'file'),
    field('报关日期', 'nfDeclareDate', 'date'),
    field('装箱检查', 'nfPackingCheck', 'grid', {
      fieldOptionalValue: options(...checks).map((entry) => ({ ...entry, selected: 3 })),
    }),
    field('装箱照片', 'nfPackingImages', 'file'),
  ]);
  return [
    {
      nodeId: 3301,
      nodeName: '发起申请',
      next: [3302, 3303],
      back: [],
      resultList: ['同意'],
      ccUserExternalUrl: `${lookups}/ccUsers`,
    },
    {
      nodeId: 3302,
      nodeName: '部门经理审核',
      next: [3303, 3304],
      back: [3301],
      resultList: ['同意', '不同意'],
      checkUserList: inDepartment(world, '华东销售部'),
      ccUserList: inDepartment(world, '仓储部'),
      refuseRemarkRequire: 1,
    },
    {
      nodeId: 3303,
      nodeName: '单证审核',
      next: [3304],
      back: [3301, 3302],
      resultList: ['通过', '不通过'],
      checkUserExternalUrl: `${lookups}/checkUsers`,
      subformFields: shipping,
      refuseRemarkRequire: 1,
    },
    {
      nodeId: 3304,
      nodeName: '财务审核',
      nodeType: 1,
      next: [3305],
      back: [3301],
      resultList: ['同意', '不同意'],
      checkMode: 'candidate',
      checkUserList: [zhou, sun, ...inDepartment(world, '财务部').slice(0, 2)],
      refuseRemarkRequire: 1,
    },
    { nodeId: 3305, nodeName: '流程结束', next: [], back: [], resultList: [] },
  ];
}

/**
 * Everything but the applicant and the file follows from the index, so a given index has the same
 * goods and prices each time. The remainders let an index run past the end of a list of choices.
 */
function formOf(world: World, fields: WorkflowTemplateField[], by: WorkflowUser, index: number) {
  // Finds a list box by its column among the outermost fields. The `!` makes a renamed column fail
  // at once instead of leaving a table without headers.
  const columnsOf = (name: string) =>
    fields.find(({ showColumn }) => showColumn === name)!.fieldOptionalValue as WorkflowTemplateField[];
  // Between one and four rows: index 0 has one, index 6 has three, index 4 has one again.
  const goods = Array.from({ length: 1 + (index % 4) }, (_, place) => {
    // Quantities stay between 20 and 109 and prices between 680 and 2179. For index 6 the first
    // row has 20 + 78 % 90 = 98 pieces at 680 + 222 % 1500 = 902, so its amount is 88396.
    const [quantity, price] = [
      20 + ((index * 13 + place * 7) % 90),
      680 + ((index * 37 + place * 155) % 1500),
    ];
    // The quantity is stored as text, but the amount is a number because the contract sum below
    // adds the amounts up; as text they would be joined instead. With index 0 the single row of 20
    // at 680 makes both amount and sum 13600.
    return {
      lbTransportationMethod: ways[(index + place) % ways.length],
      lbGoodsName: doors[(index + place) % doors.length],
      lbGoodsModel: `FD-${960 + 50 * place}×2050`,
      lbGoodsQuantity: String(quantity),
      lbGoodsUnitPrice: price,
      lbGoodsMoney: quantity * price,
      lbInternalShippingCompany: carriers[index % carriers.length],
      lbLoadingDate: dayBefore(14),
      lbLoadingPhotos: [],
    };
  });
  // Just the three properties that a form keeps for a file are taken from the sample.
  const { originalFilename, fileId, fileSize } = filesOf(world).sample('contract');
  return {
    applyUser: applicantOf(by),
    applyDept: by.dept,
    applyUserPhone: by.phone,
    wfType: tradeKinds[index % tradeKinds.length],
    wfApplyDate: dayBefore(22),
    wfPlaceOfShipment: bases[index % bases.length],
    customerSource: { id: '1', text: '客户系统' },
    customerName: customers[index % customers.length],
    wfAddress: { province: '浙江省', city: '宁波市', county: '北仑区', detail: '港区迎宾路8号' },
    wfTradeTerm: { id: '1', text: 'FOB' },
    wfPayment: { id: '9', text: '其他', extra: { value: '货到付款' } },
    wfContractMoney: goods.reduce((sum, { lbGoodsMoney }) => sum + lbGoodsMoney, 0),
    wfContainers: String(1 + (index % 3)),
    wfCurrency: '人民币',
    wfExchangeRate: 7.12,
    wfGoodsKind: { id: '1', text: '门类', children: { id: '1', text: '防盗门' } },
    wfShippingPeriod: { startDate: dayBefore(12), endDate: dayBefore(-14) },
    lbGoodsList: listBox(columnsOf('lbGoodsList'), goods),
    lbCostList: listBox(columnsOf('lbCostList'), [
      { lbCostName: { id: '1', text: '海运费' }, lbCostMoney: 12600, lbCostInternal: null },
    ]),
    wfDocuments: documents.map((entry, place) => ({
      ...entry,
      checked: place === 3 ? '-1' : '1',
      selected: place === 3 ? 2 : 1,
    })),
    wfContractFiles: [{ originalFilename, fileId, fileSize }],
    wfReason: '客户订单已收定金，申请按期报关出运。',
  };
}

function samplesFor(world: World, fields: WorkflowTemplateField[]): Sample[] {
  const { zhou, sun } = demoUsers(world);
  // `way` lists who gets the application after the applicant, in order. Each of them adds one
  // decision, so the application ends up waiting for the last one at node 3301 + way.length; with
  // an empty way nothing has been decided. Three people reach 3304, and a fourth would already
  // land on the closing node, which is why the last step is added by `ending`.
  const make = (index: number, by: WorkflowUser, way: WorkflowUser[], end: Partial<Sample> = {}): Sample => {
    // Shifting the list by one pairs sender and receiver: people[step] decides and way[step] is
    // next. With the way [boss, clerk] the applicant sends it to the boss at 3302, and the boss
    // sends it to the clerk at 3303.
    const people = [by, ...way];
    // Step 2 is the decision taken at 3303. That node calls its results 通过 and 不通过, unlike the
    // others, and it is the one with the shipping fields, hence the two special cases.
    const decisions = way.map((user, step) => ({
      by: people[step]!,
      decision: {
        result: step === 2 ? '通过' : '同意',
        remark: step ? '资料齐全' : '',
        to: { nodeId: 3302 + step, checkUserList: [user] },
        ...(step === 2 && { subformData: { nfShippingCostBearer: { id: '2', text: '否' } } }),
      },
    }));
    return { form: formOf(world, fields, by, index), by, decisions, ...end };
  };
  // Goes back to the first node and names nobody to check it. The remark is there because the
  // nodes that can refuse ask for one.
  const refusal = (by: WorkflowUser) => ({
    by,
    decision: { result: '不同意', remark: '请补充装箱单', to: { nodeId: 3301 } },
  });
  // Leads from the finance step to the closing node. It also brings `wfReceipt`, a column of the
  // main form that the applicant can only read.
  const ending = (by: WorkflowUser) => ({
    by,
    decision: {
      result: '同意',
      to: { nodeId: 3305 },
      subformData: { wfReceipt: [filesOf(world).sample('report')] },
    },
  });

  // Oldest first. The user of the demo took part in every third of those under way.
  const underWay = Array.from({ length: 72 }, (_, index) =>
    make(index, index % 4 === 1 ? zhou : colleague(index), [
      index % 3 === 0 ? zhou : sun,
      colleague(index * 5 + 2),
    ]),
  );
  // Four rounds of four applications each: one refused, one passed, one cancelled and one waiting
  // for the boss. The applicants alternate between the two users of the demo, so each has two of
  // every outcome.
  const others = Array.from({ length: 4 }, (_, index) => {
    const by = index % 2 ? zhou : sun;
    const [boss, clerk, cashier] = [colleague(index * 5), colleague(index * 5 + 2), colleague(index * 5 + 3)];
    // The way has one person, so the application waits at 3302, and the refusal added below must
    // come from that same person.
    const refused = make(index, by, [boss]);
    // The full way takes it to the cashier at 3304; the ending added below then closes it.
    const passed = make(index + 1, by, [boss, clerk, cashier]);
    return [
      { ...refused, decisions: [...refused.decisions, refusal(boss)] },
      { ...passed, decisions: [...passed.decisions, ending(cashier)] },
      make(index + 2, by, [], { cancelled: true }),
      make(index + 3, by, [boss]),
    ];
  }).flat();
  // The order is the age, so the last four are the newest. They make sure that the users of the
  // demo have work at different steps: zhou at 3304, 3303 and 3302, and sun at 3302. Together with
  // the 72 under way and the 16 others that makes 92 samples.
  return [
    ...underWay,
    ...others,
    make(2, colleague(0), [colleague(5), colleague(2), zhou]),
    make(5, colleague(1), [sun, zhou]),
    make(6, zhou, [sun]),
    make(7, sun, [zhou]),
  ];
}

/**
 * An empty search key leaves the whole list, since every text includes the empty string. Upper and
 * lower case are told apart.
 */
const search = (all: { text: string }[], { value }: Call) =>
  all.filter(({ text }) => text.includes(value('searchKey')));

/** A customs declaration. It has a field of every kind and the longest way. */
export const declare: Process = {
  templateId: 33,
  code: 'BG',
  listPath: 'api/customhouse/pageListApp',
  design(base, world) {
    const lookups = `${base}/api/customhouse`;
    // Kept in a constant because the samples take their table headers from this very list; a form
    // and its samples then cannot differ in their columns.
    const fields = fieldsAt(base, lookups);
    return { fields, steps: stepsAt(lookups, world), samples: samplesFor(world, fields) };
  },
  answers(world) {
    // Serves both the checkers and those who get a copy, whose addresses are named in `stepsAt`.
    // The staff are read on each call and not once at the start.
    const people = ({ value }: Call) =>
      staffOf(world).filter(({ username }) => username.includes(value('searchKey')));
    return {
      'api/customhouse/carriers': () => carriers,
      'api/customhouse/customers': (call) => pageOf(search(customers, call), call, 20),
      'api/customhouse/projects': (call) => pageOf(search(projects, call), call, 20),
      'api/customhouse/checkUsers': people,
      'api/customhouse/ccUsers': people,
    };
  },
};
