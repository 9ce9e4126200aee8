/*
 * Answers the requests of the product centre: its addresses and entries, the class trees, the
 * product list, the filter choices and the followed products. The class trees and the product list
 * depend on each other: classesBelow builds an id from the place of a class in all(), and isIn
 * turns it back into the class. Albums and followed products are read here per person but not
 * changed.
 */
import { on, pageOf, service } from '../service.ts';
import { inPath, inQuery, noToken } from '../terms.ts';
import { materialClasses } from './materials.ts';
import { webPage } from '../webPage.ts';
import { albumListOf, followedOf, productsOf, type Product } from './products.ts';

const bases = ['永康基地', '重庆基地'];

/** The entries of the product centre. The app knows all of them but the last. */
const entries = [
  [39, '新产品库', '按基地和属性找门，制作图册'],
  [1, '产品库', '全部产品图片'],
  [2, '新品推荐', '近期上市'],
  [3, '自定义产品', '我自己添加的产品'],
  [41, '我关注的', '关注的产品'],
  [4, '宣传资料', '海报、画册与视频'],
  [78, '电子图册', '已制作的图册'],
  [79, '产品组合图册', '选产品，做图册'],
  [81, '部门推荐图册', '同事推荐的图册'],
  [80, '优化建议', '对产品库的建议'],
  [101, '代理信息公示', ''],
  [120, '直播回放', '下个版本开放'],
] as const;

/**
 * A node of the class tree; a class with nothing below it has an empty children array.
 */
interface ProductClass {
  id: number;
  classname: string;
  children: ProductClass[];
}

/** Every class with those above it: "入户门/防盗门". */
const pathsIn = (products: Product[]) => [
  ...new Set(
    products.flatMap(({ classes }) => classes.map((_, depth) => classes.slice(0, depth + 1).join('/'))),
  ),
];

/**
 * Each name is at once a field of a product, a parameter of productList and a possible attrtype of
 * dropDown.
 */
const filters = ['doorframe', 'colors', 'surfacemode', 'surfacecode'] as const;

/** The centre of the library, its classes and its products. */
export const library = service('/platform/products', { token: inQuery }, (world) => {
  // The ids of classes are places in this list, so it has to cover all products, unfiltered. A
  // change in the products can shift the ids.
  const all = () => pathsIn(productsOf(world));

  /** The id of a class has its root in front. */
  const classesBelow = (root: number, shown: string[], parent: string[] = []): ProductClass[] =>
    shown
      .map((path) => path.split('/'))
      .filter((path) => path.length === parent.length + 1 && parent.every((name, i) => name === path[i]))
      .map((path) => ({
        id: 1000 * root + all().indexOf(path.join('/')) + 1,
        classname: path.at(-1)!,
        children: classesBelow(root, shown, path),
      }));

  // Undoes the numbering of classesBelow. With "入户门" first and "入户门/防盗门" second, 1002 and 39002
  // both leave 2 and mean the second path; the root makes no difference.
  const isIn = ({ classes, is_new }: Product, classid: string) => {
    if (classid === '2') return is_new;
    // Ids up to 1000, such as the bare roots 1 and 39, and an empty id give an empty path, which
    // every product fits. Above that, the remainder has to be a place that exists in all().
    const path = Number(classid) > 1000 ? all()[(Number(classid) % 1000) - 1]!.split('/') : [];
    // Just the beginning is compared, so a class also contains the products of the classes below
    // it.
    return path.every((name, depth) => name === classes[depth]);
  };

  return {
    '': on({ token: inPath }, () => ({
      urls: { ...world.urls('/platform/products'), ...world.urls('/album'), h5: world.at('/h5/library') },
      classInfo: materialClasses,
      base: bases,
    })),

    productClassify: on({ token: noToken }, () =>
      entries.map(([id, classname, introtext]) => ({ id, classname, introtext })),
    ),

    productClassifyNew: ({ value }) => {
      const base = value('productBase');
      // A base hides the classes in which it has no product, but the ids still come from all(), so
      // a class keeps its id whichever base is chosen.
      const shown = pathsIn(productsOf(world).filter((product) => !base || product.base === base));
      // The same tree is sent twice, with ids from 1001 under root 1 and from 39001 under root 39,
      // so that no id occurs in both.
      return [1, 39].map((id) => ({ id, classname: '产品', children: classesBelow(id, shown) }));
    },

    productList: on({ token: inQuery, values: ['path', 'query'] }, (call) => {
      const { value, person } = call;
      const picked = albumListOf(world, person);
      // Empty values leave their filter out, and the two flags filter just when they are '1'.
      const found = productsOf(world).filter(
        (product) =>
          isIn(product, value('classid')) &&
          product.productname.includes(value('query')) &&
          ['', product.base].includes(value('base')) &&
          (value('isnew') !== '1' || product.is_new) &&
          (value('is_hit_product') !== '1' || product.is_hit_product === 1) &&
          filters.every((name) => ['', product[name]].includes(value(name))),
      );
      // The rows are copied before is_pick_share is added, since it depends on the user and the
      // products are shared.
      const { list, total } = pageOf(found, call, 20);
      return {
        list: list.map((product) => ({ ...product, is_pick_share: picked.includes(product.productid) })),
        count: total,
      };
    }),

    dropDown: (call) => {
      const { value } = call;
      // attrtype has to be one of the filters: the assertion merely quiets the type check, and the
      // next lines need a real name.
      const name = filters.find((one) => one === value('attrtype'))!;
      const options = [...new Set(productsOf(world).map((product) => product[name]))].sort();
      const { list, total } = pageOf(
        options.filter((option) => option.includes(value('searchkey'))),
        call,
      );
      return { list, count: total };
    },

    followList: (call) => {
      const { value, person } = call;
      // The products keep the order of the followed ids. Each id must belong to a product, because
      // taking productname from undefined would throw.
      const found = followedOf(world, person)
        .map((id) => productsOf(world).find(({ productid }) => productid === id)!)
        .filter(({ productname }) => productname.includes(value('query')));
      const { list, total } = pageOf(found, call);
      return { list, count: total };
    },
  };
});

/** The web pages of the centre, which tell by what follows their "#" what they show. */
export const libraryPages = service('/h5/library', {}, () => ({
  '': () =>
    webPage(
      '代理信息公示',
      '<section><h2>永康市恒达门业专卖店</h2><small>防盗门　永康市</small></section><section><h2>武义县美居建材</h2><small>木门　武义县</small></section>',
      'fillsScreen',
    ),
}));
