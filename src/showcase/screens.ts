export {
  ForkliftApproval,
  ForkliftCost,
  ForkliftDetail,
  ForkliftForm,
  ForkliftIndex,
  UrgentForkliftForm,
  UrgentForkliftIndex,
} from './forklifts/forklift';
export { NoticeLetter } from './contracts/NoticeLetter';
export { WorkContract } from './contracts/WorkContract';
export { DoorScan } from './scanning/DoorScan';
export { PricedDoorRecords } from './scanning/PricedDoorRecords';
export { PricedDoorScan } from './scanning/PricedDoorScan';
export { Showcase } from './Showcase';
export { VehicleForm } from './vehicles/VehicleForm';
export { MenuSortScreen } from '@/ui/screen/MenuSortScreen';
export { CarrierMenu } from './waybills/CarrierMenu';
export { FreightTable } from './waybills/FreightTable';
export { WaybillDetail } from './waybills/WaybillDetail';
export { WaybillList } from './waybills/WaybillList';
export { WaybillMenu } from './waybills/WaybillMenu';
export { WaybillTabs } from './waybills/WaybillTabs';
