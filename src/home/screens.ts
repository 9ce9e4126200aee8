/** The screens of the module, which come to the browser as one file. */
export { default as HomeContainer } from './HomeContainer';
export { default as OrderDisplayMenu } from './OrderDisplayMenu';
export { default as PromotionQRCode } from './promotion/PromotionQRCode';
export { default as SearchAll } from './search/SearchAll';
