import { StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

const side = 0.18 * screenWidth;

/** The look that the cards of news and notices share. */
export const cards = StyleSheet.create({
  card: {
    ...basestyle.card,
    flexDirection: 'row',
    gap: 12,
    marginTop: 10,
    padding: 12,
  },
  texts: { flex: 1, justifyContent: 'space-between' },
  title: text.heading,
  picture: { width: side, height: side, borderRadius: 4, backgroundColor: colours.tint },
});
