import { dayBefore, timeBefore, timeOn } from '../clock.ts';
import type {
  ReasonFile,
  SpecialStartApplication,
  SpecialStartLogEntry,
  SpecialStartOrderLine,
  StartableOrder,
} from '../../src/order/special/records.ts';
import type { Call } from '../call.ts';
import { people, type Person } from '../people.ts';
import { pick } from '../pick.ts';
import { records } from '../records.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { anyHow, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { firstOrders, ordersOf, start, type DemoOrder } from './orders.ts';
import { orderSystem } from './system.ts';

/** The steps of the approval, each with the `uid` of who gets an application back there. */
const steps = [
  { name: '销售主管审核', checker: 'u1' },
  { name: '生产计划审核', checker: 'u3' },
  { name: '制造部确认', checker: 'u1' },
];

const stateTexts: Record<string, string> = {
  1: '待审核',
  2: '审核中',
  3: '已退回',
  5: '未通过',
  6: '已开工',
};

const stageOf = (state: string, step: number) => ({
  state,
  stateText: stateTexts[state]!,
  step,
  process: String(step + 1),
  processName: steps[step]!.name,
});

const approvers = [
  ...people
    .filter(({ role }) => role === 'staff')
    .map(({ name, uid }) => ({ label: `${name}(华东大区)`, value: uid })),
  ...['何志远(西南大区)', '欧阳建国(工程与大客户事业部)', '钱伟(计划科)', '赵磊(制造一部)'].map(
    (label, index) => ({ label, value: `g${index}` }),
  ),
];

interface DemoApplication extends SpecialStartApplication {
  orderInfo: SpecialStartOrderLine[];
  applicant: string;
  /** Position of the current step. */
  step: number;
  /** Who must act now; nobody once it has ended. */
  checkers: string[];
  log: SpecialStartLogEntry[];
}

const now = () => timeBefore().slice(0, 16);

const areas = ['浙东片区', '浙北片区', '川西片区'];

/** The lines of the orders that wait for their start. */
const startableOrders = (orders: DemoOrder[]): StartableOrder[] =>
  orders
    .filter(({ state, waitsFor }) => state === '9' && !waitsFor)
    .flatMap(({ oea01, customer_name, base, projectinfo, lines }) => {
      return lines.map(({ oeb03, amount }) => ({
        orderNumber: `${oea01}-${oeb03}`,
        customer: customer_name,
        orderProductDept: `${base}制造一部`,
        area: pick(areas, customer_name.length),
        orderDeptName: '零售订货部',
        projectInfo: String(projectinfo?.pj_name ?? ''),
        orderDoorNumber: amount,
      }));
    });

const reasons = [
  '客户已定于下周安装，原计划排产时间来不及。',
  '工程方催货，项目部要求先开工一批满足样板楼验收，其余按原计划生产。',
  '材料已到齐，申请与同规格订单合并开工。',
];

const refusal = '库房已有结存，请先消化库存后再申请。';

/** How far the samples have come: with whom they are, and who applied. */
const progress = [
  { state: '1', step: 0, checkers: ['u1'], applicant: 'u1' },
  { state: '6', step: 2, checkers: [], applicant: 'u1' },
  { state: '2', step: 2, checkers: ['u1'], applicant: 'u3' },
  { state: '5', step: 0, checkers: [], applicant: 'u1' },
  { state: '3', step: 0, checkers: [], applicant: 'u1' },
  { state: '2', step: 1, checkers: ['u3'], applicant: 'u3' },
];

function logOf(state: string, step: number, checkTime: string): SpecialStartLogEntry[] {
  const agreed = { checkMan: '刘芳(华东大区)', checkTime, checkResultInfo: '同意' };
  const refused = {
    checkMan: '欧阳建国(工程与大客户事业部)',
    checkProcessName: steps[0]!.name,
    checkTime,
    checkResultInfo: '不同意',
    checkRemark: refusal,
  };
  return [
    { checkMan: '周敏(华东大区)', checkProcessName: '提交申请', checkTime },
    ...steps.slice(0, state === '6' ? 3 : step).map(({ name }) => ({ ...agreed, checkProcessName: name })),
    ...(['3', '5'].includes(state) ? [refused] : []),
  ];
}

/** Names with characters that mean something in addresses and paths. */
const filesFor = (world: World): ReasonFile[] => [
  { fileUrl: filesOf(world).sample('site').url, fileName: '门洞 3/4 处加高 100%.jpg' },
  {
    fileUrl: filesOf(world).sample('report').url,
    fileName: '工程催货函（加盖公章的扫描件）第二版最终稿.pdf',
  },
];

function sample(world: World, orders: StartableOrder[], seed: number): DemoApplication {
  const { state, step, ...people } = progress[seed % progress.length]!;
  const time = timeOn(dayBefore(seed), `1${seed % 8}:20:00`);
  const first = seed % 40;
  return {
    ...people,
    batchNumber: `TS${20270100 + seed}`,
    ...stageOf(state, step),
    checkRemark: state === '5' ? refusal : '',
    nowCheckMan: approvers[0]!.label,
    nowCheckNumber: approvers[0]!.value,
    orderInfo: orders.slice(first, first + (seed % 4 === 0 ? 2 : 1)).map((order) => ({
      ...order,
      applyNumber: String(Math.ceil(Number(order.orderDoorNumber) / 2)),
      nowProductNumber: '0',
      balanceNumber: String(seed % 3),
      applyReason: reasons[seed % reasons.length],
      applyTime: time,
      fileList: seed % 2 === 0 ? filesFor(world) : [],
    })),
    log: logOf(state, step, time.slice(0, 16)),
  };
}

