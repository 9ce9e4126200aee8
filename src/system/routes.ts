/*
 * Adds the screens of this folder to the routes of the app: the declaration ties each name to its
 * parameters for the type checker, and `routes` ties the same name to a screen behind one shared
 * import.
 */
import type { RouteTable } from '@/base/nav/routes';
import { screensOf } from '@/base/nav/screensOf';
import type { DnsParams } from './HttpDnsSetting';
import type { PdfParams } from './pdf/PdfView';
import type { WebPageParams } from './web/pageAddress';

declare module '@/base/nav/routes' {
  interface Routes {
    commonWebPage: WebPageParams;
    PdfView: PdfParams;
    FileBrowse: {};
    NetTrace: {};
    HttpDnsSetting: DnsParams;
  }
}

const screen = screensOf(() => import('./screens'));

export const routes = {
  commonWebPage: screen('CommonWebPage'),
  PdfView: screen('PdfView'),
  FileBrowse: screen('FileBrowse'),
  NetTrace: screen('NetTrace'),
  HttpDnsSetting: screen('HttpDnsSetting'),
} satisfies Partial<RouteTable>;
