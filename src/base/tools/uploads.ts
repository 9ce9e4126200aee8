import { disk } from '../files/disk';
import { filePart } from '../files/filePart';
import { rememberSource } from '../files/sources';
import { isDataValid } from '../isDataValid';
import { codeOf, messageOf } from '../net/envelope';
import { multipartForm } from '../net/multipart';
import { failure, outcomeOf, pending, success, type Outcome, type Pending } from '../outcome';
import type { FileRef } from '../records';
import { tell } from '../tell';
import { decodeFileName, isBase64Img } from './files';
import { post, postForm } from './requests';

/** A local file by its address, a picture as data, or a file that is on the server already. */
export type Uploadable = string | Partial<FileRef>;

/**
 * "base64" sends a file as data. "all" turns the failure of a local file into a result that begins with "err:", so
 * that it doesn't stop the others.
 */
export type UploadMode = 'base64' | 'all' | '';

interface PostImageOptions {
  /** Further fields of the form. */
  params?: object;
  /** Gives the whole record instead of its `url`. */
  returnObj?: boolean;
}

const isSent = (file: Uploadable) =>
  typeof file === 'string' ? /^https?:\/\//.test(file) : isDataValid(file.fileId);

async function sendData(url: string, data: Uploadable): Promise<Outcome<Uploadable>> {
  const sent = await outcomeOf<FileRef>((done, fail) => post(url, { data }, done, fail));
  return sent.ok ? success(sent.data?.url ?? '') : sent;
}

async function sendFile(url: string, uri: string, options: PostImageOptions): Promise<Outcome<Uploadable>> {
  if (!(await disk.info(uri))) return failure('文件不存在');
  const sent = await outcomeOf<FileRef | FileRef[]>((done, fail) =>
    postForm(url, { file: filePart(uri), ...options.params }, done, fail),
  );
  if (!sent.ok) return sent;
  const [file] = [sent.data].flat();
  rememberSource(uri, [file?.url, file?.downloadUrl]);
  return success((options.returnObj ? file : file?.url) ?? '');
}

/** Uploads one file and gives its address on the server. What is there already comes back as it is. */
export const postImage = (
  url: string,
  file: Uploadable | null | undefined,
  mode: UploadMode = '',
  options: PostImageOptions = {},
): Pending<Uploadable> =>
  pending(async () => {
    if (!isDataValid(file)) return success('');
    if (isSent(file)) return success(file);
    if (mode === 'base64' || isBase64Img(file)) return sendData(url, file);
    const sent = await sendFile(url, String(file), options);
    return sent.ok || mode !== 'all' ? sent : success(`err:${sent.text}`);
  });

/** Told of an upload whose reply names no file: without its address nobody would ever find it again. */
export const notStored = '服务器没有收到文件';

/** `postImage` for a file that must arrive: it gives the address, or it fails. */
export const storeFile = (url: string, file: Uploadable, mode?: UploadMode, options?: PostImageOptions) =>
  pending(async () => {
    const sent = await postImage(url, file, mode, options);
    return sent.ok && !isDataValid(addressOf(sent.data)) ? failure(notStored) : sent;
  });

const addressOf = (file: Uploadable) => (typeof file === 'string' ? file : (file.fileId ?? file.url));

const failed = (result: Uploadable) => typeof result === 'string' && result.startsWith('err:');

/** Uploads files at the same time; the results keep their order. See `UploadMode` for the failure of one. */
export const submitAllPhotos = (
  url: string,
  files: Uploadable[],
  mode: UploadMode = '',
  { hideToastAll, ...options }: PostImageOptions & { hideToastAll?: boolean } = {},
): Pending<Uploadable[]> =>
  pending(async () => {
    const sent = await Promise.all(files.map((file) => postImage(url, file, mode, options)));
    const failure = sent.find((outcome) => !outcome.ok);
    if (failure) return failure;
    const results = sent.flatMap((outcome) => (outcome.ok ? [outcome.data] : []));
    const lastFailed = results.findLast(failed);
    if (mode !== 'all' || !lastFailed) return success(results);
    if (!hideToastAll) tell(`图片上传失败,请重新选择！${String(lastFailed).slice(3)}`);
    return success(results.filter((result) => !failed(result)));
  });

interface PickedFile extends Partial<FileRef> {
  uri?: string;
}

/** Uploads files to the file service in one request. Those that are there already come first in the result. */
export const postImageList = (
  url: string,
  files: PickedFile[],
  { app = 'Brenmark', token }: { app?: string; token?: string } = {},
): Pending<Partial<FileRef>[]> =>
  pending(async () => {
    const kept = files.filter(isSent);
    const parts = files
      .filter((file) => !isSent(file))
      .map(({ uri = '', originalFilename }) => filePart(uri, originalFilename));
    if (!parts.length) return success(decodeFileName(kept));
    const sent = await outcomeOf<Partial<FileRef>[]>((done, fail) =>
      postForm(url, { file: parts, bucket: 'public', app, token }, done, fail),
    );
    if (!sent.ok) return sent;
    const stored = [sent.data ?? []].flat();
    return stored.length < parts.length ? failure(notStored) : success(decodeFileName([...kept, ...stored]));
  });

/** Uploads one picture past the request layer: without its headers and its time-out. */
export async function uploadImg(
  url: string,
  fileUri: string,
  onSuccess: (data: any) => void,
  onError: (text: string) => void,
) {
  const answer = await sendPicture(url, fileUri).catch(() => failure('图片上传失败'));
  if (answer.ok) onSuccess(answer.data);
  else onError(answer.text);
}

async function sendPicture(url: string, uri: string): Promise<Outcome<unknown>> {
  const body = await multipartForm({ file: { uri, name: 'image', type: 'image/jpeg' } });
  const response = await fetch(url, { method: 'POST', body });
  if (response.status !== 200) return failure('图片上传失败');
  const reply = await response.json();
  return codeOf(reply) >= 0 ? success(reply.data) : failure(messageOf(reply) || '图片上传失败');
}
