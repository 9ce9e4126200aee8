export const routes = {
  InvestBrundApply: 'InvestBrundApply',
  InvestBrundApplyDetail: 'InvestBrundApplyDetail',
  InvestBrundApplyList: 'InvestBrundApplyList',
} as const;
