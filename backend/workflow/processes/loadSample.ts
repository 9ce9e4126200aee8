/*
 * Describes the request for samples in a customer's shop, with its lookups and a check on what the
 * page sends. The person in wfStandardUser links the parts: reviewerOf puts a whole user into the
 * form, and sendsOn hands that user to node 1002 as its checker. The samples are led along the
 * steps of stepsAt, with formOf filling the form and subformAt the values of node 1003.
 */
import type { Choice, WorkflowUser } from '../../../src/workflow/records.ts';
import { dayBefore } from '../../clock.ts';
import { on, pageOf } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { block, field, options, required } from '../fields.ts';
import type { Process } from '../Process.ts';
import { demoUsers, staffOf } from '../staff.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';

/**
 * No comes first here, so index 0 is 否 and index 1 is 是.
 */
const yesNo = options('否', '是');
const categories = options('钢质防盗门', '铸铝别墅门', '钢木室内门', '智能门锁');

/**
 * A child gets the id of its parent with its own place behind it: 工程二部 becomes d22. 外贸部 has an
 * empty list, so children can be read without a test.
 */
const departments = [
  { id: 'd1', name: '销售中心', children: ['华东销售部', '华南销售部', '西南销售部'] },
  { id: 'd2', name: '工程中心', children: ['工程一部', '工程二部'] },
  { id: 'd3', name: '外贸部', children: [] },
].map(({ children, ...one }) => ({
  ...one,
  children: children.map((name, index) => ({ id: `${one.id}${index + 1}`, name })),
}));

/**
 * nfBarcode and nfInvoiceUploadFile stand here, in the subform of stepsAt and in the values of
 * subformAt. The names have to stay the same in all three.
 */
const fieldsAt = (lookups: string) => [
  ...block('申请信息', [
    field('是否代写', 'isForOther', 'radio', { fieldOptionalValue: yesNo, textTips: '替他人填写' }),
    field('业务经办人', 'wfBusinessOperator', 'select', {
      fieldExternalValue: `${lookups}/operators`,
      ...required,
    }),
    field('经营部名称', 'wfBusinessDept', 'text', {
      fieldExternalValue: `${lookups}/departments`,
      ...required,
    }),
    field('二级部门名称', 'wfDeptSecond', 'text'),
    // Its options are the people who can check it first.
    field('标准审核人', 'wfStandardUser', 'select', { fieldLabel: 'sale_standard_users', ...required }),
  ]),
  ...block('上样信息', [
    field('客户姓名', 'wfCustomer', 'text', { fieldMaxLen: 50, ...required }),
    field('签约花色', 'wfSigningColour', 'text', { fieldMaxLen: 100, ...required }),
    field('产品类别', 'wfProductCategory', 'select', { fieldOptionalValue: categories, ...required }),
    field('巡店', 'wfPatrolShop', 'radio', { fieldOptionalValue: yesNo, ...required }),
    field('协议签订日期', 'wfSigningDate', 'date', required),
  ]),
  ...block('照片', [
    field('协议照片', 'wfAgreementImages', 'file', { fieldMaxLen: 9 }),
    field('上样照片', 'wfSampleImages', 'file', { fieldMaxLen: 9, ...required }),
    field('巡店照片', 'wfShopImages', 'file', { fieldMaxLen: 9 }),
  ]),
  ...block('标准审核', [
    field('样品条码', 'nfBarcode', 'text', { showOrHide: 3 }),
    field('附件', 'nfInvoiceUploadFile', 'file', { showOrHide: 3 }),
  ]),
];

const stepsAt = (lookups: string, world: World) => {
  const checkUserExternalUrl = `${lookups}/checkUsers`;
  // Both lists of checkers are empty because the people come from the address. Other places name
  // these nodes by number, 1002 in sendsOn and 1003 in subformAt, so check them when a step is
  // added or moved.
  return straightWay(world, 10, [
    { nodeName: '标准审核', checkUserList: [], checkUserExternalUrl },
    {
      nodeName: '上样确认',
      checkUserList: [],
      checkUserExternalUrl,
      back: [1001, 1002],
      subformFields: block('样品信息', [
        field('样品条码', 'nfBarcode', 'text', required),
        field('附件', 'nfInvoiceUploadFile', 'file'),
      ]),
    },
  ]);
};

