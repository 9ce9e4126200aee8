import { timeBefore, timeOn } from '../clock.ts';
import type { TrainRecord } from '../../src/stock/types.ts';
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { anyHow, inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { book } from './bookings.ts';
import { day } from './prices.ts';
import { productOf } from './products.ts';
import { amountStored, beyondStock, moveStock } from './storage.ts';
import { plate } from './trips.ts';

/** Pieces of one product on a train. */
interface Load {
  product: { product_md5?: string };
  qc_price: string;
  barcodes: string[];
  manamount: number;
}

interface Train extends TrainRecord {
  id: string;
  train_number: string;
  date: string;
  region: string;
  loads: Load[];
}

const plans = [
  { dept: '103', dept_name: '杭州经营部', customer_name: '西湖门店' },
  { dept: '102', dept_name: '金华经营部', customer_name: "O'Neil 门业 & 装饰" },
  { dept: '104', dept_name: '宁波经营部', customer_name: '' },
];

const regions = ['浙江', '江苏', '安徽'];

const load = (type: string, scanned: number, manamount: number): Load => {
  const { qc_price, ...product } = productOf(type);
  const barcodes = Array.from({ length: scanned }, (_, piece) => `${type}${1001 + piece}`);
  return { product, qc_price, barcodes, manamount };
};

/** Two trains a vehicle run; every fourth of them is loaded completely, and every fifth still empty. */
const earlier = () =>
  Array.from({ length: 26 }, (_, index): Train => {
    const run = Math.floor(index / 2);
    const date = day(Math.floor(run / 3));
    return {
      id: `${index + 1}`,
      train_number: `CC${8100 + index}`,
      plate_number: plate(run),
      shift_schedule: 1 + (run % 3),
      plan_number: `JH${3000 + index}`,
      date,
      create_time: timeOn(date, `08:${10 + index}:00`).slice(0, 16),
      send_mode: index % 3 ? '库房' : '直发',
      operate_id: '6',
      operate_name: '调拨支出',
      ...plans[index % 3],
      delivery_mode: '配送车',
      delivery_type: '拼车',
      delivery_detail: '送至网点',
      route_plan: '永康—温州',
      urgency: '加急',
      group_type: index % 3 ? '' : '一组',
      state: index % 4 === 3 ? '2' : 1,
      isedit: index % 6 === 5 ? 0 : 1,
      region: regions[index % 3]!,
      loads: index % 5 === 4 ? [] : [load(`M8${100 + index}`, 2, 3), load(`M9${100 + index}`, 1, 0)],
    };
  });

const allTrains = (world: World) => world.shelf('trains', earlier);

const amountOf = ({ barcodes, manamount }: Load) => barcodes.length + manamount;
const trainAmount = ({ loads }: Train) => loads.reduce((sum, one) => sum + amountOf(one), 0);

const runOf = ({ date, plate_number, shift_schedule }: Train) => [date, plate_number, shift_schedule].join();

interface ScannedGoods {
  product_md5: string;
  qc_price?: string;
  detail: { scan: string[] };
}

/**
 * Moves scanned goods onto a train or off it, and tells which barcodes are refused: those that end with 9999, those that
 * are on a train already, or not on this one, and those that go beyond the stock. Trains of others take the rest.
 */
export function moveGoods(
  world: World,
  number: string,
  goods: ScannedGoods[],
  isLoading: boolean,
  amountOf: (product_md5: string) => number,
) {
  const trains = allTrains(world);
  const train = trains.find(({ train_number }) => train_number === number);
  const searched = isLoading ? trains : train ? [train] : [];
  const there = new Set(searched.flatMap(({ loads }) => loads.flatMap(({ barcodes }) => barcodes)));
  const isBad = (code: string) => code.endsWith('9999');
  const isElsewhere = (code: string) => Boolean(train) && there.has(code) === isLoading;
  const codes = goods.flatMap(({ detail }) => detail.scan);
  const found = codes.filter((code) => !isBad(code) && !isElsewhere(code));
  const missing = isLoading ? beyondStock(found, amountOf) : [];
  const isMoved = new Set(found.filter((code) => !missing.includes(code)));
  const moved = goods.map(({ detail: { scan }, ...one }) => ({
    ...one,
    barcodes: scan.filter((code) => isMoved.has(code)),
  }));
  for (const { barcodes, qc_price = '0', product_md5 } of moved) {
    if (!train || !barcodes.length) continue;
    if (isLoading) {
      const product = { ...productOf(barcodes[0]!.slice(0, -4)), product_md5 };
      train.loads.push({ product, qc_price, barcodes, manamount: 0 });
    } else {
      for (const one of train.loads) one.barcodes = one.barcodes.filter((code) => !barcodes.includes(code));
    }
  }
  return {
    moved,
    missing,
    bad: codes.filter(isBad),
    elsewhere: codes.filter((code) => !isBad(code) && isElsewhere(code)),
  };
}

/** The trains that vehicles are loaded for, and what is on them. */
export const trains = service('/stock', { token: inPath }, (world: World) => {
  const rowOf = ({ loads, date, ...train }: Train) => ({
    ...train,
    train_amount: trainAmount({ loads, date, ...train }),
    detail_url: world.at(`/stock/trainDetail/train/${train.id}`),
  });

  const found = ({ value }: Call) =>
    allTrains(world).filter((train) => {
      const isComplete = String(train.state) === '2';
      const isWanted = { 1: !isComplete, 2: isComplete }[value('flag')] ?? true;
      const isInPeriod = value('startdate') <= train.date && train.date <= value('enddate');
      return isWanted && isInPeriod && JSON.stringify(rowOf(train)).includes(value('searchstr'));
    });

  const runsOf = (wanted: Train[]) =>
    [...new Set(wanted.map(runOf))].map((run) => {
      const trainsOfRun = wanted.filter((train) => runOf(train) === run);
      const { plate_number, shift_schedule, date } = trainsOfRun[0]!;
      const plate_amount = trainsOfRun.reduce((sum, train) => sum + trainAmount(train), 0);
      return {
        plate_number,
        shift_schedule,
        plate_amount,
        create_date: date,
        trainlist: trainsOfRun.map(rowOf),
      };
    });

  const add = (sent: TrainRecord) => {
    const all = allTrains(world);
    const date = day(0);
    const { plate_number } = sent;
    const shifts = all
      .filter((train) => train.date === date && train.plate_number === plate_number)
      .map(({ shift_schedule }) => Number(shift_schedule));
    all.unshift({
      ...sent,
      id: `${all.length + 1}`,
      train_number: `CC${8100 + all.length}`,
      shift_schedule: sent.shift_schedule || Math.max(0, ...shifts) + 1,
      date,
      create_time: timeBefore().slice(0, 16),
      state: 1,
      isedit: 1,
      region: regions[0]!,
      loads: [],
    });
  };

  const change = (sent: TrainRecord[]) => {
    for (const { train_number, ...fields } of sent) {
      const train = allTrains(world).find((one) => one.train_number === train_number);
      if (!train) return refuse('车次不存在');
      const { train_amount: _, detail_url: _url, ...changed } = fields;
      Object.assign(train, changed);
    }
  };

  const scanned = (isLoading: boolean) => (call: Call) => {
    const { value, body } = call;
    const half = value('type') === '0' ? 0 : 1;
    const { moved, bad, elsewhere, missing } = moveGoods(
      world,
      value('train_number'),
      body.data,
      isLoading,
      amountStored(world, call, half),
    );
    const refused = (codes: string[], errdetail: string) => codes.map((barcode) => ({ barcode, errdetail }));
    const errtype1 = refused(bad, '条码已作废');
    const errtype0 = [
      ...refused(elsewhere, isLoading ? '条码已装车' : '条码不在该车次上'),
      ...refused(missing, '库存不足'),
    ];
    const goods = moved.flatMap(({ barcodes, ...conditions }) => {
      const product = { ...productOf(barcodes[0]?.slice(0, -4) ?? ''), ...conditions };
      return barcodes.length ? { product, barcodes, amount: barcodes.length } : [];
    });
    moveStock(world, call, half, goods, !isLoading);
    book(world, call, {
      opertype: 0,
      oper_type: value('oper_type'),
      operate_name: isLoading ? '调拨支出' : '卸车',
      type: half,
      customer_name: value('customer_name'),
      goods,
      refused: [...errtype1, ...errtype0],
    });
    return { errnum: errtype1.length + errtype0.length, errtype1, errtype0 };
  };

  return {
    get_train_url: on({ token: inQuery, values: ['path', 'query'] }, (call) => ({
      ...pageOf(runsOf(found(call)), call),
      suburl: {
        ...world.urls('/stock'),
        // The base general store books what it loads in a way of its own.
        ...(call.value('isCentral') === '1' && world.urls('/basestore')),
      },
    })),
    trainDetail: on({ token: inQuery, values: ['path', 'query'] }, ({ value }) => {
      const train = allTrains(world).find(({ id }) => id === value('train'))!;
      return {
        list: train.loads.filter(amountOf).map((one) => ({
          productinfo: one.product,
          product_md5: one.product.product_md5,
          qc_price: one.qc_price,
          manamount: one.manamount,
          amount: amountOf(one),
          scanamount: one.barcodes.length,
          region_price: regions.map((region, index) => ({
            region,
            price: Number(one.qc_price) + 10 * index,
          })),
          barlist: one.barcodes.map((barcode) => ({ barcode })),
        })),
        total_amount: trainAmount(train),
        train_info: rowOf(train),
      };
    }),
    unload_manual_url: ({ value }) => {
      const train = allTrains(world).find(({ train_number }) => train_number === value('train_number'));
      const amount = Number(value('amount'));
      const one = train?.loads.find(
        ({ product, manamount }) => product.product_md5 === value('product_md5') && manamount >= amount,
      );
      if (!one) return refuse('车上没有这么多手输产品');
      one.manamount -= amount;
    },

    // A train is completed with the token in the path, and saved with it in the query.
    set_train_url: on(anyHow, ({ places, value, body }) => {
      const isOver = value('opertype') === 'over';
      if (!places[isOver ? 'path' : 'query'].token) return refuse('缺少token');
      return value('opertype') === 'add' ? add(body.data) : change(body.data);
    }),
    group_type_setting_url: ({ value }) => {
      const train = allTrains(world).find(({ id }) => id === value('id'));
      if (!train) return refuse('车次不存在');
      train.group_type = value('group_type');
    },

    getTypeList_url: () =>
      ['调拨支出', '送货支出', '暂存支出'].map((operate_name, index) => ({
        operate_id: String(6 + index),
        operate_name,
      })),
    getUserInfo_url: ({ value }) => {
      const plan_number = value('plan_number');
      if (!plan_number.startsWith('JH')) return refuse('计划单不存在');
      return plan_number.endsWith('0') ? {} : { ...plans[Number(plan_number.at(-1)) % 3], plan_number };
    },
    getvehicledropdown: on({ token: inQuery }, () => ({
      vehicleTypeList: ['配送车', '自提车', '外协车'].map((value, id) => ({ id, value })),
    })),
    get_load_dept_url: () => ({
      subitem: plans.map(({ dept, dept_name }, index) => ({
        dept_name,
        dept_id: dept,
        phone: `1380579${1000 + index}`,
      })),
    }),

    load_save_url: on({ token: inQuery }, scanned(true)),
    unload_save_url: on({ token: inQuery }, scanned(false)),
    load_manual_url: on({ token: inQuery }, ({ value, body }) => {
      const train = allTrains(world).find(({ train_number }) => train_number === value('train_number'));
      for (const { amount, qc_price, ...product } of body.data) {
        train?.loads.push({
          product,
          qc_price: String(qc_price || 0),
          barcodes: [],
          manamount: Number(amount),
        });
      }
    }),
  };
});
