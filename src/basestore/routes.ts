import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  BaseStore: 'BaseStoreMain',
  BaseStoreScan: 'BaseStoreScan',
  BaseStoreHandlInAndAddParts: 'BaseStoreHandInput',
  BaseStoreSubmitFailData: 'BaseStoreSubmitFailData',
  BaseStoreCheckAccept: 'BaseStoreCheckAccept',
  BaseStoreSignDetails: 'BaseStoreSignDetails',
  BalanceAcceptIndex: 'BalanceAcceptIndex',
  InvoicingAcceptJiecunDetail: 'BalanceAcceptDetail',
  BaseStoreStorage: 'BaseStoreStorage',
  BaseStoreOperateRecord: 'BaseStoreOperateRecordIndex',
  BaseStoreOperateRecordDetail: 'BaseStoreBarcodeDetail',
  LocationMoveScan: 'LocationMoveScan',
  StorageLocationSummary: 'StorageLocationSummary',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
