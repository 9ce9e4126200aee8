import { records } from '../records.ts';
import type { Answer } from '../service.ts';
import type { World } from '../world.ts';

const classes = [
  { id: 0, classname: '全部' },
  {
    id: 1,
    classname: '防盗门',
    children: [
      { id: 11, classname: '甲级防盗门' },
      { id: 12, classname: '乙级防盗门' },
      { id: 13, classname: '子母门' },
    ],
  },
  {
    id: 2,
    classname: '木门',
    children: [
      { id: 21, classname: '实木复合门' },
      { id: 22, classname: '静音房门' },
    ],
  },
  { id: 3, classname: '铜门' },
];
/** What a product can belong to. */
const leaves = classes.slice(1).flatMap(({ children, ...leaf }) => children ?? [leaf]);

const remarks = [
  '门扇厚度 90mm，内填充阻燃蜂窝纸，配智能锁。',
  '适合精装楼盘，可选 12 种花色，七天发货。',
  '',
];

const seed = () =>
  Array.from({ length: 45 }, (_, index) => {
    const { id, classname } = leaves[index % leaves.length]!;
    return {
      id: index + 1,
      classId: id,
      name: `${classname} ZL-${801 + index}`,
      remark: remarks[index % remarks.length],
      pictures: index % 5 === 4 ? [] : [index, index + 1, index + 2],
    };
  });

/** What the hall offers to dealers. */
export function products(world: World): Record<string, Answer> {
  const all = records<ReturnType<typeof seed>[number], object>(world, 'investProducts', seed, {
    filters: [],
    // A class has the products of its parts.
    only: ({ classId }, { value }) => {
      const wanted = Number(value('classId'));
      return !wanted || classId === wanted || Math.floor(classId / 10) === wanted;
    },
    view: ({ pictures, ...product }) => ({
      ...product,
      images: pictures.map((number) => world.at(`/platform/drawing/door/${number}.jpg`)),
    }),
  });
  return { getProductClass: () => classes, getProductList: all.list };
}
