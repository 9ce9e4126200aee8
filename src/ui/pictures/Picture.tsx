import type { StyleProp, ViewStyle } from 'react-native';
import { Svg } from 'react-native-svg';
import { pictures, type PictureName } from './pictures';

interface PictureProps {
  name: PictureName;
  /** The width of a picture that keeps its own proportions. */
  size?: number;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** One of the drawings that ship with the app. */
export function Picture({ name, size = 24, width = size, height, style }: PictureProps) {
  const { box, art, cover, stretch } = pictures[name]();
  return (
    <Svg
      width={width}
      height={height ?? (width * box[1]) / box[0]}
      viewBox={`0 0 ${box.join(' ')}`}
      preserveAspectRatio={stretch ? 'none' : cover ? 'xMidYMid slice' : 'xMidYMid meet'}
      style={style}
    >
      {art}
    </Svg>
  );
}
