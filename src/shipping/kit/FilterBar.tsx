import type { ComponentProps } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { PagedList } from '@/kit/PagedList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { BaseSelModal } from './BaseSelModal';

export interface FilterBarProps<Query extends object> {
  list: PagedList<any, Query>;
  /** The texts to search for: where they stand in the query, and what their inputs say. */
  fields: [name: keyof Query & string, placeholder: string][];
  /** Searches for what was typed. */
  onSearch(): void;
}

/** Narrows a list to an option, and to what the user types. */
export const FilterBar = <Query extends object>({
  list,
  fields,
  onSearch,
  ...select
}: FilterBarProps<Query> & ComponentProps<typeof BaseSelModal>) => (
  <View style={styles.bar}>
    <BaseSelModal
      rightIcon={{ name: 'sanjiaoxingxia' }}
      ContextMenuStyle={styles.menu}
      style={[styles.field, styles.select]}
      {...select}
    />
    {fields.map(([name, hint]) => (
      <TextInput
        key={name}
        placeholder={hint}
        placeholderTextColor={colours.hint}
        underlineColorAndroid="transparent"
        returnKeyType="search"
        onChangeText={(typed) => void list.type(name, typed)}
        onSubmitEditing={onSearch}
        style={[styles.field, styles.input]}
      />
    ))}
    <Touch aria-label="搜索" onPress={onSearch} style={styles.search}>
      <IconFont name="sousuo1" size={Size(18)} color={colours.blue} />
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  bar: { ...basestyle.pageSearch, flexDirection: 'row', alignItems: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 8,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  select: { flex: 1.2, justifyContent: 'space-between', paddingHorizontal: 6 },
  input: { ...text.input, fontSize: text.value.fontSize, paddingVertical: 0 },
  search: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  menu: { width: '60%' },
});
