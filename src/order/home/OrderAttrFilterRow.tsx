import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import type { Role } from '../records';
import { FilterSectionTitle } from './FilterSectionTitle';
import { FilterTabButtons } from './FilterTabButtons';

/** A value of an attribute class, and the class with all of them. */
export interface FilterValue {
  attri_id?: string;
  attri_name?: string;
}

export interface FilterClass {
  order_column_name: string;
  class_name?: string;
  data?: FilterValue[];
}

interface OrderAttrFilterRowProps {
  roleType: Role;
  typeRow: FilterClass;
  /** The chosen value. */
  selected?: FilterValue;
  /** Without a value the choice is undone. */
  onSelect(typeRow: FilterClass, value?: FilterValue): void;
}

/** So many values show before the user wants more. */
const first = 6;

/** One attribute by which orders are found. With many values a text narrows them. */
export function OrderAttrFilterRow({ roleType, typeRow, selected, onSelect }: OrderAttrFilterRowProps) {
  const [showsAll, setShowsAll] = useState(false);
  const [text, setText] = useState('');
  // Servers send null for a name that is missing.
  const all = listOf(typeRow.data).filter(({ attri_name }) => attri_name);
  const found = all.filter(({ attri_name = '' }) => attri_name.includes(text.trim()));
  const values = showsAll ? found : all.slice(0, first);
  const chosen = values.findIndex(({ attri_name }) => attri_name === selected?.attri_name);
  return (
    <View>
      <FilterSectionTitle
        roleType={roleType}
        title={typeRow.class_name ?? ''}
        label={typeRow.order_column_name}
        // Named only while its button is out of sight.
        subTitle={chosen < 0 ? selected?.attri_name : undefined}
        showMore={!showsAll && all.length > first}
        onMoreBtnPress={() => setShowsAll(true)}
      />
      {showsAll && (
        <TextInput
          placeholder={`搜索${typeRow.class_name ?? ''}`}
          placeholderTextColor={colours.hint}
          value={text}
          onChangeText={setText}
          style={styles.input}
        />
      )}
      <FilterTabButtons
        roleType={roleType}
        tabs={values.map(({ attri_name = '' }) => attri_name)}
        activeTab={chosen}
        goToPage={(index) => onSelect(typeRow, index === chosen ? undefined : values[index])}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  input: {
    ...text.input,
    height: 36,
    marginBottom: 8,
    paddingHorizontal: 10,
    paddingVertical: 0,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
});
