import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface FootActionProps {
  title: string;
  icon?: GlyphName;
  /** Of its area. */
  color?: string;
  delay?: number;
  onPress(): void;
}

/** A button of a foot with many: they share its width. */
export const FootAction = ({ title, icon, color, delay = 500, onPress }: FootActionProps) => (
  <Touch delayPressOut={delay} onPressOut={onPress} style={[styles.action, { backgroundColor: color }]}>
    {icon && <IconFont name={icon} size={Size(15)} color={colours.label} />}
    <Text numberOfLines={1} style={[text.value, color !== undefined && { color: colours.white }]}>
      {title}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  action: { flex: 1, height: 52, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
