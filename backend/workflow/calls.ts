import type { WorkflowNode, WorkflowTemplateField, WorkflowUser } from '../../src/workflow/records.ts';
import type { Call } from '../call.ts';
import { states, type Applications, type Search } from './Applications.ts';
import type { Decision } from './Process.ts';

/** A process with its applications. */
export interface Running {
  templateId: number;
  fields: WorkflowTemplateField[];
  applications: Applications;
}

/** What a post holds: bare, or wrapped in `data`. */
const sentIn = ({ body }: Call) => body.data ?? body;

const idIn = (call: Call) => call.value('instanceId');

function searchIn(call: Call): Search {
  const { pageListDTO, ...fields } = sentIn(call);
  const { page, pageSize, status, searchKey, searchKeyList } = { ...fields, ...pageListDTO };
  const words = searchKey ?? searchKeyList?.[0]?.keywordList?.[0] ?? '';
  return { page, pageSize, status: String(status ?? ''), words };
}

function decisionIn(call: Call): Decision {
  const { checkParamDTO, ...fields } = sentIn(call);
  const { result = '', remark, subformData, ...sent } = { ...fields, ...checkParamDTO };
  const to: WorkflowNode | undefined = sent.returnNode ?? sent.nextNode ?? sent.nextNodeList?.[0];
  return { result, remark, subformData, to, ccUserList: sent.ccUserList ?? sent.currentNode?.ccUserList };
}

type InstanceCall = (call: Call, process: Running, user: WorkflowUser) => unknown;

export const list: InstanceCall = (call, { applications }, user) => applications.list(user, searchIn(call));

/** Calls for an application, under the last part of their path. */
export const instanceCalls = {
  start: (call, { applications }, user) => applications.start(sentIn(call).form, user, decisionIn(call).to),
  saveForm: (call, { applications }, user) => applications.save(sentIn(call).form, user),
  modifyForm: (call, { applications }, user) => applications.modify(idIn(call), sentIn(call).form, user),
  preCheck: (call, { applications }, user) =>
    applications.preCheck(idIn(call), call.value('nodeId') || call.value('currentNodeId'), user),
  check: (call, { applications }, user) => applications.decide(idIn(call), user, decisionIn(call)),
  cancel: (call, { applications }, user) => applications.cancel(idIn(call), user),
  takeBack: (call, { applications }, user) => applications.takeBack(idIn(call), user),
  urging: (call, { applications }, user) => applications.urge(idIn(call), user),
  transfer: (call, { applications }, user) => applications.transfer(idIn(call), user, decisionIn(call).to),
  comment: (call, { applications }, user) =>
    applications.comment(idIn(call), user, call.value('commentText') || (decisionIn(call).remark ?? '')),
  detail: (call, { applications }, user) => applications.detail(idIn(call), user),
  taskHistory: (call, { applications }) => applications.history(idIn(call)),
} satisfies Record<string, InstanceCall>;

/** The same calls and a few more, under their names in the action protocol. */
export const actions: Record<string, InstanceCall> = {
  ...instanceCalls,
  history: instanceCalls.taskHistory,
  formFields: (_, { fields }) => fields,
  userTaskApp: (call, { applications }, user) =>
    applications.list(user, { ...searchIn(call), status: String(states.toDo) }),
  userJoinListApp: list,
  userCCListApp: list,
  adminListApp: list,
};
