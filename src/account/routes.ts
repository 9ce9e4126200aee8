import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';
import type * as startScreens from './startScreens';

/** The screens of the module by route name. */
export const startRoutes = { login: 'LoginPage' } as const;
export const routes = {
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
  interface Routes
    extends ParamsOf<typeof startScreens, typeof startRoutes>, ParamsOf<typeof screens, typeof routes> {}
}
