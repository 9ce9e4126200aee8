/*
 * Books goods into and out of the base general store, whether scanned, entered by hand, or loaded
 * on and off a train. The handlers first sort out what has to be refused, then call submit, which
 * records the booking and moves the balance by the same goods. For scanned goods the refused
 * barcodes are stored with the booking and reported back by reason. The stock must be checked
 * before submit, because submit itself does not look at it.
 */
import type { Call } from '../call.ts';
import { refuse, service } from '../service.ts';
import { book, bookings, type Booking } from '../stock/bookings.ts';
import { beyondStock, directionOf } from '../stock/storage.ts';
import { moveGoods } from '../stock/trains.ts';
import { typeClasses } from '../stock/typeClasses.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { amountInBase, moveBalance } from './balances.ts';
import { baseProductOf } from './goods.ts';

interface SentGoods {
  attribute?: string;
  barcodeList?: string[];
  quantity?: number;
  [field: string]: unknown;
}

const codesIn = (goods: Booking['goods']) => goods.flatMap(({ barcodes }) => barcodes);

/**
 * The operation arrives under one of two parameter names; operateId wins if both are filled.
 */
const operationOf = ({ value }: Call) => value('operateId') || value('oper_type');
const kindOf = (call: Call) =>
  typeClasses[0]!.follow!.find(({ intype }) => String(intype) === operationOf(call))?.typename ?? '';
const isIncomeOf = (call: Call) => directionOf(kindOf(call)) > 0;
/**
 * Anything but the text 0, a missing value included, counts as valid goods. submit uses the same
 * rule for the type it books.
 */
const halfOf = ({ value }: Call) => (value('type') === '0' ? 0 : 1);

/**
 * Books what is scanned or entered by hand. Barcodes that end with 9999 are refused, and so is what was booked in the
 * same way before, and what goes beyond the stock.
 */
