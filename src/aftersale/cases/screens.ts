export { AfterSaleAcceptance } from './AfterSaleAcceptance';
export { ProgressQuery } from './ProgressQuery';
