/** The screens of the module, which come to the browser as one file. */
export { HomeContainer } from './HomeContainer';
export { OrderDisplayMenu } from './menu/OrderDisplayMenu';
export { PromotionQRCode } from './promotion/PromotionQRCode';
export { SearchAll } from './search/SearchAll';
