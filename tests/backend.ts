import { demoOrigin } from '@/base/demoOrigin';
import { createBackend, type Backend } from '../backend';

/** The demo backend of the running test. Each test gets a new one. */
export let backend: Backend;

/** Every request that was sent, as method and address. */
export let requests: Request[];

/** Those whose address holds `part`, in their order. */
export const callsTo = (part: string) => requests.filter(({ url }) => url.includes(part));

/** Their bodies. */
export const bodiesTo = (part: string): Promise<any[]> =>
  Promise.all(callsTo(part).map((request) => request.clone().json()));

/** Files go up by this, since a page's `fetch` doesn't tell the progress. */
class Upload {
  status = 0;
  statusText = '';
  responseText = '';
  upload: { onprogress?(event: Pick<ProgressEvent, 'loaded' | 'total'>): void } = {};
  onload = () => {};
  onerror = () => {};
  private address = '';
  private readonly init: RequestInit & { headers: Record<string, string> } = { headers: {} };
  private reply?: Response;

  open(method: string, address: string) {
    this.init.method = method;
    this.address = address;
  }
  setRequestHeader(name: string, value: string) {
    this.init.headers[name] = value;
  }
  getResponseHeader = (name: string) => this.reply?.headers.get(name) ?? null;
  abort() {}
  async send(body: FormData) {
    try {
      this.reply = await fetch(this.address, { ...this.init, body });
      this.responseText = await this.reply.text();
    } catch {
      return this.onerror();
    }
    this.upload.onprogress?.({ loaded: 1, total: 1 });
    Object.assign(this, { status: this.reply.status, statusText: this.reply.statusText });
    this.onload();
  }
}

export function startBackend() {
  Object.assign(globalThis, { XMLHttpRequest: Upload });
  backend = createBackend();
  backend.world.origin = demoOrigin;
  requests = [];
  globalThis.fetch = async (address, init) => {
    // The page's own signals are none for Node.
    const request = new Request(address, { ...init, signal: undefined });
    requests.push(request.clone());
    return backend.app.fetch(request);
  };
}

/** An ordinary reply with this data, for `backend.faults`. */
export const replyWith = (data: unknown) => Response.json({ resultcode: 0, data });

/** The server does what the next call is for, and its answer gets lost. */
export function loseReplyTo(part: string) {
  const reach = globalThis.fetch;
  globalThis.fetch = async (address, init) => {
    const reply = await reach(address, init);
    if (!String(address).includes(part)) return reply;
    globalThis.fetch = reach;
    throw new TypeError('Network request failed');
  };
}

export const wrongCalls = () => backend.wrongCalls;
