/*
 * Defines two processes about how products are described: one asks for a new attribute value, the
 * other for a colour after a client's board. Both get their steps from `straightWay` and their
 * samples from `samplesAlong`. They share the lookups under `api/attribute`, which only the first
 * process answers, so the second depends on it being served too. The lookups and the sample rows
 * build their columns with the same `column` function, which keeps the keys of a row in line with
 * the columns a form is offered.
 */
import type { WorkflowTemplateField, WorkflowUser } from '../../../src/workflow/records.ts';
import type { Call } from '../../call.ts';
import { pageOf, refuse } from '../../service.ts';
import type { World } from '../../world.ts';
import { applicant, block, field, listBox, options, required } from '../fields.ts';
import type { Process } from '../Process.ts';
import { applicantOf } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

const bases = options('永康基地', '武义基地', '成都基地');
const productTypes = options('防盗门', '室内门', '防火门');
const natures = options('新增', '变更', '停用');
const surfaceModes = options('喷涂', '转印', '覆膜');
/** What products are described by. Each belongs to some types of products. */
const attributes = [
  ...['表面要求', '锁具', '门框', '合页'].map((text, index) => ({
    id: String(11 + index),
    text,
    types: '13',
  })),
  ...['表面要求', '饰面', '线条'].map((text, index) => ({ id: String(21 + index), text, types: '2' })),
];
/**
 * Keyed by the name of the attribute, not by its id, so 表面要求 has one list for all types of
 * products. `line` takes the first value of each name it meets, so a name used there needs an
 * entry that is not empty.
 */
const values: Record<string, string[]> = {
  表面要求: ['深压花', '细砂纹', '木纹转印'],
  锁具: ['霸王锁', '智能锁'],
  门框: ['标准框', '加厚框'],
  合页: ['明合页', '暗合页'],
  饰面: ['橡木', '胡桃木'],
  线条: ['平板', '凹槽'],
  底色: ['灰色', '咖啡色', '象牙白'],
};
const keys: Record<string, string> = { 表面要求: 'biaoMianYaoQiu', 底色: 'diSe' };

/**
 * The place in the list decides both the id and, for names without an entry in `keys`, the column.
 * 锁具 in place 1 becomes `attr1` with id '11', while 表面要求 in place 0 becomes `biaoMianYaoQiu` with
 * id '10'. The same names must therefore be mapped in the same order everywhere, or stored rows
 * stop matching their columns.
 */
const column = (name: string, index: number): WorkflowTemplateField =>
  field(name, keys[name] ?? `attr${index}`, 'select', { fieldId: String(10 + index), ...required });

/**
 * The box has no columns of its own in the description; the names and data that fill it come from
 * the lookups or from a sample.
 */
const constraintList = (title: string, key: string, lookups: string) =>
  field(title, key, 'listBox', { event: { onChange: `${lookups}/values` }, ...required });

const detailsAt = (lookups: string) => [
  field('生产基地', 'lbProductBase', 'select', required),
  field('产品类型', 'lbProductType', 'select', { event: { onChange: `${lookups}/columns` }, ...required }),
  field('属性名称', 'lbAttributeName', 'select', {
    fieldExternalValue: `${lookups}/names`,
    event: { onChange: `${lookups}/columns` },
    ...required,
  }),
  field('属性值', 'lbAttributeValue', 'text', required),
  field('申请性质', 'lbApplyNature', 'select', { fieldOptionalValue: natures, ...required }),
  constraintList('约束条件', 'lbLbConstraintList', lookups),
];

/**
 * Takes the lookups first, so that the inner function has the shape `samplesAlong` expects for
 * `formOf`.
 */
