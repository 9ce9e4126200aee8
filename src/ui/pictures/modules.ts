/*
 * Assigns a colour and a glyph to each module code of the home menus, as data without any drawing.
 * A code leads to a pair, and the first part of the pair is a key of `tones`: `cpdq` gives `blue`
 * and `menkuang`, and `blue` gives `#58A0FF`.
 */
import type { GlyphName } from '../icons/glyphs';

/**
 * The pairs name a tone and not a colour value, so a change here recolours all the modules that
 * use it. `blue` has the same value as the `blue` of `drawing.ts` but is written out separately.
 */
export const tones = {
  blue: '#58A0FF',
  teal: '#2BC0B4',
  orange: '#FFA74A',
  violet: '#8F8BFA',
  rose: '#FF7F92',
};

/**
 * Both parts are checked by the compiler, so a misspelt tone or glyph fails there. The module
 * codes are plain strings and are not checked: a code that is not in the table gives undefined at
 * run time.
 */
type Look = [tone: keyof typeof tones, glyph: GlyphName];

/** The icons of the home menus, by the code of the module. */
export const modules: Record<string, Look> = {
  // Products, prices, news
  cpdq: ['blue', 'menkuang'],
  productIndex: ['blue', 'chanpinzuhetuce'],
  gpzdj: ['orange', 'weihujiage'],
  gpzdj_new: ['orange', 'weihujiage'],
  azgpj: ['orange', 'az'],
  yfzdj: ['orange', 'wodefahuodan'],
  fireQualify: ['teal', 'zhengyan'],
  zx: ['teal', 'detail'],
  newsDetail: ['teal', 'detail'],
  qvzknotic: ['rose', 'xitongtongzhi'],
  salesNotice: ['rose', 'gongsigonggao'],
  huodong: ['rose', 'new'],
  lt: ['rose', 'jh1'],
  microLeaflet: ['violet', 'share'],
  promotionQRCode: ['violet', 'scan'],
  zsdt: ['violet', 'office'],

  // Orders, shipping, stock
  ddfw: ['blue', 'dingdanguanli'],
  specialApply: ['blue', 'bianji1'],
  skfhjh: ['teal', 'huowufahuo'],
  deliveryInfo: ['teal', 'wodefahuodan'],
  kuaidi: ['teal', 'zhizuopeijianfahuodan'],
  kcgl: ['teal', 'kufangguanli'],
  storeMngIndex: ['teal', 'kufangguanli'],
  zxkfkf: ['teal', 'box'],
  kcbb: ['violet', 'kucunbaobiao'],
  jycpjb: ['orange', 'jingpai'],
  kljysf: ['orange', 'feiyongmingxi'],
  psczjy: ['orange', 'shenqinggenzong'],
  afterSale: ['rose', 'kefu1'],

  // Projects
  progdoor: ['blue', 'building'],
  project_bid: ['blue', 'yonghuxieyi'],
  projectReport: ['violet', 'jilu'],
  cooperateCompany: ['violet', 'office'],
  engBackendData: ['violet', 'guanli'],

  // Customers, money, applications
  customer: ['blue', 'kehu1'],
  visit: ['teal', 'address'],
  risk: ['rose', 'warning-circle'],
  pyw: ['violet', 'xiaoshoutongji'],
  fundMngIndex: ['orange', 'zijinguanli'],
  xjrjz: ['orange', 'jine'],
  hsyw: ['violet', 'hanshuiyewushenqing'],
  taxArchives: ['violet', 'folder'],
  loadSample: ['blue', 'huase'],
  transFile: ['blue', 'shangchengxianxing'],
  receiptWorkflow: ['teal', 'huidan'],
  salesSubsidies: ['orange', 'qingkuantixing'],
  declare: ['rose', 'gongxianghezibiaoti'],
  nonPurchase: ['teal', 'gouwuche1'],

  // The app itself
  searchAll: ['blue', 'search'],
  sort_menu: ['blue', 'paixu'],
  fkjy: ['teal', 'fankuiyijian1'],
  companyOa: ['blue', 'geren'],
};
