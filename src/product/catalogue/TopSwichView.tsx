import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { navbackground } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Kind } from './encyclopedia';

interface TopSwichViewProps {
  typeArr: Kind[];
  /** The position of the marked type. */
  section: number;
  changeSelection(section: number): void;
}

/** The types of products side by side. */
export function TopSwichView({ typeArr, section, changeSelection }: TopSwichViewProps) {
  useEffect(() => PluginList.eventCountWithAttributes('vkq_products', { type: '顶部选项视图' }), []);
  return (
    <View style={styles.bar}>
      {typeArr.map(({ name }, index) => (
        <Touch
          key={name}
          role="tab"
          aria-selected={index === section}
          disabled={index === section}
          onPress={() => changeSelection(index)}
          style={[styles.tab, index === section && styles.marked]}
        >
          <Text numberOfLines={1} style={styles.title}>
            {name}
          </Text>
        </Touch>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...basestyle.row,
    height: 40,
    borderTopWidth: 1,
    borderColor: '#ccc',
    backgroundColor: navbackground,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  marked: { borderBottomWidth: 2, borderColor: colours.white },
  title: { ...text.body, color: colours.white },
});
