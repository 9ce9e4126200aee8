/*
 * Serves the fixed lists that the contract forms choose from; nothing here is kept in the world.
 * Two endpoints look up companies and signers by department id, and another looks up a dictionary
 * by its type. An unknown key gives an empty list, not a refusal.
 */
import { sale } from './sale.ts';
import { contractTypes } from './types.ts';

/**
 * These ids are the keys of bodies, so a new department needs an entry there too.
 */
const departments = [
  { id: 1, itemName: '华东销售部' },
  { id: 2, itemName: '华南销售部' },
];

/** Each department signs with companies of its own, and with other people. */
const bodies: Record<string, { itemName: string; signer: string }[]> = {
  1: [
    { itemName: '浙江柘岭门业有限公司', signer: '张建国' },
    { itemName: '柘岭智能家居有限公司', signer: '李文华' },
  ],
  2: [
    { itemName: '广东柘岭门业有限公司', signer: '黄志强' },
    { itemName: '柘岭建材（深圳）有限公司', signer: '林晓东' },
  ],
};

const places = [
  ['浙江柘岭门业有限公司', '浙江省永康市'],
  ['柘岭智能家居有限公司', '浙江省永康市'],
  ['柘岭工程安装有限公司', '浙江省杭州市'],
].map(([ourMainBody, signingLocation]) => ({ ourMainBody, signingLocation }));

const node = (name: string, children: object[] = []) => ({ name, children });
/**
 * The arrow is needed: with map(node) the index would arrive as the children.
 */
const leaves = (...names: string[]) => names.map((name) => node(name));

/** Below a second level without children the product is typed. */
const categories = [
  node('进户门', [
    node('钢质门', leaves('钢质进户门', '甲级防盗门', '乙级防盗门')),
    node('装甲门', leaves('钢木装甲门', '铸铝装甲门')),
    node('定制门'),
  ]),
  node('防火门', [node('钢质防火门', leaves('甲级防火门', '乙级防火门', '丙级防火门')), node('木质防火门')]),
];

/**
 * The quotes are plain on purpose of the text: the ${...} marks stay in it as placeholders, and
 * backticks would try to evaluate them here.
 */
const clauses = [
  '甲、乙双方完全同意对主合同基础清单上增加以上清单，并一致同意按照增加后的总价： ${mainAmount} +  ${bcAmount}  =  ${totalAmount}  （元）（主合同价款+补充协议价款=总价）执行。',
  '甲、乙双方完全同意对主合同基础清单进行调整，并一致同意按照调整后的清单总价    ${totalAmount}  （元）执行。',
];

/**
 * Ids count from 1 in each list, so they are unique only within one dictionary.
 */
const entries = (...values: string[]) =>
  values.map((value, index) => ({ id: index + 1, dictName: value, dictValue: value }));

const dictionaries: Record<string, object[]> = {
  DELIVERY_METHOD: entries('需方自提', '汽运（费用由需方承担）', '汽运（费用由供方承担）'),
  DELIVERY_LOCATION: entries('供方仓库', '项目地址', '物流货运部'),
  TRANSPORT_MODE: entries(
    '需方自提',
    '汽运（运费由需方承担）',
    '汽运（合同单价含运费）',
    '物流（运费由需方承担）',
  ),
  BC_CONTENT: clauses.map((dictValue, index) => ({ id: index + 6, dictValue })),
};

const processes = [
  node('表面工艺', leaves('木纹转印', '喷塑', '烤漆', '覆膜')),
  node('门扇填充', leaves('蜂窝纸', '岩棉', '珍珠岩')),
  node('包装方式', leaves('纸箱', '木架')),
];

/** What the forms choose from. */
export const options = sale(() => ({
  salesDept: () => departments,
  contractType: () => contractTypes,
  user: ({ person }) => ({
    jobNum: `TM${person?.phone.slice(-4)}`,
    userName: person?.name,
    phone: person?.phone,
  }),
  authorizerList: () => Object.values(bodies).flatMap((all) => all.map(({ signer }) => signer)),
  getMainBody: ({ value }) => (bodies[value('deptid')] ?? []).map(({ itemName }) => ({ itemName })),
  // Here itemName is the signer and the company moves to category, whereas getMainBody has the
  // company in itemName.
  getLegalPerson: ({ value }) =>
    (bodies[value('deptid')] ?? []).map(({ itemName, signer }) => ({ itemName: signer, category: itemName })),
  ourBody: () => places,
  productNameInfo: () => categories,
  processInfo: () => processes,
  businessDict: ({ value }) => ({ list: dictionaries[value('dictType')] ?? [] }),
}));
