/** The other screens of the module, which come to the browser with those of all modules. */
export { OrderDisplayMenu } from './menu/OrderDisplayMenu';
export { PromotionQRCode } from './promotion/PromotionQRCode';
