import { success, type Outcome } from '@/base/outcome';
import { storeFile } from '@/base/tools/uploads';
import { LocalFiles, type RemoteFile } from '@/kit/LocalFiles';
import { mediaAddress, mediaName, type MediaItem } from '@/ui/media/mediaItem';
import type { ReasonFile } from './records';

/** Where stored files hold their address and their name. */
export const fileKeys = { label: 'fileUrl', fileNameLable: 'fileName' };

/** Their copies on this phone. */
export const copies = new LocalFiles('特殊开工申请');

export const remoteFile = ({ fileUrl, fileName }: ReasonFile): RemoteFile => ({
  url: fileUrl,
  originalFilename: fileName,
});

const isStored = (file: MediaItem): file is ReasonFile & object =>
  typeof file === 'object' && file.fileUrl !== undefined;

/** Brings a file of the form to the server, unless it is there already. */
export async function store(url: string, file: MediaItem): Promise<Outcome<ReasonFile>> {
  if (isStored(file)) return success(file);
  const sent = await storeFile(url, mediaAddress(file));
  if (!sent.ok) return sent;
  return success({ fileUrl: String(sent.data), fileName: mediaName(file) });
}
