import { codeOf, messageOf, statusErrMap } from '../net/envelope';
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

/** The content of a reply, counted while it comes. */
function counted({ body, headers }: Response, onProgress?: TransferOptions['onProgress']) {
  const whole = Number(headers.get('content-length'));
  if (!body || !onProgress || !whole) return body ?? '';
  const reader = body.getReader();
  let here = 0;
  return new ReadableStream<Uint8Array>({
    async pull(controller) {
      const { done, value } = await reader.read();
      if (done) return controller.close();
      here += value.length;
      // A packed reply is longer than the server says.
      onProgress(Math.min(here / whole, 1));
      controller.enqueue(value);
    },
  });
}

/** Servers refuse a file with an envelope or a page, often under the status or the type of a success. */
async function contentOf(
  reply: Response,
  path: string,
  onProgress?: TransferOptions['onProgress'],
): Promise<Outcome<FileContent>> {
  const type = reply.headers.get('content-type') ?? '';
  if (type.includes('json')) return refusal(await reply.text());
  if (!reply.ok) return failure(statusErrMap[reply.status] ?? refused);
  if (!type.includes('html') || /\.html?$/i.test(path)) return success(counted(reply, onProgress));
  // Some scripts call everything a page, real files too.
  const bytes = new Uint8Array(await reply.arrayBuffer());
  const start = new TextDecoder().decode(bytes.subarray(0, 1000)).trimStart();
  return /^[<{]/.test(start) ? refusal(start) : success(bytes);
}

/** Brings a file from a server to `path`. Only a whole file ever stands there. */
export async function transfer(
  url: string,
  path: string,
  { method = 'GET', headers, data, onProgress }: TransferOptions = {},
): Promise<Outcome<string>> {
  if (!/^https?:\/\//.test(url)) return failure('url请求地址错误');
  let text = '网络请求失败';
  try {
    const reply = await fetchFile(url, { method, headers, body: data || undefined });
    const content = await contentOf(reply, path, onProgress);
    if (!content.ok) return content;
    text = '文件保存失败';
    await disk.write(path, content.data);
    return success(path);
  } catch {
    return failure(text);
  }
}
