import { StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';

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
  title: { color: '#28314E', fontSize: Size(14), lineHeight: Size(20), fontWeight: 'bold' },
});
