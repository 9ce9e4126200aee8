import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  showcase: 'Showcase',
  waybillList: 'WaybillList',
  waybillTabs: 'WaybillTabs',
  waybillDetail: 'WaybillDetail',
  waybillMenu: 'WaybillMenu',
  waybillSort: 'MenuSortScreen',
  freightTable: 'FreightTable',
  carrierMenu: 'CarrierMenu',
  doorScan: 'DoorScan',
  pricedDoorScan: 'PricedDoorScan',
  pricedDoorRecords: 'PricedDoorRecords',
  vehicleForm: 'VehicleForm',
  noticeLetter: 'NoticeLetter',
  workContract: 'WorkContract',
  forkliftIndex: 'ForkliftIndex',
  forkliftForm: 'ForkliftForm',
  urgentForkliftIndex: 'UrgentForkliftIndex',
  urgentForkliftForm: 'UrgentForkliftForm',
  forkliftApproval: 'ForkliftApproval',
  forkliftDetail: 'ForkliftDetail',
  forkliftCost: 'ForkliftCost',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
