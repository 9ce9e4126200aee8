import { StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';

/** The end of a name without the department in brackets that may follow it: 小明 of "王小明(华东)". */
const shortName = (name: string) => [...name.trim().split(/[(（]/)[0]!.trim()].slice(-2).join('');

interface NameBadgeProps {
  name?: string | null;
  size?: number;
  color?: string;
}

/** A person as a round badge. */
export const NameBadge = ({ name, size = 36, color = AppColor }: NameBadgeProps) => (
  <View style={[styles.badge, { width: size, height: size, borderRadius: size / 2, backgroundColor: color }]}>
    <Text numberOfLines={1} style={[styles.text, { fontSize: size / 3, lineHeight: size / 2 }]}>
      {shortName(String(name ?? ''))}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  text: { color: colours.white },
});
