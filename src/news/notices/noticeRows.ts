import { nav } from '@/base/nav/nav';
import type { PagedList } from '@/kit/PagedList';
import type { Count } from '../CardFoot';

/** A notice in a list. */
export interface NoticeRow {
  id: string | number;
  title?: string;
  classname?: string;
  noticetime?: string;
  pvNumt?: Count;
  praiseNum?: Count;
  collectnum?: Count;
  iscollect?: boolean;
  isread?: boolean;
  imgurl?: string;
  detailUrl?: string;
  collectUrl?: string;
  cancelCollectUrl?: string;
}

type NoticeList = PagedList<NoticeRow, any>;

const counted = (count: Count | undefined, by: number) =>
  /^\d+$/.test(String(count)) ? Number(count) + by : count;

const liked = ({ praiseNum }: NoticeRow) => ({ praiseNum: counted(praiseNum, 1) });

export const collected = ({ collectnum }: NoticeRow, iscollect = true) => ({
  iscollect,
  collectnum: counted(collectnum, iscollect ? 1 : -1),
});

export const changeNotice = (
  list: NoticeList,
  id: NoticeRow['id'],
  change: (row: NoticeRow) => Partial<NoticeRow>,
) => list.update((rows) => rows.map((row) => (row.id === id ? { ...row, ...change(row) } : row)));

/** Opens a notice of a list, which then shows what the user does to it. */
export function openNotice(list: NoticeList, { id, detailUrl }: NoticeRow) {
  const answers: Record<number, () => void> = {
    1: () => changeNotice(list, id, () => ({ isread: true })),
    2: () => changeNotice(list, id, liked),
    3: () => changeNotice(list, id, collected),
    4: () => void list.reload(),
  };
  nav.push('noticedetail', { id, url: detailUrl, callback: (code) => answers[code]?.() });
}
