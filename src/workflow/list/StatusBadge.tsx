import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { across } from '@/ui/gradients';
import { text as textStyles } from '@/ui/text';
import type { StatusEntry } from '../records';

/** From left to right. */
export type BadgeColors = readonly [string, string];

const otherStatus: BadgeColors = ['#FFBA7C', '#FC734D'];

/** The colours of an application's status. */
const StatusLinearBg: Record<string, BadgeColors | undefined> = {
  '-1': ['#AABECE', '#6C85A5'],
  0: ['#AABECE', '#6C85A5'],
  1: ['#68BFFF', '#3689F5'],
  2: ['#FFD09D', '#F78C18'],
  3: ['#08D3D5', '#00AAAC'],
  4: ['#B5BCC1', '#79838F'],
};

export const statusBadgeColors = (status: unknown) => StatusLinearBg[String(status)] ?? otherStatus;

/** Lists whose rows bring no name of their status look it up. */
export const statusName = (statuses: StatusEntry[] = [], status: unknown) =>
  statuses.find(({ dictValue }) => Number(dictValue) === Number(status))?.dictName ?? '未知状态';

const plainColors: Record<string, string | undefined> = { 2: '#FF8A58', 3: '#08CFD1' };

/** The same for lists that tell only what was refused and what has passed. */
export function plainBadgeColors(status: unknown): BadgeColors {
  const color = plainColors[String(status)] ?? '#829ABB';
  return [color, color];
}

export interface StatusBadgeProps {
  text: string;
  colors: BadgeColors;
  /** On a light ground. */
  textColor?: string;
}

/** The status of an application on its card. */
export const StatusBadge = ({ text, colors, textColor }: StatusBadgeProps) => (
  <LinearGradient colors={colors} {...across} style={styles.badge}>
    <Text numberOfLines={1} style={[textStyles.tag, textColor && { color: textColor }]}>
      {text}
    </Text>
  </LinearGradient>
);

const styles = StyleSheet.create({
  badge: { maxWidth: 100, paddingHorizontal: 6, paddingVertical: 2, borderRadius: 3 },
});
