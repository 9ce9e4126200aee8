export const routes = {
  HandlerManagerList: 'HandlerManagerList',
  NewBalanceDetail: 'NewBalanceDetail',
  StockInBanlance: 'StockInBanlance',
  businessTripList: 'BusinessTripList',
  customerBalanceDetail: 'CustomerBalanceDetail',
  customerTrendChart: 'CustomerTrendChart',
  tableCenter: 'TableCenter',
} as const;
