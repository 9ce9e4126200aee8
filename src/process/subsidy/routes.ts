export const routes = {
  SalesSubsidiesIndex: 'SalesSubsidiesIndex',
  SalesSubsidiesAdd: 'SalesSubsidiesAdd',
  SalesSubsidiesApproval: 'SalesSubsidiesApproval',
  SalesSubsidiesDetail: 'SalesSubsidiesDetail',
  SalesSubsidiesAddInnerInfo: 'SalesSubsidiesAddInnerInfo',
  SalesSubsidiesInnerInfoDetail: 'SalesSubsidiesInnerInfoDetail',
} as const;
