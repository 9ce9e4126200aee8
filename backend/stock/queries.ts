import { timeOn } from '../clock.ts';
import type { Call } from '../call.ts';
import { records, textsIn } from '../records.ts';
import { on, pageOf, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { bookings, type Booking } from './bookings.ts';
import { day } from './prices.ts';
import { inNewerNames, newerProductOf, productOf } from './products.ts';
import { storedGoods } from './storage.ts';

const differences = (count: number) => () =>
  Array.from({ length: count }, (_, index) => ({
    id: `D${index + 1}`,
    ...productOf(`D${200 + index}`),
    storage: 1 + ((index * 7) % 23),
    benyuedj: String(560 + 15 * (index % 9)),
    yunguan_price: index % 2 ? String(548 + 15 * (index % 9)) : '',
  }));

/** Half of the transfers come from a server with older names. */
const transferred = () =>
  Array.from({ length: 34 }, (_, index) => {
    const loaded = timeOn(day(index), `08:${10 + index}:00`);
    const product = { id: `T${index + 1}`, ...productOf(`T${300 + index}`), type: 1 + (index % 2) };
    return index % 2
      ? {
          ...product,
          leixing: '调拨支出',
          shuliang: 2,
          zhuangcherq: loaded,
          hehumc: '陈国强',
          biaojianjg: '610',
          xiaoweidj: '12',
          dingzhidj: '',
          zongdj: '622',
          zhichuje: '1244',
        }
      : {
          ...product,
          type_text: '调拨收入',
          amount: 3,
          loading_time: loaded,
          customer_name: '西湖门店',
          base_price: '580',
          little_price: '',
          customized_price: '35',
          total_price: '615',
          sum: '1845',
        };
  });

const businessRecords =
  (count: number, prefix: string, fields: (index: number, price: number, quantity: number) => object) => () =>
    Array.from({ length: count }, (_, index) => {
      const quantity = 1 + (index % 4);
      const price = 780 + 10 * (index % 7);
      return {
        id: `${prefix}${index + 1}`,
        ...newerProductOf(`${prefix}${400 + index}`),
        quantity,
        deptName: '永康经营部',
        recordDate: day(index),
        createTime: timeOn(day(index), `10:2${index % 10}:00`),
        unitPrice: String(price),
        ...fields(index, price, quantity),
      };
    });

/** What a sale brings. */
const saleFigures = (price: number, cost: number, quantity: number) => ({
  unitPrice: String(price),
  costPrice: String(cost),
  costOfSales: String(cost * quantity),
  salesRevenue: String(price * quantity),
  grossProfit: String((price - cost) * quantity),
  grossProfitMargin: price ? `${Math.round((100 * (price - cost)) / price)}%` : '',
});

const isSale = ({ operate_name }: Booking) => operate_name === '销售支出';

/** The goods of a booking as sales, or as what came and went otherwise. */
const bookedRows = (booking: Booking) =>
  booking.goods.map(({ product, amount, barcodes: _, ...terms }, index) => {
    const goods: Record<string, string | undefined> = { ...(product as object), ...terms };
    const price = Number(goods.sale_price) || 0;
    const cost = Number(goods.qc_price) || 0;
    return {
      id: `${booking.id}-${index + 1}`,
      ...inNewerNames(goods),
      quantity: amount,
      deptName: booking.dept_name,
      recordDate: booking.create_time.slice(0, 10),
      createTime: booking.create_time,
      ...(isSale(booking)
        ? {
            ...saleFigures(price, cost, amount),
            customerName: booking.customer_name || goods.customer_name,
            whetherToBill: booking.is_invoice || goods.is_invoice,
            handler: booking.handled_by || goods.handled_by,
            warehousingRevenue: goods.allot_fee,
            salesModel: goods.sales_mode,
            shoppingIdeas: goods.deliver_method,
            arrearsAmount: goods.owe_fee,
          }
        : {
            callType: booking.operate_name,
            inoutDetail: booking.customer_name,
            inoutMode: goods.income_expenditure_mode,
            unitPrice: String(cost),
            amount: String(cost * amount),
            type: booking.type || 2,
          }),
    };
  });

const inPeriod = (date: string, from: string, until: string) => from <= date && date.slice(0, 10) <= until;

/** What the keepers look up: the stock, its price differences, transfers, sales and other movements. */
export const queries = service('/stock', { token: inPath }, (world: World) => {
  const goods = { filters: [] };
  const quick = records(world, 'quickDifferences', differences(12), { ...goods, search: 'searchString' });
  const complete = records(world, 'allDifferences', differences(130), { ...goods, search: 'searchString' });

  const transfers = records(world, 'baseTransfers', transferred, {
    ...goods,
    search: 'searchString',
    only: (row: object, { value }) => {
      const { loading_time, zhuangcherq, type } = row as Record<string, string>;
      const isKind = !value('kind') || value('kind') === String(type);
      return isKind && inPeriod(loading_time ?? zhuangcherq ?? '', value('sdate'), value('edate'));
    },
  });
  const withPieces = (call: Call) => ({
    ...transfers.list(call),
    total_barcode: transfers
      .found(call)
      .reduce((sum, row) => sum + Number((row as any).amount ?? (row as any).shuliang), 0),
  });

  const dated = {
    ...goods,
    search: 'keyword',
    only: ({ recordDate, type }: { recordDate: string; type?: number }, { value }: Call) =>
      inPeriod(recordDate, value('startDate'), value('endDate')) && value('type') === String(type ?? ''),
  };
  const sales = records(
    world,
    'saleRecords',
    businessRecords(43, 'X', (index, price, quantity) => ({
      customerName: index % 2 ? '陈国强' : "O'Neil 门业 & 装饰",
      warehousingRevenue: '35',
      handler: '李娟',
      salesModel: '直销直卖',
      ...saleFigures(price, 560, quantity),
    })),
    dated,
  );
  const movements = records(
    world,
    'movementRecords',
    businessRecords(26, 'Y', (index, price, quantity) => ({
      callType: index % 2 ? '调拨支出' : '调拨收入',
      amount: String(price * quantity),
      inoutMode: '正常收支',
      type: index % 5 === 4 ? 2 : 1,
    })),
    dated,
  );

  /** What the keepers have booked, and behind it what others had. */
  const withBooked = (others: typeof sales | typeof movements, isBooked: (booking: Booking) => boolean) =>
    on({ token: inQuery }, (call) => {
      const rows = bookings(world)
        .filter(isBooked)
        .flatMap(bookedRows)
        .filter((row) => dated.only(row, call) && textsIn(row).includes(call.value('keyword').trim()));
      return pageOf([...rows, ...others.found(call)], call);
    });

  return {
    get_storage_url: (call) => {
      const half = storedGoods(world, call, call.value('type') === '0' ? 0 : 1);
      return { ...half.list(call), sum: half.found(call).reduce((sum, { storage }) => sum + storage, 0) };
    },
    get_price_difference: (call) => (call.value('fast') === '1' ? quick : complete).list(call),
    get_jidiwuliuDBMX_url: () =>
      ['调拨收入', '调拨支出'].map((type_text, index) => ({
        type_text,
        search_url: world.at(`/stock/getTransfers/kind/${index + 1}`),
      })),
    getTransfers: withPieces,
    get_pricecy_url: withPieces,
    get_record_sales_detail_url: withBooked(sales, isSale),
    get_record_inout_detail_url: withBooked(
      movements,
      (booking) => !isSale(booking) && !booking.operate_name.includes('盘点'),
    ),
  };
});
