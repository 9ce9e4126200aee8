import { isDataValid } from '@/base/isDataValid';
import { withQuery } from '@/base/net/address';
import { failure, pending, success, type Pending } from '@/base/outcome';
import { fetchHttpData } from './fetchHttpData';
import { mainUrl } from './login';
import { tokenKeyOf, type WorkflowProcess } from './process';
import type { WorkflowTemplateField, WorkflowUrls } from './records';
import { workflowUrls, type WorkflowUrlTable } from './urls';

/** An instance call under the names of both protocols: its path in the endpoint table, and its action. */
const workflowCalls = {
  formFields: 'dropDown',
  preCheck: 'preCheck',
  check: 'check',
  start: 'start',
  saveForm: 'saveForm',
  modifyForm: 'modifyForm',
  detail: 'detail',
  history: 'taskHistory',
  comment: 'comment',
  transfer: 'transfer',
  cancel: 'cancel',
  takeBack: 'takeBack',
  urging: 'urging',
} as const satisfies Record<string, keyof WorkflowUrlTable>;

export type WorkflowCall = keyof typeof workflowCalls;

/** What one call sends in each protocol. */
export interface CallForms {
  /** The query of a GET; a call with a `body` posts it bare. */
  query?: Record<string, unknown>;
  body?: object;
  /** The `data` of the action protocol, without `applicationFrom`. */
  data: Record<string, unknown>;
}

export interface Protocol {
  urls: WorkflowUrlTable;
  /** Selects the action protocol. */
  apiVer?: string;
  tokenKey?: Parameters<typeof fetchHttpData>[1];
}

/** How a process is called. Where the opener of a screen has no addresses, those of the last login count. */
export const protocolOf = (
  process: WorkflowProcess | undefined,
  { workflow = workflowUrls(mainUrl()) }: WorkflowUrls,
  apiVer?: string,
): Protocol => ({ urls: workflow, apiVer, tokenKey: tokenKeyOf(process) });

/** The address of an instance call in the protocol of its process, and what it posts; a GET posts nothing. */
export function workflowRequest(
  { urls, apiVer }: Protocol,
  call: WorkflowCall,
  { query, body, data }: CallForms,
): { address: string; body?: object } {
  if (!apiVer) return { address: withQuery(urls[workflowCalls[call]], query), body };
  return {
    address: withQuery(urls.workFlowHandler, { action: call, ver: apiVer }),
    body: { data: { ...data, applicationFrom: 'app' } },
  };
}

/** Sends an instance call in the protocol of its process; screens never ask which one that is. */
export function callWorkflow<T>(protocol: Protocol, call: WorkflowCall, forms: CallForms): Pending<T> {
  const { address, body } = workflowRequest(protocol, call, forms);
  return fetchHttpData<T>(address, protocol.tokenKey, body ? 'post' : 'get', '', body);
}

const numbers = ['showOrHide', 'showContent', 'onlyRead'] as const;

/** The marks of a field and of its columns as numbers, also where the service sends "0" for 0. */
export function withNumbers<Field extends WorkflowTemplateField>(field: Field): Field {
  const marks = numbers.filter((name) => isDataValid(field[name])).map((name) => [name, Number(field[name])]);
  const { fieldOptionalValue: columns } = field;
  const read = field.fieldType === 'listBox' && Array.isArray(columns) && columns.map(withNumbers);
  return { ...field, ...Object.fromEntries(marks), ...(read && { fieldOptionalValue: read }) };
}

/** The fields of a template. Without any an empty application could be sent, so a reply that has none has failed. */
export const loadTemplate = (protocol: Protocol, templateId: string, instanceId?: string | number) =>
  pending<WorkflowTemplateField[]>(async () => {
    const fields = await callWorkflow<WorkflowTemplateField[] | null>(protocol, 'formFields', {
      query: { templateId, instanceId: instanceId || undefined },
      data: { templateId },
    });
    if (!fields.ok) return fields;
    return fields.data?.length ? success(fields.data.map(withNumbers)) : failure('数据格式错误');
  });
