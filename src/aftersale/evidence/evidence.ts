import type { MediaItem } from '@/ui/media/mediaItem';
import type { ChosenVideo } from '@/ui/media/video/EvidenceVideo';

/** The photos and the video of a case, as a form holds them. What is on the server already is there by its address. */
export interface Evidence extends ChosenVideo {
  zl_image: MediaItem[];
}

export const noEvidence: Evidence = { zl_image: [], videoUri: '' };

interface Words {
  title: string;
  note?: string;
}

/** What a form asks for. */
export interface EvidenceSettings {
  photos: Words & { max: number; required?: false };
  /** `limit` in megabytes. */
  video?: Words & { limit: number };
  /** It can only be looked at. */
  locked?: true;
}

const photos = { title: '举证图片（必填）', max: 10 };
const video = { title: '举证视频（选填）', limit: 50 };

export const evidenceOf = {
  declaration: { photos, video },
  olderDeclaration: {
    photos: { title: '举证上传图片（10张以内）', max: 10 },
    video: { title: '举证上传视频（选填）', note: '说明：上传的视频文件不得大于50M', limit: 50 },
    locked: true,
  },
  intermediate: {
    photos: { title: '举证照片', note: '（请至少上传1张，最多上传5张）', max: 5 },
    video: { title: '举证视频', note: '（选填，需小于100M）', limit: 100 },
  },
  receipt: { photos: { title: '回执单 (选填)', max: 1, required: false } },
} satisfies Record<string, EvidenceSettings>;
