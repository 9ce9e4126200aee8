import { StyleSheet } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';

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
});
