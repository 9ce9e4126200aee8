import { dayBefore } from '../../clock.ts';
import type { Call } from '../../call.ts';
import { on, pageOf, refuse, service } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import { inQuery, noToken } from '../../terms.ts';
import type { World } from '../../world.ts';
import { forProject } from '../construction/terms.ts';
import { projectSystem } from '../system.ts';

const kinds = ['预付款', '进度款', '安装完毕款', '质保金'];
const stages = ['已申请', '资料已发放', '资料签字中', '结算中', '待开票', '已开票'];
/** Only a reminder so far. */
const open = -1;

interface Payment {
  id: number;
  stage: number;
  request_name: string;
  request_type: number;
  price: string;
  request_date: string;
  data_Latest: string;
  remark: string;
  file_url: unknown;
  [field: string]: unknown;
}

/** A reminder and a request in every stage in front, and enough others for more pages. */
const seed = (world: World, project: number): Payment[] =>
  Array.from({ length: 48 }, (_, index) => {
    const stage = index % 8 === 0 ? open : index % 6;
    const day = dayBefore((index % 28) + 1);
    return {
      id: 1000 * project + index + 1,
      stage,
      request_name: kinds[index % 4]!,
      request_type: (index % 4) + 1,
      price: stage === open ? '' : `${12800 + 350 * index}.50`,
      remark: stage === open ? '' : '按合同约定',
      request_date: stage === open ? '' : day,
      data_Latest: dayBefore((index % 28) - 30),
      file_url: stage === open ? [] : [filesOf(world).sample('contract')],
      request_user: '周敏',
      data_num: stage > 0 ? `ZL2027${100 + index}` : '',
      ...(stage > 0 && { data_give_date: `${day} 09:30:00` }),
      ...(stage > 2 && { checked_price: `${12000 + 350 * index}`, check_date: `${day} 00:00:00` }),
      ...(stage > 2 && { sign_url: filesOf(world).sample('site').url }),
    };
  });

const paymentsIn = (world: World, project: number) =>
  world.shelf(`payments of ${project}`, () => seed(world, project));

/** An id tells the project as well. */
const find = (world: World, id: string) =>
  paymentsIn(world, Math.floor(Number(id) / 1000)).find((payment) => String(payment.id) === id);

const keepFile = (world: World) =>
  on({ token: noToken }, ({ files: [file] }) => (file ? filesOf(world).keep(file) : refuse('没有收到文件')));

/** When a project may ask for money, and what it has asked for. */
export const reminders = service('/project/applyMoneyList', projectSystem, (world) => {
  const paymentsOf = ({ value }: Call) => paymentsIn(world, Number(value('projectid')));
  const enter = (call: Call) => {
    const { remind_id: _, end_submit_date: data_Latest, file_url, request_type, ...fields } = call.body.data;
    return {
      ...fields,
      data_Latest,
      file_url,
      request_type: Number(request_type),
      request_name: kinds[Number(request_type) - 1],
    };
  };
  /** Somebody else may have been quicker: a reminder is followed once, and a request on its way stays as it is. */
  const changes =
    (name: string, isReminder: boolean, change: (payment: Payment, call: Call) => void) => (call: Call) => {
      const payment = find(world, call.value(name));
      if (!payment) return refuse('该记录不存在或已被删除');
      if (isReminder !== (payment.stage === open) || payment.stage > 1) return refuse('该记录的状态已变更');
      change(payment, call);
    };
  const remove = (payment: Payment, call: Call) => {
    const payments = paymentsOf(call);
    payments.splice(payments.indexOf(payment), 1);
  };
  const inBoth = { token: inQuery, values: ['query' as const, 'body' as const] };

  return {
    listurl: (call) => {
      const { list, total } = pageOf(paymentsOf(call), call);
      return {
        list: list.map((payment) => ({
          ...payment,
          state: payment.stage === open ? '0' : '1',
          state_value: payment.stage === open ? '待请款' : '已请款',
          editflag: payment.stage < 2 ? '0' : '1',
        })),
        count: total,
      };
    },
    fundstype: () => ({ list: kinds.map((value, index) => ({ keyvalue: index + 1, value })) }),
    uploadUrl: keepFile(world),
    submitUrl: on(inBoth, (call) => {
      const payments = paymentsOf(call);
      const made = { ...enter(call), stage: 0, request_user: call.person?.name };
      if (call.value('remind_id')) {
        return changes('remind_id', true, (reminder) => Object.assign(reminder, made))(call);
      }
      payments.unshift({ ...made, id: Math.max(...payments.map(({ id }) => id)) + 1 });
    }),
    editurl: on(
      inBoth,
      changes('remind_id', false, (payment, call) => Object.assign(payment, enter(call))),
    ),
    ignoreurl: on(forProject, changes('id', true, remove)),
    delurl: on(forProject, changes('remind_id', false, remove)),
  };
});

/** The requests on their way to the money. */
export const requests = service('/project/moneymanager', { ...projectSystem, token: inQuery }, (world) => {
  const isWanted = (wanted: string, own: number) => !wanted || wanted.split(',').includes(String(own));
  return {
    listUrl: (call) => {
      const payments = paymentsIn(world, Number(call.value('projectid')));
      const found = payments.filter(
        ({ stage, request_type, request_name, remark, data_num }) =>
          stage !== open &&
          isWanted(call.value('status'), stage) &&
          isWanted(call.value('types'), request_type) &&
          `${request_name}${remark}${data_num}`.includes(call.value('searchkey')),
      );
      const { list, total } = pageOf(found, call);
      return {
        list: list.map(({ stage, ...payment }) => ({
          ...payment,
          state: stage,
          state_name: stages[stage],
          progress: stages.map((state_name, state) => ({
            state,
            state_name,
            is_finish: state <= stage ? 1 : 0,
          })),
        })),
        count: total,
      };
    },
    fileUrl: on(projectSystem, () => ({
      status: stages.map((statusText, statusCode) => ({ statusCode, statusText })),
      types: kinds.map((typename, index) => ({ typeId: index + 1, typename })),
    })),
    uploadUrl: keepFile(world),
    request_sign_url: on({ token: inQuery, values: ['query', 'body'] }, (call) => {
      const { check_price: checked_price, check_date, sign_url } = call.body;
      Object.assign(find(world, call.value('id'))!, { checked_price, check_date, sign_url, stage: 4 });
    }),
    request_approval_url: (call) => void Object.assign(find(world, call.value('id'))!, { stage: 5 }),
  };
});
