/*
 * Holds the batches of faulty doors that applicants declare and serves the requests about them.
 * The cases live in one array on the world's shelf, seeded with 25 examples on first use. The
 * passed counter of a case is its state: it decides which step is due, whose turn it is and
 * whether the case can still be edited or cancelled. The handlers find a case and change it in
 * place; they leave taking a step to takeStep and its choices to choicesFor.
 */
import { dayBefore } from '../clock.ts';
import type { AfterSaleCaseRow, BatchCaseRecord } from '../../src/aftersale/cases/records.ts';
import { handlingSteps } from '../../src/aftersale/handling/steps.ts';
import type { Call } from '../call.ts';
import type { Person } from '../people.ts';
import { pageOf, refuse } from '../service.ts';
import type { World } from '../world.ts';
import { filesOf } from '../system/files.ts';
import { ccUserList, choicesFor, takeStep } from './handling.ts';
import { copyUsers, customers, isHandler, reviewers } from './options.ts';
import { orderLines } from './orders.ts';

interface LogEntry {
  step_text: string;
  create_time: string;
  content: Record<string, unknown>;
}

/**
 * A case with its progress. passed is also the index of the due step in handlingSteps, while the
 * app counts from one: a new case has passed 0 and step_id 1.
 */
interface BatchCase extends BatchCaseRecord {
  apply_id: string;
  apply_type: 1 | 2;
  /** How many steps of handling are behind it. */
  passed: number;
  log: LogEntry[];
}

/**
 * Undefined once passed has reached the number of steps, which is how a finished case is
 * recognised.
 */
const stepOf = ({ passed }: BatchCase) => handlingSteps[passed];
/** The applicant himself takes the last step. */
const isOwn = (one: BatchCase) => one.passed === handlingSteps.length - 1;

/** The last step is the applicant's. */
const takerOf = (step: number) => (step < handlingSteps.length - 1 ? '孙丽' : '周敏');

/** What the applicant says in the end. */
const evaluation = { service: '10', quality: '8', speed: '8', otherRemark: '师傅很耐心', receiptImage: [] };

/**
 * Draws the variety of the examples from remainders of index, so they are the same on each start
 * apart from the dates. Index 3 gives retail, a loss of 350 and the level 重大.
 */
function seed(world: World, index: number): BatchCase {
  const [photo, site] = (['door', 'site'] as const).map((name) => filesOf(world).sample(name).url);
  // Some customers have no case yet.
  const line = orderLines[customers.length * Math.floor(index / 9) + (index % 9)]!;
  const retail = index % 4 === 3;
  const loss = [80, 2600, 12000, 350, 60000][index % 5]!;
  const levels = retail ? ['轻度', '特大', '特大', '重大', '特大'] : ['轻度', '轻度', '重大', '轻度', '特大'];
  const { length } = handlingSteps;
  // Index 8 and 17 are finished; the others are spread over the steps.
  const passed = index % 9 === 8 ? length : index % length;
  return {
    apply_id: `SH${20270301 + index}`,
    apply_type: index % 7 === 6 ? 2 : 1,
    passed,
    createdate: dayBefore(index + 1),
    business_type: retail ? '渠道零售' : '集采工程',
    dept: '华东销售部',
    apply_user_name: '周敏',
    create_link_phone: '13800000001',
    customer: line.customer,
    customer_link_phone: '13800000042',
    scene_user: '李秀英',
    scene_phone: '13800000042',
    repair_addr_province: '浙江省',
    repair_addr_city: '金华市',
    repair_addr_county: '永康市',
    repair_addr_detail: `启明路 ${818 + index} 号`,
    apply_count: 2,
    detailsOfQualityProblems: [
      {
        appearance_class: '外观问题',
        product_position: '门扇',
        standard_name: '划伤',
        description: '门扇下沿有一道长划痕',
        product_type: index % 3 ? '防火门' : '重点产品-电子锁-指纹锁-Z3',
        apply_amount: 2,
        order_info: [line],
      },
    ],
    images: [photo!, site!],
    videos: '',
    estimated_loss: loss,
    accident_level: levels[index % 5],
    apply_handle_method: '基地派人维修',
    other_handle_remark: '',
    next_check_user: reviewers[0],
    cc_user: copyUsers.slice(1, 2),
    order_info: [],
    log: handlingSteps
      .slice(0, passed)
      .map(({ title }, step) => ({
        step_text: title,
        create_time: `${dayBefore(index)} 1${step}:20:00`,
        content: {
          create_user: takerOf(step),
          result: '同意',
          ...(step < length - 1
            ? { remark: '情况属实', next_check_user: { username: takerOf(step + 1) } }
            : { evaluation }),
        },
      }))
      .reverse(),
  };
}

const casesOf = (world: World) =>
  world.shelf('batch cases', () => Array.from({ length: 25 }, (_, index) => seed(world, index)));

