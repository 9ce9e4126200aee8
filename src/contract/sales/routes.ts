export const routes = {
  invoiceBus: 'InvoiceBus',
  productSale: 'ProductSale',
  supplyInstall: 'SupplyInstall',
  agentSales: 'AgentSales',
  riskLiability: 'RiskLiability',
  productSaleDirectProject: 'ProductSaleDirectProject',
} as const;
