import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { formatNewsTime } from '@/base/tools/dateTexts';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

const grey = '#8A9AB1';
const red = '#FD7272';

export type Count = number | string;

interface CardFootProps {
  time?: string;
  views?: Count;
  likes?: Count;
  /** How many have collected it, where the server tells. */
  collected?: Count;
  /** What the user himself has done with it. */
  isLiked?: boolean;
  isCollected?: boolean;
  /** Collects it, or gives it up. Without it the card has no heart, and the mark of the views tells of both. */
  onHeart?(): void;
}

/** The last line of a card: when it appeared, how it is received, and the heart that collects it or gives it up. */
export const CardFoot = ({ isCollected = false, isLiked = false, onHeart, ...props }: CardFootProps) => (
  <View style={styles.line}>
    <Text numberOfLines={1} style={[styles.text, styles.time]}>
      {formatNewsTime(props.time)}
    </Text>
    <Mark icon="faxian" count={props.views} isRed={!onHeart && isCollected} />
    <Mark icon="zambia" count={props.likes} isRed={isLiked} />
    {onHeart && (
      <Touch onPress={onHeart} hitSlop={12} aria-label={isCollected ? '取消收藏' : '收藏'}>
        <Mark icon={isCollected ? 'heart-fill' : 'heart'} count={props.collected} isRed={isCollected} />
      </Touch>
    )}
  </View>
);

const Mark = ({ icon, count, isRed }: { icon: GlyphName; count?: Count; isRed: boolean }) => {
  const color = isRed ? red : grey;
  return (
    <View style={styles.mark}>
      <IconFont name={icon} size={Size(14)} color={color} />
      {count !== undefined && <Text style={[styles.text, { color }]}>{count}</Text>}
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  text: { ...text.tag, color: grey },
  time: { flex: 1 },
});
