export const routes = {
  AfterSaleAdd: 'AfterSaleAdd',
  AfterSaleAddOut: 'AfterSaleAddOut',
  AfterSaleAddOld: 'AfterSaleAddOld',
} as const;
