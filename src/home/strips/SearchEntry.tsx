import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { isNewYear } from '@/base/theme';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { look } from '../look';

interface SearchEntryProps {
  outside: boolean;
  onPress(): void;
}

/** Leads to the search through everything. */
export const SearchEntry = ({ outside, onPress }: SearchEntryProps) => {
  const color = isNewYear ? '#FF7979' : colours.blue;
  return (
    <Touch onPress={onPress} style={[look.part, look.card, styles.bar, !outside && styles.centred]}>
      <IconFont name="search" size={Size(16)} color={outside ? colours.faint : color} />
      {outside ? (
        <>
          <Text style={[styles.text, styles.hint]}>搜索关键字</Text>
          <Picture name={isNewYear ? 'home_search_newyear' : 'home_search'} size={56} />
        </>
      ) : (
        <Text style={[styles.text, { color }]}>搜索</Text>
      )}
    </Touch>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 40,
    paddingLeft: 14,
    paddingRight: 6,
    borderRadius: 20,
  },
  centred: { justifyContent: 'center' },
  text: text.body,
  hint: { flex: 1, color: colours.faint },
});
