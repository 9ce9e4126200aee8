/*
 * Shows a remote picture on a tinted ground, with a small fixed picture as its placeholder.
 */
import { StyleSheet, type ImageProps, type StyleProp, type ViewStyle } from 'react-native';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';

interface BannerProps {
  uri?: string;
  resizeMode?: ImageProps['resizeMode'];
  /**
   * Comes after the tint, so a caller's value wins. The size has to come from here, as the tint
   * sets none.
   */
  style: StyleProp<ViewStyle>;
}

/** The picture of an activity. */
export const Banner = ({ uri, resizeMode = 'stretch', style }: BannerProps) => (
  <RemotePicture
    uri={uri}
    resizeMode={resizeMode}
    placeholder={<Picture name="default_png" width={105} height={37} />}
    style={[styles.place, style]}
  />
);

const styles = StyleSheet.create({ place: { backgroundColor: colours.tint } });