function samples(world: World) {
  const orders = startableOrders(firstOrders());
  return Array.from({ length: 66 }, (_, seed) => sample(world, orders, seed));
}

/** What a user may do with an application. */
const rightsOf = ({ applicant, state, checkers }: DemoApplication, person?: Person) => {
  const isOwn = applicant === person?.uid && ['1', '3'].includes(state);
  return { applyDel: isOwn, applyModify: isOwn, applyCheck: checkers.includes(person?.uid ?? '') };
};

const isOpen = (application: DemoApplication, person?: Person) =>
  Object.values(rightsOf(application, person)).some(Boolean);

function matches({ orderInfo }: DemoApplication, { value }: Call) {
  const [{ applyTime = '' } = {}] = orderInfo;
  const day = applyTime.slice(0, 10);
  return (
    orderInfo.some(({ orderNumber, customer }) =>
      `${orderNumber} ${customer}`.includes(value('searchKey').trim()),
    ) &&
    (!value('startDate') || day >= value('startDate')) &&
    (!value('endDate') || day <= value('endDate'))
  );
}

function moveTo(application: DemoApplication, state: string, step: number, checker?: string) {
  Object.assign(application, stageOf(state, step), { checkers: checker ? [checker] : [] });
}

export const special = service('/order', { ...orderSystem, token: inQuery }, (world) => {
  const applications = records<DemoApplication, object>(world, 'TS', () => samples(world), {
    key: 'batchNumber',
    only: (application, call) =>
      isOpen(application, call.person) === (call.value('status') === '1') && matches(application, call),
    view: (application, { person }) => ({ ...application, ...rightsOf(application, person) }),
  });
  return {
    getApplyListUrl: (call) => ({
      ...applications.list(call),
      checkAuth: call.person?.role === 'staff' ? 'yes' : 'no',
    }),

    applyUpdateUrl: (call) => {
      const { batchNumber, orderInfo, nowCheckMan, nowCheckNumber } = call.body.data;
      const [known] = applications.named(call);
      if (batchNumber && !known) return refuse('该申请已被删除');
      if (known && !rightsOf(known, call.person).applyModify) return refuse('该申请已审核，不能修改');
      const applyTime = timeBefore();
      const saved = {
        orderInfo: orderInfo.map((line: SpecialStartOrderLine) => ({ ...line, applyTime })),
        nowCheckMan,
        nowCheckNumber,
        ...stageOf('1', 0),
        checkers: [nowCheckNumber],
      };
      const step = known ? '修改申请' : '提交申请';
      const entry = { checkMan: call.person?.name, checkTime: now(), checkProcessName: step };
      if (known) Object.assign(known, saved, { log: [...known.log, entry] });
      else applications.add(call, { ...saved, applicant: call.person?.uid ?? '', log: [entry] });
      return null;
    },

    applyDeleteUrl: (call) => {
      const mayDelete = applications.named(call).every((one) => rightsOf(one, call.person).applyDel);
      return mayDelete ? applications.remove(call) : refuse('该申请已审核，不能删除');
    },

    checkApplyUrl: (call) => {
      const [application] = applications.named(call);
      if (!application?.checkers.includes(call.person?.uid ?? '')) return refuse('该申请已由他人审核');
      const { checkResultInfo, checkRemark = '', resultStep, nextCheckUserNumber } = call.body.data;
      const { step, processName } = application;
      application.checkRemark = checkRemark;
      application.log.push({
        checkMan: call.person?.name,
        checkProcessName: processName,
        checkTime: now(),
        checkResultInfo,
        checkRemark,
      });
      if (resultStep === '转下一步') moveTo(application, '2', step + 1, nextCheckUserNumber);
      else if (resultStep === '结束') moveTo(application, checkResultInfo === '同意' ? '6' : '5', step);
      else if (step === 0) moveTo(application, '3', 0);
      else moveTo(application, '2', step - 1, steps[step - 1]!.checker);
      if (application.state === '6') {
        for (const line of application.orderInfo) start(world, line.orderNumber!, Number(line.applyNumber));
      }
      return null;
    },

    uploadFileUrl: on(anyHow, ({ files: [file] }) =>
      file ? filesOf(world).keep(file) : refuse('没有收到文件'),
    ),

    queryOrderListUrl: (call) =>
      pageOf(
        startableOrders(ordersOf(world)).filter(
          ({ orderNumber, customer = '' }) =>
            orderNumber.includes(call.value('orderNumber')) && customer.includes(call.value('customer')),
        ),
        call,
      ),

    queryUserListUrl: () => ({ list: approvers, count: approvers.length }),

    getLogListUrl: (call) => applications.named(call)[0]?.log ?? [],
  };
});