/** A case as the list gives it to this user. */
function rowOf(one: BatchCase, person?: Person): AfterSaleCaseRow {
  const step = stepOf(one);
  // The two must differ: a handler may take the steps before the last, anybody else only the last.
  // A finished case has no step, so it gets no label.
  const mayHandle = step && isHandler(person) !== isOwn(one);
  // Only with no step behind it can a case be edited. A handler then gets handler_check, an
  // applicant second_upd if there is a second feedback, otherwise upd.
  const isFresh = one.passed === 0;
  return {
    apply_id: one.apply_id,
    accident_level: one.accident_level,
    customer: one.customer,
    dept: one.dept,
    apply_count: one.second_apply_count ?? one.apply_count,
    estimated_loss: one.estimated_loss,
    createdate: one.createdate,
    business_type: one.business_type,
    step_id: one.passed + 1,
    step_info: step ? `待${step.title}` : '已完成',
    ...(mayHandle && { aduit_label: step.content }),
    cancel: isFresh && !isHandler(person),
    edit_apply: !isFresh
      ? ''
      : isHandler(person)
        ? 'handler_check'
        : one.second_images
          ? 'second_upd'
          : 'upd',
  };
}

export const batchCases = (world: World) => {
  const cases = () => casesOf(world);
  const find = ({ value }: Call) =>
    cases().find(({ apply_id }) => apply_id === (value('apply_id') || value('applyid')));

  /** What a declaration says of a case, under the names that the case keeps. */
  const declared = ({ customer, ...body }: any) => ({
    ...body,
    customer: customer.customerName,
    customer_link_phone: customer.linkPhone,
  });

  // Keeps a second feedback under names of its own, so the first declaration stays beside it.
  // rowOf prefers the second count and choicesFor the second problems where they exist.
  const feedback = (body: any): BatchCaseRecord => ({
    second_apply_count: body.apply_count,
    second_class_info: body.detailsOfQualityProblems,
    second_images: body.images,
    second_videos: body.videos,
    second_footnote: body.footnote,
    second_order_info: body.order_info,
  });

  return {
    getList: (call: Call) => {
      // Filters come before paging, so the count fits them. canCheck leaves the cases that this
      // user may handle, recognised by the label from rowOf. The search text is looked for in
      // number and customer.
      const rows = cases()
        .filter(({ apply_type }) => String(apply_type) === call.value('applyType'))
        .map((one) => rowOf(one, call.person))
        .filter((row) => !call.value('canCheck') || row.aduit_label)
        .filter(({ apply_id, customer }) => `${apply_id} ${customer}`.includes(call.value('searchKey')));
      const { list, total } = pageOf(rows, call);
      return { list, count: total };
    },

    getDetail: (call: Call) => find(call) ?? refuse('该申报不存在'),
    editEcho: (call: Call) => {
      const one = find(call);
      if (!one) return refuse('该申报不存在');
      // The older form knows problems as texts.
      const class_info = one.detailsOfQualityProblems?.map(
        ({ appearance_class, product_position, standard_name }) =>
          [appearance_class, product_position, standard_name].join('-'),
      );
      return { echo_data: { ...one, class_info } };
    },

    cancel: (call: Call) => {
      const one = find(call);
      if (!one || one.passed) return refuse('该申报已开始处理，不能取消');
      cases().splice(cases().indexOf(one), 1);
    },

    applyAdd: ({ body: { data } }: Call) => {
      // A customer can have one case. An open one is refused with -4, a finished one with -3, and
      // both replies name the earlier case by its ids.
      const earlier = cases().find(({ customer }) => customer === data.customer.customerName);
      if (earlier) {
        const { apply_id, passed } = earlier;
        const ids = { apply_id, step_id: passed + 1 };
        return stepOf(earlier)
          ? refuse(`${earlier.customer}的申报${apply_id}正在处理`, -4, ids)
          : refuse('该客户已经申报过', -3, ids);
      }
      // The new number is one above the highest. The constant covers an empty list, where Math.max
      // would give -Infinity; the first case is then SH20270301.
      const numbers = cases().map(({ apply_id }) => Number(apply_id.slice(2)));
      cases().unshift({
        ...declared(data),
        apply_id: `SH${Math.max(...numbers, 20270300) + 1}`,
        passed: 0,
        log: [],
      });
    },

    applyUpd: (call: Call) => {
      const one = find(call);
      if (!one) return refuse('该申报不存在');
      const { data } = call.body;
      // A full declaration has a customer; data without one is taken as a second feedback.
      Object.assign(one, data.customer ? declared(data) : feedback(data));
    },

    /** Takes a second feedback on a finished case, and every step of handling. */
    check: (call: Call) => {
      const one = find(call);
      if (!one) return refuse('该申报不存在');
      const step = stepOf(one);
      const { data } = call.body;
      // A finished case has no step to take, so the data is a second feedback. It sends the case
      // back to the first step and leaves the log as it is.
      if (!step) {
        Object.assign(one, feedback(data), { passed: 0 });
        return undefined;
      }
      return takeStep(one, call);
    },

    dropDown: (call: Call) => {
      const one = find(call);
      if (!one) return refuse('该申报不存在');
      return choicesFor(one);
    },

    ccUserList,
  };
};
