import type { ConfiguredProduct, ProductRow } from '../../src/order/records.ts';
import type { Call } from '../call.ts';
import { pageOf, refuse, type Service } from '../service.ts';
import type { World } from '../world.ts';
import { priceOf } from './config.ts';
import { attributes, doorTypes } from './doors.ts';

const pick = <T>(values: T[], index: number) => values[index % values.length]!;

/** What every door of a type has in common. */
export const frames: Record<string, ConfiguredProduct> = {
  M7: {
    ...{ order_type: '成套门', menshan: '单门', door_style: '欧式', menkuang: '标准框', mkhoudu: '1.2' },
    ...{ banhou: '0.8/0.6', qmenbhd: '0.8', hmenbhd: '0.6', chuanghua: '无窗花', suoju: '霸王锁' },
    ...{ peijian: '猫眼+密封条', qiangti: '240' },
  },
  M9: {
    ...{ dang_ci: '标准', menshan: '单门', door_style: '现代', menkuang: '标准框', mkhoudu: '1.2' },
    ...{ suoju: '指纹锁' },
  },
  M4: { menshan: '单门', door_style: '现代', menkuang: '标准框', huoboli: '无', lcboli: '无' },
};

/** Doors of one type at one base. */
const doors = (count: number, door_type: string, base: string): ConfiguredProduct[] =>
  Array.from({ length: count }, (_, index) => ({
    ...frames[door_type],
    door_type,
    base,
    config_mode: door_type !== 'M4' && index % 5 === 3 ? 2 : 1,
    huase: pick(attributes.huase!.values, index),
    guige: pick(attributes.guige!.values.slice(0, 2), index),
    kaixiang: pick(attributes.kaixiang!.values, index),
    biaomcl: pick(attributes.biaomcl!.values, index),
    jiaolian: pick(attributes.jiaolian!.values, index),
    remark: door_type === 'M9' && index % 3 === 1 ? '门框加高 20；包装要求加木架' : '',
  }));

const stock = (counts: Record<string, number>) =>
  doorTypes.flatMap(({ door_type, companys = [] }) =>
    companys.flatMap(({ basecompany }, index) =>
      doors(index ? 2 : (counts[door_type] ?? 0), door_type, basecompany),
    ),
  );

interface Shelf {
  rows: ProductRow[];
  /** Puts a product in front of the others. */
  add(product: ConfiguredProduct): void;
}

/** A list of products that every user has for himself. */
function shelfOf(world: World, { person }: Call, name: string, make: () => ConfiguredProduct[]): Shelf {
  return world.shelf(`${name} ${person?.uid}`, () => {
    let last = 0;
    const row = (product: ConfiguredProduct): ProductRow => ({ ...product, id: `${name}${++last}` });
    const shelf: Shelf = {
      rows: make().map(row),
      add: (product) => void shelf.rows.unshift(row(product)),
    };
    return shelf;
  });
}

const priced = (product: ConfiguredProduct) => ({ ...product, uint_price: priceOf(product).toFixed(2) });

const cartOf = (world: World, call: Call) =>
  shelfOf(world, call, 'cart', () =>
    stock({ M7: 24, M9: 5, M4: 3 }).map((product, index) => ({
      ...priced(product),
      amount: index % 2 ? `${1 + (index % 6)}.00` : 1 + (index % 6),
      // What the factory still has to calculate.
      ...(index === 2 && { uint_price: '待定' }),
    })),
  );

const favouritesOf = (world: World, call: Call) =>
  shelfOf(world, call, 'favourite', () => stock({ M7: 13, M9: 3, M4: 2 }).map(collected));

const collected = (product: ConfiguredProduct, index = 0) => {
  const { huase, guige = '' } = product;
  const [height = 0, width = 0] = guige.split('*').map(Number);
  return {
    ...product,
    collect_name: `${huase} ${guige}`,
    oeb13: index === 1 ? '待定' : priceOf(product).toFixed(2),
    totalcube: ((height * width * 90) / 1e9).toFixed(5),
    is_top: 0,
    type: index === 4 ? '2' : '1',
    // Only the screen knows how many are wanted.
    amount: undefined,
  };
};

const found = (rows: ProductRow[], { value }: Call, doorType: string, search: string) =>
  rows.filter(
    (row) =>
      row.door_type === doorType &&
      (!value('base') || row.base === value('base')) &&
      Object.values(row).join(' ').includes(search),
  );

const page = (rows: ProductRow[], call: Call) => {
  const { list, total } = pageOf(rows, call);
  return { data: list, total };
};

/** One pattern takes so long that nobody shall order it unawares. */
const slow = '福满堂';

export const buy: Service['answers'] = (world) => ({
  '/cart_getShopCart': (call) => {
    const rows = found(cartOf(world, call).rows, call, call.value('doorType'), call.value('searchString'));
    const total_amount = rows.reduce((sum, { amount }) => sum + Number(amount), 0);
    return { ...page(rows, call), total_amount };
  },
  '/product_getRecommend': (call) => {
    const { rows } = shelfOf(world, call, 'recommend', () => stock({ M7: 12, M9: 4, M4: 2 }).map(priced));
    return page(found(rows, call, call.value('doorType'), call.value('searchString')), call);
  },
  '/cart_save': (call) => {
    const products: ConfiguredProduct[] = call.body.data;
    if (call.value('isConfirm') === '0' && products.some(({ huase }) => huase === slow)) {
      return refuse(`花色“${slow}”的生产周期约45天，确定要继续吗？`, -3);
    }
    const cart = cartOf(world, call);
    for (const product of products) {
      const index = cart.rows.findIndex(({ id }) => id === product.id);
      if (index < 0) cart.add(priced(product));
      else cart.rows[index] = { ...cart.rows[index]!, ...priced(product) };
    }
    return null;
  },
  '/cart_updateAmount': (call) => {
    const row = cartOf(world, call).rows.find(({ id }) => id === call.value('id'));
    if (!row) return refuse('该产品已不在购物车中');
    row.amount = call.value('amount');
  },
  '/cart_delete': (call) => {
    const cart = cartOf(world, call);
    cart.rows = cart.rows.filter(({ id }) => !call.body.data.includes(id));
  },

  '/collect_list': (call) => {
    const rows = found(
      favouritesOf(world, call).rows,
      call,
      call.value('door_type'),
      call.value('searchkey'),
    ).filter(({ type }) => type === call.value('type'));
    return page(
      rows.sort((a, b) => Number(b.is_top) - Number(a.is_top)),
      call,
    );
  },
  '/collect_add': (call) => favouritesOf(world, call).add(collected(call.body.data)),
  ...Object.fromEntries(
    Object.entries({
      '/collect_cancel': ({ value }: Call) => ({ type: value('type') }),
      '/collect_top': ({ value }: Call) => ({ is_top: Number(value('is_top')) }),
      '/collect_update': ({ value }: Call) => ({ collect_name: value('favRemark') }),
    }).map(([address, changes]) => [
      address,
      (call: Call) => {
        const row = favouritesOf(world, call).rows.find(({ id }) => id === call.value('id'));
        return row ? void Object.assign(row, changes(call)) : refuse('该收藏不存在');
      },
    ]),
  ),
});
