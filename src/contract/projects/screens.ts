export { CollectionAgreement } from './CollectionAgreement';
export { CooperateLetter } from './CooperateLetter';
export { DataAgreement } from './DataAgreement';
export { HireContract } from './HireContract';
export { ProductSaleCollective } from './ProductSaleCollective';
export { RiskLiabilityCollective } from './RiskLiabilityCollective';
export { SupplementaryAgreement } from './SupplementaryAgreement';
