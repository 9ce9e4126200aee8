import { reportHttpLog } from '../net/report';
import { outcomeOf } from '../outcome';
import type { FileRef } from '../records';
import { settings } from '../settings';
import { postForm } from '../tools/requests';
import { disk } from './disk';
import { filePart } from './filePart';
import { decoded, getFileNameByPath } from './localPath';
import { rememberSource } from './sources';

/** The addresses of the file service. `imgview` and `imgdownload` are followed by a file id. */
export const getfileManagerUrl = () => ({
  upload: `${settings.fileUrl}/api/file/upload`,
  imgview: `${settings.fileUrl}/api/file/view?fileId=`,
  imgdownload: `${settings.fileUrl}/api/file/download?fileId=`,
  imgdownloadAll: `${settings.fileUrl}/api/file/downloadFiles`,
});

/** A file of a form after its upload: on the service, or still local with the reason why. */
export type UploadedFile = Partial<FileRef> & { err?: string };

/** A pick that was not uploaded yet may name its address `uri`. */
type FormFile = string | (UploadedFile & { uri?: string });

interface UploadRules {
  isThere?(path: string): Promise<unknown>;
  /** The log service hears what came of it. */
  isReported?: boolean;
  /** The file is known by the address in the answer, which then needs no id. */
  keepsUrl?: boolean;
}

/**
 * Uploads one file of a form to the file service, unless it is there already. It never fails: what went wrong stands
 * in `err` of its answer.
 */
export async function postImage<File extends FormFile>(
  uploadUrl: string,
  file: File,
  { isThere = (path) => disk.info(path), isReported = true, keepsUrl }: UploadRules = {},
): Promise<File | UploadedFile> {
  // Saved forms name their files by the id alone.
  if (typeof file === 'object' && file?.fileId) return file;
  const downloadUrl = (typeof file === 'string' ? file : file?.downloadUrl || file?.uri) ?? '';
  if (!downloadUrl) return {};
  if (/^https?:\/\//.test(downloadUrl)) return file;

  if (!(await isThere(downloadUrl))) return { downloadUrl, err: '文件不存在' };
  const part = filePart(downloadUrl);
  const sent = await outcomeOf<FileRef | FileRef[]>((done, fail) =>
    postForm(uploadUrl, { file: part, app: 'Brenmark' }, done, fail),
  );
  if (!sent.ok) return { downloadUrl, err: sent.text };

  const { fileId, fileSize, url } = [sent.data].flat()[0] ?? {};
  const { imgview, imgdownload } = getfileManagerUrl();
  const address = (keepsUrl && url) || (fileId && imgview + fileId);
  const reply = JSON.stringify(sent.data);
  if (isReported) void reportHttpLog(uploadUrl, address ? 116 : 111, JSON.stringify(part), reply);
  if (!address) return { downloadUrl, err: `检测到fileId无效,请截图反馈!\n${reply}` };
  rememberSource(downloadUrl, [address, fileId && imgview + fileId, fileId && imgdownload + fileId]);
  return {
    downloadUrl: address,
    fileId,
    originalFilename: decoded(getFileNameByPath(downloadUrl)),
    fileSize,
  };
}
