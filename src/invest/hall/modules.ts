import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import type { InvestTokenInfo } from '../records';

/** A module of the hall: what the app knows of it, and what the service says over that. */
export interface InvestModule {
  label: string;
  title?: string;
  /** Its endpoint table. */
  urls?: Urls;
  /** It is a content page. */
  isWebview?: boolean | number;
  bgImage?: string;
  /** How much of the row its tile takes, such as "100%". */
  width?: `${number}%`;
  localWidth?: `${number}%`;
  pageName?: string;
  needLogin?: boolean;
  /** The field of the user's roles that counts for it. */
  roleLabel?: keyof InvestTokenInfo;
  /** Who reviews there, and on which screen. */
  checkViewRole?: string[];
  checkRolePageName?: string;
  /** Who applies there. */
  addRole?: string[];
}

const contentPage = 'InvestWebViewIntro';

const known: Record<string, Omit<InvestModule, 'label'>> = {
  companyinfo: { title: '公司简介', pageName: contentPage, localWidth: '100%' },
  product: { title: '招商产品', pageName: 'InvestProduct' },
  policyinfo: { title: '代理政策', pageName: contentPage },
  enterfor: {
    title: '招商报名',
    pageName: 'InvestSignup',
    needLogin: true,
    roleLabel: 'signUpAuth',
    checkViewRole: ['manager', 'salesFinance'],
    addRole: ['insideUser', 'outsideUser'],
    checkRolePageName: 'MyInvestSignInfo',
  },
  brandFundApply: {
    title: '品推基金申请',
    pageName: 'InvestBrundApply',
    needLogin: true,
    roleLabel: 'fundApplyAuth',
    checkViewRole: ['standardCheckUser', 'salesFinance'],
    addRole: ['insideUser'],
    checkRolePageName: 'InvestBrundApplyList',
  },
};

/** The modules that the hall can show, in the order of the service. */
export const tilesOf = (entries: InvestModule[]) =>
  entries.flatMap((entry): InvestModule[] => {
    const ours = known[entry.label];
    if (ours) return [{ ...ours, ...entry }];
    return entry.isWebview && entry.bgImage ? [entry] : [];
  });

export const roleIn = ({ roleLabel }: InvestModule, roles: InvestTokenInfo) => roleLabel && roles[roleLabel];

/** Why somebody with this role may not open a module; nothing where he may. */
export function refusalOf({ checkRolePageName, checkViewRole, addRole }: InvestModule, role?: string) {
  if (!isDataValid(role) && checkRolePageName) return '无角色权限，请联系管理员！';
  const isLeftOut = checkViewRole && addRole && ![...checkViewRole, ...addRole].includes(role ?? '');
  return isLeftOut && '无权限访问该模块，请联系管理员';
}

export function routeOf(module: InvestModule, role = '') {
  if (module.isWebview) return contentPage;
  const reviews = module.checkViewRole?.includes(role);
  return (reviews && module.checkRolePageName) || module.pageName;
}
