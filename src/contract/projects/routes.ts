export const routes = {
  hireContract: 'HireContract',
  cooperateLetter: 'CooperateLetter',
  productSaleCollective: 'ProductSaleCollective',
  riskLiabilityCollective: 'RiskLiabilityCollective',
  dataAgreement: 'DataAgreement',
  collectionAgreement: 'CollectionAgreement',
  supplementaryAgreement: 'SupplementaryAgreement',
} as const;
