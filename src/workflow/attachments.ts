import type { TransferOptions } from '@/base/files/transfer';
import { doDownload } from '@/base/tools/files';
import { LocalFiles, type RemoteFile } from '@/kit/LocalFiles';

/** The copies of a process's attachments on this phone. */
export const attachmentsIn = (folder = '工作流') => new LocalFiles(folder);

/** Brings several attachments as one zip. Without a folder it lies in the download folder itself. Gives its path. */
export function downloadZip(
  url: string,
  files: RemoteFile[],
  originalFilename: string,
  { folder, onProgress }: { folder?: string } & Pick<TransferOptions, 'onProgress'> = {},
) {
  const fileIds = files.map(({ fileId }) => fileId);
  const path = new LocalFiles(folder).pathOf({ fileId: fileIds.join(), originalFilename });
  return doDownload(url, path, {
    onProgress,
    method: 'POST',
    headers: { 'Content-Type': 'application/json;charset=UTF-8', from: 'app' },
    data: JSON.stringify({ fileIds, isSource: true }),
  });
}
