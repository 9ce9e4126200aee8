import { isDataValid } from '@/base/isDataValid';
import { withQuery, type Values } from '@/base/net/address';
import { inTurn, success, type Outcome } from '@/base/outcome';
import { fetchHttpData } from '../fetchHttpData';
import type { InstanceForm, WorkflowNode, WorkflowTemplateField, WorkflowUrls } from '../records';
import { listOf } from './formData';

/** How the options of a field are asked for; "none" leaves them to the field. */
export interface FieldHttpParams {
  method: 'get' | 'post' | 'none';
  param?: Values;
  body?: object;
}

/** The remainder by 100 tells the applicant's own node, the first of every process. */
export const isFirstNode = (node?: WorkflowNode | null) => Number(node?.nodeId) % 100 === 1;

/** A reply that holds a whole list; undefined for a page of a longer one. */
function wholeList(reply: any): any[] | undefined {
  if (Array.isArray(reply)) return reply;
  const total = reply?.total ?? reply?.count;
  return Array.isArray(reply?.list) && reply.list.length >= total ? reply.list : undefined;
}

/** Brings the people of a node that it names only by an address. */
async function loadPeople(node: WorkflowNode, kind: 'checkUser' | 'ccUser'): Promise<Outcome<unknown>> {
  const address = node[`${kind}ExternalUrl`];
  if (listOf(node[`${kind}List`]).length || typeof address !== 'string' || !address) return success(null);
  const people = await fetchHttpData(address);
  if (people.ok) node[`${kind}List`] = listOf(people.data?.list ?? people.data);
  return people;
}

/** The copy recipients that the acting user can choose; the form searches for more where they came from. */
export function loadCopyUsers(node: WorkflowNode, urls: WorkflowUrls) {
  const { ccUserList, ccUserExternalUrl } = node;
  if (!listOf(ccUserList).length && ccUserExternalUrl) urls.wf_trans_curcc_user = ccUserExternalUrl;
  return loadPeople(node, 'ccUser');
}

/** Approvers and copy recipients of several nodes. */
export const loadNodes = (nodes: unknown) =>
  inTurn(
    ...listOf<WorkflowNode>(nodes).flatMap((node) => [
      () => loadPeople(node, 'checkUser'),
      () => loadPeople(node, 'ccUser'),
    ]),
  );

/**
 * Finds the options of fields, one field after the other. Their addresses and events go into `urls`, where the form
 * looks for them.
 */
export const loadOptions = (
  fields: unknown,
  urls: WorkflowUrls,
  paramsOf: (field: WorkflowTemplateField) => FieldHttpParams,
): Promise<Outcome<unknown>> =>
  inTurn(
    ...listOf<WorkflowTemplateField>(fields).map((field) => async () => {
      const { fieldLabel = '', fieldType, fieldExternalValue, fieldOptionalValue, event } = field;
      if (event) urls[`${fieldLabel}event`] = event;
      if (fieldType === 'listBox' && Array.isArray(fieldOptionalValue)) {
        return loadOptions(fieldOptionalValue, urls, paramsOf);
      }
      if (!isDataValid(fieldExternalValue)) return success(null);
      urls[fieldLabel] = fieldExternalValue;
      if (isDataValid(fieldOptionalValue)) return success(null);

      const { method, param, body } = paramsOf(field);
      if (method === 'none') return success(null);
      const address = withQuery(fieldExternalValue, param);
      const reply = await fetchHttpData(address, 'WorkflowToken', method, '', body);
      if (reply.ok) field.fieldOptionalValue = wholeList(reply.data);
      // More options than came at once: the field turns their pages itself.
      if (reply.ok && !field.fieldOptionalValue) field.url ??= fieldExternalValue;
      return reply;
    }),
  );

/** What a search for the saved applicant finds; undefined for every other field. */
export async function findApplicant({ showColumn, event }: WorkflowTemplateField, values: InstanceForm) {
  const saved = values[showColumn];
  if (showColumn !== 'applyUser' || !event?.onChange || !isDataValid(saved?.text)) return undefined;
  const query = { page: 1, pageSize: 10, searchKey: saved.text };
  const found = await fetchHttpData(withQuery(event.onChange, query));
  // Without an answer nothing speaks against him.
  return found.ok ? (found.data?.list ?? found.data ?? undefined) : [saved];
}
