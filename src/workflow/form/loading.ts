import { isDataValid } from '@/base/isDataValid';
import { withQuery, type Values } from '@/base/net/address';
import { failure, inTurn, pending, success, type Outcome } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { isRecord } from '../fields/shownValue';
import { orderLabel } from '../orders/orderLine';
import { callWorkflow, type CallForms, type Protocol } from '../protocol';
import type {
  Choice,
  FieldValues,
  PreCheckResult,
  WorkflowNode,
  WorkflowTemplateField,
  WorkflowUrls,
  WorkflowUser,
} from '../records';

/** How the options of a field are asked for; "none" leaves them to the field. */
export interface FieldHttpParams {
  method: 'get' | 'post' | 'none';
  param?: Values;
  body?: object;
}

type Id = string | number;

/** A list, or a page of one. */
type ListReply = unknown[] | { list?: unknown[]; total?: number; count?: number } | null;

const rowsIn = (reply: ListReply) => listOf(isRecord(reply) ? reply.list : reply);

/** A reply that holds a whole list; undefined for a page of a longer one. */
function wholeList(reply: ListReply): unknown[] | undefined {
  if (!isRecord(reply)) return reply ?? undefined;
  const { list, total, count } = reply;
  return list && list.length >= Number(total ?? count ?? 0) ? list : undefined;
}

/** Brings the people of a node that it names only by an address. */
async function loadPeople(
  api: Api,
  node: WorkflowNode,
  kind: 'checkUser' | 'ccUser',
): Promise<Outcome<unknown>> {
  const address = node[`${kind}ExternalUrl`];
  if (listOf(node[`${kind}List`]).length || typeof address !== 'string' || !address) return success(null);
  const people = await api.get<ListReply>(address);
  if (people.ok) node[`${kind}List`] = rowsIn(people.data) as WorkflowUser[];
  return people;
}

export const isPreCheckEmpty = (found: PreCheckResult | null) =>
  ![found?.currentNode?.nodeId, found?.resultList, found?.nextNodeList].some(isDataValid);

export const noPreCheck = failure('获取数据失败,请稍后再试!');

/** What can be decided at a step. A reply without anything has failed: a decision could only be a guess. */
export const loadPreCheck = (protocol: Protocol, forms: CallForms) =>
  pending<PreCheckResult>(async () => {
    const reply = await callWorkflow<PreCheckResult | null>(protocol, 'preCheck', forms);
    if (!reply.ok) return reply;
    return isPreCheckEmpty(reply.data) ? noPreCheck : success(reply.data!);
  });

/** The step at which an application stands, with everybody who can decide there. */
export const loadStep = (
  api: Api,
  protocol: Protocol,
  ids: { templateId: string; instanceId: Id; nodeId?: Id },
) =>
  pending<WorkflowNode>(async () => {
    const { nodeId: currentNodeId, ...data } = ids;
    const reply = await loadPreCheck(protocol, { query: ids, data: { ...data, currentNodeId } });
    if (!reply.ok) return reply;
    const step = reply.data.currentNode ?? {};
    const people = await loadPeople(api, step, 'checkUser');
    return people.ok ? success(step) : people;
  });

/** The copy recipients that the acting user can choose; the form searches for more where they came from. */
export function loadCopyUsers(api: Api, node: WorkflowNode, urls: WorkflowUrls) {
  const { ccUserList, ccUserExternalUrl } = node;
  if (!listOf(ccUserList).length && ccUserExternalUrl) urls.wf_trans_curcc_user = ccUserExternalUrl;
  return loadPeople(api, node, 'ccUser');
}

/** Approvers and copy recipients of several nodes. */
export const loadNodes = (api: Api, nodes: unknown) =>
  inTurn(
    ...listOf<WorkflowNode>(nodes).flatMap((node) => [
      () => loadPeople(api, node, 'checkUser'),
      () => loadPeople(api, node, 'ccUser'),
    ]),
  );

/**
 * Finds the options of fields, one field after the other. Their addresses and events go into `urls`, where the form
 * looks for them.
 */
export const loadOptions = (
  api: Api,
  fields: unknown,
  urls: WorkflowUrls,
  paramsOf: (field: WorkflowTemplateField) => FieldHttpParams,
): Promise<Outcome<unknown>> =>
  inTurn(
    ...listOf<WorkflowTemplateField>(fields).map((field) => async () => {
      const { fieldLabel = '', fieldType, fieldExternalValue, fieldOptionalValue, event } = field;
      if (event) urls[`${fieldLabel}event`] = event;
      if (fieldType === 'listBox' && Array.isArray(fieldOptionalValue)) {
        return loadOptions(api, fieldOptionalValue, urls, paramsOf);
      }
      if (!isDataValid(fieldExternalValue)) return success(null);
      urls[fieldLabel] = fieldExternalValue;
      if (isDataValid(fieldOptionalValue) || fieldLabel === orderLabel) return success(null);

      const { method, param, body } = paramsOf(field);
      if (method === 'none') return success(null);
      const address = withQuery(fieldExternalValue, param);
      const reply = await (method === 'post'
        ? api.post<ListReply>(address, body)
        : api.get<ListReply>(address));
      if (reply.ok) field.fieldOptionalValue = wholeList(reply.data);
      // More options than came at once: the field turns their pages itself.
      if (reply.ok && !field.fieldOptionalValue) field.url ??= fieldExternalValue;
      return reply;
    }),
  );

/** What a search for the saved applicant finds; undefined for every other field. */
export async function findApplicant(
  api: Api,
  { showColumn, event, fieldOptionalValue }: WorkflowTemplateField,
  values: FieldValues,
): Promise<unknown[] | undefined> {
  const saved = values[showColumn] as Choice | undefined;
  const isApplicant = showColumn === 'applyUser' || showColumn === 'wfApplyUser';
  if (!isApplicant || !event?.onChange || !isDataValid(saved?.text)) return undefined;
  const query = { page: 1, pageSize: 10, searchKey: saved.text };
  const found = await api.get<ListReply>(event.onChange, query);
  // Without an answer nothing speaks against him.
  if (!found.ok) return [saved];
  return found.data ? [...listOf(fieldOptionalValue), ...rowsIn(found.data)] : undefined;
}
