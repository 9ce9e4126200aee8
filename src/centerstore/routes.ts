import type { ParamsOf } from '@/base/nav/routes';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  CenterStorageIndex: 'CenterStorageIndex',
  CenterStoragePlan: 'CenterStoragePlan',
  CenterStoragePlanDetail: 'CenterStoragePlanDetail',
  CenterDifference: 'CenterDifference',
  CenterStoragePlanAdd: 'CenterStoragePlanAdd',
  centerStorageSelList: 'CenterStorageSelList',
  CenterStoragePlanEdit: 'CenterStoragePlanEdit',
  CenterStorageOpen: 'CenterStorageOpen',
  CenterDemandChaque: 'CenterDemandChaque',
  CenterStorageCarRegist: 'CenterStorageCarRegist',
  CenterStorageCarRegistAdd: 'CenterStorageCarRegistAdd',
  CenterStorageUploadTickets: 'CenterStorageUploadTickets',
  LabelPrintPage: 'LabelPrintPage',
  ScanBlueToothPrinter: 'ScanBlueToothPrinter',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}
