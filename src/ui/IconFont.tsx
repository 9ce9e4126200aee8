import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from './colours';
import { characterOf, type GlyphName } from './icons/glyphs';
import { Touch } from './press/Touch';

interface IconFontProps extends Omit<TextProps, 'children' | 'onPress' | 'style'> {
  /** A name that a server sent goes through `glyphOf`. */
  name: GlyphName;
  color?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
  onPress?(): void;
}

const comfortable = 44;

/** One glyph of the app's icon font. */
export function IconFont({
  name,
  color = colours.ink,
  size = Size(16),
  style,
  onPress,
  'aria-label': label,
  ...rest
}: IconFontProps) {
  const glyph = (layout?: StyleProp<TextStyle>) => (
    <Text aria-hidden {...rest} style={[styles.glyph, { color, fontSize: size, lineHeight: size }, layout]}>
      {characterOf(name)}
    </Text>
  );
  if (!onPress) return glyph(style);
  return (
    <Touch
      aria-label={label}
      style={style}
      disabled={rest.disabled}
      hitSlop={Math.max(0, (comfortable - size) / 2)}
      onPress={() => onPress()}
    >
      {glyph()}
    </Touch>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily: 'AppIcons', fontWeight: 'normal', fontStyle: 'normal' },
});
