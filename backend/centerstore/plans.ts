/*
 * Keeps the demand plans of the offices and moves them from one state to the next. A new plan
 * starts at 1, a review takes it to 4, and cancelling the review brings it back to 1; deleting
 * sets 3 or 2, and a recovery returns it to 1. Confirming a transit sets 5. Most changes of state
 * pass through `onlyIf`, which checks the plan as it stands when the request comes. The lines of a
 * plan are copies of stock products, made by `linesOf`, so a later change in the stock doesn't
 * reach them by itself.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import type {
  CenterDemandPlan,
  CenterStorageCustomer,
  CenterStorageProductRow,
} from '../../src/centerstore/records.ts';
import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { on, refuse, service, type Answer } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { holds, inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { bases, offices } from './offices.ts';
import { productsOf } from './products.ts';

interface StoredPlan extends CenterDemandPlan {
  /**
   * The `deptid` of the base, such as '201'; the list filters by it.
   */
  base: string;
  /** How much of each product has left the store for it. */
  shipped?: Record<string, number>;
}

const gone = '该计划单已取消或删除';

export const statuses = [
  { value: 1, label: '待审核' },
  { value: 4, label: '已审核' },
  { value: 5, label: '已中转' },
  { value: 3, label: '已取消' },
  { value: 2, label: '已删除' },
];

const towns = ['浙江省-杭州市-余杭区-临平街道', '浙江省-宁波市-鄞州区', '四川省-成都市-锦江区'];

/**
 * Makes 32 customers, eight for each name. `customerName` is the key of their collection, so
 * branches are numbered to keep it unique: the second name at index 2 becomes 恒泰门业3分店 with the
 * telephone 13805711010.
 */
const customers = (): CenterStorageCustomer[] =>
  ['余杭旗舰店', '恒泰门业', '锦江安居门业', "O'Neil 门业 & 装饰"].flatMap((customerName, place) =>
    Array.from({ length: 8 }, (_, index) => {
      // A fourth part, such as the street of the first town, is dropped here.
      const [province, city, county] = towns[place % 3]!.split('-');
      return {
        customerName: index ? `${customerName}${index + 1}分店` : customerName,
        telephone: `1380571${1000 + 8 * place + index}`,
        province,
        city,
        county,
        addressDetail: `启明路 ${100 + index} 号`,
        receiver: index % 2 ? '李秀英' : '',
      };
    }),
  );

/** Of the last fortnight. */
const time = (day: number) => `${dayBefore(15 - day)} 09:30:00`;

/**
 * Such a change is logged as JSON text within the entry, so a reader has to parse `oldvalue` and
 * `newvalue` once more.
 */
const fittingChange = (changeType: string, name: string) =>
  JSON.stringify([{ type: '锁把', name, changeType }]);

const log = [
  { item: '发货方式', oldvalue: '自提', newvalue: '托运' },
  { item: '锁把改配', oldvalue: fittingChange('改配', '古铜把手'), newvalue: fittingChange('无配', '') },
  { item: '备注', oldvalue: '', newvalue: '请于上午送达' },
  { item: '车牌号', oldvalue: '浙G12345', newvalue: '' },
  { item: '发货数量', oldvalue: 2, newvalue: 3 },
].map((entry, index) => ({ ...entry, log_byname: '周敏', log_time: time(10 + index) }));

/**
 * A step without a `time` hasn't been taken yet. `reached` drops such steps and any earlier one
 * with the same title, then adds that title with a new time, so repeating a step doesn't list it
 * twice.
 */
const progress = [
  { status: '1', title: '提交需求', time: time(8) },
  { status: '2', title: '基地审核', time: time(9) },
  { status: '3', title: '装车发货' },
];

/** The steps of a plan that has come as far as `title`. */
export const reached = ({ progress }: CenterDemandPlan, title: string) => [
  ...(progress ?? [])
    .filter((step) => step.time && step.title !== title)
    .map((step) => ({ ...step, status: '1' })),
  { status: '1', title, time: timeBefore() },
];

/** The lines of a plan, as the stock has their products. */
function linesOf(world: World, sent: Record<string, unknown>[]): CenterStorageProductRow[] {
  // The stock of all bases is searched by `product_md5`. What was sent wins over the stock's
  // fields, and `num` is kept as `check_num`. A product that isn't found leaves the line with only
  // what was sent.
  const stock = productsOf(world).all();
  return sent.map(({ num, ...line }) => ({
    ...stock.find(({ product_md5 }) => product_md5 === line.product_md5)!,
    ...line,
    check_num: num as number,
  }));
}

/**
 * Amounts may arrive as text, and without `Number` the sum would join '2' and '3' into a string.
 */
const totalOf = (lines: CenterStorageProductRow[]) =>
  lines.reduce((sum, { check_num }) => sum + Number(check_num), 0);

