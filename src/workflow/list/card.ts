import { StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';

/** The look that the cards of applications share. */
export const card = StyleSheet.create({
  frame: {
    ...basestyle.card,
    marginBottom: 10,
    overflow: 'hidden',
  },
  body: { gap: 10, padding: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, color: '#1F2633', fontSize: Size(15), lineHeight: Size(21), fontWeight: 'bold' },
  fields: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
});
