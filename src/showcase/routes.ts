import type { RouteTable } from '@/base/nav/routes';
import { screensOf } from '@/base/nav/screensOf';
import type { Urls } from '@/base/records';
import type { WaybillDetailParams } from './waybills/WaybillDetail';

declare module '@/base/nav/routes' {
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
