export const routes = {
  AfterSaleNewMenu: 'AfterSaleNewMenu',
  AfterSaleNewIndex: 'AfterSaleNewIndex',
  AfterSaleNewAdd: 'AfterSaleNewAdd',
  AfterSaleNewApproval: 'AfterSaleNewApproval',
  AfterSaleNewDetail: 'AfterSaleNewDetail',
} as const;
