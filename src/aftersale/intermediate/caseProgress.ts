import type { AfterSaleDoorMiddleCaseRow, CaseRights } from './records';

/** Who reviews a case, as the form of the review knows him. */
export type Role = 0 | 2 | 3 | 4 | 5 | 6 | 7;
export const afterSalesManager = 2;
export const productionService = 4;

/** A user with several rights acts in the first of these roles that he has. */
const roles: [right: keyof CaseRights, role: Role][] = [
  ['checkDeptManager', 7],
  ['checkAfterSalesManager', afterSalesManager],
  ['checkEntrustedDeptManager', 3],
  ['checkProductionService', productionService],
  ['checkProductionManagers', 5],
  ['checkApplyDeptManager', 6],
];

export const mayAct = (rights: CaseRights | null | undefined, right: keyof CaseRights) =>
  Number(rights?.[right]) === 1;

/** 0 for who may not review the case. Nobody reviews an application itself. */
export const roleOf = ({ stepId, appAuths }: AfterSaleDoorMiddleCaseRow): Role =>
  (stepId > 1 && roles.find(([right]) => mayAct(appAuths, right))?.[1]) || 0;

const colours: Record<string, string> = { 已通过: '#08CFD1', 不同意: '#FCAB52' };

/** Where a case stands: "部门主管审核(周敏) - 待审核". */
export function getDescLabel({ stepCheckName, checkUser, checkResult }: AfterSaleDoorMiddleCaseRow) {
  const result = checkResult ?? '';
  const waitsFor = checkUser && stepCheckName !== '已结束' && result !== '不同意' ? `(${checkUser})` : '';
  return {
    text: `${stepCheckName ?? ''}${waitsFor} - ${result}`,
    color: colours[result] ?? '#85A8CD',
  };
}
