/**
 * What the base general store and the central store build of the stock. It stands apart from `index.ts`, which the app
 * loads when it starts.
 */
export { AcceptBar } from './acceptance/AcceptBar';
export { getEditFiledData, type PendingAcceptItem } from './acceptance/acceptedLine';
export { AcceptListIndex } from './acceptance/AcceptListIndex';
export {
  DiaoboCheck,
  type DiaoboCheckParams,
  type GroupPage,
  type GroupQuery,
} from './acceptance/DiaoboCheck';
export { DirectLines } from './acceptance/DirectLines';
export { OneKeyScreen, type OneKeyParams } from './acceptance/OneKeyScreen';
export { PendingAcceptDetail, type PendingAcceptDetailParams } from './acceptance/PendingAcceptDetail';
export type {
  LinesPage,
  PendingAcceptLines,
  PendingAcceptLinesParams,
} from './acceptance/PendingAcceptLines';
export type { PendingAcceptRowProps } from './acceptance/PendingAcceptRow';
export { TransferLines } from './acceptance/TransferLines';
export { AreaPriceTable, type AreaPrice } from './areaPrices/AreaPriceTable';
export { StockTypeTools } from './business/StockTypeTools';
export { Chips } from './chooser/Chips';
export { isScrapping } from './chooser/selectionRules';
export { SelectType } from './chooser/SelectType';
export { SelectTypeSubpage, type SubpageProps } from './chooser/SelectTypeSubpage';
export { TypedRow } from './chooser/TypedRow';
export type { StockProduct } from './cache/product';
export { ScanCache, type ScanGroup } from './cache/ScanCache';
export { beginJob, changeJob } from './cache/scanJob';
export { monthStart } from './cache/times';
export { PricedGoods, type PricedGoodsParams } from './cachedGoods/PricedGoods';
export { ScanCacheDetail } from './cachedGoods/ScanCacheDetail';
export * from './types';
export { ManualInputList, type ManualInputListParams, type ManualProduct } from './handInput/ManualInputList';
export { LatestRecord } from './menu/LatestRecord';
export { ScanPriceEditor } from './priceEditor/ScanPriceEditor';
export { columns, fittings, type Caption } from './product/columns';
export { formatProInfoTitle } from './product/formatProInfoTitle';
export { getHeader } from './product/getHeader';
export { ProductCard } from './product/ProductCard';
export { productFields } from './product/productFields';
export { ShowEditItem, ShowItem } from './product/ShowItem';
export { amountColor } from './product/submitted';
export { GradeTag } from './product/tags';
export { OperaRecordPage } from './records/OperaRecordPage';
export {
  ScanDetailContent,
  type ScanDetailContentParams,
  type SubmittedGoods,
} from './records/ScanDetailContent';
export { ScanDetailPage } from './records/ScanDetailPage';
export type { OperaRecordItem } from './records/StockRecordRow';
export { SubContent, type RecordPage, type SubContentParams } from './records/SubContent';
export { PositionLines } from './scanning/BusinessLines';
export { TabsInBar } from './scanning/NavMenuBar';
export { panelColumns } from './scanning/panelColumns';
export { ChosenParts } from './scanning/ChosenParts';
export { refusedNum, type RefusedCode } from './scanning/refused';
export { RefusedBarcodes, type RefusedBarcodesParams, type RefusedGroup } from './scanning/RefusedBarcodes';
export { attributeOf, readable, type Booking } from './scanning/scanItems';
export { ScanIndex } from './scanning/ScanIndex';
export { ScanInputSubpage } from './scanning/ScanInputSubpage';
export type { ScanPageParams } from './scanning/ScannedGoods';
export { StockHead } from './stockList/StockHead';
export { enteredStore, type Store } from './store';
export { DifferenceView } from './submission/DifferenceView';
export { bodyOf, type Submission } from './submission/submitGoods';
