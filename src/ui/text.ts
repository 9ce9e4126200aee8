import { StyleSheet, type TextStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from './colours';

const size = (designSize: number): TextStyle => ({
  fontSize: Size(designSize),
  lineHeight: Size(Math.round(designSize * 1.45)),
});

/** How texts look. What is special about one stands beside it: `style={[text.value, styles.price]}`. */
export const text = StyleSheet.create({
  /** Of a dialog or a page. */
  title: { ...size(17), color: colours.ink, fontWeight: 'bold' },
  /** Of a card or a section. */
  heading: { ...size(15), color: colours.ink, fontWeight: 'bold' },
  body: { ...size(14), color: colours.ink },
  value: { ...size(13), color: colours.ink },
  label: { ...size(13), color: colours.label },
  note: { ...size(12), color: colours.label },
  /** On a tag or a badge. */
  tag: { ...size(11), color: colours.white },
  price: { ...size(15), color: colours.red, fontWeight: 'bold' },
});
