/** The screens of the module, which come to the browser as one file. */
export { CenterDemandChaque } from './demandGaps/CenterDemandChaque';
export { CenterStorageUploadTickets } from './documents/CenterStorageUploadTickets';
export { CenterStorageIndex } from './home/CenterStorageIndex';
export { LabelPrintPage } from './labels/LabelPrintPage';
export { ScanBlueToothPrinter } from './labels/ScanBlueToothPrinter';
export { CenterStorageOpen } from './openProducts/CenterStorageOpen';
export { CenterDifference } from './planDetail/CenterDifference';
export { CenterStoragePlanDetail } from './planDetail/CenterStoragePlanDetail';
export { CenterStoragePlanEdit } from './planForm/CenterStoragePlanEdit';
export { CenterStoragePlan } from './plans/CenterStoragePlan';
export { CenterStoragePlanAdd } from './products/CenterStoragePlanAdd';
export { CenterStorageSelList } from './products/CenterStorageSelList';
export { CenterStorageCarRegist } from './vehicles/CenterStorageCarRegist';
export { CenterStorageCarRegistAdd } from './vehicles/CenterStorageCarRegistAdd';
