/*
 * Draws a round button with an icon, fixed above the lower edge of its parent. The distance is
 * worked out at each drawing, 30 plus the inset of the window, and so isn't in the style sheet.
 */
import { StyleSheet } from 'react-native';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { Touch } from './Touch';
import { bottomInset } from '../WindowInsets';

interface RoundButtonProps {
  icon: GlyphName;
  /**
   * Not drawn: it names the button for screen readers, which an icon can't do.
   */
  label: string;
  onPress(): void;
}

/** Floats over the foot of a list. */
export const RoundButton = ({ icon, label, onPress }: RoundButtonProps) => (
  <Touch aria-label={label} onPress={onPress} style={[styles.button, { bottom: 30 + bottomInset() }]}>
    <IconFont name={icon} size={24} color={colours.white} />
  </Touch>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 54,
    height: 54,
    borderRadius: 27,
    backgroundColor: '#FBC02D',
    boxShadow: '0 3px 8px rgba(40, 49, 78, 0.25)',
  },
});
