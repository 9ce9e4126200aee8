import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Chip, chipStyles } from '@/ui/pickers/Chip';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** Ways to finish a door, of which the price includes one at the most. */
export interface ProcessGroup {
  name: string;
  children?: { name: string }[] | null;
  /** The chosen one. */
  selectName?: string;
}

interface ProcessPickerProps {
  groups: ProcessGroup[];
  onChange(groups: ProcessGroup[]): void;
}

/** One choice for each group: the groups at the left lead to their options at the right. */
export function ProcessPicker({ groups, onChange }: ProcessPickerProps) {
  const [current, setCurrent] = useState(0);
  const list = useRef<ScrollView>(null);
  const tops = useRef<number[]>([]);

  const goTo = (index: number) => {
    // A little below its top, so that the section counts as the one in view.
    list.current?.scrollTo({ y: (tops.current[index] ?? 0) + 1, animated: false });
    setCurrent(index);
  };
  const follow = (offset: number) => {
    const next = groups.findIndex((_, index) => (tops.current[index] ?? 0) >= offset);
    setCurrent(Math.max(0, (next < 0 ? groups.length : next) - 1));
  };
  const choose = (group: ProcessGroup, name: string) =>
    onChange(
      groups.map((one) =>
        one === group ? { ...one, selectName: name === one.selectName ? '' : name } : one,
      ),
    );

  return (
    <View style={styles.picker}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.groups}>
        {groups.map(({ name, selectName }, index) => (
          <Touch
            key={name}
            onPress={() => goTo(index)}
            style={[styles.group, index === current && styles.current]}
          >
            <Text style={text.value}>{name}</Text>
            <Text numberOfLines={2} style={[text.note, Boolean(selectName) && styles.chosen]}>
              {selectName || '未选择'}
            </Text>
          </Touch>
        ))}
      </ScrollView>
      <ScrollView
        ref={list}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        style={styles.options}
      >
        {groups.map((group, index) => (
          <View
            key={group.name}
            onLayout={({ nativeEvent }) => (tops.current[index] = nativeEvent.layout.y)}
            style={[styles.section, index === groups.length - 1 && styles.last]}
          >
            <Text style={[text.label, styles.title]}>{group.name} (单选) </Text>
            <View style={chipStyles.chips}>
              {listOf(group.children).map(({ name }) => (
                <Chip
                  key={name}
                  text={name}
                  chosen={name === group.selectName}
                  onPress={() => choose(group, name)}
                  activeBgColor={colours.white}
                  activeTextColor={colours.blue}
                  inactiveBgColor={colours.white}
                  style={[styles.option, name === group.selectName && styles.chosenOption]}
                />
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flexDirection: 'row', height: 400, marginBottom: 1 },
  groups: { flexGrow: 0, width: 0.3 * screenWidth, backgroundColor: colours.lightBlue },
  group: { minHeight: 60, justifyContent: 'center', paddingHorizontal: 10 },
  current: { backgroundColor: colours.white },
  chosen: { color: colours.blue },
  options: { flex: 1, backgroundColor: colours.white },
  section: { padding: 10 },
  // It, too, can be scrolled to the top.
  last: { minHeight: 402 },
  title: { marginBottom: 8 },
  option: {
    width: '45%',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.outline,
  },
  chosenOption: { borderColor: colours.blue },
});
