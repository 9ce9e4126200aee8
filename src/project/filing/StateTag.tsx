import { Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';

export const StateTag = ({ text, color }: { text?: string; color: string }) => (
  <View style={[basestyle.statusView, { backgroundColor: color }]}>
    <Text style={basestyle.statusText}>{text || '无'}</Text>
  </View>
);
