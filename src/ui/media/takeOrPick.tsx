import {
  requestCameraPermissionsAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { pickAssets } from '@/base/files/pickedMedia';
import { checkAndroidRequestPermissions } from '@/base/tools/permissions';
import { lazyPart } from '../lazyPart';
import { openOnTop } from '../overlay/openOnTop';
import { OverlayModal } from '../overlay/OverlayModal';
import type { Taken } from './InAppCamera';

const InAppCamera = lazyPart(() => import('./InAppCamera'));

async function take(isVideo: boolean) {
  const mute = isVideo && (await checkAndroidRequestPermissions(['android.permission.RECORD_AUDIO'])) < 2;
  const camera = openOnTop<Taken | 'broken'>((answer) => (
    <OverlayModal visible animationType="none" onRequestClose={() => answer()}>
      <InAppCamera
        isVideo={isVideo}
        mute={mute}
        onTaken={answer}
        onLeave={() => answer()}
        onBroken={() => answer('broken')}
      />
    </OverlayModal>
  ));
  const taken = await camera.answer;
  camera.close();
  return taken;
}

/**
 * Lets the user take a photo or a video, or choose from the album. Android often ends an app that lies behind the phone's
 * own camera, and all that was typed goes with it: there he takes it without leaving the app.
 */
export async function takeOrPick(fromCamera: boolean, options: ImagePickerOptions) {
  const isVideo = options.mediaTypes?.includes('videos') ?? false;
  // To cut out a part of fixed proportions the phone's own camera is needed. Without them the photo may stay whole.
  const isWhole = isVideo || !options.allowsEditing || !options.aspect;
  const isInside = fromCamera && Platform.OS === 'android' && isWhole;
  if (!isInside) return pickAssets(fromCamera, options);
  if (!(await requestCameraPermissionsAsync()).granted) throw new Error('请开启相机权限');
  const taken = await take(isVideo);
  if (taken === 'broken') return pickAssets(fromCamera, options);
  return taken && ([{ ...taken, mimeType: isVideo ? 'video/mp4' : 'image/jpeg' }] as ImagePickerAsset[]);
}
