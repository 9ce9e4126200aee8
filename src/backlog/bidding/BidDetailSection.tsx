import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface BidDetailSectionProps {
  title: string;
  subTitle?: string;
  rightTitle?: string;
  /** The title leads to more. */
  onPress?(): void;
  children: ReactNode;
}

/** A part of a product's page. */
export const BidDetailSection = ({
  title,
  subTitle,
  rightTitle,
  onPress,
  children,
}: BidDetailSectionProps) => (
  <View style={styles.section}>
    <Touch disabled={!onPress} onPress={onPress} style={[basestyle.item_space_between_row, styles.head]}>
      <View style={basestyle.horizontal}>
        <View style={styles.accent} />
        <Text style={text.heading}>
          {title} <Text style={styles.subTitle}>{subTitle}</Text>
        </Text>
      </View>
      {rightTitle !== undefined && <Text style={text.label}>{rightTitle}</Text>}
      {onPress && <IconFont name="return-01" size={12} color={colours.faint} />}
    </Touch>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { marginTop: 10, paddingBottom: 10, backgroundColor: colours.white },
  head: { minHeight: 44, paddingHorizontal: 12 },
  accent: { width: 3, height: 14, marginRight: 6, borderRadius: 2, backgroundColor: colours.blue },
  subTitle: { ...text.label, fontWeight: 'normal' },
});
