import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { disk } from './disk';
import { getFileNameByPath } from './localPath';
import { namedFile } from './namedFile';

/** Opens the phone's camera or album. Nothing comes back when the user changes his mind. */
export async function pickAssets(fromCamera: boolean, options: ImagePickerOptions) {
  if (fromCamera && !(await requestCameraPermissionsAsync()).granted) throw new Error('请开启相机权限');
  const launch = fromCamera ? launchCameraAsync : launchImageLibraryAsync;
  return (await launch({ cameraType: CameraType.back, quality: 1, ...options })).assets ?? undefined;
}

const nameOf = ({ uri, fileName }: ImagePickerAsset) => fileName || getFileNameByPath(uri);

export async function pickedMedia(asset: ImagePickerAsset) {
  const { uri, fileSize, width, height } = asset;
  const fileName = nameOf(asset);
  return { uri: await namedFile(uri, fileName), fileName, fileSize, width, height };
}

interface Rework {
  /** At most 1. */
  scale: number;
  /** Of a JPEG, at most 1. */
  quality?: number;
  /** Gives its data as well. */
  base64?: boolean;
}

/** A copy of a picked picture. A PNG stays one, everything else becomes a JPEG. */
export async function rework(asset: ImagePickerAsset, { scale, quality, base64 }: Rework) {
  const isPng = asset.mimeType === 'image/png';
  const draft = ImageManipulator.manipulate(asset.uri);
  if (scale < 1) draft.resize({ width: Math.round(asset.width * scale) });
  const drawn = await draft.renderAsync();
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const { base64: data = '', ...saved } = await drawn
    .saveAsync({ format, compress: quality, base64 })
    // The next large picture may need their memory before the script's engine clears up.
    .finally(() => [drawn, draft].forEach((used) => used.release()));
  const fileName = nameOf(asset);
  return {
    ...(await pickedMedia({
      ...asset,
      ...saved,
      fileName: isPng ? fileName : fileName.replace(/(\.\w+)?$/, '.jpg'),
      fileSize: (await disk.info(saved.uri))?.size,
    })),
    data,
  };
}
