/*
 * Serves fee applications for aged doors: listing, opening, filing and moving them from state to
 * state. The aged doors are built once at load and feed both the seeded applications and
 * productList. Requests that change an existing application go through step, which looks it up,
 * checks its present state and merges in new fields. The state is stored as a numeric string and
 * turned into text through stateNames when a row or a detail is sent.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import { doorOf } from './doors.ts';

/** This one reviews what the others apply for. */
const reviewer = 'u4';

const stateNames: Record<string, string> = {
  0: '待审核',
  1: '清理中',
  2: '审核未通过',
  3: '已清理',
  4: '待缴费',
  5: '申诉中',
  6: '申诉通过',
  7: '申诉未通过',
  10: '已取消',
};

const months = ['2026-06', '2026-07', '2026-08', '2026-09'];

/** A door of the stock-age table. Its barcodes end in 0001, 0002 and so on. */
function agedDoor(type: string, amount: number, index: number) {
  // Month, day and age cycle with the index, so the same index gives the same values again. Index
  // 4 gives the first month, day 14 and the second age, with a pro_age_md5 that ends in -1.
  const month = months[index % months.length]!;
  const door = doorOf(`${type}0001`)!;
  const age = ['半年以上', '一年以上', '两年以上'][index % 3]!;
  return {
    ...door,
    pro_age_md5: `${type}-${index % 3}`,
    intime: `${month}-${10 + (index % 18)} 08:30:00`,
    pakagetime: `${month}-05 14:00:00`,
    month,
    age,
    counts: String(amount),
    benyuedj: door.qc_price,
    procoelist: Array.from({ length: amount }, (_, position) => ({
      code: `${type}${String(position + 1).padStart(4, '0')}`,
    })),
  };
}

/**
 * The amounts come out as 1, 5 or 9, since a multiple of 4 is taken modulo 12: index 0 gives 5,
 * index 1 gives 9. Index 3 is forced to 0, so M703 is an aged door without barcodes.
 */
const agedDoors = Array.from({ length: 26 }, (_, index) =>
  agedDoor(`M7${String(index).padStart(2, '0')}`, index === 3 ? 0 : 1 + ((index * 4 + 4) % 12), index),
);

/** What a scanner finds: an aged door by any of its barcodes, or one that has only just become old. */
function scannedDoor(code: string) {
  // N7030012 becomes M703 and finds the door with the pro_age_md5 M703-0. The hyphen in the
  // comparison keeps a type from matching a longer one that begins with it.
  const type = code.slice(0, -4).replace(/^N/, 'M');
  const known = agedDoors.find(({ pro_age_md5 }) => pro_age_md5.startsWith(`${type}-`));
  if (known) return known;
  const door = doorOf(code);
  // The check on door has to come first: agedDoor reads qc_price from what doorOf returns and
  // would throw for a code that begins with X. Fields of the scanned door win over those of the
  // made-up aged one.
  return door && { ...agedDoor(type, 1, 4), ...door };
}

const plans = [
  ['0', '门店促销，九折清理', '周敏'],
  ['4', '转工程项目使用，与滨江花园项目部协商后分批发货，尾货退回基地', '周敏'],
  ['2', '退回基地翻新', '陈国强'],
  ['5', '下乡展销', '周敏'],
  ['0', '新品首批上样', '刘芳'],
  ['1', '调拨至义乌仓', '周敏'],
  ['3', '员工内购', '刘芳'],
  ['6', '样品处理', '周敏'],
  ['7', '整批转让', '刘芳'],
  ['10', '重复申请', '周敏'],
] as [state: string, title: string, createuser: string][];

const seed = () =>
  Array.from({ length: 50 }, (_, index) => {
    const [state, title, createuser] = plans[index % plans.length]!;
    const products = agedDoors.slice(index % 8, (index % 8) + 2).map((door) => ({
      ...door,
      num: door.procoelist.length,
      selCodes: door.procoelist,
    }));
    // For index 0 the two doors hold 5 and 9 barcodes, so num is 14, unfinshnum 7 and price 840.
    const num = products.reduce((total, product) => total + product.num, 0);
    return {
      batchno: `JY2027${1030 - index}`,
      state,
      title: index < plans.length ? title : `${title} ${index}`,
      applytype: title.startsWith('新品') ? '1' : '0',
      jxcdeptname: ['杭州余杭仓', '金华直营仓'][index % 2]!,
      createuser,
      createtime: `${dayBefore(index + 3)} 09:12:40`,
      endtime: dayBefore(index - 90),
      num,
      unfinshnum: state === '3' ? 0 : Math.ceil(num / 2),
      price: String(num * 60),
      check_result: state === '2' ? '请先联系基地确认' : '',
      products,
      ...(state === '5' && {
        repre_content: '仓库搬迁，产品已在途中',
        repre_add_user: createuser,
        repre_add_time: `${dayBefore(1)} 10:00:00`,
      }),
    };
  });

