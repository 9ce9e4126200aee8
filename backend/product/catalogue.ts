/*
 * Serves a door catalogue that is derived from the products of the world on each request. doorsOf
 * picks the products that are doors and gives them a type, a label and attributes; the handlers
 * then turn these into a web page, a start view, the filter choices, a search or the details of
 * one door. The choices and the doors draw on the same constant lists, so that a chosen value can
 * match.
 */
import { pageOf, service } from '../service.ts';
import { noToken } from '../terms.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';
import { productsOf } from './products.ts';

/**
 * The ids follow the order of the names, and typeOf repeats them as numbers: moving a name here
 * means changing typeOf and models too.
 */
const types = ['防盗门', '木门', '智能门'].map((name, index) => ({ name, typeid: index + 1 }));
const labels = ['新品', '热销', '别墅门', '甲级', '仿铜', '静音'].map((name, index) => ({
  name,
  labelid: index + 1,
}));

/** Where the doors of the library stand here. */
const typeOf: Record<string, number> = { 防盗门: 1, 木门: 2, 套装门: 2, 智能门: 3 };

/**
 * The order follows the type ids: models[typeid - 1] gives a door of type 2 the model MM-3.
 */
const models = ['FD-1', 'MM-3', 'FD-2'];
const thicknesses = ['70mm', '90mm'];
const surfaces = ['仿铜转印', '烤漆', '贴膜'];

/**
 * The index counts all products, including those that are dropped, so adding a product in the
 * middle changes the labels and attributes of the later ones.
 */
const doorsOf = (world: World) =>
  productsOf(world).flatMap(({ productid, productname, picurl, classes }, index) => {
    // The second class decides the type. Without one, or with one that typeOf lacks, the lookup is
    // undefined and flatMap drops the product through the empty array. Type ids start at 1, so no
    // real type is falsy.
    const typeid = typeOf[classes[1]!];
    if (!typeid) return [];
    return {
      productid,
      productname,
      pic: picurl,
      detail_url: world.at(`/products/detail?id=${productid}`),
      typeid,
      labelid: (index % 5) + 1,
      // Of one nothing is known yet.
      ...(index !== 6 && {
        menleixh: models[typeid - 1]!,
        menkuanghd: thicknesses[typeid === 2 ? 1 : index % 2]!,
        biaomianfs: surfaces[(index + Math.floor(index / 3)) % 3]!,
      }),
    };
  });

const options = (values: string[]) => values.map((option_value) => ({ option_value }));

/** The product service, with the door catalogue for everybody. */
export const catalogue = service('/products', { token: noToken }, (world) => ({
  proprice: () =>
    webPage(
      '产品大全',
      doorsOf(world)
        .map(
          ({ productname, menleixh = '' }) =>
            `<section><h2>${productname}</h2><small>${menleixh}</small></section>`,
        )
        .join(''),
    ),

  'index.php/Api/ProductEncy/getAccess': () => ({
    type: types,
    search_url: world.at('/products/search'),
    condition_url: world.at('/products/conditions'),
    hotlabel: [...labels, { name: '筛选' }],
    typedata: types.map(({ typeid }, index) => ({
      product_list: doorsOf(world)
        .filter((door) => door.typeid === typeid)
        .slice(0, 6),
      carousel: [{ pic: world.at(`/platform/drawing/banner/${index}.jpg`) }],
    })),
  }),

  // The list has an entry for each door with known attributes, so equal combinations can repeat. A
  // door without menleixh is left out.
  conditions: () => ({
    attr: [
      { name: '门类型号', option: options(models) },
      { name: '门框厚度', option: options([...thicknesses, '110mm']) },
      { name: '表面方式', option: options(surfaces) },
    ],
    list: doorsOf(world).flatMap(({ menleixh, menkuanghd: menkanghd, biaomianfs }) =>
      menleixh ? [{ menleixh, menkanghd, biaomianfs }] : [],
    ),
  }),

  search: (call) => {
    const fields = ['typeid', 'labelid', 'menleixh', 'menkuanghd', 'biaomianfs'] as const;
    // An empty value leaves its field unfiltered. Numbers are compared as text, so typeid 2
    // matches '2'. A door without attributes yields 'undefined' for them and drops out as soon as
    // one of these filters is set.
    const found = doorsOf(world).filter((door) =>
      fields.every((field) => ['', String(door[field])].includes(call.value(field))),
    );
    const { list, total } = pageOf(found, call);
    return { list, count: total };
  },

  // The reply is an array, empty for an unknown id. The index counts the matches, not the doors,
  // so the first match gets picture 20 as its second one. Just doors with label 1 and a picture of
  // their own have a piclist, and the construction details need a known model.
  detail: ({ value }) =>
    doorsOf(world)
      .filter(({ productid }) => productid === value('id'))
      .map(({ pic, ...door }, index) => ({
        ...door,
        pic,
        piclist: pic && door.labelid === 1 ? [pic, world.at(`/platform/drawing/door/${20 + index}.jpg`)] : [],
        ...(door.menleixh && {
          menkuangzl: '普通框',
          dikuangcl: '不锈钢',
          kaixiang: '外右开',
          menshan: '0.8 mm 冷轧钢',
          jiaolian: '明铰链 3 副',
          zhusuo: '霸王锁',
          maoyan: '广角猫眼',
          baozhuangfs: '纸箱',
        }),
      })),
}));
