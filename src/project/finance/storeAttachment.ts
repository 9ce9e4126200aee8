import { storeAttachment as store } from '@/ui/media/storeAttachment';
import type { MediaItem } from '@/ui/media/mediaItem';

/** What the project system keeps of an attachment. */
export type StoredAttachment = { url: string; title: string };

export const storeAttachment = (uploadUrl: string | undefined, file: MediaItem, position?: number) =>
  store(uploadUrl, file, position, 'title');
