export { Showcase } from './Showcase';
export { WaybillDetail } from './waybills/WaybillDetail';
export { WaybillList } from './waybills/WaybillList';
export { WaybillTabs } from './waybills/WaybillTabs';
