export { AfterSaleNewAdd } from './AfterSaleNewAdd';
export { AfterSaleNewApproval } from './AfterSaleNewApproval';
export { AfterSaleNewDetail } from './AfterSaleNewDetail';
export { AfterSaleNewIndex } from './AfterSaleNewIndex';
export { AfterSaleNewMenu } from './AfterSaleNewMenu';
