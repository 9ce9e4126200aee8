import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppColor, isNewYear } from '@/base/theme';
import { IconFont } from '../IconFont';
import { modules, tones } from './modules';

interface ModuleIconProps {
  /** The module's code. One that the app doesn't know gets a neutral icon. */
  code: string;
  size?: number;
  /** Partners outside the company see the paler icons. */
  outside?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The icon of a module of the home menus: a glyph on a coloured tile. */
export function ModuleIcon({ code, size = 23, outside, style }: ModuleIconProps) {
  const [tone, glyph] = modules[code] ?? ['blue', 'apps'];
  const color = isNewYear ? AppColor : tones[tone];
  return (
    <View style={[styles.tile, { width: size, height: size, borderRadius: size * 0.3 }, style]}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity: outside ? 0.16 : 1 }]} />
      <IconFont name={glyph} size={size * 0.64} color={outside ? color : '#fff'} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
