import { backends, type Backend } from '@/base/backends';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import type { Values } from '@/base/net/address';
import { pending } from '@/base/outcome';
import type { StorageKey } from '@/base/storage/keys';
import { Api } from '@/kit/Api';

declare module '@/base/events' {
  interface AppEvents {
    /** Something may have come to wait for the user, or no longer does. */
    workFlowTodoChange: true;
  }
}

/** Some calls of the workflow service keep the token out of the address. */
export const workflowByHeaders: Backend = {
  ...backends.workflow,
  token: { header: backends.workflow.token.header },
};

/** What can change the to-dos of the user, in either protocol: his decision, and a new application of his own. */
const changesTodos = (url: string) => /(instance\/|action=)(check|saveForm|start)\b/.test(url);

/**
 * Sends a call with the token that is kept under `key`, unless its values have one of their own. With a `body` it is a
 * POST.
 */
export const callWithToken = <T>(url: string, key: StorageKey, values: Values, body?: object) =>
  pending<T>(async () => {
    const api = new Api({ ...(isDataValid(values.token) ? workflowByHeaders : backends.workflow), key });
    // The token has its place in front of the others.
    const query = { token: '', ...values };
    const outcome = await (body ? api.post<T>(url, body, { query }) : api.get<T>(url, query));
    if (outcome.ok && changesTodos(url)) emitEvent('workFlowTodoChange', true);
    return outcome;
  });

/**
 * A call of the workflow service, with the token that is kept under `tokenKey` in the query and in both headers.
 * `suffix` has more of the query: "&a=1".
 */
export const fetchHttpData = <T = any>(
  url: string,
  tokenKey: StorageKey = 'WorkflowToken',
  method: 'get' | 'post' = 'get',
  suffix = '',
  body: object = {},
) =>
  callWithToken<T>(
    url,
    tokenKey,
    Object.fromEntries(new URLSearchParams(suffix)),
    method === 'post' ? body : undefined,
  );
