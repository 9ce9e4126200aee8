import { decoded, getFileNameByPath } from '@/base/files/localPath';
import { failure, success, type Outcome } from '@/base/outcome';
import { postImage } from '@/base/tools/uploads';
import { mediaAddress, type MediaItem } from '@/ui/media/mediaItem';

/** What the project system keeps of an attachment. */
export type StoredAttachment = { url: string; title: string };

/** Brings an attachment to the server. What is there already stays as it came. */
export async function storeAttachment(
  uploadUrl: string | undefined,
  file: MediaItem,
  position = 0,
): Promise<Outcome<MediaItem>> {
  const address = mediaAddress(file);
  if (/^https?:\/\//.test(address)) return success(file);
  const sent = await postImage(uploadUrl ?? '', address);
  if (sent.ok && sent.data) {
    const stored: StoredAttachment = {
      url: String(sent.data),
      title: decoded(getFileNameByPath(address)),
    };
    return success(stored);
  }
  return failure(`第${position + 1}项附件上传失败！${sent.ok ? '服务器没有返回地址' : sent.text}`);
}
