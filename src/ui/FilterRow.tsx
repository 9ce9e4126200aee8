import { useState } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { isSameOption, type Option } from '@/kit/options';
import type { PagedList } from '@/kit/PagedList';
import { basestyle } from './basestyle';
import { DropSearchBar } from './popups/DropSearchBar';

interface FilterRowProps {
  list: PagedList<any, any>;
  /** What the list can be narrowed to, with the text that each has under `label`. */
  options?: Option[];
  selected?: Option;
  onSelect?(option: any): void;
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
export const FilterRow = ({
  list,
  options,
  selected,
  onSelect,
  onType,
  needsKey,
  style,
  ...bar
}: FilterRowProps) => {
  const [typed, setTyped] = useState<string>(list.query.searchKey ?? '');
  const type = (text: string) => {
    setTyped(text);
    void list.type('searchKey', text);
    onType?.();
  };
  // The server may send its options anew with every page.
  const choose = (option: Option) => {
    if (selected === undefined || !isSameOption(selected, option, bar)) onSelect?.(option);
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
      onSelect={onSelect && choose}
      value={typed}
      onChangeText={type}
      onSubmitEditing={search}
      onSearchPress={search}
    />
  );
};
