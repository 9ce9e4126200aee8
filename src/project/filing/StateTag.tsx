import { Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';

interface StateTagProps {
  text?: string;
  color: string;
  /** On a light ground. */
  textColor?: string;
}

export const StateTag = ({ text, color, textColor }: StateTagProps) => (
  <View style={[basestyle.statusView, { backgroundColor: color }]}>
    <Text style={[basestyle.statusText, textColor && { color: textColor }]}>{text || '无'}</Text>
  </View>
);
