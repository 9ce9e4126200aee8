import { emitEvent } from '@/app/events';
import { withQuery } from '@/app/net/address';
import type { StorageKey } from '@/app/storage/keys';
import { get, post } from '@/app/tools/requests';
import { getStorageToken } from '@/app/tools/tokens';
import { outcomeOf, pending } from '@/kit/outcome';

declare module '@/app/events' {
  interface AppEvents {
    /** An approval step was taken: the to-do counts have changed. */
    workFlowTodoChange: true;
  }
}

/**
 * A call of the workflow service, with the token that is kept under `tokenKey` in the query and in both headers.
 * `suffix` follows the token in the address.
 */
export const fetchHttpData = <T = any>(
  url: string,
  tokenKey: StorageKey = 'WorkflowToken',
  method: 'get' | 'post' = 'get',
  suffix = '',
  body: object = {},
) =>
  pending<T>(async () => {
    const token = await getStorageToken(tokenKey);
    const header = { 'workflow-token': token, token };
    const address = withQuery(url, { token }) + suffix;
    const outcome = await outcomeOf<T>((done, fail) =>
      method === 'post' ? post(address, body, done, fail, header) : get(address, done, fail, header),
    );
    if (outcome.ok && url.includes('instance/check')) emitEvent('workFlowTodoChange', true);
    return outcome;
  });
