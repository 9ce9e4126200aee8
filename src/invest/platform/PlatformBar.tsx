import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import { BarButton } from '@/ui/NavBarButton';
import { Touch } from '@/ui/press/Touch';
import type { Pager } from '@/ui/tabs/tabBar';
import { text } from '@/ui/text';

interface PlatformBarProps extends Pager {
  title: string;
  goBack(): void;
}

/** The top bar of the platform, with its tabs in the middle. */
export const PlatformBar = ({ tabs, activeTab, goToPage, title, goBack }: PlatformBarProps) => (
  <View style={[basestyle.navbarView, styles.bar]}>
    <View style={styles.side}>
      <BarButton iconName="return" iconSize={Size(20)} onButtonPress={goBack} />
      <EvenText role="heading" numberOfLines={3} style={styles.title}>
        {title}
      </EvenText>
    </View>
    <View style={styles.tabs}>
      {tabs.map((name, index) => {
        const isActive = index === activeTab;
        return (
          <Touch
            key={name}
            hitSlop={{ top: 8, bottom: 8 }}
            aria-selected={isActive}
            onPress={() => goToPage?.(index)}
            style={[styles.tab, isActive && styles.active]}
          >
            <Text numberOfLines={1} style={[styles.name, isActive && styles.activeName]}>
              {name}
            </Text>
          </Touch>
        );
      })}
    </View>
    <View style={styles.side} />
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: colours.blue },
  side: { ...basestyle.horizontal, flex: 1 },
  title: { ...text.note, flexShrink: 1, color: colours.white },
  tabs: { flexDirection: 'row', gap: 4 },
  tab: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 14 },
  active: { backgroundColor: colours.white },
  name: { ...text.body, color: 'rgba(255,255,255,0.8)' },
  activeName: { color: colours.blue, fontWeight: 'bold' },
});
