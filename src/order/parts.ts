/**
 * What other modules build of the order system. It stands apart from `index.ts`, which the app loads when it starts.
 */
export type { ConfigViewProps } from './config/ConfigView';
export { OrderConfigTools } from './config/OrderConfigTools';
export { OrderConfigView } from './config/OrderConfigView';
export { SpecialOrderConfigView } from './config/SpecialOrderConfigView';
export { blurPriceInput, isFocusNotBlur } from './confirm/priceFocus';
export { SettlementPriceCommon } from './confirm/SettlementPriceCommon';
