import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { across } from '@/ui/gradients';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Role } from '../records';

export interface LineButton {
  title: string;
  icon?: GlyphName;
  /** Filled; the others are outlined. */
  isMain?: boolean;
  onPress(): void;
}

const fills: Record<Role, [string, string]> = {
  in: [colours.blue, colours.blue],
  out: [colours.blue, '#91CEFF'],
};

/** The actions on an order line. */
export const LineButtons = ({ buttons, roleType }: { buttons: LineButton[]; roleType: Role }) => (
  <View style={styles.buttons}>
    {buttons.map(({ title, icon, isMain, onPress }) => (
      <Touch
        key={title}
        hitSlop={{ top: 8, bottom: 8 }}
        style={[styles.button, isMain && styles.main]}
        onPress={onPress}
      >
        {isMain && <LinearGradient colors={fills[roleType]} {...across} style={StyleSheet.absoluteFill} />}
        {icon && !isMain && roleType === 'out' && <IconFont name={icon} size={13} color={colours.blue} />}
        <Text style={[styles.text, isMain && styles.white]}>{title}</Text>
      </Touch>
    ))}
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexGrow: 1, flexDirection: 'row', gap: 7, justifyContent: 'flex-end' },
  button: {
    flexDirection: 'row',
    gap: 3,
    alignItems: 'center',
    height: 28,
    paddingHorizontal: 9,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colours.blue,
    overflow: 'hidden',
  },
  main: { borderWidth: 0 },
  text: { ...text.note, color: colours.blue },
  white: { color: colours.white },
});