const shops = ['杭州余杭旗舰店', '义乌门业中心', '丽水莲都店', '宁波鄞州店'];
const colours = ['胡桃木纹 经典系列', '香槟金 别墅系列', '古铜 四季如意', '珍珠白 室内系列'];

/**
 * Door and site take turns, door first. A count of 0 gives an empty list.
 */
const files = (world: World, count: number) =>
  Array.from({ length: count }, (_, index) => {
    const { originalFilename, fileId, fileSize } = filesOf(world).sample(index % 2 ? 'site' : 'door');
    return { originalFilename, fileId, fileSize };
  });

/**
 * operatorOf is a const declared further down, which works because the inner function runs only
 * after the module has loaded. Shop visits and their pictures go together: at index 0, 3 and 6
 * wfPatrolShop is 是 with seven pictures, at 1 and 2 it is 否 with none. The required wfSampleImages
 * get one to five.
 */
const formOf = (world: World) => (by: WorkflowUser, index: number) => ({
  wfStandardUser: reviewerOf(world, by),
  isForOther: yesNo[index % 5 === 2 ? 1 : 0],
  wfBusinessOperator: operatorOf(by),
  wfBusinessDept: '华东销售部',
  wfDeptSecond: '销售中心',
  wfCustomer: shops[index % 4],
  wfSigningColour: colours[index % 4],
  wfProductCategory: categories[index % 4],
  wfPatrolShop: yesNo[index % 3 ? 0 : 1],
  wfSigningDate: dayBefore(1 + (index % 28)),
  wfAgreementImages: files(world, index % 3),
  wfSampleImages: files(world, 1 + (index % 5)),
  wfShopImages: files(world, index % 3 ? 0 : 7),
});

/**
 * Compares ids, so a copy of zhou is recognised too. The whole user is kept beside text because
 * sendsOn passes it on as a checker.
 */
function reviewerOf(world: World, by: WorkflowUser) {
  const { zhou, sun } = demoUsers(world);
  const reviewer = by.userId === zhou.userId ? sun : zhou;
  return { ...reviewer, text: reviewer.username };
}

/** The department stands beside him already. */
const operatorOf = ({ userId, username }: WorkflowUser) => ({ id: userId, text: username.split('(')[0]! });

/** Samples for the shop of a customer. */
export const loadSample: Process = {
  templateId: 10,
  code: 'SY',
  listPath: 'api/sample/pageListApp',
  design(base, world) {
    const lookups = `${base}/api/sample`;
    const steps = stepsAt(lookups, world);
    const samples = samplesAlong(world, steps, {
      count: 42,
      sentOn: true,
      formOf: formOf(world),
      subformAt: (nodeId) =>
        nodeId === 1003 ? { nfBarcode: '6901234500017', nfInvoiceUploadFile: files(world, 1) } : undefined,
    });
    return { fields: fieldsAt(lookups), steps, samples };
  },
  // Expects a whole user in the form, as reviewerOf builds it. The cast checks nothing, so a bare
  // id and text would go through as an incomplete checker.
  sendsOn: ({ wfStandardUser }) => ({
    nodeId: 1002,
    checkUserList: [wfStandardUser as WorkflowUser & Choice],
  }),
  // Gives the first complaint as a text, or false when there is none.
  wrong(call, { templateId, currentNode, applicationFrom }) {
    if (applicationFrom) return 'a needless applicationFrom';
    // A call that ends in Form has to bring templateId as the text '10', any other call as the
    // number 10. The former may not even have the key ccUserList, so an empty list is refused as
    // well.
    const isSaved = call.endsWith('Form');
    if (isSaved && 'ccUserList' in currentNode) return 'people who get a copy';
    return typeof templateId !== (isSaved ? 'string' : 'number') && `templateId as a ${typeof templateId}`;
  },
  // Operators are filtered after mapping, so the search sees the name before the bracket and not
  // the whole username. Departments answer to POST alone; other methods get null.
  answers: (world) => ({
    'api/sample/checkUsers': () => staffOf(world).slice(0, 12),
    'api/sample/operators': on({ token: { header: 'workflow-token' } }, (call) =>
      pageOf(
        staffOf(world)
          .map(operatorOf)
          .filter(({ text }) => text.includes(call.value('searchKey'))),
        call,
        20,
      ),
    ),
    'api/sample/departments': ({ method }) => (method === 'POST' ? departments : null),
  }),
};
