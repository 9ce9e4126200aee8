import type { WorkflowUser } from '../../../src/workflow/records.ts';
import type { Call } from '../../call.ts';
import { dayBefore } from '../../clock.ts';
import { on, pageOf, refuse } from '../../service.ts';
import { newerProductOf } from '../../stock/products.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Filled, Process } from '../Process.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';
import { attributes as scrapAttributes } from './discountScrap.ts';

/** By the field that asks for them. */
const dictionary: Record<string, ReturnType<typeof options>> = {
  savePlace: options('永康成品库', '武义中转库', '成都分仓'),
  handleWay: options('折价销售', '报废处理', '返厂维修'),
  scrapReason: options('库存积压', '门面磕碰', '尺寸错误', '色差'),
};

const columns = [
  field('制造部门', 'manufacturingSector', 'text'),
  field('档次', 'grade', 'text'),
  field('花色', 'suit', 'text'),
  field('规格', 'specification', 'text'),
  field('数量', 'quantity', 'number', required),
  field('单价', 'price', 'float'),
  field('成本', 'amount', 'float'),
  field('条码', 'barCode', 'text'),
  field('其他', 'other', 'text'),
];

const path = 'api/salesDiscountScrap';

const sources = {
  getCacheAcceptance: 'cacheAcceptance',
  getManualDetail: 'manualDetail',
  getSalesProduct: 'salesProduct',
  getSentProduct: 'sentProduct',
};

function fieldsAt(base: string) {
  const event = Object.fromEntries(
    Object.entries({ ...sources, getScanProductDetail: 'scanProduct', getProductDetail: 'product' }).map(
      ([name, address]) => [name, `${base}/${path}/${address}`],
    ),
  );
  const chosen = (name: string, column: string) =>
    field(name, column, 'select', {
      fieldExternalValue: `${base}/api/common/businessDictOfStock`,
      ...required,
    });
  return [
    ...block('申请信息', [
      field('单据编号', 'billNo', 'billNo', { onlyRead: 1, textTips: '保存后生成' }),
      applicant(base),
      field('联系电话', 'applierPhone', 'text', { fieldMaxLen: 11, ...required }),
      field('申请部门', 'applyDept', 'text', required),
      field('申请时间', 'applyDate', 'date', required),
      chosen('存放地点', 'savePlace'),
    ]),
    field('折价报废明细', 'applyDetail', 'listBox', {
      dataBlock: '折价报废明细',
      fieldOptionalValue: columns,
      event,
    }),
    ...block('处理信息', [
      field('客户', 'customer', 'text'),
      chosen('处理方式', 'handleWay'),
      chosen('处理原因', 'scrapReason'),
      field('处理收入', 'handlerInCome', 'float', required),
      field('处理损失', 'handlerLoss', 'text'),
      field('责任人', 'responsibleUser', 'text'),
      field('处理人', 'handler', 'text', required),
      field('处理人电话', 'handlerPhone', 'text', { fieldMaxLen: 11 }),
      field('原因说明', 'description', 'text', { fieldMaxLen: 500 }),
    ]),
    field('处理现场', 'uploadFile', 'file', { dataBlock: '处理现场', ...required }),
  ];
}

/** What the service knows of a door; those of a type are one product. */
function productOf(type: string) {
  const price = 480 + (Number(type.replace(/\D/g, '')) % 40) * 15;
  return { ...newerProductOf(type), dataId: type, price: String(price), other: '门面有轻微划痕，包装已拆' };
}

const attributes = [
  ...scrapAttributes,
  { headerName: '门框', field: 'doorFrame' },
  { headerName: '主锁', field: 'masterLock' },
];

const lineOf = (source: string, index: number) => ({
  ...productOf(`${source.slice(0, 2).toUpperCase()}${1001 + index}`),
  balance: index % 5 === 2 ? 0 : 1 + ((index * 7) % 12),
});

/** Goods that were sent out name their own columns. */
const sentColumns = [
  { headerName: '发货日期', field: 'date' },
  { headerName: '花色', field: 'suit' },
  { headerName: '规格', field: 'specification' },
  { headerName: '单价', field: 'price' },
  { headerName: '数量', field: 'quantity' },
  { headerName: '成本', field: 'amount' },
];

