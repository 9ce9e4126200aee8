import { Format } from '@/base/constStr';
import type { GlyphName } from '@/ui/icons/glyphs';
import type { SharePanel } from '@/ui/media/SharePanel';
import type { AlbumShareType, AlbumShareUrls, SharedAlbumRow } from './records';

/** How an album can be read. */
export const shareTypes: { type: AlbumShareType; title: string; glyph: GlyphName }[] = [
  { type: 'horizontal', title: '翻页式', glyph: 'fanyeshi' },
  { type: 'vertical', title: '长图式', glyph: 'changtushi' },
];

export const albumLink = (urls: AlbumShareUrls | null | undefined, type: AlbumShareType) =>
  (type === 'horizontal' ? urls?.turnPages : urls?.longPic) ?? '';

type Sharer = Pick<SharedAlbumRow, 'jobnum' | 'link_phone'>;

/** By his number without the letters of the company, or by the end of his phone. */
const codeOf = ({ jobnum, link_phone }: Sharer) =>
  jobnum ? jobnum.slice(2) : `QX${(link_phone ?? '').slice(7)}`;

interface AlbumShare {
  link: string;
  topPic?: string;
  sharer: Sharer;
  remark?: string;
  /** How the date is written, and what stands between sharer and remark. */
  date?: string;
  gap?: string;
}

/** Offers the link of an album, with the day, who sends it, and the beginning of its remark. */
export const shareAlbum = (
  panel: SharePanel | null,
  { link, topPic = '', sharer, remark, date = 'yyyy-MM-dd', gap = ' ' }: AlbumShare,
) =>
  panel?.show(
    {
      title: '柘岭门业产品电子图册',
      imageurl: topPic,
      describtion: `${Format(new Date(), date)} ${codeOf(sharer)}${gap}${(remark ?? '').slice(0, 30)}`,
    },
    null,
    link,
  );