/**
 * Optional because the fields come with later steps: addRepre sets the first three and checkRepre
 * the last two.
 */
interface Appeal {
  repre_content?: string;
  repre_add_user?: string;
  repre_add_time?: string;
  repre_check_user?: string;
  repre_check_time?: string;
}

type Application = ReturnType<typeof seed>[number] & Appeal;

/** Applications to clear aged doors, and what lying on costs. */
export const fees = service('/fees', { token: inPath }, (world) => {
  const applications = records<Application, object>(world, 'feeApplications', seed, {
    key: 'batchno',
    search: 'searchkey',
    filters: [],
    reply: ['subitem', 'count'],
    only: ({ createuser }, { person }) => person?.uid === reviewer || createuser === person?.name,
    view: ({ products: _, ...row }) => ({ ...row, stataname: stateNames[row.state] }),
  });

  /** An application leaves the state in which a step is possible, and nobody takes the same step twice. */
  const step = (from: string[], next: (call: Call) => Partial<Application>) => (call: Call) => {
    // The steps below lead to a state outside their own from list, which is what makes a repeat
    // fail: deleting in state 2 gives 10, and a second delete is then refused. On success nothing
    // is returned.
    const [application] = applications.named(call);
    if (!application) return refuse('该申请不存在');
    if (!from.includes(application.state)) return refuse('单据状态已变更，请刷新后重试');
    Object.assign(application, next(call));
  };

  return {
    entry: ({ person }) => ({ urls: world.urls('/fees'), isApplicant: person?.uid === reviewer ? 0 : 1 }),
    applicationList: applications.list,
    applicationDetail: (call) => {
      const [application] = applications.named(call);
      if (!application) return refuse('该申请不存在');
      const { products, unfinshnum, price, state, ...info } = application;
      // With num 14 and unfinshnum 7 this is 7, and isSaleout reads 已清理 7/14.
      const done = info.num - unfinshnum;
      return {
        commoninfo: {
          ...info,
          statename: stateNames[state],
          unfinish_num: unfinshnum,
          agefee: price,
          isSaleout: `已清理 ${done}/${info.num}`,
        },
        subitem: products,
      };
    },
    addApplication: (call) => {
      const { title, deadline, applytype, products } = call.body.data;
      // Number is needed because num may arrive as text, and adding text would join the digits.
      // Amounts of "2" and 3 give 5, hence a price of 300 at 60 a piece.
      const num = products.reduce(
        (total: number, product: { num: unknown }) => total + Number(product.num),
        0,
      );
      applications.add(call, {
        state: '0',
        title,
        applytype,
        jxcdeptname: '杭州余杭仓',
        createuser: call.person?.name,
        createtime: timeBefore(),
        endtime: deadline,
        num,
        unfinshnum: num,
        price: String(num * 60),
        check_result: '',
        products,
      });
    },
    delApplication: on(
      { token: inPath, values: ['path'] },
      step(['0', '2'], () => ({ state: '10' })),
    ),
    checkApplication: step(['0'], ({ body: { data } }) => ({
      state: data.checked_state === '1' ? '1' : '2',
      check_result: data.checked_reason,
    })),
    addRepre: step(['4'], (call) => ({
      state: '5',
      repre_content: call.body.data.reason,
      repre_add_user: call.person?.name,
      repre_add_time: timeBefore(),
    })),
    checkRepre: step(['5'], (call) => ({
      state: call.body.data.repre_checked_state === '1' ? '6' : '7',
      repre_check_user: call.person?.name,
      repre_check_time: timeBefore(),
    })),
    productList: (call) => {
      const code = call.value('productcode');
      if (code) {
        const door = scannedDoor(code);
        return { subitem: door ? [door] : [] };
      }
      // The search covers the values of a door and not its own field names. An empty searchkey
      // matches any door, and an empty month lifts the month filter.
      const found = agedDoors.filter(
        (door) =>
          JSON.stringify(Object.values(door)).includes(call.value('searchkey')) &&
          ['', door.month].includes(call.value('month')),
      );
      const { list, total } = pageOf(found, call);
      return { subitem: list, total, month: months };
    },
  };
});
