import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  login: 'LoginPage',
  bindPhone: 'BindPhonePage',
  findPwd: 'FindPwdPage',
  setPwd: 'SetPwdPage',
  modifyPwd: 'ModifyPwdPage',
  info: 'UserInfoPage',
  parentAccount: 'ParentAccount',
  childAccount: 'ChildAccount',
  childAccountEdit: 'ChildAccountEdit',
  selfset: 'SelfSetPage',
  bindWx: 'BindWxPage',
  kuaidi: 'LogisticsQueryPage',
  newCollect: 'NewCollectIndex',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
