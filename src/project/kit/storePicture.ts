import { failure, type Outcome } from '@/base/outcome';
import { postImage, type Uploadable } from '@/base/tools/uploads';

/** Brings a picture to the server as data. `failed` stands in front of the reason why it did not arrive. */
export async function storePicture(
  url: string | undefined,
  picture: Uploadable,
  failed: string,
): Promise<Outcome<Uploadable>> {
  const sent = await postImage(url ?? '', picture, 'base64');
  if (sent.ok && sent.data) return sent;
  return failure(failed + (sent.ok ? '服务器没有返回地址' : sent.text));
}
