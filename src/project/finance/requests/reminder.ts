import { readJson } from '@/base/json';
import { listOf } from '@/kit/listOf';
import type { MediaItem } from '@/ui/media/mediaItem';

/** A reminder that money can be requested for a project, or the request that was made of it. */
export interface PaymentReminderRow {
  id?: number | string;
  /** 1 = a request was made. */
  state?: number | string;
  state_value?: string;
  /** The kind of money, and its key. */
  request_name?: string;
  request_type?: number | string;
  price?: number | string;
  request_date?: string;
  /** When the documents must be there at the latest. */
  data_Latest?: string;
  remark?: string;
  /** The attachments. The form sends them as a JSON text. */
  file_url?: MediaItem[] | string | null;
  /** 0 = the request can still be changed. */
  editflag?: number | string;
}

export const isRequest = ({ state }: PaymentReminderRow) => String(state) === '1';
export const mayChange = ({ editflag }: PaymentReminderRow) => String(editflag) === '0';

/** The attachments in either form. */
export function attachmentsOf({ file_url }: PaymentReminderRow): MediaItem[] {
  if (typeof file_url !== 'string') return file_url ?? [];
  const files = readJson(file_url);
  if (files !== undefined) return listOf(files);
  return file_url ? [file_url] : [];
}
