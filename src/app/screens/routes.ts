import type { RouteTable } from '../nav/routes';
import type { DnsParams } from './HttpDnsSetting';
import type { PdfParams } from './pdf/PdfView';
import type { WebPageParams } from './web/pageAddress';

declare module '../nav/routes' {
  interface Routes {
    commonWebPage: WebPageParams;
    PdfView: PdfParams;
    FileBrowse: {};
    NetTrace: {};
    HttpDnsSetting: DnsParams;
  }
}

export const routes = {
  commonWebPage: () => import('./web/CommonWebPage'),
  PdfView: () => import('./pdf/PdfView'),
  FileBrowse: () => import('./FileBrowse'),
  NetTrace: () => import('./NetTrace'),
  HttpDnsSetting: () => import('./HttpDnsSetting'),
} satisfies Partial<RouteTable>;
