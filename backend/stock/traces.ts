import { on, pageOf, refuse, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { bookings, type Booking } from './bookings.ts';
import { productOf } from './products.ts';
import { typeClasses } from './typeClasses.ts';

const operations = ['扫码录入', '手动录入', '直发验收', '库房验收', '经营部验收'];

const minuteOf = ({ create_time }: Booking) => create_time.slice(0, 16);

const classOf = ({ oper_type }: Booking) =>
  typeClasses.find(({ follow }) => follow?.some(({ intype }) => String(intype) === oper_type))?.classtype;

interface Asked {
  /** Ids, separated by commas; all kinds where it is empty. */
  kinds: string;
  opertype: string;
  from: string;
  until: string;
  /** Wants the newest record of all. */
  isForMenu: boolean;
}

/** The records that a call asks for: what was submitted in one minute is one of them. */
export function recordsOf(
  all: Booking[],
  { kinds, opertype, from, until, isForMenu }: Asked,
  address: string,
) {
  const wanted = kinds.split(',').filter(Boolean);
  const found = all.filter(
    (booking) =>
      (isForMenu || String(booking.opertype) === opertype) &&
      (!wanted.length || wanted.includes(booking.oper_type)) &&
      from <= minuteOf(booking) &&
      minuteOf(booking) <= (until || '9'),
  );
  return [...new Set(found.map(minuteOf))].map((minute) => ({
    minute,
    submissions: found
      .filter((booking) => minuteOf(booking) === minute)
      .map((booking) => ({
        type: booking.type,
        dept_name: booking.dept_name,
        user_name: booking.user_name,
        create_time: booking.create_time,
        total_true: booking.goods.reduce((sum, { amount }) => sum + amount, 0),
        total_error: booking.refused.length,
        detail_url: `${address}/id/${booking.id}`,
      })),
  }));
}

/** What was done with a barcode. */
export function traceOf(all: Booking[], code: string) {
  const isRefused = ({ refused }: Booking) => refused.some(({ barcode }) => barcode === code);
  const steps = all.filter(
    (booking) => isRefused(booking) || booking.goods.some(({ barcodes }) => barcodes.includes(code)),
  );
  return {
    list: steps.map((booking) => ({
      create_time: booking.create_time,
      user_name: booking.user_name,
      operate: operations[booking.opertype],
      success_state: isRefused(booking) ? '失败' : '成功',
      operate_name: classOf(booking),
      type_name: booking.operate_name,
    })),
    product: code.startsWith('M') ? productOf(code.slice(0, -4)) : null,
  };
}

/** What was done with the stock, and with each barcode. */
export const traces = service('/stock', { token: inPath }, (world: World) => ({
  get_usertracelist_url: (call) => {
    const { value } = call;
    const asked = {
      kinds: value('oper_id'),
      opertype: value('opertype'),
      from: value('sdate'),
      until: value('edate'),
      isForMenu: Boolean(value('topone')),
    };
    const found = recordsOf(bookings(world), asked, world.at('/stock/submission'));
    const rows = found.map(({ minute, submissions }) => ({
      create_date: minute,
      item: [{ subitem: submissions }],
    }));
    return { ...pageOf(rows, call), dept_name: '永康经营部' };
  },

  submission: on({ token: inQuery, values: ['path', 'query'] }, (call) => {
    const booking = bookings(world).find(({ id }) => String(id) === call.value('id'));
    if (!booking) return refuse('该记录不存在');
    if (call.value('state') === '2') {
      const { list, total } = pageOf(booking.refused, call);
      return { total, barlist: list };
    }
    const { operate_name, customer_name, is_invoice, income_expend_customer, handled_by } = booking;
    const goods = booking.goods.map(({ barcodes, ...product }) => ({
      operate_name,
      customer_name,
      is_invoice,
      income_expend_customer,
      handled_by,
      ...product,
      barlist: barcodes.map((barcode) => ({ barcode })),
    }));
    const { list, total } = pageOf(goods, call);
    return { total, total_ok: list };
  }),

  get_barcodetrace_url: ({ value }) => traceOf(bookings(world), value('barcode')),
}));
