import type { WorkflowTemplateField, WorkflowUser } from '../../../src/workflow/records.ts';
import type { Call } from '../../call.ts';
import { dayBefore } from '../../clock.ts';
import { projectsIn } from '../../project/home/projects.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { block, field, listBox, options, required } from '../fields.ts';
import type { Filled, Process, WrongBody } from '../Process.ts';
import { inDepartment } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const path = 'api/fileTransfer';

/** The states of these applications, which are called otherwise than those of the others. */
const states = ['待审核', '进行中', '未通过', '已通过', '已取消'].map((text, id) => ({ id, text }));

const projectNames = ['滨江花园三期', '城南安置房', '义乌国际商务中心', '丽水莲都小学', '金华人民医院'];
const projects = projectNames.map((projectName, index) => ({
  id: String(index + 1),
  text: `XM2027${String(index + 1).padStart(3, '0')}`,
  projectName,
}));

const underConstruction = (world: World) =>
  projectsIn(world)
    .all()
    .map(({ projectid, project_xh, project_name }) => ({
      id: String(projectid),
      text: project_xh,
      projectName: project_name,
    }));

export const customers = ['杭州余杭旗舰店', '义乌门业中心', '丽水莲都店', '永康市恒达安装有限公司'];
export const accounts = options('永康农商银行8812', '杭州分公司', '门店收款码', '经办人现金');
export const paymentTypes = options('全款', '定金', '尾款');
const debts = options('预收款', '收回欠款');
export const yesNo = options('是', '否');

export const dayOf = (index: number) => dayBefore(1 + (index % 28));

/** The kind of a record; its template is the only one that it can have. */
export const kindField = (id: number, text: string) =>
  field('新增类型', 'transType', 'radio', {
    fieldLabel: 'wf_type',
    dataBlock: '类型',
    fieldOptionalValue: [{ id, text }],
    ...required,
  });

const payments = (lookups: string) => [
  ...block('收款信息', [
    field('付款单位', 'fmPayer', 'text', required),
    field('打款日期', 'fmPayDate', 'date', required),
    field('收款账户', 'fmCollectionAccount', 'select', { fieldOptionalValue: accounts, ...required }),
    field('收款金额', 'fmCollectionAmount', 'float', required),
    field('客户名称', 'fmCustomerName', 'text', required),
    field('预收款/收回欠款', 'fmRecoverDebt', 'radio', { fieldOptionalValue: debts, ...required }),
    field('业务经办人', 'fmBusinessHandler', 'text'),
    field('收款主体', 'fmReceiveBody', 'text', { fieldOptionalValue: '柘岭门业' }),
    field('备注', 'fmCashRemark', 'text'),
  ]),
  ...block('公司账户', [
    field('款项类型', 'lbPaymentType', 'radio', { fieldOptionalValue: paymentTypes }),
    field('是否已开票', 'lbIsInvoiceAlready', 'radio', { fieldOptionalValue: yesNo }),
    field('项目序号', 'lbProjectNo', 'select', { fieldExternalValue: `${lookups}/projects` }),
    field('项目名称', 'lbProjectName', 'text'),
  ]),
];

const goodsAndCash = [
  ...block('现金', [
    field('付款单位', 'fmPayer', 'text', required),
    field('收款账户', 'fmCollectionAccount', 'select', { fieldOptionalValue: accounts, ...required }),
    field('客户姓名', 'fmCashCustomerName', 'text', required),
    field('预收款/收回欠款', 'fmRecoverDebt', 'radio', { fieldOptionalValue: debts }),
    field('收款金额', 'fmCollectionAmount', 'float', required),
    field('收款备注', 'fmCashRemark', 'text'),
  ]),
  ...block('商品', [
    field('客户姓名', 'fmGoodsCustomerName', 'text'),
    field('规格', 'fmSpecifications', 'text'),
    field('开向', 'fmOpenTo', 'radio', { fieldOptionalValue: options('内左', '内右', '外左', '外右') }),
    field('数量', 'fmAmount', 'float', required),
    field('配套拉手', 'fmMatchingHandle', 'text'),
    field('单价', 'fmUnitPrice', 'float', required),
    field('商品备注', 'fmGoodsRemark', 'text'),
  ]),
];

const payment = (index: number) => ({
  fmPayer: customers[index % 4],
  fmPayDate: dayOf(index),
  fmCollectionAccount: accounts[2 + (index % 2)],
  fmCollectionAmount: 3200 + index * 450,
  fmCustomerName: customers[index % 4],
  fmRecoverDebt: debts[index % 2],
  fmBusinessHandler: '周敏',
  fmReceiveBody: '柘岭门业',
  fmCashRemark: index % 3 ? '门款' : null,
});

