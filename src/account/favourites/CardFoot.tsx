/*
 * Draws one row under a card: the time on the left, then the counts, then a heart that can be
 * pressed. `Mark` draws an icon with its number, and the heart is such a mark inside a `Touch`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { formatNewsTime } from '@/base/tools/dateTexts';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

const grey = '#8A9AB1';

type Count = number | string;

interface CardFootProps {
  time?: string;
  views?: Count;
  likes?: Count;
  /** How many have collected it, where the server tells. */
  collected?: Count;
  isCollected: boolean;
  /**
   * Called at each press of the heart, filled or not. Asking the user and changing `isCollected`
   * are left to the caller.
   */
  onCancel(): void;
}

/** The last line of a card: when it appeared, how it is received, and the mark that gives it up. */
export const CardFoot = ({ time, views, likes, collected, isCollected, onCancel }: CardFootProps) => (
  <View style={styles.line}>
    <Text numberOfLines={1} style={[styles.text, styles.time]}>
      {formatNewsTime(time)}
    </Text>
    <Mark icon="faxian" count={views} />
    <Mark icon="zambia" count={likes} />
    <Touch onPress={onCancel} hitSlop={12} aria-label="取消收藏">
      <Mark
        icon={isCollected ? 'heart-fill' : 'heart'}
        color={isCollected ? '#FD7272' : grey}
        count={collected}
      />
    </Touch>
  </View>
);

/**
 * Only an undefined count is left out; a 0 is shown as "0".
 */
const Mark = ({ icon, color = grey, count }: { icon: GlyphName; color?: string; count?: Count }) => (
  <View style={styles.mark}>
    <IconFont name={icon} size={Size(14)} color={color} />
    {count !== undefined && <Text style={styles.text}>{count}</Text>}
  </View>
);

/**
 * `time` takes all the width that is left, which pushes the marks to the right edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  text: { ...text.tag, color: grey },
  time: { flex: 1 },
});
