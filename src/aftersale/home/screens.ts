export { AfterSaleIndex } from './AfterSaleIndex';
export { AfterSaleMain } from './AfterSaleMain';
export { AfterSaleOperaProcess } from './AfterSaleOperaProcess';
