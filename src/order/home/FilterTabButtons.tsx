import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import type { Pager } from '@/ui/tabs/tabBar';
import { text } from '@/ui/text';
import type { Role } from '../records';

interface FilterTabButtonsProps extends Pager {
  roleType: Role;
  activeTextColor?: string;
  inactiveTextColor?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** Choices as buttons, three to a row. */
export const FilterTabButtons = ({
  roleType,
  tabs,
  activeTab,
  goToPage,
  activeTextColor = colours.blue,
  inactiveTextColor = '#798AA5',
  textStyle,
}: FilterTabButtonsProps) => (
  <View style={[styles.box, roleType === 'in' && styles.grey]}>
    {tabs.map((name, index) => {
      const isActive = index === activeTab;
      return (
        <View key={index} style={styles.third}>
          <Touch
            aria-label={name}
            aria-selected={isActive}
            style={[
              styles.button,
              roleType === 'in' ? styles.outlined : styles.filled,
              isActive && styles.chosen,
            ]}
            onPress={() => goToPage?.(index)}
          >
            <Text
              numberOfLines={2}
              style={[styles.text, { color: isActive ? activeTextColor : inactiveTextColor }, textStyle]}
            >
              {name}
            </Text>
          </Touch>
        </View>
      );
    })}
  </View>
);

const gap = 8;

const styles = StyleSheet.create({
  box: { flexDirection: 'row', flexWrap: 'wrap', rowGap: gap, marginHorizontal: -gap / 2 },
  grey: {
    marginHorizontal: 0,
    paddingHorizontal: gap / 2,
    paddingVertical: gap,
    backgroundColor: colours.tint,
  },
  third: { width: '33.33%', paddingHorizontal: gap / 2 },
  button: {
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 4,
  },
  outlined: { borderColor: colours.outline, backgroundColor: colours.white },
  filled: { borderColor: colours.rule, backgroundColor: colours.tint },
  chosen: { borderColor: colours.blue, backgroundColor: colours.lightBlue },
  text: { ...text.note, textAlign: 'center' },
});
