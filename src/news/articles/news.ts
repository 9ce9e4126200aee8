import { listOf } from '@/kit/listOf';
import type { Count } from '../CardFoot';
import type { NewsOperation } from './NewsSharePanel';

/** One piece of news, as the lists have it. */
export interface NewsItem {
  title?: string;
  posterurl?: string;
  createtime?: string;
  pv?: Count;
  praisenum?: Count;
  /** 1 = the user has collected it, or liked it. */
  iscollect?: Count;
  ispraise?: Count;
  operate?: NewsOperation[];
}

export interface NewsPage {
  subitem?: NewsItem[];
  counts?: Count;
}

/** Its address, by which every screen knows it. */
export const detailOf = ({ operate }: NewsItem) =>
  listOf(operate).find(({ label }) => label === 'news')?.url ?? '';

declare module '@/base/events' {
  interface AppEvents {
    /** The user has collected the news with this address, or given it up. */
    newsCollected: { url: string; isCollected: boolean };
  }
}
