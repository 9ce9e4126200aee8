import type { Values } from '@/base/net/address';
import { callWithToken } from './fetchHttpData';
import { mainUrl } from './login';
import type {
  InstanceForm,
  PreCheckResult,
  TaskHistoryEntry,
  WorkflowInstanceRow,
  WorkflowNode,
  WorkflowTemplateField,
} from './records';

type Id = string | number;

/** A GET takes `data` as its query, in which a token of its own counts; a POST takes it as its body. */
const fetchHttpData = <T = any>(url: string, data: Values = {}, method: 'get' | 'post' = 'get') =>
  method === 'post'
    ? callWithToken<T>(url, 'WorkflowToken', {}, data)
    : callWithToken<T>(url, 'WorkflowToken', data);

const get = <T>(path: string, query?: Values) => fetchHttpData<T>(`${mainUrl()}/api/${path}`, query);
const post = <T>(path: string, body?: Values) => fetchHttpData<T>(`${mainUrl()}/api/${path}`, body, 'post');

/** Calls for a single application, at the base of the last workflow login. */
export const WorkflowApi = {
  fetchHttpData,
  getField: (templateId: Id, instanceId?: Id) =>
    get<WorkflowTemplateField[]>('template/getFields', { templateId, instanceId: instanceId || null }),
  getForm: (templateId: Id, instanceId: Id, currentNode: WorkflowNode) =>
    post<InstanceForm>('instance/getForm', { templateId, instanceId, currentNode }),
  getDetail: (templateId: Id, instanceId: Id) =>
    get<WorkflowInstanceRow>('instance/detail', { templateId, instanceId }),
  getPreCheck: (templateId: Id, instanceId: Id, nodeId: Id, form?: InstanceForm) =>
    (form ? post : get)<PreCheckResult>('instance/preCheck', {
      templateId,
      instanceId,
      nodeId,
      ...(form && { form }),
    }),
  getTaskHistory: (templateId: Id, instanceId: Id, nodeId?: Id, sort?: string) =>
    get<TaskHistoryEntry[]>('instance/taskHistory', { templateId, instanceId, nodeId, sort }),
  queryList: <T = any>(path: string) => post<T>(path),
  getQuery: <T = any>(path: string, data?: Values) => get<T>(path, data),
};
