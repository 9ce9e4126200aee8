/** The other screens of the module, which come to the browser with those of all modules. */
export { BindWxPage } from './codes/BindWxPage';
export { NewCollectIndex } from './favourites/NewCollectIndex';
export { BindPhonePage } from './login/BindPhonePage';
export { LogisticsQueryPage } from './logistics/LogisticsQueryPage';
export { FindPwdPage } from './password/FindPwdPage';
export { ModifyPwdPage } from './password/ModifyPwdPage';
export { SetPwdPage } from './password/SetPwdPage';
export { UserInfoPage } from './profile/UserInfoPage';
export { SelfSetPage } from './security/SelfSetPage';
export { ChildAccount } from './subAccounts/ChildAccount';
export { ChildAccountEdit } from './subAccounts/ChildAccountEdit';
export { ParentAccount } from './subAccounts/ParentAccount';
