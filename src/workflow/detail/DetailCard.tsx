import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';

interface DetailCardProps {
  blockTitle?: string;
  subBlockTitle?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white card of a detail page. */
export const DetailCard = ({ blockTitle, subBlockTitle, style, children }: DetailCardProps) => (
  <View style={[styles.card, style]}>
    {blockTitle ? <Text style={[text.heading, styles.title]}>{blockTitle}</Text> : null}
    {subBlockTitle ? <Text style={[text.note, styles.title]}>{subBlockTitle}</Text> : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    marginBottom: 10,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  title: { marginBottom: 4 },
});
