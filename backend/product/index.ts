/*
 * Gathers the product services into one module and describes its home entries. The addresses are
 * written out here, so they have to agree with the path and handler names in the services: the url
 * of cpdq, for example, is the path of catalogue followed by its getAccess handler. library,
 * albumList and materials answer under the same path, so their handler names must differ.
 */
import type { Module } from '../service.ts';
import { albumList } from './albumList.ts';
import { catalogue } from './catalogue.ts';
import { fireReports } from './fireReports.ts';
import { freightPrices } from './freightPrices.ts';
import { guidePrices } from './guidePrices.ts';
import { installationPrices } from './installationPrices.ts';
import { library, libraryPages } from './library.ts';
import { materials } from './materials.ts';
import { ownProducts } from './ownProducts.ts';
import { productDetail } from './productDetail.ts';
import { suggestions } from './suggestions.ts';

/**
 * Two entries lead here, gpzdj by its url and gpzdj_new by the gczfjurl among its urls. It joins
 * the path of guidePrices with its zones handler.
 */
const zones = '/platform/guidePrices/zones';

/** The products of the library, their prices and materials. */
export const product: Module = {
  services: [
    library,
    libraryPages,
    productDetail,
    ownProducts,
    materials,
    suggestions,
    albumList,
    catalogue,
    guidePrices,
    installationPrices,
    freightPrices,
    fireReports,
  ],
  home: {
    cpdq: {
      name: '产品大全',
      tag: '订货',
      url: '/products/index.php/Api/ProductEncy/getAccess',
      table: '/products',
      search_word: ['防盗门', '木门'],
    },
    gpzdj: { name: '指导价', tag: '订货', for: 'users', url: zones },
    gpzdj_new: {
      name: '厂直指导价',
      tag: '订货',
      for: 'users',
      urls: { gczfjurl: zones },
      search_word: ['价格'],
    },
    azgpj: { name: '安装价格', tag: '订货', for: 'users', table: '/platform/installationPrices' },
    yfzdj: { name: '运费指导价', tag: '订货', for: 'users', table: '/platform/freightPrices' },
    productIndex: { name: '产品中心', tag: '资料', url: '/platform/products' },
    fireQualify: { name: '资质匹配', tag: '资料', for: 'users', url: '/platform/fireReports/entry' },
  },
};
