export const routes = {
  AfterSaleMain: 'AfterSaleMain',
  AfterSaleIndex: 'AfterSaleIndex',
  AfterSaleOperaProcess: 'AfterSaleOperaProcess',
} as const;
