import { Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';

/** Stands in a tab whose module is not part of the app yet. */
export default function NotOpenYet() {
  return (
    <View style={[basestyle.container, basestyle.contentcontainer]}>
      <Text style={basestyle.errToastText}>模块暂未开放</Text>
    </View>
  );
}
