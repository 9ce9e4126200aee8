import type { Call } from '../call.ts';
import { amountInCenter, differenceOf, plannedAs, shipPlan } from '../centerstore/shipments.ts';
import { records } from '../records.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { book, bookings, type Booking } from './bookings.ts';
import { sendGoods, type Move } from './pendingGoods.ts';
import { productOf } from './products.ts';
import { amountStored, beyondStock, directionOf, moveStock, say, storedGoods } from './storage.ts';
import { typeClasses } from './typeClasses.ts';

const manualParts = () =>
  Array.from({ length: 25 }, (_, index) => ({
    id: `H${index + 1}`,
    ...productOf(`H${100 + index}`),
    dangci: ['锁具', '铰链', '门框', '标件'][index % 4],
    qita: `配件${index + 1}号`,
    parts: 1,
    benyuedj: index % 2 ? '' : String(60 + 5 * index),
    sale_price: '',
  }));

interface SentGoods {
  detail?: { scan: string[] };
  barcode?: string[];
  amount: number;
  attribute?: string;
  [field: string]: unknown;
}

const kindOf = (oper_type: string) =>
  typeClasses.flatMap(({ follow = [] }) => follow).find(({ intype }) => String(intype) === oper_type)
    ?.typename ?? '库存盘点';

const movedBy = ({ operate_name }: Booking) => (operate_name === '卸车' ? 1 : directionOf(operate_name));

/** The last booking that brought each barcode or took it away. */
function lastMoves(all: Booking[]) {
  const moves = all.filter(movedBy).reverse();
  return new Map(
    moves.flatMap((move) =>
      move.goods.flatMap(({ barcodes }) => barcodes.map((code): [string, Booking] => [code, move])),
    ),
  );
}

/** A shipping plan of the trains wants this many doors. */
const planned = 3;

/**
 * Books goods, which come into the stock or leave it. Barcodes that end with 9999 are refused, and so is what was last
 * booked in the same way, what has left already, and what goes beyond the stock. What is scanned for a plan of the central
 * store leaves that.
 */
export const submissions = service('/stock', { token: inQuery }, (world: World) => {
  const submission = ({ value, body }: Call) => ({
    oper_type: value('oper_type') || '13',
    operate_name: kindOf(value('oper_type')),
    type: value('type') === '0' ? (0 as const) : (1 as const),
    customer_name: value('customer_name'),
    is_invoice: value('is_invoice'),
    handled_by: value('handled_by'),
    income_expend_customer: value('incomeExpendCustomer'),
    sent: body.data as SentGoods[],
  });

  /** Brings goods into the stock, or takes them out. */
  const move = (call: Call, booking: Move) => {
    const direction = directionOf(booking.operate_name);
    if (direction) moveStock(world, call, booking.type, booking.goods, direction > 0);
    sendGoods(world, call, booking);
  };

  const scanned = (call: Call) => {
    const { sent, ...booking } = submission(call);
    const codesOf = ({ detail, barcode }: SentGoods) => detail?.scan ?? barcode ?? [];
    const codes = sent.flatMap(codesOf);
    const direction = directionOf(booking.operate_name);
    const plan = plannedAs(world, call.value('planNumber'));
    const amountOf = plan ? amountInCenter(world) : amountStored(world, call, booking.type);
    const isPlanned = plan !== undefined;
    const moves = lastMoves(
      bookings(world).filter((one) => one.type === booking.type && Boolean(one.isPlanned) === isPlanned),
    );
    const problemOf = (code: string) => {
      const move = moves.get(code);
      if (code.endsWith('9999')) return '条码已作废';
      if (move?.operate_name === booking.operate_name) return '条码已提交过';
      return direction < 0 && move && movedBy(move) < 0 ? '条码已出库' : undefined;
    };
    const fresh = codes.filter((code) => !problemOf(code));
    const missing = new Set(direction < 0 ? beyondStock(fresh, amountOf) : []);
    const isFine = (code: string) => fresh.includes(code) && !missing.has(code);
    const refused = (errdetail: string, isMeant = (code: string) => problemOf(code) === errdetail) =>
      codes.filter(isMeant).map((barcode) => ({ barcode, errdetail }));
    const errtype1 = refused('条码已作废');
    const errtype0 = [
      ...refused('条码已提交过'),
      ...refused('条码已出库'),
      ...refused('库存不足', (code) => missing.has(code)),
    ];
    const goods = sent.flatMap(({ detail, barcode, ...conditions }) => {
      const barcodes = codesOf({ detail, barcode, ...conditions }).filter(isFine);
      const product = productOf(barcodes[0]?.slice(0, -4) ?? '');
      return barcodes.length ? { ...conditions, product, amount: barcodes.length, barcodes } : [];
    });
    book(world, call, { ...booking, opertype: 0, isPlanned, goods, refused: [...errtype1, ...errtype0] });
    if (plan) shipPlan(world, plan, goods, call.value('vehicle'));
    else move(call, { ...booking, goods });
    return { errnum: errtype1.length + errtype0.length, errtype1, errtype0 };
  };

  const byHand = (call: Call) => {
    const { sent, ...booking } = submission(call);
    if (!sent.length) return refuse('没有数据可提交');
    const direction = directionOf(booking.operate_name);
    const amountOf = amountStored(world, call, booking.type);
    const isMissing = ({ parts, product_md5, amount }: SentGoods) =>
      !parts && Number(amount) > amountOf(String(product_md5));
    const missing = direction < 0 && sent.find(isMissing);
    if (missing) return refuse(`${missing.huase}/${missing.kaixiang}/${missing.guige}库存不足`);
    const goods = sent.map(({ amount, ...product }) => ({
      product,
      amount: Number(amount),
      barcodes: [],
      allot_fee: String(product.allot_fee),
      qc_price: String(product.qc_price),
    }));
    book(world, call, { ...booking, opertype: 1, goods });
    // The stock doesn't count parts.
    const doors = goods.filter(({ product }) => !product.parts);
    move(call, { ...booking, goods: doors });
  };

  return {
    difference_url: ({ body, value }) => {
      const plan = plannedAs(world, value('planNumber'));
      if (plan) {
        const goods = (body.data as SentGoods[]).map(({ amount, ...product }) => ({ product, amount }));
        return differenceOf(plan, goods);
      }
      const amount = (body.data as SentGoods[]).reduce((sum, goods) => sum + Number(goods.amount), 0);
      const productName = body.data[0]?.attribute ?? '防盗门';
      return {
        isDiff: amount === planned ? '0' : '1',
        numDiffData: [{ productName, num: planned, real_num: amount }],
        delData: amount < planned ? ['古铜左内开2050×860'] : [],
        newData: amount > planned ? ['黑胡桃右外开2350×1200'] : [],
      };
    },
    scan_save_url: scanned,
    // Stocktaking tells where the goods lie.
    inventory_url: (call) => {
      for (const { product_md5, position_code } of call.body.data)
        say(world, call, product_md5, { position_code });
      return scanned(call);
    },

    /** What has no barcode: parts, or the doors that the stock knows. */
    get_manual_url: (call) =>
      call.value('parts')
        ? records(world, 'manualParts', manualParts, { search: 'searchString' }).list(call)
        : storedGoods(world, call, call.value('type') === '0' ? 0 : 1, 'searchString').list(call),
    save_manual_url: byHand,
  };
});
