import { failAfter } from '../failAfter';
import { codeOf, messageOf, statusErrMap, timedOut } from '../net/envelope';
import { failure, success, type Failure, type Outcome } from '../outcome';
import { disk } from './disk';
import type { FileContent } from './entry';
import { fetchFile } from './fetchFile';

export interface TransferOptions {
  method?: string;
  headers?: Record<string, string>;
  /** The body, as text. */
  data?: string;
  /** Told how much is here, from 0 to 1, where the server says how much there is. */
  onProgress?(part: number): void;
  /** Ends it. */
  signal?: AbortSignal;
}

const refused = '下载失败！';

function refusal(text: string): Failure {
  try {
    const reply = JSON.parse(text);
    return { ...failure(messageOf(reply) || refused), code: codeOf(reply) };
  } catch {
    return failure(refused);
  }
}

/** A large file may take its time on a slow network, but a silence of so long is a failure, as with any call. */
const patience = 180_000;
const inTime = <T>(next: Promise<T>) => failAfter(patience, next, timedOut);

/** The content of a reply, counted while it comes, and its first piece. */
async function contentIn({ body, headers }: Response, onProgress?: TransferOptions['onProgress']) {
  const reader = body?.getReader();
  if (!reader) return { content: '', first: undefined };
  const whole = Number(headers.get('content-length'));
  let here = 0;
  const read = async () => {
    const piece = await inTime(reader.read());
    here += piece.value?.length ?? 0;
    // A packed reply is longer than the server says.
    if (whole) onProgress?.(Math.min(here / whole, 1));
    return piece;
  };
  const first = await read();
  let next: Promise<typeof first> | undefined = Promise.resolve(first);
  const content = new ReadableStream<Uint8Array>({
    async pull(controller) {
      const { done, value } = await (next ?? read());
      next = undefined;
      if (done) controller.close();
      else controller.enqueue(value);
    },
  });
  return { content, first: first.value };
}

/** Servers refuse a file with an envelope or a page, often under the status or the type of a success. */
async function contentOf(
  reply: Response,
  path: string,
  onProgress?: TransferOptions['onProgress'],
): Promise<Outcome<FileContent>> {
  const type = reply.headers.get('content-type') ?? '';
  if (type.includes('json')) return refusal(await inTime(reply.text()));
  if (!reply.ok) return failure(statusErrMap[reply.status] ?? refused);
  const { content, first } = await contentIn(reply, onProgress);
  // Some scripts call everything a page, real files too.
  const mayBePage = type.includes('html') && !/\.html?$/i.test(path);
  const start = mayBePage ? new TextDecoder().decode(first).trimStart() : '';
  return /^[<{]/.test(start) ? refusal(start) : success(content);
}

/** Brings a file from a server to `path`. Only a whole file ever stands there. */
export async function transfer(
  url: string,
  path: string,
  { method = 'GET', headers, data, onProgress, signal }: TransferOptions = {},
): Promise<Outcome<string>> {
  if (!/^https?:\/\//.test(url)) return failure('url请求地址错误');
  const exchange = new AbortController();
  const end = () => exchange.abort();
  signal?.addEventListener('abort', end);
  let text = '网络请求失败';
  try {
    const request = { method, headers, body: data || undefined, signal: exchange.signal };
    const content = await contentOf(await inTime(fetchFile(url, request)), path, onProgress);
    if (!content.ok) return content;
    text = '文件保存失败';
    await disk.write(path, content.data);
    return success(path);
  } catch (error) {
    end();
    return failure((error as Error).message === timedOut ? timedOut : text);
  }
}
