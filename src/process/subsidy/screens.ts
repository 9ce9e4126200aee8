export { SalesSubsidiesAdd } from './SalesSubsidiesAdd';
export { SalesSubsidiesAddInnerInfo } from './SalesSubsidiesAddInnerInfo';
export { SalesSubsidiesApproval } from './SalesSubsidiesApproval';
export { SalesSubsidiesDetail, SalesSubsidiesInnerInfoDetail } from './SalesSubsidiesDetail';
export { SalesSubsidiesIndex } from './SalesSubsidiesIndex';