const price = {
  price_method: '按樘计价',
  sales_price: '1200',
  component_price: '960',
  sale_price: '960',
  is_include_tax: '是',
  is_freight: '否',
  is_accessories: '是',
  price_remark: '',
};

/**
 * The first plan has the highest number: index 0 is XQ20270101046 and index 45 is XQ20270101001,
 * while `id` runs upwards from 1.
 */
const seed = (world: World) => (): StoredPlan[] =>
  Array.from({ length: 46 }, (_, index) => {
    const office = offices[index % 7 ? 0 : 1]!;
    // Every seventh plan is for 宁波 and takes base 202 at an even index, 201 at an odd one. Of the
    // others, only those with remainder 3, such as index 3 and 10, take 202.
    const base = index % 7 || index % 2 ? bases[index % 7 === 3 ? 1 : 0]! : bases[1]!;
    // States repeat every six plans. Index 5 is the only reviewed plan with `checked_state` '0',
    // so it is the one that can be reviewed again.
    const state = index === 2 ? 4 : [1, 1, 4, 1, 3, 4][index % 6]!;
    // Three neighbouring products of the plan's own base, starting at 0 to 4. They are ordered 1,
    // 2 and 3 times, which makes `total_num` 6.
    const product = productsOf(world)
      .all()
      .filter((one) => one.base === base.deptid)
      .slice(index % 5, (index % 5) + 3)
      .map((one, place) => ({
        ...one,
        ...price,
        check_num: place + 1,
        delivery_type: '发货至客户' as const,
      }));
    return {
      id: index + 1,
      planno: `XQ20270101${String(46 - index).padStart(3, '0')}`,
      base: base.deptid,
      state,
      checked_state: state === 4 ? (index === 5 ? '0' : '1') : '',
      checked_reason: state === 4 ? (index === 5 ? '库存不足' : '同意') : '',
      office_id: office.office_id,
      office_name: office.office_name,
      customer_name: ['余杭旗舰店', '恒泰门业', '锦江安居门业'][index % 3],
      customer_phone: '13805711000',
      urgency: index % 4 ? '三日达' : '次日达',
      delivery_mode: ['网约货车', '客户自提', '托运'][index % 3],
      create_byname: '周敏',
      create_phone: '13800000001',
      total_num: totalOf(product),
      remark: index % 3 ? '' : '送货前请先电话联系',
      receiver: '李秀英',
      receiver_phone: '13805711000',
      delivery_address: towns[index % 3],
      address_detail: '启明路 818 号',
      freight_department: index % 3 === 2 ? '永康货运部' : '',
      freight_mobile: index % 3 === 2 ? '0579-87654321' : '',
      hide_customer_flag: 0,
      isTransit: index === 3 ? 1 : 0,
      transit_dept: index === 3 ? '金华经营部' : '',
      transit_dept_id: index === 3 ? '102' : '',
      transitDeptPhone: index === 3 ? '13900000102' : '',
      plate_number: '',
      files: index === 2 ? [filesOf(world).sample('door'), filesOf(world).sample('prices')] : [],
      difference:
        index === 2
          ? {
              numDiffData: [{ productName: '红檀木纹/左内开/2050*960', num: 3, real_num: 2 }],
              delData: ['古铜/右内开/2050*860'],
              newData: ['黑胡桃/右外开/2350*1200'],
            }
          : null,
      progress: progress.slice(0, index % 4),
      log: log.slice(0, index % 6),
      product,
    };
  });

