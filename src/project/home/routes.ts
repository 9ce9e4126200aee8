export const routes = {
  projectList: 'ProjectList',
  functionMenu: 'FunctionMenu',
  shigong_manager: 'ConstructionMenu',
  handOverIndex: 'HandOver',
  stockSumTable: 'StockSumTable',
  orderDetails: 'StockOrders',
} as const;
