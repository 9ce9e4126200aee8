import type { Person } from '../people.ts';
import type { World } from '../world.ts';

const series = ['瑞安', '锦绣', '云境', '安盾', '雅筑'];
const kinds = [
  '甲级防盗门',
  '智能指纹锁入户门',
  '玻璃庭院双开门',
  '格栅极简木门',
  '隔音静音实木复合套装门（含门套、五金、静音锁体）',
];

const seed = (demo: string) =>
  Array.from({ length: 25 }, (_, index) => ({
    productid: `p${index + 1}`,
    productname: `${series[index % 5]} ${kinds[(index + Math.floor(index / 5)) % 5]}`,
    // One has no picture yet.
    picurl: index === 7 ? '' : `${demo}/platform/drawing/door/${index}.jpg`,
    product_detail: `${demo}/platform/products/detail/id/p${index + 1}`,
  }));

/** The products of the library, which home, search, library and albums show under the same ids. */
export const productsOf = (world: World) => world.shelf('products', () => seed(world.at('')));

/** The ids of the products that a user has put on his list for the next album, in his order. */
export const albumListOf = (world: World, person?: Person) =>
  world.shelf<string[]>(`album list of ${person?.uid}`, () => []);