export const submissions = service('/basestore', { token: inQuery }, (world: World) => {
  const submit = (
    call: Call,
    submitted: Pick<Booking, 'opertype' | 'goods'> & Partial<Booking>,
    isIncome?: boolean,
  ) => {
    // The fields in submitted are spread last and so override the defaults taken from the request.
    const { value } = call;
    const oper_type = operationOf(call);
    const booking = {
      oper_type,
      operate_name: kindOf(call),
      type: value('type') === '0' ? (0 as const) : (1 as const),
      dept_name: '基地总库',
      customer_name: value('incomeExpendDetail') || value('customer_name'),
      handled_by: value('handledBy') || value('handled_by'),
      income_expend_customer: value('incomeExpendCustomer'),
      ...submitted,
    };
    book(world, call, booking, 'basestore');
    // A train passes its direction, other submissions take it from the operation. The ?? matters
    // here: loading passes false, which || would discard.
    moveBalance(world, booking.type, submitted.goods as never, isIncome ?? isIncomeOf(call));
  };

  /** The reply to scanned goods: how many barcodes were booked, and which were not. */
  const report = (
    sent: SentGoods[],
    refused: Booking['refused'],
    codesOf: (goods: SentGoods) => string[],
  ) => ({
    okNum: sent.flatMap(codesOf).length - refused.length,
    errNum: refused.length,
    errType: sent.flatMap((goods) =>
      [...new Set(refused.map(({ errdetail }) => errdetail))].flatMap((errDetail) => {
        // A barcode is listed under the goods it was sent with and under its own reason. Five
        // codes with two refused give okNum 3 and errNum 2, and goods without a refused code add
        // nothing to errType.
        const isMeant = (code: string) =>
          refused.some(({ barcode, errdetail }) => barcode === code && errdetail === errDetail);
        const barcodeList = codesOf(goods).filter(isMeant);
        return barcodeList.length ? { errDetail, barcodeList, attribute: goods.attribute } : [];
      }),
    ),
  });

  const onTrain = (isLoading: boolean) => (call: Call) => {
    const { value, body } = call;
    if (value('isCentral') !== '1') return refuse('不是基地总库的装车数据');
    const { moved, bad, elsewhere, missing } = moveGoods(
      world,
      value('train_number'),
      body.data,
      isLoading,
      amountInBase(world, halfOf(call)),
    );
    const refused = [
      ...bad.map((barcode) => ({ barcode, errdetail: '条码已作废' })),
      ...elsewhere.map((barcode) => ({
        barcode,
        errdetail: isLoading ? '条码已装车' : '条码不在该车次上',
      })),
      ...missing.map((barcode) => ({ barcode, errdetail: '库存不足' })),
    ];
    // Entries of which nothing was moved are dropped. The first barcode stands for the entry:
    // M10010007 leads to type M1001.
    const goods = moved.flatMap(({ barcodes }) =>
      barcodes.length
        ? { product: baseProductOf(barcodes[0]!.slice(0, -4)), barcodes, amount: barcodes.length }
        : [],
    );
    // Loading takes goods out of the base and unloading brings them back, hence the negation.
    submit(call, { opertype: 0, goods, refused }, !isLoading);
    return report(body.data, refused, ({ detail }) => (detail as { scan: string[] }).scan);
  };

  return {
    saveInOutRecordUrl: (call) => {
      const sent: SentGoods[] = call.body.data;
      const codesOf = ({ barcodeList = [] }: SentGoods) => barcodeList;
      // Looks for earlier bookings of the same operation and the same type, so a barcode may come
      // in by one operation and go out by another. Refused codes are not among the booked goods
      // and can be sent again.
      const before = bookings(world, 'basestore').filter(
        ({ oper_type, type }) => oper_type === call.value('operateId') && String(type) === call.value('type'),
      );
      const booked = new Set(before.flatMap(({ goods }) => codesIn(goods)));
      const codes = sent.flatMap(codesOf);
      const fresh = codes.filter((code) => !code.endsWith('9999') && !booked.has(code));
      // Incoming goods need no stock. For outgoing ones only fresh codes are checked, since the
      // others are refused anyway.
      const missing = isIncomeOf(call) ? [] : beyondStock(fresh, amountInBase(world, halfOf(call)));
      // A code gets one reason, the first that fits: void, then already booked, then out of stock.
      const refused = codes.flatMap((barcode) => {
        if (barcode.endsWith('9999')) return { barcode, errdetail: '条码已作废' };
        if (booked.has(barcode)) return { barcode, errdetail: '条码已提交过' };
        return missing.includes(barcode) ? { barcode, errdetail: '库存不足' } : [];
      });
      // What was sent besides the barcodes overrides the attributes looked up for the type. Goods
      // whose codes were all refused are left out of the booking.
      const goods = sent.flatMap(({ barcodeList: _, ...conditions }) => {
        const barcodes = codesOf({ barcodeList: _ }).filter((code) =>
          refused.every(({ barcode }) => barcode !== code),
        );
        if (!barcodes.length) return [];
        const product = { ...baseProductOf(barcodes[0]!.slice(0, -4)), ...conditions };
        return { product, barcodes, amount: barcodes.length };
      });
      submit(call, { opertype: 0, goods, refused });
      return report(sent, refused, codesOf);
    },

    saveInOutManualUrl: (call) => {
      const sent: SentGoods[] = call.body.data;
      if (!sent.length) return refuse('没有数据可提交');
      // The amount of each product is compared with the balance of its own half, and one that
      // exceeds it refuses the whole submission, so nothing is booked in part.
      const isMissing = ({ productMd5, quantity }: SentGoods) =>
        Number(quantity) > amountInBase(world, halfOf(call))(String(productMd5));
      if (!isIncomeOf(call) && sent.some(isMissing)) return refuse('库存不足');
      const goods = sent.map((product) => ({ product, amount: Number(product.quantity), barcodes: [] }));
      submit(call, { opertype: 1, goods });
    },

    load_save_url: onTrain(true),
    unload_save_url: onTrain(false),
  };
});
