import type { RouteTable } from '@/app/nav/routes';
import type { NewCollectParams } from './favourites/NewCollectIndex';
import type { BindPhoneParams } from './login/BindPhonePage';
import type { LoginParams } from './login/LoginPage';
import type { SetPwdParams } from './password/SetPwdPage';
import type { ProfileParams } from './profile/UserInfoPage';
import type { SelfSetParams } from './security/SelfSetPage';
import type { AccountsParams } from './subAccounts/accounts';
import type { ChildAccountEditParams } from './subAccounts/ChildAccountEdit';

declare module '@/app/nav/routes' {
  interface Routes {
    login: LoginParams;
    bindPhone: BindPhoneParams;
    findPwd: {};
    setPwd: SetPwdParams;
    modifyPwd: { url: string };
    info: ProfileParams;
    parentAccount: AccountsParams;
    childAccount: AccountsParams;
    childAccountEdit: ChildAccountEditParams;

    selfset: SelfSetParams;
    bindWx: { url: string };
    kuaidi: { url: string; pageTitle?: string };
    newCollect: NewCollectParams;
  }
}

export const routes = {
  login: () => import('./login/LoginPage'),
  bindPhone: () => import('./login/BindPhonePage'),
  findPwd: () => import('./password/FindPwdPage'),
  setPwd: () => import('./password/SetPwdPage'),
  modifyPwd: () => import('./password/ModifyPwdPage'),
  info: () => import('./profile/UserInfoPage'),
  parentAccount: () => import('./subAccounts/ParentAccount'),
  childAccount: () => import('./subAccounts/ChildAccount'),
  childAccountEdit: () => import('./subAccounts/ChildAccountEdit'),

  selfset: () => import('./security/SelfSetPage'),
  bindWx: () => import('./codes/BindWxPage'),
  kuaidi: () => import('./logistics/LogisticsQueryPage'),
  newCollect: () => import('./favourites/NewCollectIndex'),
} satisfies Partial<RouteTable>;
