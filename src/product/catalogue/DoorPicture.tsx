import type { StyleProp, ViewStyle } from 'react-native';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';

/** A door of the catalogue; some have no picture yet. */
export const DoorPicture = ({ pic, style }: { pic?: string; style: StyleProp<ViewStyle> }) => (
  <RemotePicture
    uri={pic}
    resizeMode="contain"
    placeholder={<Picture name={TesmarImages.default_png} width={105} height={37} />}
    style={style}
  />
);
