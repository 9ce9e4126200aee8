import { isIOS } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { goPageByLogin, type RouteTarget } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import { reportTick } from '@/base/pageView';
import type { MenuItem } from '@/base/records';
import { settings } from '@/base/settings';
import { readHome } from '@/base/tools/homeModules';
import { isNewYear } from '@/base/theme';
import { openInBrowser } from '@/kit/openInBrowser';
import { homeTab } from './labels';

/** A module that the user wants to open. */
export interface Tap {
  /** The address that came with the tap. */
  address: string;
  module: MenuItem;
  /** What the place of the tap adds for the opened screen. */
  extra: object;
}

type Opening = (tap: Tap) => void;
type Param = (tap: Tap) => object;

export const openDirectly = ({ name, param }: RouteTarget) => nav.openModule(name, param);

const opening =
  (open: (route: RouteTarget) => void) =>
  (name: string, ...params: Param[]): Opening =>
  (tap) =>
    open({ name, param: Object.assign({}, ...params.map((param) => param(tap))) });

const direct = opening(openDirectly);
/** For logged-in users; others log in first. */
const guarded = opening(goPageByLogin);

const address: Param = (tap) => ({ url: tap.address });
const url: Param = ({ module }) => ({ url: module.url });
const urls: Param = ({ module }) => ({ urls: module.urls });
const title: Param = ({ module }) => ({ pageTitle: module.name });
const extra: Param = (tap) => tap.extra;

/** How a module opens that has no `page` in the menu route table. */
export const openings: Record<string, Opening> = {
  lt: direct('leitai', address, title, () => ({ apptype: homeTab })),
  azgpj: guarded('installPriceList', urls, title),
  fkjy: guarded('fankui', address, title),
  kuaidi: guarded('kuaidi', address, title),
  cpdq: direct('products', address, urls, title),
  huodong: direct('activitylist', address, title, () => ({ pagename: 'huodong' })),
  gpzdj: guarded('guidePriceList', address, title),
  gpzdj_new: guarded('guidePriceList', title, ({ module }) => ({ url: module.urls?.gczfjurl ?? '' })),
  zsdt: direct('InvestIndex', address, urls, title),
  kcgl: guarded(
    'invoicingMain',
    ({ module, address }) => ({ seltypeurl: address, models: module.models }),
    title,
    extra,
  ),
  pyw: guarded('businessIndex', address),
  sort_menu: guarded('OrderDisplayMenu', () => ({ pageLabel: homeTab, isNewYear })),
  yfzdj: guarded('ZdjCariage', urls),
  kcbb: guarded('kcreport', urls, url, title),
  ddfw: guarded('orderList', address),
  jycpjb: guarded('jiyaBidMain', address, urls, title),
  kljysf: guarded('JiyaFeeIndex', address, title),
  progdoor: guarded('projectList', urls, url, title),
  customer: guarded('customerList', urls, title),
  afterSale: guarded('AfterSaleMain', url, urls),
  zxkfkf: guarded('CenterStorageIndex', url, title),
  fundMngIndex: guarded('fundMngIndex', title, ({ module }) => ({ url: module.urls?.javaUrl })),
  storeMngIndex: guarded('storeMngIndex', url, title),
  psczjy: guarded('applicationList', urls, title),
  qvzknotic: guarded('notice', url, title),
  xjrjz: guarded('cashJournal', url, title),
  searchAll: direct('searchAll', address),
  projectReport: guarded('projectReport', url, title),
  productIndex: direct('productIndex', url, title),
  project_bid: guarded('projectYwIndex', urls),
  specialApply: guarded('specialApply', url, urls, title),
  visit: guarded('visit', urls),
  risk: guarded('risk', urls),

  zx({ address, module }) {
    reportTick({ ...module, name: module.name || '资讯' });
    openNews(module, address, module.urls?.gettype);
  },

  /** The list lies under the detail, so that the way back leads there. */
  async newsDetail({ address, module }) {
    const { information } = (await readHome(homeTab)) ?? {};
    if (information?.more_information) {
      reportTick({ name: '资讯' });
      openNews(module, information.more_information, information.new_zixun_gettype);
    }
    nav.push('newsDetail', { url: address });
  },

  companyOa: () =>
    PluginList.openApp('oa', (code) => {
      if (code === -1 && !isIOS) openInBrowser(settings.oaDownloadUrl);
    }),
};

const openNews = ({ name }: MenuItem, listUrl: string, typeUrl = '') =>
  nav.push('newsList', { urls: { listUrl, typeUrl }, pageTitle: name });
