export const routes = {
  ProgressQuery: 'ProgressQuery',
  AfterSaleAcceptance: 'AfterSaleAcceptance',
} as const;
