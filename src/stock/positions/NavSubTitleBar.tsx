import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { NavBar, type NavBarProps } from '@/ui/NavBar';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { StoragePosition } from './PositionCard';

interface NavSubTitleBarProps extends NavBarProps {
  rowData?: StoragePosition;
}

/** A bar that names the position below its title. */
export const NavSubTitleBar = ({ rowData = {}, ...bar }: NavSubTitleBarProps) => {
  const subtitle = [rowData.userName, rowData.deptName, rowData.beseName].filter(isDataValid).join('/');
  if (!subtitle) return <NavBar leftIconName="return" {...bar} />;
  return (
    <NavBar>
      <View style={styles.bar}>
        <Touch aria-label="返回" delayPressOut={200} onPressOut={bar.onLeftButtonPress} style={styles.side}>
          <IconFont name="return" size={20} color={colours.white} />
        </Touch>
        <View style={styles.titles}>
          <Text numberOfLines={1} style={styles.title}>
            {bar.title}
          </Text>
          <Text numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </Text>
        </View>
        <View style={styles.side} />
      </View>
    </NavBar>
  );
};

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  side: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  titles: { flex: 1, alignItems: 'center' },
  title: { color: colours.white, fontSize: Size(15) },
  subtitle: { ...text.tag },
});
