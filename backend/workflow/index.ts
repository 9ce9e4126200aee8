/*
 * Sets up the workflow service: its login, the lookups of staff and states, and the calls that
 * work on applications. A call wrapped in `answer` needs a signed-in person and a known
 * `templateId`, and then gets the running process and the user handed to it. Other calls look up
 * one fixed process themselves. The processes add their own list paths and lookups at the end, and
 * all of them reach the applications through `runningIn` for the same world.
 */
import type { WorkflowUser } from '../../src/workflow/records.ts';
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service, type Answer, type Module } from '../service.ts';
import type { Terms } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import { stateNames, states } from './Applications.ts';
import { actions, instanceCalls, list, type Running } from './calls.ts';
import { claims } from './processes/claims.ts';
import { processes } from './processes/index.ts';
import { exitNote, exitSlipOf } from './processes/partner.ts';
import { goodsOf, stockScrap } from './processes/stockScrap.ts';
import { runningIn } from './running.ts';
import { applicantOf, staffOf, userOf } from './staff.ts';

const statusList = ['待我审核', ...stateNames].map((dictName, index) => ({
  dictName,
  dictValue: String(states.toDo + index),
}));

/** To-dos of processes that the demo does not run. */
const otherToDos = {
  staff: [{ templateId: 52, count: 1 }],
  dealer: [],
};

/** What is wrong with the body of a call for an application. */
const bodyOf =
  (name: string): Terms['wrong'] =>
  ({ body }) => {
    if (name === 'comment' && !('currentNodeId' in body)) return 'no currentNodeId';
    // `templateId` may be text or a number in a body, hence `Number`. An unknown process, or one
    // with no `wrong` of its own, yields undefined here; `answer` is what refuses the unknown one.
    return processes.find(({ templateId }) => templateId === Number(body.templateId))?.wrong?.(name, body);
  };

/** The workflow service: its login, and the processes of the demo. */
const engine = service('/workflow', { token: { header: 'token' }, system: 'workflow' }, (world) => {
  const running = () => runningIn(world);

  const answer =
    (run: (call: Call, process: Running, user: WorkflowUser) => unknown): Answer =>
    (call) => {
      // This comes first because `userOf` below needs a person. The code -2 sets a lost login
      // apart from the refusal of an unknown process.
      if (!call.person) return refuse('登录失效', -2);
      const process = running().find(({ templateId }) => String(templateId) === call.value('templateId'));
      return process ? run(call, process, userOf(call.person)) : refuse('流程模板不存在');
    };

  const instanceAnswers = Object.entries(instanceCalls).map(([name, run]) => [
    `api/instance/${name}`,
    // Right after a save the pre-check has the form in its body, and the step in its address.
    name === 'preCheck'
      ? on({ values: ['query', 'body'] }, answer(run))
      : on({ wrong: bodyOf(name) }, answer(run)),
  ]);

  // When paths are equal the later spread wins, so an answer of a process replaces a fixed one.
  // The last spread pairs processes[index] with running()[index], so `runningIn` must keep the
  // order of `processes`.
  return {
    'api/user/aliTokenLogin': tokenOf(
      'workflow',
      ({ uid, name, phone }) => ({
        userId: uid,
        userName: name,
        userPhone: phone,
        dept: '华东销售部',
        deptId: 'd12',
        dailyDept: '销售中心/华东销售部',
      }),
      { header: 'alitoken' },
    ),
    'api/user/me': ({ person }) => (person ? [applicantOf(userOf(person))] : []),
    'api/user/applicants': ({ value }) =>
      staffOf(world)
        .map(applicantOf)
        .filter(({ text }) => text.includes(value('searchKey')))
        .slice(0, 10),
    'api/common/getSysDict': () => statusList,
    'api/instance/statusList': () => stateNames.map((text, id) => ({ id, text })),
    'api/salesSubsidies/updateInnerInfo': ({ body }) => {
      const { instanceId, ...fields } = body.data;
      // The call names no process, so each is tried in turn, and `some` stops at the first whose
      // `annotate` reports success. The id was split off above so that it is not written as a
      // field.
      const isKnown = running().some(({ applications }) => applications.annotate(String(instanceId), fields));
      return isKnown ? null : refuse('申请不存在');
    },
    'api/fileTransferNew/change': ({ body, person }) => {
      // The caller's `originalBillNo` is renamed to the column that the form of a claim uses; the
      // other marks keep their names.
      const { originalId, originalBillNo: extraOriginalBillNo, ...marks } = body.data;
      const { applications } = running().find(({ templateId }) => templateId === claims.templateId)!;
      return applications.again(String(originalId), { extraOriginalBillNo, ...marks }, userOf(person!));
    },
    'api/salesDiscountScrap/productDetailApp': ({ value, person }) => {
      // The `!` relies on this process being listed in `processes`; without it the destructuring
      // would throw.
      const { applications } = running().find(({ templateId }) => templateId === stockScrap.templateId)!;
      const found = applications.detail(value('instanceId'), userOf(person!));
      // `detail` gives either something with a form or a refusal, and the refusal is passed on as
      // it is.
      return 'form' in found ? goodsOf(found.form ?? {}) : found;
    },
    'api/exitSlip/electronicExitSlip': ({ body, person }) => {
      const { applications } = running().find(({ templateId }) => templateId === exitNote.templateId)!;
      const found = applications.detail(String(body.data?.instanceId), userOf(person!));
      return 'form' in found ? exitSlipOf(found.form ?? {}) : found;
    },
    'api/comm/getDailyDeptPageList': (call) =>
      pageOf(
        staffOf(world).filter(({ username }) => username.includes(call.value('searchKey'))),
        call,
        20,
      ),
    'api/template/getFields': answer((_, { fields }) => fields),
    'api/httpHandler/exec': on(
      { values: ['query', 'body'] },
      answer((call, process, user) => {
        // The address says which action runs, and a name missing from `actions` is refused.
        const run = actions[call.value('action')];
        return run ? run(call, process, user) : refuse('不支持的操作');
      }),
    ),
    'api/instance/needToDoCount': ({ person }) =>
      person && [
        ...otherToDos[person.role],
        ...running().map(({ templateId, applications }) => ({
          templateId,
          count: applications.waitingFor(userOf(person)).length,
        })),
      ],
    ...Object.fromEntries(instanceAnswers),
    ...Object.fromEntries(processes.flatMap(({ listPath }) => (listPath ? [[listPath, answer(list)]] : []))),
    ...Object.assign(
      {},
      ...processes.map(({ answers }, index) =>
        answers?.(world, () => running()[index]!.applications.inForce()),
      ),
    ),
  };
});

export const workflow: Module = {
  services: [engine],
  home: {
    declare: { name: '报关申请', tag: '资金费用', for: 'staff', urls: { main: '/workflow' } },
    nonPurchase: {
      name: '非集采居间业务备案',
      tag: '工程项目',
      for: 'staff',
      urls: { main: '/workflow' },
    },
    takeBackGoods: {
      name: '暂存商品退回',
      tag: '库房物流',
      for: 'users',
      urls: { main: '/workflow' },
      workflow: { templateId: [38] },
    },
  },
};
