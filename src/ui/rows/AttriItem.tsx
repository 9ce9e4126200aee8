/*
 * Draws a short title and its value side by side, each cut off after one line. Styles from the
 * caller come last and win.
 */
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { text } from '../text';

interface AttriItemProps {
  attriTitle?: string;
  attriContent?: string | number | null;
  titleStyle?: StyleProp<TextStyle>;
  propsStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A title with its value. Two of them fill a line. */
export const AttriItem = ({ attriTitle, attriContent, titleStyle, propsStyle, style }: AttriItemProps) => (
  <View style={[styles.item, style]}>
    <Text numberOfLines={1} style={[styles.title, titleStyle]}>
      {attriTitle}
    </Text>
    <Text numberOfLines={1} style={[styles.content, propsStyle]}>
      {attriContent}
    </Text>
  </View>
);

/**
 * On a screen 390 wide an item takes (390 - 20) / 2 = 185. The title stops at 65% of that, so a
 * long one still leaves room for the value, which takes the rest.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', width: (screenWidth - 20) / 2, marginBottom: 5 },
  title: { ...text.note, maxWidth: '65%', color: '#888' },
  content: { ...text.note, flex: 1, minWidth: 0, marginLeft: 5, color: 'black' },
});
