/** What other modules build of this one. It stands apart from `index.ts`, which the app loads when it starts. */
export { CaseOrders } from './details/CaseOrders';
export type { AfterSaleOrderLine, WorkOrderEntry } from './orders/orderLine';
export { getDegreeLabelColor } from './problems/accidentLevel';
export { brokenRule, repairedQuantities } from './problems/quantityRules';
export type { WorkOrderColumn } from './orders/workOrderColumns';
