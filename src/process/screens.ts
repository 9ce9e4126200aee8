/** The screens of the module, which come to the browser as one file. */
export * from './attributes/screens';
export * from './authorisation/screens';
export * from './claims/screens';
export * from './discount/screens';
export * from './filing/screens';
export * from './goodsback/screens';
export * from './partner/screens';
export * from './quality/screens';
export * from './subsidy/screens';
export * from './tax/screens';
export * from './transfer/screens';