const sale = (index: number) => ({
  fmPayer: customers[index % 4],
  fmCollectionAccount: accounts[2],
  fmCashCustomerName: customers[index % 4],
  fmRecoverDebt: debts[0],
  fmCollectionAmount: 2680 + index * 120,
  fmCashRemark: '当日收款',
  fmGoodsCustomerName: customers[index % 4],
  fmSpecifications: '960×2050',
  fmOpenTo: { id: '1', text: '内左' },
  fmAmount: 1 + (index % 3),
  fmMatchingHandle: index % 2 ? null : '古铜拉手',
  fmUnitPrice: 1340 + index * 60,
  fmGoodsRemark: null,
});

interface Kind {
  templateId: number;
  code: string;
  name: string;
  count: number;
  fields(lookups: string): WorkflowTemplateField[];
  formOf(world: World, index: number): Filled;
}

/** The calls for records that go on as soon as they are sent. */
export const wrongTransfer: WrongBody = (call, { currentNode, nextNode, applicationFrom }) => {
  if (call === 'check') return applicationFrom && 'a needless applicationFrom';
  if (call === 'start' && !nextNode) return 'no nextNode';
  return /start|Form/.test(call) && 'ccUserList' in currentNode && 'people who get a copy';
};

const transferOf = ({ templateId, code, name, count, fields, formOf }: Kind): Process => ({
  templateId,
  code,
  listPath: `${path}/pageListApp`,
  design(base, world) {
    const [start, ...checks] = straightWay(world, templateId, [
      { nodeName: '部门审核', nodeType: 1 },
      {
        nodeName: '财务审核',
        subformFields: block('入账信息', [
          field('发票', 'nfInvoiceUploadFile', 'file', { fieldLabel: 'nf_invoice_upload_file' }),
        ]),
      },
    ]);
    const steps = [{ ...start!, ccUserList: inDepartment(world, '财务部') }, ...checks];
    const transType = { id: templateId, text: name };
    return {
      fields: [kindField(templateId, name), ...fields(`${base}/${path}`)],
      steps,
      samples: samplesAlong(world, steps, {
        count,
        formOf: (_: WorkflowUser, index) => ({ transType, ...formOf(world, index) }),
      }),
    };
  },
  wrong: wrongTransfer,
  answers: (world) => ({
    [`${path}/comm/stateList`]: () => states,
    [`${path}/projects`]: ({ value }: Call) =>
      [...projects, ...underConstruction(world)].filter(({ text, projectName }) =>
        `${text}${projectName}`.includes(value('searchKey')),
      ),
  }),
});

const pictures = transferOf({
  templateId: 16,
  code: 'TP',
  name: '图片',
  count: 8,
  fields: () =>
    block('文件', [
      field('文件', 'uploadFile', 'file', { fieldMaxLen: 9, ...required }),
      field('备注', 'picRemark', 'longText'),
    ]),
  formOf(world, index) {
    const names = (['door', 'report', 'prices'] as const).slice(0, 1 + (index % 3));
    return {
      uploadFile: names.map((name) => {
        const { originalFilename, fileId, fileSize } = filesOf(world).sample(name);
        return { originalFilename, fileId, fileSize };
      }),
      picRemark: index % 2 ? '当日收款凭证' : '',
    };
  },
});

const cash = transferOf({
  templateId: 17,
  code: 'XJ',
  name: '现金',
  count: 44,
  fields: (lookups) => [
    field('收款明细', 'cashDetail', 'listBox', {
      dataBlock: '收款明细',
      fieldOptionalValue: payments(lookups),
    }),
  ],
  formOf: (_, index) => ({
    cashDetail: listBox(payments(''), index % 4 ? [payment(index)] : [payment(index), payment(index + 1)]),
  }),
});

const cashAndGoods = transferOf({
  templateId: 19,
  code: 'XS',
  name: '现金商品',
  count: 7,
  fields: () => [
    field('现金商品', 'cashGoodsDetail', 'listBox', {
      dataBlock: '现金商品',
      fieldOptionalValue: goodsAndCash,
    }),
  ],
  formOf: (_, index) => ({ cashGoodsDetail: listBox(goodsAndCash, [sale(index)]) }),
});

/** The daily records that go to the finance department. */
export const transfers = [pictures, cash, cashAndGoods];
