import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  addFahuoPlan: 'AddFahuoPlan',
  editAddProduct: 'EditAddProduct',
  editFahuoPlan: 'EditFahuoPlan',
  FahuoIndex: 'FahuoIndex',
  listDetail: 'PlanDetail',
  confirmCar: 'PlanDetail',
  addJidiFahuoPlan: 'AddJidiFahuoPlan',
  addJoinStoragePlan: 'AddJoinStoragePlan',
  fahuoPlanList: 'FahuoPlanList',
  PeijianPlanAdd: 'PeijianPlanAdd',
  PeijianPlanConfirm: 'PeijianPlanConfirm',
  WaybillList: 'WaybillList',
  deliverInfoDetail: 'WaybillDetail',
  deliverInfoWuliu: 'WaybillLogistics',
  wuLiuStatus: 'PlanLogistics',
  OrderDeliveryInfoList: 'OrderDeliveryInfoList',
  transportManagDetail: 'TransportDetail',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}

declare module '@/base/events' {
  interface AppEvents {
    /** There is a new plan, or more fittings for one: lists that show plans load again. */
    reFahuoPlanList: void;
    /** 1: a demand for borrowed stock came or was audited. */
    refreshWaitCount: number | string;
  }
}
