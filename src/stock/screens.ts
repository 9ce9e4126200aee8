/** The screens of the module, which come to the browser as one file. */
export { AcceptListIndex } from './acceptance/AcceptListIndex';
export { PendingAcceptDetail } from './acceptance/PendingAcceptDetail';
export { InvoicingSettingPage } from './bluetooth/InvoicingSettingPage';
export { ScanCacheDetail } from './cachedGoods/ScanCacheDetail';
export { AddCustomForm } from './counterpart/AddCustomForm';
export { InvoicingTypeSearch } from './counterpart/InvoicingTypeSearch';
export { ManualInputList } from './handInput/ManualInputList';
export { OperaRecordPage } from './records/OperaRecordPage';
export { ScanDetailPage } from './records/ScanDetailPage';
export { TrackScanPage } from './records/TrackScanPage';
export { ScanHistoryDetail } from './scanHistory/ScanHistoryDetail';
export { ScanRecordList } from './scanRecords/ScanRecordList';
export { ScanIndex } from './scanning/ScanIndex';
export { SubmitFailData } from './scanning/SubmitFailData';
export { InvoicingMain } from './menu/InvoicingMain';
export { MenuSortScreen } from '@/ui/screen/MenuSortScreen';
export { AreaPriceTablePage } from './areaPrices/AreaPriceTablePage';
