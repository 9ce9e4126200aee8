import type { Person } from './people.ts';

type Addresses = Record<string, string>;

interface DemoModule {
  name: string;
  /** The id of its tag. */
  tag: number;
  /** Who has it; without this everybody, guests as well. */
  for?: 'users' | Person['role'];
  /** Addresses that begin with a slash lie on this backend. */
  url?: string;
  urls?: Addresses;
  workflow?: { templateId: number[] };
  /** A page of the web; `login` covers the whole screen. Its icon lies in `pictures/icon`. */
  page?: 'open' | 'login';
  search_word?: string[];
}

export const tags = [
  { id: 1, name: '订货' },
  { id: 2, name: '库房物流' },
  { id: 3, name: '客户售后' },
  { id: 4, name: '资金费用' },
  { id: 5, name: '工程项目' },
  { id: 6, name: '资料' },
];

const workflow = { main: '/workflow' };

/** The modules of the home in the server's order, by code. Whoever builds one enters its addresses here. */
const modules: Record<string, DemoModule> = {
  ddfw: {
    name: '订单管理',
    tag: 1,
    for: 'users',
    url: '/order/token',
    search_word: ['下单', '订货', '购物车'],
  },
  cpdq: { name: '产品大全', tag: 1, search_word: ['防盗门', '木门'] },
  gpzdj_new: { name: '厂直指导价', tag: 1, for: 'users', search_word: ['价格'] },
  kcgl: {
    name: '仓储管理',
    tag: 2,
    for: 'users',
    workflow: { templateId: [48] },
    search_word: ['扫码', '盘点'],
  },
  skfhjh: { name: '发货管理', tag: 2, for: 'users', search_word: ['装车', '物流'] },
  qvzknotic: { name: '通知公告', tag: 6, for: 'users' },
  salesNotice: {
    name: '销售必看',
    tag: 6,
    for: 'users',
    urls: { noticeList: '/platform/vkq.php/api/Home/notices' },
  },
  fundMngIndex: { name: '资金管理', tag: 4, for: 'users', search_word: ['付款', '余额'] },
  customer: { name: '客户档案', tag: 3, for: 'users' },
  afterSale: { name: '质量售后', tag: 3, for: 'users', search_word: ['投诉', '维修'] },
  salesSubsidies: { name: '销售补贴', tag: 4, for: 'users', urls: workflow },
  microLeaflet: { name: '微传单', tag: 3, for: 'users' },
  promotionQRCode: { name: '推广二维码', tag: 3, for: 'users', search_word: ['名片', '海报'] },
  kuaidi: { name: '物流查询', tag: 2, url: '/platform/logistics' },
  productIndex: { name: '产品中心', tag: 6 },
  zsdt: { name: '招商大厅', tag: 6 },

  stores: { name: '门店地图', tag: 3, page: 'open', url: '/h5/home/stores' },
  genuine: { name: '防伪查询', tag: 6, page: 'open', url: '/h5/home/genuine' },
  bridge: { name: '网页功能', tag: 6, page: 'open', url: '/h5/bridge' },
  zx: { name: '资讯', tag: 6 },
  huodong: { name: '活动中心', tag: 6 },
  statement: { name: '电子对账单', tag: 4, for: 'users', page: 'login', url: '/h5/home/statement' },
  azgpj: { name: '安装价格', tag: 1, for: 'users' },
  yfzdj: { name: '运费指导价', tag: 1, for: 'users' },
  jycpjb: { name: '产品竞标', tag: 2, for: 'users' },
  storeMngIndex: { name: '仓位管理', tag: 2, for: 'dealer' },
  loadSample: { name: '无忧上样', tag: 3, for: 'users', urls: workflow },
  fkjy: { name: '反馈建议', tag: 3 },

  progdoor: { name: '工程门', tag: 5, for: 'staff' },
  project_bid: { name: '项目合作', tag: 5, for: 'staff' },
  projectReport: { name: '项目报备', tag: 5, for: 'staff' },
  engBackendData: { name: '工程后台资料', tag: 5, for: 'staff' },
  cooperateCompany: { name: '合作公司', tag: 4, for: 'staff', workflow: { templateId: [50, 51] } },
  transFile: { name: '文件传输', tag: 4, for: 'staff', urls: workflow },
  declare: { name: '报关申请', tag: 4, for: 'staff', urls: workflow },
  nonPurchase: { name: '非集采居间业务备案', tag: 5, for: 'staff', urls: workflow },
  hsyw: { name: '含税业务', tag: 4, for: 'staff', urls: workflow },
  xjrjz: { name: '现金日记账', tag: 4, for: 'staff' },
  visit: { name: '拜访记录', tag: 3, for: 'staff' },
  risk: { name: '风险检索', tag: 3, for: 'staff' },
  zxkfkf: { name: '中心库房', tag: 2, for: 'staff' },
  psczjy: { name: '积压处理', tag: 2, for: 'staff' },
  kljysf: { name: '积压收费', tag: 2, for: 'staff' },
  specialApply: {
    name: '特殊启动',
    tag: 1,
    for: 'staff',
    urls: { getJwtToken: '/order/token', getRoute: '/order/routes' },
  },
  kcbb: { name: '库存报表', tag: 2, for: 'staff' },
  companyOa: { name: '公司OA', tag: 6, for: 'staff' },
  sort_menu: { name: '模块排序', tag: 6, for: 'users' },
};

const isFor = (module: DemoModule, person?: Person) =>
  !module.for || (person !== undefined && (module.for === 'users' || module.for === person.role));

/** The home modules of a person, with whole addresses. */
export function modulesOf(person: Person | undefined, demo: string) {
  const whole = (address: string) => (address.startsWith('/') ? demo + address : address);
  return Object.entries(modules)
    .filter(([, module]) => isFor(module, person))
    .map(([label, { tag, page, for: _, url, urls = {}, ...module }]) => ({
      label,
      ...module,
      tags: [tag],
      url: url && whole(url),
      urls: Object.fromEntries(Object.entries(urls).map(([name, address]) => [name, whole(address)])),
      ...(page && {
        iswebview: 1,
        module_type: page === 'login' ? 1 : 0,
        pic: `${demo}/platform/drawing/icon/${label}.png`,
        pic_out: `${demo}/platform/drawing/icon/${label}.png`,
      }),
    }));
}
