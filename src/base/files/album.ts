import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { disk } from './disk';

/** Saves a local picture to the user's photo album and gives its address there. */
export async function saveToAlbum(path: string) {
  const { granted } = await requestPermissionsAsync(true);
  if (!granted) throw new Error('需要您开启存储权限');
  const picture = await Asset.create(await disk.address(path));
  // A phone may take pictures from an app that must not look at them.
  return picture.getUri().catch(() => picture.id);
}
