import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';

interface DetailCardProps {
  blockTitle?: string;
  subBlockTitle?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white card of a detail page. */
export const DetailCard = ({ blockTitle, subBlockTitle, style, children }: DetailCardProps) => (
  <View style={[styles.card, style]}>
    {blockTitle ? <Text style={styles.title}>{blockTitle}</Text> : null}
    {subBlockTitle ? <Text style={styles.subTitle}>{subBlockTitle}</Text> : null}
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
  title: { marginBottom: 4, color: '#293A54', fontSize: Size(16), lineHeight: Size(24), fontWeight: 'bold' },
  subTitle: { marginBottom: 4, color: '#849AB7', fontSize: Size(12), lineHeight: Size(18) },
});
