import { StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from './colours';

/** Small texts shrink no further with a small phone. */
const fontSize = (designSize: number) => Math.max(11, Size(designSize));

const size = (designSize: number) => ({
  fontSize: fontSize(designSize),
  lineHeight: Math.round(1.45 * fontSize(designSize)),
});

/**
 * How texts look. A style of its own begins with one of them and says what is special:
 * `customer: { ...text.label, flex: 1 }`.
 */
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
  /** How many there are of something. */
  figure: { ...size(15), color: colours.link, fontWeight: 'bold' },
  price: { ...size(15), color: colours.red, fontWeight: 'bold' },
  /** Typed by the user. An iPhone would push a text with a line height out of the middle. */
  input: { fontSize: fontSize(14), color: colours.ink },
});
