import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import type { GlyphName } from '@/ui/icons/glyphs';

/** A class of the centre, or of the library's tree. */
export interface ProductClass {
  id: number | string;
  classname: string;
  introtext?: string;
  children?: ProductClass[] | null;
}

/** What a class of the centre opens. */
interface ProductModule {
  /** The route. */
  label: string;
  iconName: GlyphName;
  iconColor: string;
  /** Travels inside of `rowData`. */
  extraInfo?: unknown;
  needLogin?: true;
  params?: object;
}

export type ProductModuleEntry = ProductClass & ProductModule;

/** The endpoint table of the centre, from which everything behind it reads its addresses. */
export type ProductUrlTable = Urls;

export interface ProductCentreInit {
  urls: ProductUrlTable;
  /** The classes of the publicity materials. */
  classInfo?: { id: number | string; name: string }[];
  /** The production bases. */
  base?: string[];
}

const blue = '#58A0FF';
const orange = '#FF9E7B';

const modulesOf = (
  { urls, classInfo }: ProductCentreInit,
  { id, classname }: ProductClass,
): Record<string, ProductModule> => ({
  1: {
    label: 'productLibrary',
    iconName: 'apps',
    iconColor: blue,
    params: { urlVersion: '', isNew: false },
  },
  39: {
    label: 'productLibrary',
    iconName: 'apps',
    iconColor: blue,
    params: { urlVersion: '/appver/v2', isNew: true },
  },
  2: {
    label: 'proThumbnail',
    iconName: 'new',
    iconColor: '#9388FF',
    extraInfo: 'newProduct',
    params: { queryUrl: `${urls.productList}/appver/v2/classid/${id}` },
  },
  3: {
    label: 'proThumbnail',
    iconName: 'box',
    iconColor: '#FF88AA',
    extraInfo: 'custom',
    needLogin: true,
    params: { queryUrl: urls.getCustomizeProductList },
  },
  41: {
    label: 'proThumbnail',
    iconName: 'like-heart',
    iconColor: '#FF9393',
    extraInfo: 'followList',
    needLogin: true,
    params: { queryUrl: urls.followList },
  },
  4: { label: 'publicityList', iconName: 'folder', iconColor: orange, extraInfo: classInfo },
  78: { label: 'albumShareList', iconName: 'picture', iconColor: orange, needLogin: true },
  79: { label: 'albumProCombined', iconName: 'chanpinzuhetuce', iconColor: '#ACA1FF', needLogin: true },
  81: { label: 'albumRecommendList', iconName: 'tuijian', iconColor: blue, needLogin: true },
  80: { label: 'proLibrarySuggestion', iconName: 'box', iconColor: '#60E1FF', needLogin: true },
  101: {
    label: 'commonWebPage',
    iconName: 'gongsigonggao',
    iconColor: '#F1A967',
    needLogin: true,
    params: {
      navColor: '#fff',
      pageTitle: classname,
      noNav: true,
      url: `${urls.h5}/#/pages/agent-info/index`,
    },
  },
});

/** The classes that open something here, in the order of the server. */
export const entriesOf = (init: ProductCentreInit, classes: ProductClass[] | null): ProductModuleEntry[] =>
  listOf(classes).flatMap((one) => {
    const module = modulesOf(init, one)[Number(one.id)];
    return module ? [{ ...one, ...module }] : [];
  });
