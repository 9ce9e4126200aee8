import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';

interface PictureProps {
  name: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export const Picture = ({ size = 24, style }: PictureProps) => (
  <View style={[{ width: size, height: size, borderRadius: size / 2, backgroundColor: '#ccc' }, style]} />
);
