import { doDownload } from '@/base/tools/files';
import { LocalFiles, type RemoteFile } from '@/kit/LocalFiles';

/** The copies of attachments on this phone. */
export const attachments = new LocalFiles('工作流');

const zips = new LocalFiles();

/** Brings several attachments as one zip, which lies in the download folder itself. Gives its path. */
export function downloadZip(url: string, files: RemoteFile[], originalFilename: string) {
  const fileIds = files.map(({ fileId }) => fileId);
  return doDownload(url, zips.pathOf({ fileId: fileIds.join(), originalFilename }), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json;charset=UTF-8', from: 'app' },
    data: JSON.stringify({ fileIds, isSource: true }),
  });
}
