import type { RouteTable } from '@/app/nav/routes';
import { screensOf } from '@/app/nav/screensOf';
import type { Urls } from '@/app/records';
import type { WaybillDetailParams } from './waybills/WaybillDetail';

declare module '@/app/nav/routes' {
  interface Routes {
    showcase: { section?: string };
    waybillList: { urls: Urls; state?: string };
    waybillTabs: { urls: Urls };
    waybillDetail: WaybillDetailParams;
  }
}

const screen = screensOf(() => import('./screens'));

export const routes = {
  showcase: screen('Showcase'),
  waybillList: screen('WaybillList'),
  waybillTabs: screen('WaybillTabs'),
  waybillDetail: screen('WaybillDetail'),
} satisfies Partial<RouteTable>;
