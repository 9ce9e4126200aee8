/*
 * Answers questions about the bookings that `bookings` files under 'basestore', and changes
 * nothing itself. Every route starts from `all()`, which asks for the bookings anew on each
 * request. From there the data is grouped into records by minute, cut down to one booking, spread
 * out into single goods, or traced by a barcode. Rows that hold goods get their product fields
 * from `productOf`, and lists go out through `pageOf`.
 */
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { bookings, type Booking } from '../stock/bookings.ts';
import { inNewerNames } from '../stock/products.ts';
import { recordsOf, traceOf } from '../stock/traces.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { regionPrices } from './goods.ts';

type Goods = Booking['goods'][number];

/** What was booked before the demo began has the names of the ordinary stock. */
const productOf = ({ product }: Goods): Record<string, unknown> => ({
  ...inNewerNames(product as Record<string, unknown>),
  ...product,
});

/** What was done in the base general store. */
export const traces = service('/basestore', { token: inQuery }, (world: World) => {
  const all = () => bookings(world, 'basestore');

  // Gives one row for each of the goods, not for each booking: a booking with three goods makes
  // three rows. The keyword is sought in the finished row as JSON text, so an empty one keeps
  // every row.
  const movements = ({ value }: Call) =>
    all()
      .filter(({ type, create_time }) => {
        const date = create_time.slice(0, 10);
        // Dates are compared as text without the time of day, so the last day counts in full:
        // '2027-01-31 18:00:00' is cut to '2027-01-31' and still fits that `endDate`.
        return String(type) === value('type') && value('startDate') <= date && date <= value('endDate');
      })
      .flatMap(({ goods }) => goods)
      .map((one) => ({
        ...productOf(one),
        quantity: one.amount,
        regionPrice: regionPrices(Number(productOf(one).price ?? one.qc_price)),
      }))
      .filter((row) => JSON.stringify(row).includes(value('keyWord')));

  return {
    getUserTraceUrl: on({ token: inQuery, values: ['body'] }, (call) => {
      const { value } = call;
      const asked = {
        kinds: value('operateIdStr'),
        opertype: value('operateType'),
        from: value('startTime'),
        until: value('endTime'),
        isForMenu: Boolean(value('topOne')),
      };
      const rows = recordsOf(all(), asked, world.at('/basestore/submission')).map(
        ({ minute, submissions }) => ({ createDate: minute, item: [{ subItem: submissions }] }),
      );
      return { ...pageOf(rows, call), deptName: '基地总库' };
    }),

    submission: on({ token: inQuery, values: ['path', 'query'] }, (call) => {
      const booking = all().find(({ id }) => String(id) === call.value('id'));
      if (!booking) return refuse('该记录不存在');
      if (call.value('state') === '2') {
        // Three refused barcodes come out as a list, a bare record and a list again, so a reader
        // has to cope with both forms.
        const entries = booking.refused.map(({ barcode, errdetail: errDetail }, index) => {
          // Some servers send a single record in place of a list.
          const record = { barcode, errDetail };
          return { barcodeList: index % 2 ? record : [record] };
        });
        return pageOf(entries, call);
      }
      const entries = booking.goods.map((one) => ({
        product: {
          ...productOf(one),
          amount: one.amount,
          operateName: booking.operate_name,
          customerName: booking.customer_name,
          salesMethod: booking.is_invoice,
          incomeExpendCustomer: booking.income_expend_customer,
          handledBy: booking.handled_by,
        },
        barcodeList: one.barcodes.map((barcode) => ({ barcode })),
      }));
      return pageOf(entries, call);
    }),

    getInOutDetailUrl: (call) => pageOf(movements(call), call),

    get_barcodetrace_url: on({ token: inPath }, ({ value }) => traceOf(all(), value('barcode'))),
  };
});
