import { isDataValid } from '@/base/isDataValid';
import { failure, success, type Outcome, type Pending } from '@/base/outcome';
import { notStored } from '@/base/tools/uploads';
import type { MediaItem } from '@/ui/media/mediaItem';
import type { BusinessSection, Id } from '../records';

/** The photo of a licence on the server. A section names it by its `attachId`. */
interface StoredLicence {
  url: string;
  attachId?: Id;
}

export const storedLicence = ({ attachId, attachUrl }: BusinessSection, base = ''): StoredLicence[] =>
  isDataValid(attachId) || attachUrl ? [{ url: attachUrl ? `${base}/${attachUrl}` : '', attachId }] : [];

/** Brings a new photo to the server, which takes its mere data. */
export async function storeLicence(
  photo: MediaItem,
  send: (base64: string) => Pending<{ attachId?: Id } | null>,
): Promise<Outcome<MediaItem>> {
  if (typeof photo !== 'string') return success(photo);
  const sent = await send(photo.slice(photo.indexOf(',') + 1));
  if (!sent.ok) return sent;
  const attachId = sent.data?.attachId;
  return isDataValid(attachId) ? success({ url: photo, attachId }) : failure(notStored);
}
