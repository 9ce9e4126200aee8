export { AgentSales } from './AgentSales';
export { InvoiceBus } from './InvoiceBus';
export { ProductSale } from './ProductSale';
export { ProductSaleDirectProject } from './ProductSaleDirectProject';
export { RiskLiability } from './RiskLiability';
export { SupplyInstall } from './SupplyInstall';
