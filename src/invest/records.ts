import type { CommonParams } from '@/base/nav/routes';

export type InvestRole = 'insideUser' | 'outsideUser' | 'manager' | 'standardCheckUser' | 'salesFinance';

/** The user as the service knows him: his role in each module, and his data. */
export interface InvestTokenInfo {
  signUpAuth?: InvestRole;
  fundApplyAuth?: InvestRole;
  fundRealUserName?: string;
  fundDeptName?: string;
}

/** What the hall hands on to every screen behind it. */
export interface InvestParams extends CommonParams {
  roleType?: InvestRole;
  userInfo?: InvestTokenInfo;
}

/** One class of the reply of `dropdown`, which may have several. */
export interface InvestDropdownClass<Entry> {
  className: string;
  list: Entry[];
}
