import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  invoicingMain: 'InvoicingMain',
  invoicingindex: 'ScanIndex',
  submitFailData: 'SubmitFailData',
  addParts: 'ManualInputList',
  invoicinghistory: 'ScanHistoryDetail',
  ScanRecordList: 'ScanRecordList',
  ScanCacheDetail: 'ScanCacheDetail',
  invoicingSetting: 'InvoicingSettingPage',
  invoicingTypeSearch: 'InvoicingTypeSearch',
  AddCustom: 'AddCustomForm',
  AcceptListIndex: 'AcceptListIndex',
  signDetails: 'PendingAcceptDetail',
  OperaRecord: 'OperaRecordPage',
  scanDetail: 'ScanDetailPage',
  trackscan: 'TrackScanPage',
  InvoicingSortMenu: 'MenuSortScreen',
  BaseStoreAreaPricePage: 'AreaPriceTablePage',
  StockListPage: 'StockListPage',
  BaseTransferDetail: 'BaseTransferDetail',
  InvoicingPriceDiff: 'InvoicingPriceDiff',
  InvoicingRecordDetail: 'InvoicingRecordDetail',
  ArchivesInfoList: 'ArchivesInfoList',
  ArchivesInfoAdd: 'ArchivesInfoAdd',
  storeMngIndex: 'StoreMngIndex',
  balanceList: 'BalanceList',
  historyTable: 'HistoryTable',
  entrucklist: 'EntruckList',
  addtrains: 'AddTrains',
  entruckdetail: 'EntruckDetail',
  entruckChoice: 'EntruckChoice',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}

declare module '@/base/events' {
  interface AppEvents {
    /** Goods were submitted: a vehicle that was entered for their trip is done. */
    onCarNumberFinishClear: void;
    /** A scanned code has found its place on the phone, perhaps after its screen was left and opened again. */
    scanStored: void;
  }
}
