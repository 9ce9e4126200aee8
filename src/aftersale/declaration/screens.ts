export { AfterSaleAdd } from './AfterSaleAdd';
