import { emitEvent } from '@/base/events';
import { withQuery } from '@/base/net/address';
import { outcomeOf, pending } from '@/base/outcome';
import type { StorageKey } from '@/base/storage/keys';
import { get, post } from '@/base/tools/requests';
import { getStorageToken } from '@/base/tools/tokens';

declare module '@/base/events' {
  interface AppEvents {
    /** An approval step was taken: the to-do counts have changed. */
    workFlowTodoChange: true;
  }
}

/** Sends a call with the token that is kept under `tokenKey`. With a `body` it is a POST. */
export const callWithToken = <T>(
  url: string,
  tokenKey: StorageKey,
  addressOf: (token: string) => string,
  body?: object,
) =>
  pending<T>(async () => {
    const token = await getStorageToken(tokenKey);
    const header = { 'workflow-token': token, token };
    const outcome = await outcomeOf<T>((done, fail) =>
      body ? post(addressOf(token), body, done, fail, header) : get(addressOf(token), done, fail, header),
    );
    if (outcome.ok && url.includes('instance/check')) emitEvent('workFlowTodoChange', true);
    return outcome;
  });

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
  callWithToken<T>(
    url,
    tokenKey,
    (token) => withQuery(url, { token }) + suffix,
    method === 'post' ? body : undefined,
  );
