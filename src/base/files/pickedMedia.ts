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
import { getFileNameByPath, namedAddress } from './localPath';

/** Opens the phone's camera or album. Nothing comes back when the user changes his mind. */
export async function pickAssets(fromCamera: boolean, options: ImagePickerOptions) {
  if (fromCamera && !(await requestCameraPermissionsAsync()).granted) throw new Error('请开启相机权限');
  const launch = fromCamera ? launchCameraAsync : launchImageLibraryAsync;
  return (await launch({ cameraType: CameraType.back, quality: 1, ...options })).assets ?? undefined;
}

export function pickedMedia({ uri, fileName, fileSize, width, height }: ImagePickerAsset) {
  const name = fileName || getFileNameByPath(uri);
  return { uri: namedAddress(uri, name), fileName: name, fileSize, width, height };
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
  const { base64: data = '', ...saved } = await (
    await draft.renderAsync()
  ).saveAsync({ format: isPng ? SaveFormat.PNG : SaveFormat.JPEG, compress: quality, base64 });
  const { fileName } = pickedMedia(asset);
  return {
    ...pickedMedia({
      ...asset,
      ...saved,
      fileName: isPng ? fileName : fileName.replace(/(\.\w+)?$/, '.jpg'),
      fileSize: (await disk.info(saved.uri))?.size,
    }),
    data,
  };
}
