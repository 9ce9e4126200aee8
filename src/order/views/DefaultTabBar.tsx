import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import type { Pager } from '@/ui/tabs/tabBar';
import { text } from '@/ui/text';

const height = 46;

/** The dealers' tab bar: a picture below the tabs, and a mark above the one that shows. */
export const DefaultTabBar = ({ tabs, activeTab, goToPage, containerWidth = screenWidth }: Pager) => (
  <View style={styles.bar}>
    <Picture name="order_cus_tab" width={containerWidth} height={height} style={styles.ground} />
    {tabs.map((title, index) => {
      const isActive = index === Number(activeTab);
      return (
        <Touch
          key={title}
          aria-label={title}
          aria-selected={isActive}
          style={styles.tab}
          onPress={() => goToPage?.(index)}
        >
          {isActive && <View style={styles.mark} />}
          <Text style={[styles.text, isActive && styles.active]}>{title}</Text>
          {index > 0 && <Picture name="order_cus_tab_line" size={2} style={styles.line} />}
        </Touch>
      );
    })}
  </View>
);

const yellow = '#FFF4A8';

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height },
  ground: { position: 'absolute' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', top: 5, width: 16, height: 3, borderRadius: 2, backgroundColor: yellow },
  text: { ...text.body, color: colours.white },
  active: { color: yellow, fontWeight: '900' },
  line: { position: 'absolute', left: -1 },
});
