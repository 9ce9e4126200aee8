import { Image, StyleSheet, View } from 'react-native';
import { isIOS, screenWidth } from '@/base/constStr';
import { AutoSizeImage } from '@/ui/marks/AutoSizeImage';
import { useReadable } from '@/ui/media/useReadable';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { RemoveMark } from '../kit/RemoveMark';

/** Of the pictures of a leaflet, whichever layout it has. */
export const pictureWidth = screenWidth - 60;

export const NoPicture = () => <Picture name="album_share_noimg" size={pictureWidth} />;

interface LeafletPictureProps {
  address: string;
  /** The whole picture in a square, on a blurred copy of itself; else as high as it is. */
  isPage: boolean;
  onPress(): void;
  /** Takes it out of the leaflet. */
  onRemove?(): void;
}

/** One picture, on a page of its own or between others. */
export function LeafletPicture({ address, isPage, onPress, onRemove }: LeafletPictureProps) {
  // One that was only just chosen still lies on the phone.
  const uri = useReadable(address);
  return (
    <View>
      <Touch onPress={onPress} style={styles.picture} aria-label="查看图片">
        {isPage ? (
          <>
            <Image source={{ uri }} blurRadius={isIOS ? 20 : 15} style={StyleSheet.absoluteFill} />
            <RemotePicture uri={uri} resizeMode="contain" placeholder={<NoPicture />} style={styles.square} />
          </>
        ) : uri ? (
          <AutoSizeImage key={uri} source={{ uri }} width={pictureWidth} />
        ) : (
          <NoPicture />
        )}
      </Touch>
      {onRemove && <RemoveMark onPress={onRemove} />}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: pictureWidth, overflow: 'hidden' },
  square: { width: pictureWidth, height: pictureWidth },
});
