export const routes = {
  AfterSaleDetail: 'BatchCaseDetailPage',
  AfterSaleDetailExternal: 'SporadicCaseDetailPage',
} as const;
