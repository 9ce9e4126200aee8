import type { Feature } from '@/app/nav/registry';
import type { RouteTable } from '@/app/nav/routes';
import type { Urls } from '@/app/records';

declare module '@/app/nav/routes' {
  interface Routes {
    showcase: { section?: string };
    waybillList: { urls: Urls; state?: string };
    waybillTabs: { urls: Urls };
    waybillDetail: { urls?: Urls; code: string; callback(): void };
  }
}

const routes: RouteTable<'showcase' | 'waybillList' | 'waybillTabs' | 'waybillDetail'> = {
  showcase: () => import('./Showcase'),
  waybillList: () => import('./waybills/WaybillList'),
  waybillTabs: () => import('./waybills/WaybillTabs'),
  waybillDetail: () => import('./waybills/WaybillDetail'),
};

/** The developers' page: every shared component in its main states. Open it at `#showcase`. */
export const showcase: Feature = { routes };
