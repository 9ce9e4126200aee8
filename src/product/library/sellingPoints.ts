import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { joinPath, safeName } from '@/base/files/localPath';
import type { NewsOperation } from '@/news/parts';

/** A product as it is shown to a customer. */
export interface SellingPointProduct {
  productname?: string;
  productremark?: string;
  /** Pictures and videos. */
  piclist?: string[];
  product_video?: string;
  publicize_pics?: string[];
  h5?: { name: string; url: string }[];
  selling_points?: string;
  /** Rich text. */
  product_introduce?: string;
  /** Empty or "v1": the user can only look at it. */
  appver?: string;
  isFollow?: boolean;
  is_pick_share?: boolean;
  iscollecting?: boolean;
  operate?: NewsOperation[];
}

export type FileKind = 'video' | 'image';

/** Under which name the promotion of a product lies on the phone. */
export const fileNameOf = (productId: number | string, kind: FileKind) =>
  safeName(kind === 'video' ? `${productId}宣传视频.mp4` : `${productId}宣传图集.zip`);

export const filePathOf = (productId: number | string, kind: FileKind) =>
  joinPath(getDownloadPath(), fileNameOf(productId, kind));

export const isOnPhone = async (productId: number | string, kind: FileKind) =>
  Boolean(await disk.info(filePathOf(productId, kind)));
