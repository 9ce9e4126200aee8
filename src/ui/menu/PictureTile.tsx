import { StyleSheet } from 'react-native';
import { Picture } from '../pictures/Picture';
import { pictures, type PictureName } from '../pictures/pictures';
import { RemotePicture } from '../pictures/RemotePicture';
import { Touch } from '../press/Touch';

interface PictureTileProps {
  title?: string;
  /** The server's picture. */
  uri?: string;
  /** The app's own, where there is one of that name. */
  name: string;
  width: number;
  height?: number;
  onPress(): void;
}

/** An entry of a menu that is nothing but its picture, which has its name in it. */
export const PictureTile = ({ title, uri, name, width, height = width, onPress }: PictureTileProps) => (
  <Touch aria-label={title} onPress={onPress} style={[styles.frame, { width, height }]}>
    {uri ? (
      <RemotePicture
        uri={uri}
        resizeMode="stretch"
        placeholder={<Picture name="load_bg" size={80} />}
        style={StyleSheet.absoluteFill}
      />
    ) : (
      name in pictures && <Picture name={name as PictureName} width={width} height={height} />
    )}
  </Touch>
);

const styles = StyleSheet.create({
  frame: { borderRadius: 8, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
