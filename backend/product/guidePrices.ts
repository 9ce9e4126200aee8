/*
 * Computes guide prices on each request and keeps the products that a user follows. The addresses
 * form a chain: zones names classes, and classes names prices and followed for each class. Both of
 * these go through pricesOf, which prices, filters and sorts the products, and then through page.
 * Prices are not stored; the lists of followed ids are, on the shelf of the world.
 */
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import type { World } from '../world.ts';
import { productsOf } from './products.ts';

/**
 * The factor is for pricesOf; the zones handler picks out id and areaname and so leaves it out of
 * the reply.
 */
const zones = [
  { id: 1, areaname: '华东价区', factor: 1 },
  { id: 2, areaname: '西南价区', factor: 1.08 },
];

const eastern = [
  { showtext: '永康基地', company: 'yk' },
  { showtext: '武义基地', company: 'wy' },
];

/** Which products belong to a class, and what the class can be narrowed to. */
const classes = [
  {
    id: 11,
    name: '防盗门',
    word: '',
    allowlevel: [
      { daleilevel: 'a', companys: eastern },
      { daleilevel: 'b', companys: [...eastern, { showtext: '成都基地', company: 'cd' }] },
      { daleilevel: 'c', companys: [] },
    ],
    hasMenus: true,
  },
  { id: 12, name: '木门', word: '木门', allowlevel: [{ daleilevel: 'a', companys: [] }] },
  { id: 13, name: '智能锁门', word: '锁', allowlevel: [{ daleilevel: 'b', companys: eastern }] },
];

type Sort = 'nowguideprice' | 'pricedifference' | 'price_type';
/**
 * Turns the names that requests use for sorting into the fields of a price row.
 */
const sorts: Record<string, Sort> = {
  current_price: 'nowguideprice',
  rose: 'pricedifference',
  price_type: 'price_type',
};

function pricesOf(world: World, { value }: Call, classId: string) {
  // An unknown class gets an empty word, which is contained in every name, so it shows all
  // products, as class 11 does.
  const { word = '' } = classes.find(({ id }) => String(id) === classId) ?? {};
  // Without a known zone the factor is 1, the same as in the first zone.
  const factor = zones.find(({ id }) => String(id) === value('areaid'))?.factor ?? 1;
  // Level a adds 0, b 40 and c 80. A missing level counts as a, because indexOf('') is 0.
  const level = 'abc'.indexOf(value('level')) * 40;
  const base = value('company') === 'cd' ? 60 : 0;
  // Prices are computed before filtering, so the index is the place among all products and a
  // search does not change a price. Index 3 with level b, company cd and zone 2 gives 1280 + 70 *
  // 21 = 2750, plus 40 and 60 is 2850, times 1.08 is 3078. Its difference is 20 * (3 - 2) = 20.
  const prices = productsOf(world).map(({ productid, productname, picurl }, index) => ({
    id: productid,
    imageurl: picurl,
    mainattr: productname,
    nowguideprice: Math.round((1280 + 70 * ((index * 7) % 23) + level + base) * factor),
    pricedifference: index % 4 === 0 ? 0 : 20 * ((index % 5) - 2),
    price_type: 'ABc'[index % 3]!,
    mainattr_name: productname,
    secondattr: '门框：70 冷轧钢\n门扇：0.8 mm\n表面：仿铜转印\n铰链：明铰链 3 副',
  }));
  const found = prices.filter(
    ({ mainattr }) => mainattr.includes(word) && mainattr.includes(value('search')),
  );
  const sort = sorts[value('orderBY')];
  // Comparing with < and > suits both the numbers and the letters of price_type, where capitals
  // come before the small c. Equal rows give 0 and keep their order.
  if (sort) found.sort((one, other) => (one[sort] < other[sort] ? -1 : Number(one[sort] > other[sort])));
  // 'desc' also reverses the rows when no sort field was given.
  return value('orderType') === 'desc' ? found.reverse() : found;
}

const page = (rows: ReturnType<typeof pricesOf>, call: Call) => {
  const { list, total } = pageOf(rows, call);
  return { subitem: list, count: total };
};

/** The guide prices by zone, class, level and base, and the products that a user follows there. */
export const guidePrices = service('/platform/guidePrices', { token: inPath }, (world) => {
  const at = (name: string) => world.at(`/platform/guidePrices/${name}`);
  // The key holds the user and the class, so a product followed in one class is not followed in
  // another.
  const followedBy = ({ person }: Call, classId: string) =>
    world.shelf<string[]>(`followed prices of ${person?.uid} ${classId}`, () => []);

  return {
    zones: () => ({
      jjqlist: zones.map(({ id, areaname }) => ({ id, areaname })),
      getdaleiurl: at('classes'),
      adinfo: { content: '指导价自 1 月 1 日起调整，以当日价格为准。', showtime: 5 },
    }),

    // menus stays undefined for a class without hasMenus.
    classes: () => ({
      dalei: classes.map(({ id, name, allowlevel, hasMenus }) => ({
        id,
        name,
        allowlevel,
        url: { gczfjurl: at('prices'), focusgczfjurl: at('followed') },
        isshowjjq: 1,
        mainattrname: '产品',
        menus: hasMenus && [
          { icon: 'picture', title: '锁体图', url: at('lockBodies') },
          { icon: 'detail', title: '定价规则', url: world.at('/platform/drawing/banner/1.jpg') },
        ],
      })),
    }),

    prices: (call) => page(pricesOf(world, call, call.value('daleiid')), call),

    followed: on({ token: inPath, values: ['path', 'body'] }, (call) => {
      // This handler reads the class from classid where prices reads daleiid, which is why
      // pricesOf takes the class as an argument.
      const classId = call.value('classid');
      const followed = followedBy(call, classId);
      if (call.method === 'GET') {
        return page(
          pricesOf(world, call, classId).filter(({ id }) => followed.includes(id)),
          call,
        );
      }
      const id = call.value('productid');
      if (!productsOf(world).some(({ productid }) => productid === id)) return refuse('产品不存在');
      const others = followed.filter((one) => one !== id);
      // The shelf's own array is changed in place, or the next request would not see it. 'put'
      // appends the id, once and at the end; any other method removes it.
      followed.splice(0, followed.length, ...others, ...(call.value('method') === 'put' ? [id] : []));
      return null;
    }),

    // The group sets the picture numbers: the first has 1 to 3, the second 11 and 13, with an
    // empty address in between.
    lockBodies: () =>
      ['霸王锁体', '智能锁体'].map((name, group) => ({
        name,
        value: [1, 2, 3].map((number) => ({
          // One has not been photographed yet.
          image:
            group === 1 && number === 2 ? '' : world.at(`/platform/drawing/door/${10 * group + number}.jpg`),
          mainattr: `${name} ${number} 号`,
        })),
      })),
  };
});
