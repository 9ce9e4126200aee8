import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuRow } from '@/ui/menu/MenuRow';
import { Touch } from '@/ui/press/Touch';
import type { MyMenuEntry } from './entries';

interface EntriesProps {
  entries: MyMenuEntry[];
  isNewYear: boolean;
  onPress(entry: MyMenuEntry): void;
}

const colorsOf = (isNewYear: boolean) =>
  isNewYear
    ? { icon: '#FC4548', name: '#745858', chevron: '#D3BBBB' }
    : { icon: '#4E4C56', name: '#4E4C56', chevron: '#EFEFF4' };

/** The bar of the quick entries, side by side. */
export const QuickEntries = ({ entries, isNewYear, onPress }: EntriesProps) => {
  const colors = colorsOf(isNewYear);
  return (
    <View style={styles.bar}>
      {entries.map((entry) => (
        <Touch key={entry.label} style={styles.column} onPress={() => onPress(entry)}>
          <IconFont name={entry.icon} size={Size(24)} color={colors.icon} />
          <Text numberOfLines={2} style={[styles.quickName, { color: colors.name }]}>
            {entry.name}
          </Text>
        </Touch>
      ))}
    </View>
  );
};

export const EntryRows = ({ entries, isNewYear, onPress }: EntriesProps) => {
  const colors = colorsOf(isNewYear);
  return (
    <View style={styles.rows}>
      {entries.map((entry) => (
        <MenuRow
          key={entry.label}
          icon={entry.icon}
          iconSize={entry.size}
          iconColor={colors.icon}
          title={entry.name}
          titleColor={colors.name}
          arrowColor={colors.chevron}
          onPress={() => onPress(entry)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: screenWidth - 40,
    height: 100,
    marginTop: -50,
    borderRadius: 8,
    backgroundColor: colours.white,
    boxShadow: '0 2px 8px rgba(40, 49, 78, 0.08)',
  },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 4 },
  quickName: { fontSize: Size(12), lineHeight: Size(16), textAlign: 'center' },
  rows: { margin: 20, marginTop: 14, borderRadius: 8, overflow: 'hidden', backgroundColor: colours.white },
});