const goodsFrom = (source: string) => (call: Call) => {
  const lines = Array.from({ length: 26 }, (_, index) => lineOf(source, index));
  const words = call.value('searchKey');
  const found = lines.filter((line) => Object.values(line).some((value) => String(value).includes(words)));
  if (source !== sources.getSentProduct) return pageOf(found, call);
  return {
    ...pageOf(
      found.map((line) => ({ ...line, date: dayBefore(24) })),
      call,
    ),
    header: sentColumns,
  };
};

/**
 * All but the last four characters of a barcode are its type. Those that begin with X have no product, with N one
 * without an id, and with F they always fail; ZB and ZA are the same doors.
 */
function scanned({ value }: Call) {
  const type = value('barcode').slice(0, -4).replace(/^ZB/, 'ZA');
  if (type.startsWith('F')) return refuse('服务器繁忙');
  if (type.startsWith('X')) return { list: [] };
  const { dataId, ...product } = productOf(type);
  const order = { orderNo: `DD${type}`, orderItem: '1', orderType: '常规订单', workNo: `GD${type}` };
  return { list: [{ ...product, ...order, ...(!type.startsWith('N') && { dataId }) }] };
}

/** The goods of an application with all of their attributes. */
export function goodsOf(form: object) {
  const { data = [] } = ((form as Filled).applyDetail ?? {}) as Partial<ReturnType<typeof listBox>>;
  const header = [
    ...attributes,
    ...columns.slice(4, 8).map((one) => ({ headerName: one.fieldName, field: one.showColumn })),
  ];
  return { header, list: data.map((line) => ({ ...productOf(String(line.dataId)), ...line })) };
}

const scrapOf = (world: World) => (by: WorkflowUser, index: number) => {
  const lines = Array.from({ length: 1 + (index % 3) }, (_, place) => {
    const line = lineOf(sources.getManualDetail, index + place);
    const quantity = 1 + (index % 2);
    return { ...line, balance: 5, quantity, amount: (quantity * Number(line.price)).toFixed(2) };
  });
  const cost = lines.reduce((total, { amount }) => total + Number(amount), 0);
  const { originalFilename, fileId, fileSize } = filesOf(world).sample('door');
  return {
    applyUser: { id: by.userId, text: by.username },
    applierPhone: by.phone,
    applyDept: by.dept,
    applyDate: dayBefore(1 + (index % 28)),
    savePlace: dictionary.savePlace![index % 3],
    applyDetail: listBox(columns, lines),
    customer: '杭州余杭旗舰店',
    handleWay: dictionary.handleWay![index % 3],
    scrapReason: dictionary.scrapReason![index % 4],
    handlerInCome: 300,
    handlerLoss: (cost - 300).toFixed(2),
    responsibleUser: '李丽华',
    handler: '王建国',
    handlerPhone: '13700000001',
    description: '库龄超过一年，花色已停产，无法按原价销售。',
    uploadFile: [{ originalFilename, fileId, fileSize }],
  };
};

/** Doors of the stock that are sold at a discount or scrapped. */
export const stockScrap: Process = {
  templateId: 48,
  code: 'KZB',
  listPath: `${path}/pageListApp`,
  design(base, world) {
    const steps = straightWay(world, 48, [{ nodeName: '部门审核' }, { nodeName: '仓储审核' }]);
    // Who applies can leave out his department.
    steps[0]!.next = steps.slice(1, 3).map(({ nodeId }) => nodeId);
    return {
      fields: fieldsAt(base),
      steps,
      samples: samplesAlong(world, steps, { count: 25, formOf: scrapOf(world) }),
    };
  },
  answers: () => ({
    'api/common/businessDictOfStock': ({ body }) => dictionary[body.data.showColumn] ?? [],
    ...Object.fromEntries(Object.values(sources).map((name) => [`${path}/${name}`, goodsFrom(name)])),
    [`${path}/scanProduct`]: on({ values: ['query'] }, scanned),
    [`${path}/product`]: ({ value }) => ({ header: attributes, list: [productOf(value('dataId'))] }),
  }),
};
