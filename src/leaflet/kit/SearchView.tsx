import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FilterRow, type FilterRowProps } from '@/ui/FilterRow';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

export interface RadioFilter {
  title: string;
  value: string;
}

interface SearchViewProps extends FilterRowProps<any> {
  /** Filters above the search, by the field in the query of the list that holds the chosen one of each group. */
  filterRadio?: Record<string, RadioFilter[]>;
}

/** Narrows a list of the leaflets. A second tap on a filter takes it back. */
export const SearchView = ({ filterRadio = {}, ...search }: SearchViewProps) => {
  const groups = Object.entries(filterRadio).filter(([, filters]) => filters.length);
  const { list } = search;
  return (
    <View>
      <View style={[styles.band, { backgroundColor: AppColor }]} />
      {groups.length > 0 && (
        <View style={styles.filters}>
          {groups.map(([field, filters], index) => (
            <View key={field} style={[styles.group, index > 0 && styles.divided]}>
              {filters.map((filter) => {
                const isOn = list.query[field]?.value === filter.value;
                return (
                  <Touch
                    key={filter.value}
                    role="radio"
                    aria-checked={isOn}
                    hitSlop={{ top: 8, bottom: 8 }}
                    onPress={() => void list.filter({ [field]: isOn ? undefined : filter })}
                    style={styles.filter}
                  >
                    <IconFont
                      name={isOn ? 'choosed' : 'choose'}
                      size={Size(14)}
                      color={isOn ? AppColor : '#CAD6E1'}
                    />
                    <Text style={text.note}>{filter.title}</Text>
                  </Touch>
                );
              })}
            </View>
          ))}
        </View>
      )}
      <FilterRow {...search} style={[groups.length === 0 && styles.first, search.style]} />
    </View>
  );
};

const styles = StyleSheet.create({
  // Goes on from the bar of the screen, below the first card.
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 22 },
  filters: {
    ...basestyle.card,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    paddingVertical: 4,
  },
  group: { flexDirection: 'row', alignItems: 'center' },
  divided: { borderLeftWidth: 1, borderColor: colours.rule },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 3, minHeight: 32, paddingHorizontal: 6 },
  first: { marginTop: 0 },
});
