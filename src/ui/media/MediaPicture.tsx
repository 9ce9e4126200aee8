import { Image, type ImageStyle, type ImageLoadEvent, type StyleProp } from 'react-native';
import { PatientImage } from '../pictures/PatientImage';
import { Picture } from '../pictures/Picture';
import { pictures, type PictureName } from '../pictures/pictures';
import { useReadable } from './useReadable';
import { useSource } from './useSource';

export interface Extent {
  width: number;
  height: number;
}

interface MediaPictureProps extends Extent {
  /** A web address, a local path, a picture's data, or the name of a drawing that ships with the app. */
  address: string;
  resizeMode: 'contain' | 'stretch';
  style?: StyleProp<ImageStyle>;
  /** Gets the picture's own size. */
  onLoad?(size: Extent): void;
  onError?(): void;
}

export const isDrawing = (address: string): address is PictureName => address in pictures;

/** A picture from wherever it lies. */
export function MediaPicture({
  address,
  width,
  height,
  style,
  onLoad,
  onError,
  ...image
}: MediaPictureProps) {
  const { source: own, lose } = useSource(address);
  const uri = useReadable(own);
  const loaded = ({ nativeEvent: { source } }: ImageLoadEvent) => {
    if (source || !onLoad) return onLoad?.(source);
    // Browsers don't tell the size.
    Image.getSize(uri!, (ownWidth, ownHeight) => onLoad({ width: ownWidth, height: ownHeight }));
  };
  if (isDrawing(address)) return <Picture name={address} width={width} height={height} />;
  return (
    <PatientImage
      key={uri}
      {...image}
      source={{ uri }}
      onLoad={loaded}
      onError={lose ?? onError}
      style={[{ width, height }, style]}
    />
  );
}
