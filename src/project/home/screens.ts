export { ConstructionMenu } from './ConstructionMenu';
export { FunctionMenu } from './FunctionMenu';
export { HandOver } from './handover/HandOver';
export { ProjectList } from './ProjectList';
export { StockOrders } from './stock/StockOrders';
export { StockSumTable } from './stock/StockSumTable';
