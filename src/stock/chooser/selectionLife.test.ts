import type { ChosenRows, CustomerPickRecord, StockTypeClass, StockTypeSelection } from '../types';
import { asOpened, booked, forOthers, settled } from './selectionLife';
import {
  followsPlan,
  resetSelection,
  startSelection,
  withCounterpart,
  withDelivery,
  withKind,
  withPlan,
  withPlanNumber,
  withReason,
  withSale,
  withVehicle,
  type PlanNumberInfo,
} from './selectionRules';

const truck = { method_name: '配送车', delivery_type: ['整车', '拼车'], route_plan_must: '1' };
const pickUp = { method_name: '自提车', delivery_type: ['客户自提'] };
const income: StockTypeClass = {
  classtype: '收支',
  follow: [
    { typename: '调拨支出', intype: '6' },
    { typename: '报废支出', intype: '12' },
  ],
  deliveryMethod: [truck, pickUp],
  car_number_add: ['是', '否', '无'],
  scrapExpensesDrop: ['运输损坏', '库存老化'],
};
const sale: StockTypeClass = {
  classtype: '销售',
  follow: [{ typename: '销售支出', intype: '11' }],
  salesRelation: [
    { salesModel: '直销直卖', salesMethod: [{ methodName: '现款', deliveryMethod: ['自提'] }] },
    { salesModel: '半销半卖', salesMethod: [{ methodName: '代销', deliveryMethod: ['送货'] }] },
  ],
};

const plans: Record<string, PlanNumberInfo> = {
  JH1: { dept_name: '杭州经营部', dept_id: '103', customer_name: '西湖门店', delivery_mode: '配送' },
  JH2: { dept_name: '宁波经营部', dept_id: '104', customer_name: '海曙门店', delivery_mode: '配送' },
  JHZT: { dept_name: '宁波经营部', dept_id: '104', customer_name: '', delivery_mode: '客户自提' },
};
const departments: CustomerPickRecord[] = [
  { customer_type: 2, customer_name: '杭州经营部', customer_id: 'BM3', dept_id: '103' },
  { customer_type: 2, customer_name: '宁波经营部', customer_id: 'BM4', dept_id: '104' },
  { customer_type: 3, customer_name: '展会' },
];
const customers: CustomerPickRecord[] = [
  { customer_type: 1, customer_name: '安国强', customer_id: 'C1', customer_tel: '139', dept_id: '9' },
  { customer_type: 1, customer_name: '丁国强', customer_id: 'C2', customer_tel: '' },
];

/** The chooser without its looks. */
class Page {
  data: StockTypeSelection;
  rows: ChosenRows = {};

  constructor(
    private readonly type: StockTypeClass,
    private readonly opener: StockTypeSelection = {},
  ) {
    this.data = startSelection(type, 0, { classId: 0, ...opener });
    this.settle();
  }

  get plan() {
    return this.rows.planNumber as PlanNumberInfo | undefined;
  }

  /** What a page chooses by itself. */
  private settle() {
    const mode = this.type.deliveryMethod?.find(({ method_name }) => method_name === this.data.delivery_mode);
    this.data.delivery_type ||= mode?.delivery_type?.[0];
    if (this.data.route_plan === undefined) this.data.route_plan = '永康—杭州';
  }

  take(data: StockTypeSelection) {
    this.data = { ...data };
    if (!data.planNumber) this.rows = { ...this.rows, planNumber: undefined };
    this.settle();
  }

  typePlan(planNumber: string) {
    if (planNumber === this.data.planNumber) return;
    const { plan } = this;
    this.rows = { ...this.rows, planNumber: undefined };
    this.take(withPlanNumber(this.data, planNumber, plan));
  }

  /** Confirms it, and gives what goes out beside what the user sees. */
  confirm() {
    const { planNumber = '' } = this.data;
    if (planNumber && !followsPlan(this.data, this.plan)) {
      this.rows = { ...this.rows, planNumber: { ...plans[planNumber], planNumber } };
      this.take(withPlan(this.type, this.data, plans[planNumber]));
    }
    const { data } = this;
    const isScrap = data.oper_type === '12';
    const seen = [
      ...['typeName', 'planNumber', 'customer_name', 'delivery_mode', 'delivery_type', 'route_plan'],
      ...['car_number_add', 'vehicle', 'car_number', 'effectiveType', 'sales_mode', 'is_invoice'],
      ...['deliver_method', 'owe_fee', 'handled_by', ...(isScrap ? ['handle_income'] : [])],
    ].map((field) => `${data[field] ?? ''}`);
    return { seen: seen.join(), record: asOpened({ ...settled(data), classId: 0 }, this.opener) };
  }

  reopen(selection: StockTypeSelection) {
    this.take(startSelection(this.type, 0, selection));
  }
}

/** The same numbers each time. */
function dice(seed: number) {
  let state = seed;
  return <T>(options: readonly T[]): T => {
    state = (state * 48271) % 2147483647;
    return options[state % options.length]!;
  };
}

const trips = [
  { vehicle: '浙G1', driver: '王海', vehicleDriver: '王海', carNumber: 3 },
  { vehicle: '浙G2', driver: '李娟', vehicleDriver: '李娟', carNumber: 4 },
];

