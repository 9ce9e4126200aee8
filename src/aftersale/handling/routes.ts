export const routes = {
  AfterSaleOperaNew: 'AfterSaleOperaNew',
  AfterSaleOpera: 'AfterSaleOpera',
  AfterSaleReview: 'AfterSaleReview',
} as const;