const applicationOf = (lookups: string) => (by: WorkflowUser, index: number) => {
  // One index picks both, so base and type move together: index 1 gives 武义基地 and 室内门.
  const [base, type] = [bases[index % 3]!, productTypes[index % 3]!];
  // `types` is a string of ids, so '13' covers types 1 and 3. This works as long as the id of a
  // type is a single character. For type 2 it leaves 表面要求, 饰面 and 线条, and the first of them has id
  // '21'.
  const names = attributes.filter(({ types }) => types.includes(type.id));
  const { id, text } = names[0]!;
  const columns = names.map((name, place) => column(name.text, place));
  return {
    wfApplyUser: applicantOf(by),
    wfContacts: by.phone,
    wfApplyReason: '客户样板房项目需要新的表面效果，现有属性无法下单。',
    wfBase: base,
    wfProductType: type,
    wfApplyDetail: listBox(detailsAt(lookups), [
      {
        lbProductBase: base,
        lbProductType: type,
        lbAttributeName: { id, text },
        lbAttributeValue: '深压花',
        lbApplyNature: natures[0],
        lbLbConstraintList: listBox(columns, [line(columns)]),
      },
    ]),
  };
};

/** A new value of an attribute, such as a lock or a surface. */
export const attributeApplication: Process = {
  templateId: 43,
  code: 'SX',
  design(base, world) {
    // The address is made here because the base is only known once the process is designed. Fields
    // and samples get the same one, so the columns stored in a sample equal those of the form.
    const lookups = `${base}/api/attribute`;
    const steps = straightWay(world, 43, [{ nodeName: '产品部审核' }]);
    return {
      fields: [
        ...block('申请信息', [
          applicant(base, 'wfApplyUser'),
          field('联系电话', 'wfContacts', 'text', required),
          field('申请事由', 'wfApplyReason', 'longText', required),
          field('生产基地', 'wfBase', 'select', { fieldOptionalValue: bases, ...required }),
          field('产品类型', 'wfProductType', 'select', { fieldOptionalValue: productTypes, ...required }),
        ]),
        field('申请明细', 'wfApplyDetail', 'listBox', {
          dataBlock: '申请明细',
          fieldOptionalValue: detailsAt(lookups),
        }),
      ],
      steps,
      samples: samplesAlong(world, steps, { count: 44, formOf: applicationOf(lookups) }),
    };
  },
  answers: () => ({
    'api/attribute/names': (call: Call) => {
      // Every string includes the empty string, so a missing product type would match all
      // attributes. The '-' occurs in no `types` and makes the list empty instead.
      const found = attributes.filter(
        ({ text, types }) =>
          text.includes(call.value('searchKey')) && types.includes(call.value('productType') || '-'),
      );
      return pageOf(found, call);
    },
    'api/attribute/columns': ({ value }: Call) => {
      // A surface mode is decisive and the product type is not looked at: the columns are then the
      // two of a code, the same as `codes` below.
      if (value('lbSurfaceMode')) return ['底色', '表面要求'].map(column);
      const type = value('productType');
      // Without this check an empty type would match every attribute and mix the columns of all
      // products.
      if (!type) return refuse('请选择产品类型');
      // The index is counted after the filter, just as in `applicationOf`, so 饰面 is `attr1` for
      // type 2 although it stands sixth in the whole list. An unknown type gives no columns.
      return attributes
        .filter(({ types }) => types.includes(type))
        .map(({ text }, index) => column(text, index));
    },
    'api/attribute/values': (call: Call) => {
      const { attributeName, searchKey = '' } = call.body.data;
      // An unknown attribute has an empty page, not an error. The value itself serves as its id,
      // as it does in `line`.
      const found = (values[attributeName] ?? []).filter((text) => text.includes(searchKey));
      return pageOf(
        found.map((text) => ({ id: text, text })),
        call,
      );
    },
  }),
};

const senders = ['杭州滨江置业', '义乌万达广场', '宁波江北新城'];

const boardOf = (by: WorkflowUser, index: number) => ({
  applyUser: applicantOf(by),
  wfApplyUserDept: by.dept,
  wfContacts: by.phone,
  wfApplyReason: '甲方指定颜色',
  wfBase: bases[index % 3],
  wfSourceCompany: senders[index % 3],
  wfExpressDelivery: `顺丰 SF10${20260 + index}`,
});

const codes = ['底色', '表面要求'].map(column);
const surfaces = ['表面要求', '锁具', '门框', '合页'].map(column);

