import { withQuery, type Values } from '@/base/net/address';
import type { RequestHeader } from '@/base/net/exchange';
import { outcomeOf, pending, type Pending } from '@/base/outcome';
import type { StorageKey } from '@/base/storage/keys';
import { get, post } from '@/base/tools/requests';
import { readMainToken, readStoredToken } from '@/base/tools/tokens';

/** How the options of a menu come from the server. */
export interface OptionRequest {
  requestType?: 'get' | 'post';
  /** The body of a post is `{ data: fields }`. */
  postContainData?: boolean;
  requestHeaders?: RequestHeader;
  /** Supplies the token; else it is the stored one named by `tokenName`, else that of the login. */
  getToken?(callback: (token: string) => void): void;
  tokenName?: StorageKey;
  /** Sends the token as a header as well. */
  tokenHeader?: boolean;
}

const readToken = ({ getToken, tokenName }: OptionRequest): Promise<string> => {
  if (getToken) return new Promise((done) => getToken((token) => done(token)));
  return tokenName ? readStoredToken(tokenName).then(({ token }) => token) : readMainToken();
};

export const requestOptions = (url: string, fields: Values, how: OptionRequest): Pending<any> =>
  pending(async () => {
    const token = await readToken(how);
    const address = withQuery(url, { token });
    const header = {
      ...how.requestHeaders,
      ...(how.tokenHeader && { token }),
      ...(how.tokenHeader && how.tokenName === 'WorkflowToken' && { 'workflow-token': token }),
    };
    return outcomeOf((done, failed) =>
      how.requestType === 'post'
        ? post(address, how.postContainData ? { data: fields } : fields, done, failed, header)
        : get(withQuery(address, fields), done, failed, header),
    );
  });
