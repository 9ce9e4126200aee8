import type { ConfiguredProduct, ProductRow } from '../../src/order/records.ts';
import { pick } from '../pick.ts';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import type { World } from '../world.ts';
import { priceOf } from './config.ts';
import { attributes, doorTypes } from './doors.ts';
import { orderSystem } from './system.ts';

/** What every door of a type has in common. */
export const frames: Record<string, ConfiguredProduct> = {
  M7: {
    order_type: '成套门',
    menshan: '单门',
    door_style: '欧式',
    menkuang: '标准框',
    mkhoudu: '1.2',
    banhou: '0.8/0.6',
    qmenbhd: '0.8',
    hmenbhd: '0.6',
    chuanghua: '无窗花',
    suoju: '霸王锁',
    peijian: '猫眼+密封条',
    qiangti: '240',
  },
  M9: {
    dang_ci: '标准',
    menshan: '单门',
    door_style: '现代',
    menkuang: '标准框',
    mkhoudu: '1.2',
    suoju: '指纹锁',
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
    remark: door_type === 'M9' && index % 3 === 1 ? '门框加高 20；包装要求加木架' : null,
  }));

const stock = (counts: Record<string, number>) =>
  doorTypes.flatMap(({ door_type, companys = [] }) =>
    companys.flatMap(({ basecompany }, index) =>
      doors(index ? 2 : (counts[door_type] ?? 0), door_type, basecompany),
    ),
  );

const priced = (product: ConfiguredProduct) => ({ ...product, uint_price: priceOf(product).toFixed(2) });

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

/** Products that every user has for himself. */
const productsOf = (world: World, name: string, seed: () => ConfiguredProduct[], search = 'searchString') =>
  records<ProductRow>(world, name, seed as () => ProductRow[], {
    search,
    reply: ['data', 'total'],
    perUser: true,
    only: (row, { value }) => !value('doorType') || row.door_type === value('doorType'),
  });

export const cartOf = (world: World) =>
  productsOf(world, 'cart', () =>
    stock({ M7: 24, M9: 5, M4: 3 }).map((product, index) => ({
      ...priced(product),
      amount: index % 2 ? `${1 + (index % 6)}.00` : 1 + (index % 6),
      // What the factory still has to calculate.
      ...(index === 2 && { uint_price: '待定' }),
    })),
  );

/** One pattern takes so long that nobody shall order it unawares. */
const slow = '福满堂';

export const buy = service('/order', orderSystem, (world) => {
  const cart = cartOf(world);
  const recommended = productsOf(world, 'recommend', () => stock({ M7: 12, M9: 4, M4: 2 }).map(priced));
  const favourites = productsOf(
    world,
    'favourite',
    () => stock({ M7: 13, M9: 3, M4: 2 }).map(collected),
    'searchkey',
  );
  return {
    cart_getShopCart: on({ values: ['path', 'query'] }, (call) => {
      const total_amount = cart.found(call).reduce((sum, { amount }) => sum + Number(amount), 0);
      return { ...cart.list(call), total_amount };
    }),
    product_getRecommend: recommended.list,
    cart_save: on({ values: ['path', 'body'] }, (call) => {
      const products: ConfiguredProduct[] = call.body.data;
      if (call.value('isConfirm') === '0' && products.some(({ huase }) => huase === slow)) {
        return refuse(`花色“${slow}”的生产周期约45天，确定要继续吗？`, -3);
      }
      for (const product of products) {
        const known = cart.all(call).find(({ id }) => id === product.id);
        if (known) Object.assign(known, priced(product));
        else cart.add(call, priced(product));
      }
      return null;
    }),
    cart_updateAmount: cart.change(({ value }) => ({ amount: value('amount') })),
    cart_delete: cart.remove,

    collect_list: favourites.list,
    collect_add: (call) => favourites.add(call, collected(call.body.data)),
    collect_cancel: on(
      { values: ['path', 'body'] },
      favourites.change(({ value }) => ({ type: value('type') })),
    ),
    collect_top: (call) => {
      favourites.change({ is_top: Number(call.value('is_top')) })(call);
      favourites.all(call).sort((a, b) => Number(b.is_top) - Number(a.is_top));
    },
    collect_update: favourites.change(({ value }) => ({ collect_name: value('favRemark') })),
  };
});
