import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colours } from '@/ui/colours';

/** Lies on the corner of what the user has not opened yet. */
export const UnreadDot = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <View role="img" aria-label="未读" style={[styles.dot, style]} />
);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: colours.white,
    backgroundColor: colours.red,
  },
});
