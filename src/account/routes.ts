import type { RouteTable } from '@/base/nav/routes';
import { screensOf } from '@/base/nav/screensOf';
import type { NewCollectParams } from './favourites/NewCollectIndex';
import type { BindPhoneParams } from './login/BindPhonePage';
import type { LoginParams } from './login/LoginPage';
import type { SetPwdParams } from './password/SetPwdPage';
import type { ProfileParams } from './profile/UserInfoPage';
import type { SelfSetParams } from './security/SelfSetPage';
import type { AccountsParams } from './subAccounts/accounts';
import type { ChildAccountEditParams } from './subAccounts/ChildAccountEdit';

declare module '@/base/nav/routes' {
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

export const screen = screensOf(() => import('./screens'));

export const routes = {
  login: screen('LoginPage'),
  bindPhone: screen('BindPhonePage'),
  findPwd: screen('FindPwdPage'),
  setPwd: screen('SetPwdPage'),
  modifyPwd: screen('ModifyPwdPage'),
  info: screen('UserInfoPage'),
  parentAccount: screen('ParentAccount'),
  childAccount: screen('ChildAccount'),
  childAccountEdit: screen('ChildAccountEdit'),

  selfset: screen('SelfSetPage'),
  bindWx: screen('BindWxPage'),
  kuaidi: screen('LogisticsQueryPage'),
  newCollect: screen('NewCollectIndex'),
} satisfies Partial<RouteTable>;
