/**
 * What other modules build of the order system. It stands apart from `index.ts`, which the app loads when it starts.
 */
export { isRemark, isSize, valueOf, type ConfigClass, type Requirement } from './config/ConfigClass';
export type { Door } from './config/ClassTable';
export { ConfigView, type ConfigViewProps } from './config/ConfigView';
export type { ConfigHost } from './config/DoorConfig';
export { checkWall } from './config/doorRules';
export { OrderConfigTools } from './config/OrderConfigTools';
export { OrderConfigView } from './config/OrderConfigView';
export { PlainConfig } from './config/PlainConfig';
export type { AttributeClass, ClassValues } from './config/records';
export { SpecialOrderConfigView } from './config/SpecialOrderConfigView';
export { getDefaultValue } from './config/storedProduct';
export { choices as orderChoices, findDefaultOption, wantsUse, type ChoiceField } from './confirm/orderForm';
export { blurPriceInput, isFocusNotBlur } from './confirm/priceFocus';
export { isSameAddress } from './confirm/receiptAddresses';
export { ReceiptAddressRow } from './confirm/ReceiptAddressRow';
export type { ConfirmOrderInfo, HandlerRecord, SelOption } from './confirm/records';
export { SettlementPriceCommon } from './confirm/SettlementPriceCommon';
export { termRows, type Terms } from './confirm/termRows';
export { loadedShare } from './home/orderRows';
export { bringOrderToken } from './orderToken';
export type { ConfigMode, ConfiguredProduct, ReceiptAddress } from './records';
export { DoorAttrDetailTable } from './views/DoorAttrDetailTable';
