import { useState } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { isSameOption, optionValue, type Option } from '@/kit/options';
import type { PagedList } from '@/kit/PagedList';
import { basestyle } from './basestyle';
import { DropSearchBar } from './popups/DropSearchBar';

export interface FilterRowProps<Query extends object> {
  list: PagedList<any, Query>;
  /** What the list can be narrowed to, with the text that each has under `label`. */
  options?: Option[];
  /** Where the query of the list holds the chosen one. Without it there is nothing to choose. */
  field?: keyof Query & string;
  /** What the query holds of a record, such as its `id`, if that is not all of it. */
  keeps?: string;
  label?: string;
  /** Stands for the option as long as none is chosen. */
  unchosen?: string;
  /** Stands in place of the options where nothing can be chosen. */
  fixed?: string;
  /** The options are about to show. */
  onMenu?(): void;
  placeholder?: string;
  /** Told of what is typed, before it is searched by. */
  onType?(): void;
  /** The search button does nothing while no text is typed. */
  needsKey?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Narrows a list to one of several options, and to the rows that have a text: `searchKey` in its query. */
export const FilterRow = <Query extends { searchKey?: string }>({
  list,
  options,
  field,
  keeps,
  onType,
  needsKey,
  style,
  ...bar
}: FilterRowProps<Query>) => {
  const [typed, setTyped] = useState(list.query.searchKey ?? '');
  const type = (text: string) => {
    setTyped(text);
    void list.type('searchKey', text);
    onType?.();
  };
  const kept = field && (list.query[field] as Option | undefined);
  const keptOf = (option: Option) => (keeps ? optionValue(option, { selectLabel: keeps }) : option);
  const selected = keeps ? options?.find((option) => String(keptOf(option)) === String(kept)) : kept;
  // The server may send its options anew with every page.
  const choose = (option: Option) => {
    if (selected !== undefined && isSameOption(selected, option, bar)) return;
    void list.filter({ [field!]: keptOf(option) } as Partial<Query>);
  };
  const search = () => {
    Keyboard.dismiss();
    if (list.query.searchKey || !needsKey) void list.search();
  };
  return (
    <DropSearchBar
      {...bar}
      style={[basestyle.pageSearch, style]}
      dropDownData={options}
      currentSel={selected}
      onSelect={field && choose}
      value={typed}
      onChangeText={type}
      onSubmitEditing={search}
      onSearchPress={search}
    />
  );
};
