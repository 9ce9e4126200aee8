import type { HomeModule } from '../service.ts';

const workflow = { main: '/workflow' };

/** The modules of the home itself, and those that have no folder of their own yet. */
export const homeModules: Record<string, HomeModule> = {
  promotionQRCode: { name: '推广二维码', tag: '客户售后', for: 'users', search_word: ['名片', '海报'] },
  stores: { name: '门店地图', tag: '客户售后', page: 'open', url: '/h5/home/stores' },

  salesSubsidies: { name: '销售补贴', tag: '资金费用', for: 'users', urls: workflow },
  statement: { name: '电子对账单', tag: '资金费用', for: 'users', page: 'login', url: '/h5/home/statement' },

  genuine: { name: '防伪查询', tag: '资料', page: 'open', url: '/h5/home/genuine' },
  bridge: { name: '网页功能', tag: '资料', page: 'open', url: '/h5/bridge' },
  companyOa: { name: '公司OA', tag: '资料', for: 'staff' },
  sort_menu: { name: '模块排序', tag: '资料', for: 'users' },
};