const stepsOf = (page: Page, type: StockTypeClass, one: ReturnType<typeof dice>): (() => void)[] => {
  const set = (changes: StockTypeSelection) => page.take({ ...page.data, ...changes });
  const isScrap = page.data.oper_type === '12';
  const pick = () => one(type === sale ? customers : departments);
  return [
    () => page.take(withKind(type, page.data, one(type.follow!))),
    () =>
      isScrap
        ? page.take(withReason(page.data, one(income.scrapExpensesDrop!)))
        : page.take(withCounterpart(page.data, pick(), page.plan)),
    () => set({ effectiveType: one([0, 1]) }),
    () => page.take(resetSelection(type, page.data)),
    () => page.reopen(page.confirm().record),
    () => page.reopen(booked(page.confirm().record)),
    ...(type === sale
      ? [
          () => set({ owe_fee: one(['', '500']) }),
          () => page.take(withSale(sale, page.data, { sales_mode: one(['直销直卖', '半销半卖']) })),
          () => page.take(withSale(sale, page.data, { is_invoice: one(['现款', '代销']) })),
        ]
      : [
          () => page.typePlan(one(['', 'JH1', 'JH2', 'JHZT'])),
          () => page.confirm(),
          () => isScrap && set({ handle_income: one(['', '500']) }),
          () => {
            const mode = one([truck, pickUp]);
            if (mode.method_name !== page.data.delivery_mode) page.take(withDelivery(page.data, mode));
          },
          () => set({ route_plan: one([null, '永康—宁波']) }),
          () => {
            const trip = one([...trips, null]);
            page.take(withVehicle(page.data, trip, trip && trip.vehicle));
          },
          () => page.take(withVehicle({ ...page.data, car_number_add: one(['是', '否', '无']) }, null, null)),
        ]),
  ];
};

test.each<[string, StockTypeClass, StockTypeSelection]>([
  ['income and expense', income, {}],
  ['goods of a customer', income, { incomeExpendCustomer: '安国强' }],
  ['an urgent plan', income, { planNumber: 'JH1', urgency: '特急' }],
  ['a sale', sale, {}],
])('%s: what is sent depends on what is seen at the end, not on the way there', (_, type, opener) => {
  const sent = new Map<string, string>();
  for (let walk = 1; walk <= 1500; walk += 1) {
    const one = dice(walk * 7919);
    const page = new Page(type, opener);
    const way: string[] = [];
    for (let step = 0; step < 12; step += 1) {
      one(stepsOf(page, type, one))();
      const { seen, record } = page.confirm();
      way.push(seen);
      const isDepartment = String(record.customer_type) === '2';
      const known = Object.entries({ ...record, [isDepartment ? 'customer_id' : 'dept_id']: '' })
        .filter(([, value]) => value !== undefined && value !== null && value !== '')
        .map(([field, value]) => `${field}=${value}`)
        .sort()
        .join();
      const before = sent.get(seen) ?? known;
      if (before !== known) throw new Error([...way, before, known].join('\n'));
      sent.set(seen, known);
    }
  }
  expect(sent.size).toBeGreaterThan(50);
});

const sold = {
  customer_name: '安国强',
  customer_id: 'C1',
  customer_tel: '139',
  owe_fee: '500',
  sales_mode: '直销直卖',
};
const planned = { planNumber: 'JH1', customer_name: '杭州经营部', incomeExpendCustomer: '西湖门店' };

test.each<[string, StockTypeSelection, StockTypeSelection, StockTypeSelection]>([
  [
    'another customer',
    sold,
    { customer_name: '白国强', customer_id: 'C4', handled_by: '李娟' },
    { customer_id: 'C4', customer_tel: '', owe_fee: '500', handled_by: '李娟', sales_mode: '直销直卖' },
  ],
  ['nobody', sold, { customer_name: '', customer_id: '' }, { customer_name: '', customer_tel: '' }],
  ['the customer of their plan', planned, { incomeExpendCustomer: '安国强' }, planned],
  [
    'their own customer',
    { planNumber: '' },
    { incomeExpendCustomer: '安国强' },
    { incomeExpendCustomer: '安国强' },
  ],
])('the last choice serves other goods for %s', (_, last, known, expected) =>
  expect(forOthers(last, known)).toMatchObject(expected),
);

test.each<[string, StockTypeSelection, StockTypeSelection]>([
  ['the amounts', sold, { ...sold, owe_fee: '' }],
  [
    'what was owed, whoever is chosen by now',
    { ...sold, customer_name: '白国强', customer_id: 'C4' },
    { owe_fee: '' },
  ],
  [
    'the income of a trip, not the next vehicle',
    { ...sold, vehicle: '浙G2' },
    { handle_income: '', vehicle: '浙G2', car_number_add: '是' },
  ],
])('goods that turn out to be booked use up %s', (_, now, expected) => {
  const sent = { ...sold, handle_income: '100', vehicle: '浙G1', car_number_add: '是' };
  expect(booked({ ...sent, ...now }, sent)).toMatchObject(expected);
});
