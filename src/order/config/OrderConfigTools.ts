import { pending, success, type Pending } from '@/base/outcome';
import { Api } from '@/kit/Api';
import type { ConfigMode, ConfiguredProduct, OrderRouteTable, Role } from '../records';
import { OrderConfigCache, type ClassList } from './OrderConfigCache';
import type { AttributeClass, AttributeValue, ClassValues } from './records';
import { getRemarkSelData } from './remarks';

const cache = new OrderConfigCache();

/** The attribute classes from the server, which are kept from then on. The project system has them as well. */
const requestConfigClass = (
  api: Api,
  endpoint: string,
  doorType: string,
  configMode: ConfigMode,
): Pending<AttributeClass[]> =>
  pending(async () => {
    const outcome = await api.get<AttributeClass[] | null>(endpoint, { type: 1, doorType, configMode });
    if (!outcome.ok) return outcome;
    const classes = outcome.data ?? [];
    void cache.insertData([{ door_type: doorType, configmode: configMode, configclass: classes }]);
    return success(classes);
  });

/**
 * What the screens of the order system need to know of a door type: its attribute classes and the options of its
 * remark. Both are kept on the phone, so that a configuration opens at once.
 */
export const OrderConfigTools = {
  /** Who looks at an order before the endpoint table tells it. */
  DefaultRoleType: 'out' as Role,

  /** The classes of a door type, from the phone when they are there. */
  getConfigClass: (
    urls: OrderRouteTable,
    doorType: string,
    configMode: ConfigMode,
  ): Pending<AttributeClass[]> =>
    pending(async () => {
      const kept = await cache.findClasses(doorType, configMode);
      if (kept) return success(kept);
      return requestConfigClass(new Api('order', () => urls), 'product_getConfigClass', doorType, configMode);
    }),

  /** Those on the phone; without a mode those of either. */
  getLocalConfigClass: (doorType: string, configMode?: ConfigMode) => cache.findClasses(doorType, configMode),
  requestConfigClass,

  /** Fetches the classes of all door types for later. Nobody waits for it. */
  async getConfigClassFromServer(urls: OrderRouteTable) {
    const lists = await new Api('order', () => urls).get<ClassList[] | null>('product_getCacheConfigClass');
    if (lists.ok) await cache.insertData(lists.data ?? []);
  },

  /** Everything that was kept of the door types. */
  clearConfigClass: () => cache.deleteData(),

  /** The options of the remark of a door type at a base; none where they can't be had. */
  async getRemarkListData(urls: OrderRouteTable, doorType: string, base: string): Promise<AttributeValue[]> {
    const kept = await cache.findRemarks(doorType, base);
    if (kept) return kept;
    const api = new Api('order', () => urls);
    const ids = await api.get<Record<string, string> | null>('remark_classids');
    const classID = ids.ok && ids.data?.[doorType];
    if (!classID) return [];
    const values = { appver: 'v1', configMode: 1, base, doorType, page: 1, pageSize: 500 };
    const options = await api.get<ClassValues>('product_getConfigAttri', values, { query: { classID } });
    if (!options.ok || !options.data?.data?.length) return [];
    void cache.insertRemark(doorType, base, options.data.data);
    return options.data.data;
  },
  getRemarkSelData,

  addFavoriteHttp: (api: Api, product: ConfiguredProduct) =>
    api.post<unknown>('collect_add', { data: product }),
};