/** `deliveryMode` to `delivery_mode`, also in the products. */
const toUnderline = (sent: object): Record<string, any> =>
  Object.fromEntries(
    Object.entries(sent).map(([name, value]) => [
      /^(isTransit|transitDept\w*|changeData|operateFrom)$/.test(name)
        ? name
        : name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`),
      name === 'product' ? value.map(toUnderline) : value,
    ]),
  );

/**
 * The papers and the shipments reach the plans through this function too, so that all of them name
 * the same collection and seed.
 */
export const plansOf = (world: World) =>
  records(world, 'centerPlans', seed(world), {
    search: 'searchkey',
    filters: ['base', 'office_id', 'state'],
    reply: ['data', 'count'],
  });

/** The demand plans of the offices. */
export const plans = service('/centerstore', { token: inQuery }, (world) => {
  const stored = plansOf(world);

  // Turns a sent plan into stored fields. The transit office arrives under camel-case names even
  // after `toUnderline`, which leaves those alone, and is renamed here. The total is counted from
  // the lines and replaces any total that was sent.
  const fieldsOf = ({ product, transitDept, transitDeptId, ...sent }: Record<string, any>) => {
    const lines = linesOf(world, product);
    return {
      ...sent,
      transit_dept: transitDept,
      transit_dept_id: transitDeptId,
      product: lines,
      total_num: totalOf(lines),
    };
  };

  /** What somebody else has done meanwhile can't be done again. */
  const onlyIf = (fits: (plan: StoredPlan) => boolean, text: string, answer: Answer): Answer => {
    // One plan that doesn't fit refuses the whole request before anything changes. If the call
    // names no plan, `every` holds and `answer` runs.
    return (call) => (stored.named(call).every(fits) ? answer(call) : refuse(text));
  };
  // States may be numbers or text, hence `Number`.
  const isGone = ({ state }: StoredPlan) => [2, 3].includes(Number(state));
  const isReviewed = ({ state }: StoredPlan) => Number(state) === 4;
  /** One that was refused can be reviewed again. */
  const awaitsReview = (plan: StoredPlan) =>
    Number(plan.state) === 1 || (isReviewed(plan) && plan.checked_state === '0');
  const byBase = ({ person }: Call) => person?.uid === 'u4';

  return {
    getofficestorelist: () => offices,
    getplanlist_url: on(
      { wrong: holds('page', 'pagesize', 'base', 'office_id', 'searchkey', 'state', 'page_type') },
      stored.list,
    ),
    add_plan_url: (call) => {
      const lines = linesOf(world, call.body.product);
      // A line without an `open_state` is NaN here and counts as closed. The check comes before
      // `stored.add`, so a refused plan leaves no trace.
      const closed = lines.find(({ open_state }) => Number(open_state) !== 1);
      if (closed) return refuse(`${closed.huase ?? closed.qita}未开放，不能下单`);
      const office = offices.find(({ office_id }) => office_id === call.body.office_id) ?? offices[0]!;
      // Counting all plans gives the next number: with the 46 seeded ones the first new plan is
      // XQ20270101146, clear of 001 to 046. Deleting only changes `state`, so the count doesn't
      // shrink and numbers don't come up twice.
      const number = 100 + stored.all().length;
      // The fields after the spread win over the body, so a sender can't choose the number, the
      // state or the author.
      stored.add(call, {
        ...fieldsOf(call.body),
        planno: `XQ20270101${number}`,
        state: 1,
        checked_state: '',
        files: [],
        log: [],
        office_id: office.office_id,
        office_name: office.office_name,
        create_byname: call.person?.name,
        create_phone: call.person?.phone,
        progress: [{ status: '1', title: '提交需求', time: timeBefore() }],
      });
    },
    updatePlanInfo: onlyIf(
      (plan) => !isGone(plan),
      gone,
      stored.change(({ body }) => {
        // `toUnderline` also renames the fields within `product`, which `linesOf` needs to find
        // `product_md5`. The sent `id` is taken out so that it can't replace that of the plan.
        const { id: _, delivery_address_value, ...fields } = toUnderline(body);
        return { ...fieldsOf(fields), delivery_address: delivery_address_value };
      }),
    ),
    delete_plan_url: on({ values: ['query', 'body'] }, (call) => {
      // Any text in `recovery` asks for the plan back. It returns as 1, awaiting review, whatever
      // its state was before it went.
      if (call.value('recovery')) {
        return onlyIf(isGone, '该计划单已恢复', stored.change({ state: 1 }))(call);
      }
      // The keeper of the base cancels with 3; anybody else deletes with 2.
      return onlyIf((plan) => !isGone(plan), gone, stored.change({ state: byBase(call) ? 3 : 2 }))(call);
    }),
    check_plan_url: on(
      { token: inPath, values: ['path', 'body'] },
      onlyIf(
        awaitsReview,
        '该计划单不是待审核状态',
        stored.change((call) => ({
          state: 4,
          checked_state: call.body.checked_state,
          checked_reason: call.body.checked_reason,
          progress: reached(stored.named(call)[0]!, '基地审核'),
        })),
      ),
    ),
    cancelCheck_url: on(
      { token: inPath },
      onlyIf(
        isReviewed,
        '该计划单未审核',
        stored.change((call) => ({
          state: 1,
          checked_state: '',
          checked_reason: '',
          progress: stored.named(call)[0]!.progress?.filter(({ title }) => title !== '基地审核'),
        })),
      ),
    ),
    confirmtransit: (call) => {
      const plan = stored.all().find(({ id }) => String(id) === call.value('planId'));
      // A plan that doesn't exist gets the same answer as one already confirmed.
      if (!plan || Number(plan.state) === 5) return refuse('该计划单已确认中转');
      Object.assign(plan, { state: 5 });
    },
    saveplanfiles: on({ values: ['query', 'body'] }, (call) => {
      const plan = stored.all().find(({ id }) => String(id) === call.value('planId'));
      if (!plan) return refuse('该计划单不存在');
      // Replaces the whole list, so files that are to stay must be sent again.
      plan.files = call.body.data;
    }),
    getplandetail_url: on({ token: inPath }, (call) => stored.named(call)),
    getcustomerlist: records(world, 'centerCustomers', customers, {
      key: 'customerName',
      filters: [],
      reply: ['list', 'count'],
    }).list,
  };
});
