import type { Call } from '../call.ts';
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

/** What was done with the stock, and with each barcode. */
export const traces = service('/stock', { token: inPath }, (world: World) => {
  const submission = (booking: Booking) => ({
    type: booking.type,
    dept_name: booking.dept_name,
    user_name: booking.user_name,
    create_time: booking.create_time,
    total_true: booking.goods.reduce((sum, { amount }) => sum + amount, 0),
    total_error: booking.refused.length,
    detail_url: world.at(`/stock/submission/id/${booking.id}`),
  });

  /** What was submitted in one minute is one record. */
  const recordsFor = ({ value }: Call) => {
    const kinds = value('oper_id').split(',').filter(Boolean);
    const found = bookings(world).filter(
      (booking) =>
        // The menu asks for the newest record of all.
        (value('topone') || String(booking.opertype) === value('opertype')) &&
        (!kinds.length || kinds.includes(booking.oper_type)) &&
        value('sdate') <= minuteOf(booking) &&
        minuteOf(booking) <= (value('edate') || '9'),
    );
    return [...new Set(found.map(minuteOf))].map((create_date) => ({
      create_date,
      item: [{ subitem: found.filter((booking) => minuteOf(booking) === create_date).map(submission) }],
    }));
  };

  return {
    get_usertracelist_url: (call) => ({ ...pageOf(recordsFor(call), call), dept_name: '永康经营部' }),

    submission: on({ token: inQuery, values: ['path', 'query'] }, (call) => {
      const booking = bookings(world).find(({ id }) => String(id) === call.value('id'));
      if (!booking) return refuse('该记录不存在');
      if (call.value('state') === '2') {
        const { list, total } = pageOf(booking.refused, call);
        return { total, barlist: list };
      }
      const { operate_name, customer_name, is_invoice, income_expend_customer, handled_by } = booking;
      const goods = booking.goods.map(({ barcodes, ...product }) => ({
        ...{ operate_name, customer_name, is_invoice, income_expend_customer, handled_by, ...product },
        barlist: barcodes.map((barcode) => ({ barcode })),
      }));
      const { list, total } = pageOf(goods, call);
      return { total, total_ok: list };
    }),

    get_barcodetrace_url: ({ value }) => {
      const code = value('barcode');
      const isRefused = ({ refused }: Booking) => refused.some(({ barcode }) => barcode === code);
      const steps = bookings(world).filter(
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
    },
  };
});
