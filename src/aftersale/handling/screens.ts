export { AfterSaleOpera } from './AfterSaleOpera';
export { AfterSaleOperaNew } from './AfterSaleOperaNew';
export { AfterSaleReview } from './AfterSaleReview';