/**
 * Makes one row with the first value for each column. `recommended` calls it while the module
 * loads, so it must stay above that constant, as must `codes` and `surfaces`. `applicationOf` may
 * name it earlier because it runs only later, when samples are made.
 */
const line = (columns: WorkflowTemplateField[]) =>
  Object.fromEntries(
    columns.map(({ fieldName = '', showColumn }) => {
      const [value] = values[fieldName]!;
      return [showColumn, { id: value, text: value }];
    }),
  );

/** The code that somebody has recommended for a board. */
const recommended = listBox(
  [],
  [
    {
      lbProductBase: bases[0],
      lbProductType: productTypes[0],
      lbSurfaceMode: surfaceModes[0],
      lbAttributeValue: '灰色细砂纹',
      lbLbCodeConf: listBox(codes, [line(codes)]),
      lbLbConstraintList: listBox(surfaces, [line(surfaces)]),
    },
  ],
);

function boardSteps(world: World, lookups: string) {
  // One description serves all four steps under the same column, so what one step stores can be
  // shown by the next. That is why the column ends in 4406 even where another step uses it.
  const surfaceCodes = field('表面代码配置', 'nfSurfaceCodeConf4406', 'listBox', {
    dataBlock: '表面代码配置',
    fieldOptionalValue: [
      field('生产基地', 'lbProductBase', 'select', required),
      field('产品类型', 'lbProductType', 'select', {
        fieldOptionalValue: productTypes,
        event: { onChange: `${lookups}/columns` },
        ...required,
      }),
      field('表面方式', 'lbSurfaceMode', 'select', {
        fieldOptionalValue: surfaceModes,
        event: { onChange: `${lookups}/columns` },
        ...required,
      }),
      field('属性值', 'lbAttributeValue', 'text'),
      constraintList('代码配置', 'lbLbCodeConf', lookups),
      constraintList('约束条件', 'lbLbConstraintList', lookups),
    ],
  });
  const answer = (title: string, key: string) => field(title, key, 'select', { dataBlock: '表面代码配置' });
  // The ids written out here are also the targets of the `back` lists: 4403 can go back to 4407,
  // and both 4406 and 4407 to 4403. Changing an id means changing these lists and `subformAt` with
  // it.
  return straightWay(world, 44, [
    { nodeName: '推荐代码', subformFields: [surfaceCodes] },
    {
      nodeId: 4403,
      nodeName: '推荐代码确认',
      back: [4407],
      refusalLeadsOn: true,
      refuseRemarkRequire: 0,
      subformFields: [answer('推荐代码是否符合要求', 'nfCheckSurfaceCode4403'), surfaceCodes],
    },
    {
      nodeId: 4406,
      nodeName: '色板确认',
      back: [4403],
      subformFields: [answer('色板确认', 'nfColorPaletteConfirm4406'), surfaceCodes],
    },
    { nodeId: 4407, nodeName: '表面要求确认', back: [4403], subformFields: [surfaceCodes] },
  ]);
}

/** A colour that a client asks for by a board of his own. */
export const colourBoard: Process = {
  templateId: 44,
  code: 'SB',
  design(base, world) {
    const steps = boardSteps(world, `${base}/api/attribute`);
    return {
      fields: block('申请信息', [
        applicant(base),
        field('申请部门', 'wfApplyUserDept', 'text', required),
        field('联系电话', 'wfContacts', 'text', required),
        field('申请事由', 'wfApplyReason', 'text', required),
        field('生产基地', 'wfBase', 'select', { fieldOptionalValue: bases, ...required }),
        field('色板来源公司', 'wfSourceCompany', 'text', required),
        field('快递信息', 'wfExpressDelivery', 'text'),
      ]),
      steps,
      samples: samplesAlong(world, steps, {
        count: 18,
        formOf: boardOf,
        // Only node 4402 has something filled in. The key must equal the column of `surfaceCodes`,
        // or the recommended code would belong to no field.
        subformAt: (nodeId) => (nodeId === 4402 ? { nfSurfaceCodeConf4406: recommended } : undefined),
      }),
    };
  },
};
