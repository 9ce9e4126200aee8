import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { DashLine } from '@/ui/marks/DashLine';
import { text } from '@/ui/text';

/** The parts of the pages that show a project of the platform. */

export const Card = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>;

export const DashRule = () => (
  <DashLine width={screenWidth - 60} color="#AABED0" strokeWidth={1} strokeDash={5} style={styles.rule} />
);

interface BidInfoRowProps {
  label?: string;
  value?: string | number | null;
  valueColor?: string;
  /** In place of the value. */
  children?: ReactNode;
}

export const BidInfoRow = ({ label, value, valueColor, children }: BidInfoRowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}：</Text>
    {children ?? (
      <Text selectable style={[styles.value, valueColor && { color: valueColor }]}>
        {isDataValid(value) ? value : ''}
      </Text>
    )}
  </View>
);

export interface Stamp {
  glyph: GlyphName;
  color: string;
}

interface ProjectHeadProps {
  /** Tells in the corner how things stand. */
  stamp?: Stamp;
  name?: string;
  place?: string;
  type?: string;
}

export const ProjectHead = ({ stamp, name, place, type }: ProjectHeadProps) => (
  <>
    {stamp && <IconFont name={stamp.glyph} size={116} color={stamp.color} style={styles.stamp} />}
    <Text style={styles.name}>{name}</Text>
    <View style={styles.place}>
      <IconFont name="dizhiguanli" size={14} color={colours.faint} />
      <Text style={styles.placeText}>{place}</Text>
    </View>
    <Text style={styles.type}>{type}</Text>
    <DashRule />
  </>
);

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    gap: 8,
    marginTop: 10,
    paddingVertical: 14,
    paddingHorizontal: 20,
    overflow: 'hidden',
  },
  rule: { alignSelf: 'center', marginVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  label: { ...text.value, minWidth: 90, maxWidth: '50%', color: '#5E70A2' },
  value: { ...text.value, flex: 1, textAlign: 'right' },
  stamp: { position: 'absolute', top: -28, right: -12 },
  // Neither runs into the stamp.
  name: { ...text.title, marginRight: 90 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: 90 },
  placeText: { ...text.label, flexShrink: 1 },
  type: { ...text.value, color: colours.blue },
});
