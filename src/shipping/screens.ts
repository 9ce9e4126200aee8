/** The screens of the module, which come to the browser as one file. */
export { PlanLogistics } from './logistics/PlanLogistics';
export { WaybillLogistics } from './logistics/WaybillLogistics';
export { OrderDeliveryInfoList } from './orders/OrderDeliveryInfoList';
export { TransportDetail } from './orders/TransportDetail';
export { WaybillDetail } from './waybills/WaybillDetail';
export { WaybillList } from './waybills/WaybillList';
