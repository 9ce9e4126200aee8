/*
 * Translates calls to the workflow service into calls of `Applications`. The readers at the top
 * even out the shapes in which a body can come, and give a search, a decision or an id. The two
 * tables then pick the method by the name of the call and pass on its result, refusals included.
 * `actions` reuses the functions of `instanceCalls`, so both ways in behave alike.
 */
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

/**
 * Stays text; `Applications` compares ids as text.
 */
const idIn = (call: Call) => call.value('instanceId');

/** The words of one search among the columns of the data base: "wf_base" keeps `wfBase`. */
interface FieldSearch {
  keyword?: string;
  keywordList?: string[];
  fieldList?: string[];
}

/**
 * `keyword` goes before the first of `keywordList`, even when it is empty. A column such as
 * "apply_user_name" becomes `applyUserName`, the name of the field in the form.
 */
const fieldSearch = ({ keyword, keywordList, fieldList = [] }: FieldSearch) => ({
  words: keyword ?? keywordList?.[0] ?? '',
  fields: fieldList.map((column) => column.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase())),
});

function searchIn(call: Call): Search {
  const { pageListDTO, ...fields } = sentIn(call);
  // Paging and filters may stand beside the form fields or inside `pageListDTO`, which wins where
  // both have a value.
  const sent = { ...fields, ...pageListDTO };
  // Status 0 is a real filter, so only a missing one becomes empty text; "0" still counts as set
  // in `list`.
  const { page, pageSize, status, searchKey = '', searchKeyList = [], category, changeApply } = sent;
  return {
    page,
    pageSize,
    status: String(status ?? ''),
    words: searchKey,
    inFields: searchKeyList.map(fieldSearch),
    // Some lists have their own word for it.
    stateName: sent.stateName === '进行中' ? '审核中' : sent.stateName,
    category,
    changeApply,
  };
}

/**
 * Values in `checkParamDTO` win over those beside it. A missing result becomes empty text, as
 * `decide` reads its first sign.
 */
function decisionIn(call: Call): Decision {
  const { checkParamDTO, ...fields } = sentIn(call);
  const { result = '', remark, subformData, ...sent } = { ...fields, ...checkParamDTO };
  // A node to return to goes before a next one, and of several next ones the first counts.
  // `decide` still tests whether the step leads there.
  const to: WorkflowNode | undefined = sent.returnNode ?? sent.nextNode ?? sent.nextNodeList?.[0];
  return { result, remark, subformData, to, ccUserList: sent.ccUserList ?? sent.currentNode?.ccUserList };
}

type InstanceCall = (call: Call, process: Running, user: WorkflowUser) => unknown;

/**
 * `more` is spread last, so what a list stands for can't be changed by the search that was sent.
 */
const listOf =
  (more: Partial<Search> = {}): InstanceCall =>
  (call, { applications }, user) =>
    applications.list(user, { ...searchIn(call), ...more });

export const list = listOf();
const toDoList = listOf({ status: String(states.toDo) });

/** Calls for an application, under the last part of their path. */
export const instanceCalls = {
  // Without a node to send it to, `decide` refuses and `start` keeps nothing.
  start: (call, { applications }, user) => applications.start(sentIn(call).form, user, decisionIn(call).to),
  saveForm: (call, { applications }, user) => applications.handIn(sentIn(call).form, user),
  modifyForm: (call, { applications }, user) => applications.modify(idIn(call), sentIn(call).form, user),
  // Two names for the step are accepted. With neither, `preCheck` doesn't test whether the step is
  // still the current one.
  preCheck: (call, { applications }, user) =>
    applications.preCheck(idIn(call), call.value('nodeId') || call.value('currentNodeId'), user),
  check: (call, { applications }, user) => applications.decide(idIn(call), user, decisionIn(call)),
  cancel: (call, { applications }, user) => applications.cancel(idIn(call), user),
  takeBack: (call, { applications }, user) => applications.takeBack(idIn(call), user),
  urging: (call, { applications }, user) => applications.urge(idIn(call), user),
  transfer: (call, { applications }, user) => applications.transfer(idIn(call), user, decisionIn(call).to),
  // Takes the remark of a decision where `commentText` is empty.
  comment: (call, { applications }, user) =>
    applications.comment(idIn(call), user, call.value('commentText') || (decisionIn(call).remark ?? '')),
  detail: (call, { applications }, user) => applications.detail(idIn(call), user),
  taskHistory: (call, { applications }) => applications.history(idIn(call)),
  queryPageListApp: list,
  needToDoApp: toDoList,
} satisfies Record<string, InstanceCall>;

/** The same calls and a few more, under their names in the action protocol. */
export const actions: Record<string, InstanceCall> = {
  ...instanceCalls,
  history: instanceCalls.taskHistory,
  // The same fields for every user, and no application is needed.
  formFields: (_, { fields }) => fields,
  userTaskApp: toDoList,
  userJoinListApp: listOf({ part: 'joined' }),
  userCCListApp: listOf({ part: 'copied' }),
  adminListApp: list,
};
