export { BusinessTripList } from './BusinessTripList';
export { CustomerBalanceDetail } from './CustomerBalanceDetail';
export { CustomerTrendChart } from './CustomerTrendChart';
export { HandlerManagerList } from './HandlerManagerList';
export { NewBalanceDetail } from './NewBalanceDetail';
export { StockInBanlance } from './StockInBanlance';
export { TableCenter } from './TableCenter';
