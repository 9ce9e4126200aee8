import type { ImagePickerAsset } from 'expo-image-picker';
import { Platform } from 'react-native';
import { disk } from '@/base/files/disk';
import { pickedMedia, rework } from '@/base/files/pickedMedia';
import { Toast } from '../Toast';
import { askSource } from './SourceSheet';
import { takeOrPick } from './takeOrPick';
import { underCover } from './underCover';

export interface PictureOptions {
  /** Most pictures per pick. */
  imageCount?: number;
  /** Pictures of fewer kilobytes stay as they are. */
  minimumCompressSize?: number;
  /** Of the others, up to 100. */
  quality?: number;
  /** Gives each picture's data as well. */
  enableBase64?: boolean;
  /** Lets the user cut out a part of a single picture: of these proportions, or `freeStyleCropEnabled`. */
  isCrop?: boolean;
  CropW?: number;
  CropH?: number;
  showCropCircle?: boolean;
  freeStyleCropEnabled?: boolean;
}

export interface PickedPicture {
  uri: string;
  base64?: string;
  fileName: string;
  fileSize?: number;
  width: number;
  height: number;
}

export type PickPictures = (
  options: PictureOptions,
  onSuccess: (pictures: PickedPicture[]) => void,
  onFailure: (text: string) => void,
) => void;

/** Beyond this a picture gains nothing on a phone or a printed page, and only takes longer to send. */
const longestSide = 2400;

const isCommon = ({ mimeType = '' }: ImagePickerAsset) => /^image\/(jpeg|png)$/.test(mimeType);

async function prepare(
  asset: ImagePickerAsset,
  { minimumCompressSize = 800, quality = 90, enableBase64 }: PictureOptions,
): Promise<PickedPicture> {
  // Not every source on a phone tells the size.
  const fileSize = asset.fileSize || (await disk.info(asset.uri))?.size;
  if (!fileSize) throw new Error('An empty picture');
  const isSmall = fileSize < minimumCompressSize * 1024;
  if (isSmall && !enableBase64 && isCommon(asset)) return pickedMedia(asset);
  const scale = isSmall ? 1 : Math.min(1, longestSide / Math.max(asset.width, asset.height));
  const { data, ...picture } = await rework(asset, { scale, quality: quality / 100, base64: enableBase64 });
  const type = asset.mimeType === 'image/png' ? 'png' : 'jpeg';
  return enableBase64 ? { ...picture, base64: `data:image/${type};base64,${data}` } : picture;
}

async function pick(fromCamera: boolean, options: PictureOptions) {
  const { imageCount = 1, isCrop, CropW = 1, CropH = 1 } = options;
  const assets = await takeOrPick(fromCamera, {
    allowsMultipleSelection: !fromCamera && imageCount > 1,
    selectionLimit: imageCount,
    orderedSelection: true,
    allowsEditing: isCrop && imageCount === 1,
    aspect: options.freeStyleCropEnabled ? undefined : [CropW, CropH],
    shape: options.showCropCircle ? 'oval' : 'rectangle',
  });
  if (!assets) return undefined;
  // Not every phone and no browser keeps to the limit.
  if (assets.length > imageCount) Toast.show(`最多选择${imageCount}张图片`);
  const chosen = assets.slice(0, imageCount);
  const pictures: PickedPicture[] = [];
  // One after the other: a phone's memory has no room for nine large pictures at once.
  for (const asset of chosen) {
    const picture = await prepare(asset, options).catch(() => undefined);
    if (picture) pictures.push(picture);
  }
  const lost = chosen.length - pictures.length;
  if (lost && pictures.length) Toast.show(`${lost}张图片无法读取，请重新选择`);
  return pictures;
}

/** The phone's own texts are English: then the user reads another. */
export const readable = (text: string, otherwise: string) => (/[一-鿿]/.test(text) ? text : otherwise);

const picker =
  (fromCamera: boolean): PickPictures =>
  (options, onSuccess, onFailure) =>
    void underCover(pick(fromCamera, options)).then(
      (pictures) => pictures && (pictures.length ? onSuccess(pictures) : onFailure('图片选择失败')),
      (error: Error) => onFailure(readable(error.message, '图片选择失败')),
    );

/** The phone's camera and album. Each calls back with the pictures or a text; not at all when the user leaves. */
export const openCamera = picker(true);
export const openAlbum = picker(false);

export const ImagePicker: { showImagePicker: PickPictures } = {
  /** Lets the user pick pictures, or take one. */
  showImagePicker(...request) {
    // A browser's chooser offers the camera itself.
    if (Platform.OS === 'web') return openAlbum(...request);
    askSource({
      title: '选择图片',
      sources: [
        { text: '照相机', choose: () => openCamera(...request) },
        { text: '相册', choose: () => openAlbum(...request) },
      ],
      cancelText: '取消',
    });
  },
};
