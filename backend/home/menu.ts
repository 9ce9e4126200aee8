import type { Person } from '../people.ts';
import type { HomeModule, Tag } from '../service.ts';
import type { World } from '../world.ts';

const tagNames: Tag[] = ['订货', '库房物流', '客户售后', '资金费用', '工程项目', '资料'];
export const tags = tagNames.map((name, index) => ({ id: index + 1, name }));

/** The codes of the modules in the server's order. One that is not named comes last. */
const order = [
  ...['ddfw', 'cpdq', 'gpzdj_new', 'kcgl', 'skfhjh', 'qvzknotic', 'salesNotice', 'customer'],
  ...['afterSale', 'salesSubsidies', 'microLeaflet', 'promotionQRCode', 'kuaidi', 'productIndex', 'zsdt'],
  ...[
    'stores',
    'genuine',
    'bridge',
    'zx',
    'huodong',
    'statement',
    'azgpj',
    'yfzdj',
    'jycpjb',
    'storeMngIndex',
  ],
  ...['loadSample', 'fkjy', 'progdoor', 'project_bid', 'projectReport', 'engBackendData', 'cooperateCompany'],
  ...['transFile', 'declare', 'nonPurchase', 'hsyw', 'visit', 'risk', 'zxkfkf', 'psczjy', 'kljysf'],
  ...['specialApply', 'companyOa', 'sort_menu', 'deliveryInfo'],
];

const placeOf = (code: string) => (order.includes(code) ? order.indexOf(code) : order.length);

const isFor = (module: HomeModule, person?: Person) =>
  !module.for || (person !== undefined && (module.for === 'users' || module.for === person.role));

/** The home modules of a person, with whole addresses. */
export function modulesOf(world: World, person?: Person) {
  const whole = (address: string) => (address.startsWith('/') ? world.at(address) : address);
  return Object.entries(world.home)
    .filter(([, module]) => isFor(module, person))
    .sort(([a], [b]) => placeOf(a) - placeOf(b))
    .map(([label, { tag, page, for: _, url, urls = {}, table, personal, ...module }]) => {
      const icon = page && world.at(`/platform/drawing/icon/${label}.png`);
      return {
        label,
        ...module,
        tags: [tagNames.indexOf(tag) + 1],
        url: url && whole(url),
        urls: {
          ...(table && world.urls(table)),
          ...personal?.(person),
          ...Object.fromEntries(Object.entries(urls).map(([name, address]) => [name, whole(address)])),
        },
        ...(page && { iswebview: 1, module_type: page === 'login' ? 1 : 0, pic: icon, pic_out: icon }),
      };
    });
}
