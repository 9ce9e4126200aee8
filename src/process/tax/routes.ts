export const routes = {
  taxBusiness: 'TaxBusiness',
  taxBusinessAdd: 'TaxBusinessAdd',
  taxBusinessApproval: 'TaxBusinessApproval',
  taxBusinessDetail: 'TaxBusinessDetail',
} as const;
