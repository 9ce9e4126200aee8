import type { Urls } from '@/base/records';

export interface MaterialClass {
  id: string | number;
  name: string;
}

/** Something to advertise with. The list leaves out what only the detail shows. */
export interface PublicityItem {
  id: string | number;
  title?: string;
  classid?: string | number;
  classname?: string;
  content?: string;
  created_by?: string;
  created_time?: string;
  /** The user may change it. */
  allowdel?: boolean;
  piclist?: string[] | null;
  attachment_list?: PublicityAttachment[] | null;
}

export interface PublicityAttachment {
  id?: string | number;
  name?: string;
  url?: string;
}

/** What the list hands on to detail and editor. */
export interface MaterialParams {
  urls?: Urls;
  rowData?: PublicityItem;
  extraInfo?: MaterialClass[];
  /** It was saved. */
  callback?(): void;
}
