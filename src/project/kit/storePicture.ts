import { failure, type Outcome } from '@/base/outcome';
import { storeFile, type Uploadable } from '@/base/tools/uploads';

/** Brings a picture to the server as data. `failed` stands in front of the reason why it did not arrive. */
export async function storePicture(
  url: string | undefined,
  picture: Uploadable,
  failed: string,
): Promise<Outcome<Uploadable>> {
  const sent = await storeFile(url ?? '', picture, 'base64');
  return sent.ok ? sent : failure(failed + sent.text);
}
