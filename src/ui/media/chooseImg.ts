import { UIImagePickerControllerQualityType as VideoQuality, type ImagePickerAsset } from 'expo-image-picker';
import { isIOS } from '@/base/constStr';
import { pickedMedia, rework } from '@/base/files/pickedMedia';
import { askSource } from './SourceSheet';
import { takeOrPick } from './takeOrPick';
import { underCover } from './underCover';

export interface ChooseOptions {
  title?: string;
  cancelButtonTitle?: string;
  takePhotoButtonTitle?: string;
  chooseFromLibraryButtonTitle?: string;
  mediaType?: 'photo' | 'video';
  /** "base64" gives a picture's data as its `uri`. */
  type?: 'base64' | 'path';
  /** 0, false and "false" switch it off. */
  allowsEditing?: boolean | number | string;
  /** A picture is scaled down until it fits. */
  maxWidth?: number;
  maxHeight?: number;
  videoQuality?: 'low' | 'medium' | 'high';
  /** Of a recording, in seconds. */
  durationLimit?: number;
}

export interface ChosenMedia {
  uri: string;
  /** Of a picture: its local address, with "file://" on Android and without it on iOS. */
  path?: string;
  fileName: string;
  fileSize?: number;
  width: number;
  height: number;
}

const qualities = { low: VideoQuality.Low, medium: VideoQuality.Medium, high: VideoQuality.High };

async function pick(fromCamera: boolean, options: ChooseOptions) {
  const { mediaType = 'photo', allowsEditing = true, videoQuality = 'medium', durationLimit = 10 } = options;
  const assets = await takeOrPick(fromCamera, {
    mediaTypes: [mediaType === 'video' ? 'videos' : 'images'],
    allowsEditing: !['0', 'false'].includes(String(allowsEditing)),
    videoQuality: qualities[videoQuality],
    videoMaxDuration: durationLimit,
  });
  const asset = assets?.[0];
  if (!asset) return undefined;
  return mediaType === 'video' ? pickedMedia(asset) : picture(asset, options);
}

async function picture(
  asset: ImagePickerAsset,
  { type, maxWidth = 960, maxHeight = 1024 }: ChooseOptions,
): Promise<ChosenMedia> {
  const base64 = type === 'base64';
  const scale = Math.min(1, maxWidth / asset.width, maxHeight / asset.height);
  const { data, ...chosen } =
    scale < 1 || base64
      ? await rework(asset, { scale, base64 })
      : { ...(await pickedMedia(asset)), data: '' };
  const path = isIOS ? chosen.uri.replace('file://', '') : chosen.uri;
  return { ...chosen, path, uri: base64 ? `data:image/jpg;base64,${data}` : path };
}

/** Lets the user take or pick a picture or video. Nothing is called when he changes his mind. */
export function chooseImg(
  onSuccess: (media: ChosenMedia) => void,
  onError: (text: string) => void = () => {},
  options: ChooseOptions = {},
) {
  const choose = (fromCamera: boolean) => () =>
    void underCover(pick(fromCamera, options)).then(
      (media) => media && onSuccess(media),
      (error: Error) => onError(error.message),
    );
  askSource({
    title: options.title ?? '选择图片',
    sources: [
      { text: options.takePhotoButtonTitle ?? '照相机', choose: choose(true) },
      { text: options.chooseFromLibraryButtonTitle ?? '图库', choose: choose(false) },
    ],
    cancelText: options.cancelButtonTitle ?? '取消',
  });
}
