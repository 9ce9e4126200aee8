/** The screens of the module, which come to the browser as one file. */
export { default as BindWxPage } from './codes/BindWxPage';
export { default as NewCollectIndex } from './favourites/NewCollectIndex';
export { default as BindPhonePage } from './login/BindPhonePage';
export { default as LoginPage } from './login/LoginPage';
export { default as LogisticsQueryPage } from './logistics/LogisticsQueryPage';
export { default as MyIndex } from './my/MyIndex';
export { default as FindPwdPage } from './password/FindPwdPage';
export { default as ModifyPwdPage } from './password/ModifyPwdPage';
export { default as SetPwdPage } from './password/SetPwdPage';
export { default as UserInfoPage } from './profile/UserInfoPage';
export { default as SelfSetPage } from './security/SelfSetPage';
export { default as ChildAccount } from './subAccounts/ChildAccount';
export { default as ChildAccountEdit } from './subAccounts/ChildAccountEdit';
export { default as ParentAccount } from './subAccounts/ParentAccount';
