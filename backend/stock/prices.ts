import { dayBefore, timeOn } from '../clock.ts';
import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { on, service } from '../service.ts';
import { inPath } from '../terms.ts';
import type { World } from '../world.ts';
import { productOf } from './products.ts';
import { say } from './storage.ts';

/** One of the last days, but none of last month. */
export const day = (index: number) => dayBefore(Math.min(index % 5, new Date().getDate() - 1));

/** Goods whose prices the keeper fills in: the opening stock, and what he has scanned. */
export const prices = service('/stock', { token: inPath }, (world: World) => {
  const opening = records(
    world,
    'openingStock',
    () =>
      Array.from({ length: 23 }, (_, index) => ({
        id: `Q${index + 1}`,
        type: index < 18 ? 1 : 0,
        ...productOf(`Q${100 + index}`),
        qichusl: 1 + (index % 6),
        benyuedj: index % 3 ? String(500 + 10 * index) : '',
        xiayuedj: '',
      })),
    { search: 'searchString' },
  );
  const scanned = records(
    world,
    'scannedGoods',
    () =>
      Array.from({ length: 14 }, (_, index) => ({
        id: `S${index + 1}`,
        ...productOf(`S${100 + index}`),
        amount: 1 + (index % 4),
        create_time: timeOn(day(index), `09:${10 + index}:00`),
        sale_price: '',
        allot_fee: '35',
        owe_fee: '',
        customer_id: '',
        customer_name: '',
        deliver_method: '',
      })),
    {
      search: 'searchString',
      only: ({ create_time }, { value }) =>
        value('sdate') <= create_time && create_time.slice(0, 10) <= (value('edate') || '9'),
    },
  );

  const page = (goods: typeof opening | typeof scanned, saving: string) => (call: Call) => ({
    ...goods.list(call),
    submit_url: world.at(`/stock/${saving}`),
    deliver_method: ['上门自提', '送货上门'],
  });
  const save = (goods: typeof opening | typeof scanned) =>
    on({ token: inPath, values: ['path', 'body'] }, (call) => {
      for (const sent of call.body.data) {
        Object.assign(goods.all().find(({ id }) => id === sent.id) ?? {}, sent);
        // The next door of this kind that is scanned has these prices.
        const { product_md5, benyuedj: qc_price, sale_price, allot_fee } = sent;
        say(world, call, product_md5, { qc_price, sale_price, allot_fee });
      }
    });
  return {
    get_qichu_url: page(opening, 'saveOpeningStock'),
    saveOpeningStock: save(opening),
    get_fdmxsmx_url: page(scanned, 'saveScannedGoods'),
    saveScannedGoods: save(scanned),
  };
});
