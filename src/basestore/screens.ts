/** The screens of the module, which come to the browser as one file. */
export { BaseStoreCheckAccept } from './acceptance/BaseStoreCheckAccept';
export { BaseStoreSignDetails } from './acceptance/BaseStoreSignDetails';
export { LocationMoveScan } from './locations/LocationMoveScan';
export { BalanceAcceptDetail } from './balances/BalanceAcceptDetail';
export { BalanceAcceptIndex } from './balances/BalanceAcceptIndex';
export { StorageLocationSummary } from './locations/StorageLocationSummary';
export { BaseStoreMain } from './menu/BaseStoreMain';
export { BaseStoreBarcodeDetail } from './records/BaseStoreBarcodeDetail';
export { BaseStoreOperateRecordIndex } from './records/BaseStoreOperateRecordIndex';
export { BaseStoreHandInput } from './scanning/BaseStoreHandInput';
export { BaseStoreScan } from './scanning/BaseStoreScan';
export { BaseStoreSubmitFailData } from './scanning/BaseStoreSubmitFailData';
export { BaseStoreStorage } from './storage/BaseStoreStorage';
