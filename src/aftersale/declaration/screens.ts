export { AfterSaleAdd } from './AfterSaleAdd';
export { AfterSaleAddOld } from './AfterSaleAddOld';
export { AfterSaleAddOut } from './AfterSaleAddOut';
