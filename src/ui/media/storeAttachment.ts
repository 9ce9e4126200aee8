import { failure, success, type Outcome } from '@/base/outcome';
import { storeFile } from '@/base/tools/uploads';
import { mediaAddress, mediaName, type MediaItem } from './mediaItem';

/**
 * Brings an attachment to the server, for a record of its address and, under `nameField`, its name. What is there
 * already stays as it came.
 */
export async function storeAttachment(
  uploadUrl = '',
  file: MediaItem,
  position = 0,
  nameField = 'fileName',
): Promise<Outcome<MediaItem>> {
  const address = mediaAddress(file);
  if (/^https?:\/\//.test(address)) return success(file);
  const sent = await storeFile(uploadUrl, address);
  if (!sent.ok) return failure(`第${position + 1}项附件上传失败！${sent.text}`);
  return success({ url: String(sent.data), [nameField]: mediaName(address) });
}
