/*
 * Keeps the stock of the bases and offers three views of it: `stock` with everything, `orderable`
 * with what is open, and `gaps` with what the plans lack. All three name the collection
 * 'centerProducts' with the same seed and differ only in their filters. Opening a product or
 * moving it to the other side of the gaps writes through `stock`. Plans copy their lines from
 * here, and shipments lower `jiecun`.
 */
import type { CenterStorageProductRow } from '../../src/centerstore/records.ts';
import { records } from '../records.ts';
import { on, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import { productOf } from '../stock/products.ts';
import type { World } from '../world.ts';
import { bases } from './offices.ts';

interface StoredProduct extends CenterStorageProductRow {
  base: string;
  /** 1: it may be ordered. */
  open_state: number | string;
  /** 1 valid, 2 invalid: on which side of the demand gaps it stands. */
  gapType: number | string;
}

const fittings = ['不锈钢铰链', '防盗锁芯', '门磁感应器', '铜质把手'];

/** What the bases have in stock: doors, and every fifth one a fitting. */
const seed = (): StoredProduct[] =>
  bases.flatMap(({ deptid }, place) =>
    Array.from({ length: 48 }, (_, index) => {
      const door = productOf(`Z${deptid}${100 + index}`);
      // Index 4, 9, 14 and so on. As 5 leaves 1 when divided by 4, these go through the four names
      // in turn.
      const isFitting = index % 5 === 4;
      // Index 1 has nothing left, for the filters on stock to leave out. The others hold 3 to 32:
      // index 2 of the second base has 3 + 15 = 18.
      const jiecun = index === 1 ? 0 : 3 + ((index * 7 + place) % 30);
      const common = {
        base: deptid,
        open_state: index % 8 === 2 ? 0 : 1,
        gapType: index % 6 === 5 ? 2 : 1,
        jiecun,
        supplyAmount: jiecun,
        product_md5: door.product_md5,
        zhizaobm: door.zhizaobm,
      };
      if (isFitting) return { ...common, qita: `${fittings[index % 4]} ${index + 1}号`, benyuedj: '45' };
      // `common` comes after `door`, so its amounts and `open_state` win over any the door brings.
      return {
        ...door,
        ...common,
        guige: door.guige.replace('×', '*'),
        order_db: `DD${deptid}${index}`,
        product_type: 'M1',
        handled_by: index % 2 ? '周敏' : '',
        sales_man: '王海',
        order_dept_name: index === 2 ? '宁波办事处' : '',
        special_requirement: index === 3 ? '反装铰链' : '',
        benyuedj: String(880 + 20 * (index % 12)),
        sale_price: index === 3 ? '1280' : '',
      };
    }),
  );

export const productsOf = (world: World) =>
  records(world, 'centerProducts', seed, {
    key: 'product_md5',
    search: 'searchkey',
    filters: ['base'],
    // Only '0' or '1' filters by `open_state`; anything else lists both kinds.
    only: ({ jiecun, open_state }, { value }) =>
      (!value('havejiecun') || Number(jiecun) > 0) &&
      (!['0', '1'].includes(value('open_state')) || Number(open_state) === Number(value('open_state'))),
  });

/** The stock of the bases, which of it may be ordered, and what the plans need beyond it. */
export const products = service('/centerstore', { token: inQuery }, (world) => {
  const stock = productsOf(world);
  const orderable = records(world, 'centerProducts', seed, {
    key: 'product_md5',
    search: 'searchkey',
    filters: ['base'],
    only: ({ jiecun, open_state }, { value }) =>
      Number(open_state) === 1 && (!value('havejiecun') || Number(jiecun) > 0),
  });
  const gaps = records(world, 'centerProducts', seed, {
    key: 'product_md5',
    filters: [],
    // Fittings are seeded without an `order_db`, so this test leaves them out.
    only: ({ gapType, jiecun, order_db }, { value }) =>
      Boolean(order_db) &&
      String(gapType) === value('type') &&
      (value('haveBalance') !== '1' || Number(jiecun) > 0),
    // The demand is made up as four more than the stock: 18 in stock give a `checkedNum` of 22.
    view: (product) => ({
      ...product,
      quantity: Number(product.jiecun),
      checkedNum: Number(product.jiecun) + 4,
      shortfall: 4,
    }),
  });
  return {
    getproductjc_url: orderable.list,
    getproductinfo_url: on({ token: inPath }, stock.list),
    open_product_url: on({ token: inPath }, ({ body }) => {
      // Each `product_md5` must be in the stock, since `Object.assign` throws on a missing target.
      // The sent `open_state` is stored as it comes, number or text, which is why the filters
      // convert it.
      for (const { product_md5, open_state } of body.data) {
        Object.assign(
          stock.all().find((one) => one.product_md5 === product_md5)!,
          { open_state },
        );
      }
    }),
    getinventorygaps: gaps.list,
    changeinventorytype: ({ body }) => {
      const { productMD5, type } = body.data;
      Object.assign(
        stock.all().find((one) => one.product_md5 === productMD5)!,
        { gapType: type },
      );
    },
    getDoorAccessory: () =>
      ['古铜把手', '不锈钢把手', '黑金把手', '智能锁把'].map((name, index) => ({
        name,
        accessory_code: `SB${index + 1}`,
      })),
  };
});
