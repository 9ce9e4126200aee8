/*
 * Draws a menu card with its title and subtitle on the left and a large icon on the right. The
 * gradient comes first and fills the card, so the words and the icon lie on top of it. A press is
 * handed to the caller, who decides what opens.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { across } from '@/ui/gradients';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { CardEntry } from './entries';

/** One of the two main entries of the base general store. */
export const StoreCard = ({ entry, onPress }: { entry: CardEntry; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.card}>
    <LinearGradient colors={entry.colors} {...across} style={StyleSheet.absoluteFill} />
    <View style={styles.words}>
      <View style={styles.head}>
        <Text style={styles.title}>{entry.title}</Text>
        <IconFont name="shangchuan" size={Size(14)} color={colours.white} style={styles.arrow} />
      </View>
      <Text style={styles.subTitle}>{entry.subTitle}</Text>
    </View>
    <IconFont name={entry.icon} size={Size(34)} color={colours.white} />
  </Touch>
);

/**
 * `flex: 1` gives cards in a row equal widths, and `overflow` cuts the gradient to the rounded
 * corners. The words take the free space, which pushes the icon to the edge.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 75,
    paddingHorizontal: 12,
    borderRadius: 10,
    overflow: 'hidden',
  },
  words: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { ...text.title, color: colours.white, fontStyle: 'italic' },
  arrow: { transform: [{ rotate: '90deg' }] },
  subTitle: { ...text.note, color: colours.white },
});
