import type { Person } from '../people.ts';
import type { World } from '../world.ts';

const series = ['瑞安', '锦绣', '云境', '安盾', '雅筑'];
const generations = ['', 'Ⅱ', 'Ⅲ'];

/** What doors there are, where they stand in the library, and which base makes them. */
const kinds = [
  { name: '甲级防盗门', classes: ['入户门', '防盗门'], base: '永康基地' },
  { name: '智能指纹锁入户门', classes: ['入户门', '智能门'], base: '永康基地' },
  { name: '玻璃庭院双开门', classes: ['入户门', '庭院门'], base: '永康基地' },
  { name: '格栅极简木门', classes: ['室内门', '木门'], base: '重庆基地' },
  {
    name: '隔音静音实木复合套装门（含门套、五金、静音锁体）',
    classes: ['室内门', '套装门'],
    base: '重庆基地',
  },
];

const seed = (demo: string) =>
  Array.from({ length: 75 }, (_, index) => {
    const { name, classes, base } = kinds[(index + Math.floor(index / 5)) % 5]!;
    return {
      productid: `p${index + 1}`,
      productname: `${series[index % 5]}${generations[Math.floor(index / 25)]} ${name}`,
      // One has no picture yet.
      picurl: index === 7 ? '' : `${demo}/platform/drawing/door/${index}.jpg`,
      product_detail: `${demo}/platform/products/detail/id/p${index + 1}`,
      is_new: index % 4 === 0,
      is_hit_product: index % 6 === 0 ? 1 : 0,
      classes: classes[1] === '防盗门' ? [...classes, series[index % 5]!] : classes,
      base,
      doorframe: ['平框', '凸框', '加厚框'][index % 3]!,
      colors: `花色 ${String((index % 24) + 1).padStart(2, '0')}`,
      surfacemode: ['转印', '烤漆', '贴膜', '拉丝'][index % 4]!,
      surfacecode: `BM-${(index % 7) + 1}`,
    };
  });

export type Product = ReturnType<typeof seed>[number];

/** The products of the library, which home, search, library and albums show under the same ids. */
export const productsOf = (world: World) => world.shelf('products', () => seed(world.at('')));

export const findProduct = (world: World, id: string) =>
  productsOf(world).find(({ productid }) => productid === id);

const idsOf =
  (name: string, seeded = 0) =>
  (world: World, person?: Person) =>
    world.shelf<string[]>(`${name} of ${person?.uid}`, () =>
      productsOf(world)
        .slice(0, person ? seeded : 0)
        .map(({ productid }) => productid),
    );

/** The ids of the products that a user has put on his list for the next album, in his order. */
export const albumListOf = idsOf('album list');
/** Of those that he follows, and of those among his favourites. */
export const followedOf = idsOf('followed products');
export const favouriteProductsOf = idsOf('favourite products', 23);

/** Puts a product in front of a user's list, or takes it off. */
export function enter(ids: string[], id: string, isWanted: boolean) {
  if (ids.includes(id)) ids.splice(ids.indexOf(id), 1);
  if (isWanted) ids.unshift(id);
}
