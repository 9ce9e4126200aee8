import { StyleSheet, Text, type ColorValue } from 'react-native';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { text as texts } from '../text';

interface StateTagProps {
  /** Nothing is drawn without a word. */
  text?: string | null;
  color: ColorValue;
  /** On a light ground. */
  textColor?: ColorValue;
  /** The colour is that of frame and word, on no ground. */
  outlined?: boolean;
  /** It fills the top right corner of its card, which leaves room for it. */
  corner?: boolean;
}

/** A word on a coloured ground: a state, or what is special about a record. */
export const StateTag = ({ text, color, textColor = colours.white, outlined, corner }: StateTagProps) =>
  text ? (
    <Text
      numberOfLines={1}
      style={[
        styles.tag,
        { borderColor: color, color: outlined ? color : textColor },
        !outlined && { backgroundColor: color },
        corner && styles.corner,
      ]}
    >
      {text}
    </Text>
  ) : null;

const { borderRadius } = basestyle.card;

const styles = StyleSheet.create({
  tag: {
    ...texts.tag,
    flexShrink: 0,
    paddingVertical: 1,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 3,
    overflow: 'hidden',
  },
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 10,
    borderRadius: 0,
    borderTopRightRadius: borderRadius,
    borderBottomLeftRadius: borderRadius,
  },
});
