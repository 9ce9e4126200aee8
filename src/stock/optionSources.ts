import type { Urls } from '@/base/records';

const inSubitem = { list: 'subitem', total: 'count' };

/** Where the menus of the stock get their options, as properties of a `MenuTriggerView`. */
export const optionSources = {
  customers: (urls: Urls = {}) => ({
    url: urls.get_customers_url,
    label: 'name',
    valueLabel: 'id',
    searchKeyName: 'uname',
    retDataKey: inSubitem,
  }),
  handlers: (urls: Urls = {}) => ({ url: urls.get_salesuser_url, label: 'NAME', retDataKey: inSubitem }),
  positions: (urls: Urls = {}) => ({
    url: urls.getWarehousePositionPull,
    label: 'label',
    valueLabel: 'value',
    retDataKey: inSubitem,
  }),
};
