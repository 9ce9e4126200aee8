import type { Call } from '../call.ts';
import type { Person } from '../people.ts';

interface Node {
  name: string;
  children?: Node[];
}

const tree = (levels: Record<string, Record<string, string[]>>): Node[] =>
  Object.entries(levels).map(([name, below]) => ({
    name,
    children: Object.entries(below).map(([part, names]) => ({
      name: part,
      children: names.map((fault) => ({ name: fault })),
    })),
  }));

/** Each list holds the children of its nodes under a name of its own. */
const written = (nodes: Node[], childKey: string): object[] =>
  nodes.map(({ name, children }) => ({ name, ...(children && { [childKey]: written(children, childKey) }) }));

const doorFaults = tree({
  外观问题: {
    门扇: ['划伤', '凹陷', '色差', '起皮'],
    门框: ['划伤', '变形', '锈蚀'],
    包装: ['破损', '受潮'],
  },
  功能问题: {
    锁具: ['锁舌卡滞', '钥匙打不开', '把手松动'],
    铰链: ['异响', '下垂'],
    密封条: ['脱落', '漏风'],
  },
  规格问题: { 门扇: ['尺寸不符', '开向不符'], 门框: ['尺寸不符', '孔位偏差'] },
});
const partFaults = tree({
  功能问题: {
    电子锁: ['指纹不识别', '电池耗电快', '面板无反应'],
    闭门器: ['漏油', '关门过快'],
    拉手: ['松动'],
  },
  外观问题: { 电子锁: ['面板划伤'], 拉手: ['掉漆', '划伤'] },
});

const faultsFor = (call: Call) => (call.value('applyType') === '2' ? partFaults : doorFaults);

const keyProducts = tree({
  电子锁: { 指纹锁: ['Z3', 'Z5'], 人脸锁: ['F1'] },
  特级防火门: { 单开: ['A1.5'], 对开: ['A1.5', 'A2.0'] },
});

export const customers = [
  ...['余杭临平店', '滨江云邸项目部', '义乌福田店', '永康总部基地店', '武义县熟溪店', '金华江南店'],
  ...['东阳横店项目部', '兰溪城东店', '浦江仙华店', '磐安新城店', '衢州柯城店', '丽水莲都店'],
].map((customerName, index) => ({ customerId: 3001 + index, customerName }));

const user = (jobnum: string, username: string) => ({ jobnum, username });
export const reviewers = [user('1021', '孙丽'), user('1034', '何志远'), user('1040', '胡海涛')];
const colleagues = ['王建国', '李丽华', '张志强', '刘晓燕', '陈伟', '杨秀英', '黄海涛', '赵丽华', '吴志强'];
export const copyUsers = [...reviewers, ...colleagues.map((name, index) => user(String(1101 + index), name))];

/** 1 declares cases, 3 reviews and handles them. A dealer belongs to no sales office, whatever he may do there. */
export const roleOf = (person?: Person) => (person?.uid === 'u4' ? 3 : 1);
export const isHandler = (person?: Person) => roleOf(person) === 3;

/** What the forms offer. */
export const options = {
  customer: () => customers,
  qualityClass: (call: Call) => written(faultsFor(call), 'subitem'),
  classInfoDropDownOut: (call: Call) => written(faultsFor(call), 'subItem'),
  getRoleUsers: ({ value }: Call) => (value('roleid') === '3' ? reviewers : copyUsers),
  chuliWay: () => ['基地派人维修', '销售自行处理', '更换产品', '退货'],
  businessType: () => ['集采工程', '招商工程', '渠道零售', '渠道直发', '工程配套产品'],
  productType: () => ['钢质门', '木质门', '防火门', '重点产品'],
  keyProductType: () => written(keyProducts, 'subItem'),
  handlerDropDownOut: () => reviewers.map(({ jobnum, username }) => ({ jobnum, userName: username })),
  salesFinanceUsers: () => [{ checkUser: '孙丽' }, { checkUser: '周海燕' }],
};
