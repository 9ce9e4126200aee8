import type { Values } from '@/base/net/address';
import type { RequestHeader } from '@/base/net/exchange';
import { pending, type Pending } from '@/base/outcome';
import type { StorageKey } from '@/base/storage/keys';
import { getStorageToken, readMainToken } from '@/base/tools/tokens';
import { openApi } from '@/kit/Api';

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

/** The workflow service wants its tokens under a name of its own as well. */
const isWorkflow = (tokenName?: StorageKey) =>
  tokenName === 'WorkflowToken' || tokenName === 'loadSampleToken';

const readToken = ({ getToken, tokenName }: OptionRequest): Promise<string> => {
  if (getToken) return new Promise((done) => getToken((token) => done(token)));
  return tokenName ? getStorageToken(tokenName) : readMainToken();
};

export const requestOptions = (url: string, fields: Values, how: OptionRequest): Pending<any> =>
  pending(async () => {
    const token = await readToken(how);
    const header = {
      ...how.requestHeaders,
      ...(how.tokenHeader && { token }),
      ...(how.tokenHeader && isWorkflow(how.tokenName) && { 'workflow-token': token }),
    };
    return how.requestType === 'post'
      ? openApi.post(url, how.postContainData ? { data: fields } : fields, { query: { token }, header })
      : openApi.get(url, { token, ...fields }, { header });
  });
