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
