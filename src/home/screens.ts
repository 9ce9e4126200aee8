/** The other screens of the module. The home itself belongs to the start of the app. */
export { OrderDisplayMenu } from './menu/OrderDisplayMenu';
export { PromotionQRCode } from './promotion/PromotionQRCode';
export { SearchAll } from './search/SearchAll';
