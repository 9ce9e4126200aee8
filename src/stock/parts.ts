/**
 * What the base general store and the central store build of the stock. It stands apart from `index.ts`, which the app
 * loads when it starts.
 */
export { posting } from './acceptance/posting';
export { AreaPriceTable, type AreaPrice } from './areaPrices/AreaPriceTable';
export type * from './contract';
export { HistoryMenu } from './kit/HistoryMenu';
export { InputSelectRow } from './kit/InputSelectRow';
export { StoredList } from './kit/StoredList';
export { LatestRecord } from './menu/LatestRecord';
export { columns, type Caption } from './product/columns';
export { formatProInfoTitle } from './product/formatProInfoTitle';
export { getHeader } from './product/getHeader';
export { ProductCard } from './product/ProductCard';
export { GradeTag } from './product/tags';
export { requireLogin } from './requireLogin';
export { enteredStore, type Store } from './store';
export { DifferenceView } from './submission/DifferenceView';
