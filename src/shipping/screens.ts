/** The screens of the module, which come to the browser as one file. */
export { PeijianPlanAdd } from './fittings/PeijianPlanAdd';
export { PeijianPlanConfirm } from './fittings/PeijianPlanConfirm';
export { FahuoIndex } from './home/FahuoIndex';
export { PlanLogistics } from './logistics/PlanLogistics';
export { WaybillLogistics } from './logistics/WaybillLogistics';
export { OrderDeliveryInfoList } from './orders/OrderDeliveryInfoList';
export { TransportDetail } from './orders/TransportDetail';
export { FahuoPlanList } from './planLists/FahuoPlanList';
export { PlanDetail } from './plan/PlanDetail';
export { EditAddProduct } from './planEditor/EditAddProduct';
export { EditFahuoPlan } from './planEditor/EditFahuoPlan';
export { AddFahuoPlan } from './planFromOrders/AddFahuoPlan';
export { AddJidiFahuoPlan } from './stock/AddJidiFahuoPlan';
export { AddJoinStoragePlan } from './stock/AddJoinStoragePlan';
export { WaybillDetail } from './waybills/WaybillDetail';
export { WaybillList } from './waybills/WaybillList';
