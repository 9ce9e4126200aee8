/*
 * Serves the login of the workflow system, its dictionaries and the calls of each process.
 * `running` keeps the applications of the processes between calls, and `answer` finds the user and
 * the process for a call before handing it on. The paths come partly from tables: `instanceCalls`,
 * `actions` and the processes themselves.
 */
import type { WorkflowUser } from '../../src/workflow/records.ts';
import type { Call } from '../call.ts';
import { refuse, service, type Answer } from '../service.ts';
import { Applications, stateNames, states } from '../workflow/Applications.ts';
import { actions, instanceCalls, list, type Running } from '../workflow/calls.ts';
import { processes } from '../workflow/processes/index.ts';
import { staffOf, userOf } from '../workflow/staff.ts';

const statusList = ['待我审核', ...stateNames].map((dictName, index) => ({
  dictName,
  dictValue: String(states.toDo + index),
}));

/** To-dos of processes that the demo does not run. */
const otherToDos = {
  staff: [
    { templateId: 16, count: 2 },
    { templateId: 35, count: 4 },
  ],
  dealer: [{ templateId: 32, count: 1 }],
};

/** The workflow service: its login, and the processes of the demo. */
export const workflow = service('/workflow', (world) => {
  // The design is made together with its `Applications` and stays with them, so both share the
  // same fields.
  const running = () =>
    world.shelf('workflow', () =>
      processes.map((process): Running => {
        const design = process.design(`${world.origin}/demo/workflow`, world);
        const { templateId } = process;
        return { templateId, fields: design.fields, applications: new Applications(process, design) };
      }),
    );

  // The login is checked first: code -2 tells a lost login from the other refusals here, which
  // have -1. `run` can therefore rely on a user and a process.
  const answer =
    (run: (call: Call, process: Running, user: WorkflowUser) => unknown): Answer =>
    (call) => {
      if (!call.person) return refuse('登录失效', -2);
      const process = running().find(({ templateId }) => String(templateId) === call.value('templateId'));
      return process ? run(call, process, userOf(call.person)) : refuse('流程模板不存在');
    };

  const instanceAnswers = Object.entries(instanceCalls).map(([name, run]) => [
    `/api/instance/${name}`,
    answer(run),
  ]);

  // Later spreads win: an answer that a process brings replaces one of the same path above it.
  return {
    '/api/user/aliTokenLogin': ({ person, token }) =>
      person
        ? {
            token: `workflow-${token}`,
            userId: person.uid,
            userName: person.name,
            userPhone: person.phone,
            dept: '华东销售部',
            deptId: 'd12',
            dailyDept: '销售中心/华东销售部',
          }
        : refuse('登录失效', -2),
    '/api/common/getSysDict': () => statusList,
    '/api/comm/getDailyDeptPageList': (call) => {
      // Without numbers a call gets page 1 with 20 people; page 2 starts at index 20.
      const [page, size] = [Number(call.value('page')) || 1, Number(call.value('pageSize')) || 20];
      const found = staffOf(world).filter(({ username }) => username.includes(call.value('searchKey')));
      return { list: found.slice((page - 1) * size, page * size), total: found.length };
    },
    '/api/template/getFields': answer((_, { fields }) => fields),
    '/api/httpHandler/exec': answer((call, process, user) => {
      // One address serves many actions, told apart by the name in `action`; an unknown name is
      // refused.
      const run = actions[call.value('action')];
      return run ? run(call, process, user) : refuse('不支持的操作');
    }),
    '/api/instance/needToDoCount': ({ person }) =>
      person && [
        ...otherToDos[person.role],
        ...running().map(({ templateId, applications }) => ({
          templateId,
          count: applications.waitingFor(userOf(person)),
        })),
      ],
    ...Object.fromEntries(instanceAnswers),
    ...Object.fromEntries(processes.map(({ listPath }) => [listPath, answer(list)])),
    ...Object.assign({}, ...processes.map(({ answers }) => answers?.(world))),
  };
});
