import { useEffect } from 'react';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { isCurrent, type Option } from '@/kit/options';
import { colours } from '../../colours';
import { MenuTriggerView } from '../../popups/MenuTriggerView';
import { RemoteMenuTrigger } from '../../popups/RemoteMenuTrigger';
import { ASSingleBox } from '../../rows/ASSingleBox';
import type { RowProps } from '../FormRow';
import { isRequired } from '../problems';
import { BoxTitle, RowFace } from '../RowFace';
import type { OptionSource } from '../rows';
import { textOf } from '../texts';
import { Emptiable } from './Emptiable';

/** More options than this are searched. */
const searchFrom = 10;

const searching = ({ searchKey = 'searchKey', firstSearch }: OptionSource, page: Record<string, unknown>) =>
  firstSearch && !page[searchKey] ? { ...page, [searchKey]: firstSearch } : page;

export function ChoiceRow({ row, values, host, sheet, change }: RowProps<'choice'>) {
  const { label, keeps, from, title } = row;
  const options = from ? undefined : listOf<Option>(row.options);
  const value = values[row.field];
  const kept = (option: any) => (keeps ? option[keeps] : option);

  const [first] = row.first && !isDataValid(value) && options ? options : [];
  useEffect(() => {
    const start = first === undefined ? undefined : kept(first);
    // A stored value may have come since this was drawn.
    if (!isDataValid(start) || isDataValid(sheet.values[row.field])) return;
    // It is nothing that the user gave, so it is set as what follows.
    sheet.set({}, { [row.field]: start, ...row.follows?.(start, first) });
  });

  const takeBack = () => change(typeof value === 'string' ? '' : undefined, {});

  const text = textOf(row, values);
  if (row.chips) {
    const keys = { label, selectLabel: keeps ?? 'id' };
    // What was saved goes out again, so it stays in sight where it is offered no more.
    const isOffered = listOf(options).some((option) => isCurrent(option, value, keys));
    const saved = text ? [keeps ? { [keeps]: value, [label ?? 'name']: text } : value] : [];
    const choose = (option: Option) =>
      (row.clears || !isRequired(row)) && isCurrent(option, value, keys)
        ? takeBack()
        : change(kept(option), option);
    return (
      <ASSingleBox
        title={title && <BoxTitle row={row} />}
        data={isOffered ? options : [...listOf(options), ...saved]}
        inactiveTextColor={colours.label}
        {...keys}
        {...row.colours}
        selectValue={value}
        onclick={choose}
        style={{ marginBottom: 1 }}
      />
    );
  }
  // The first option would come back at once, and a typed text is emptied by typing.
  const canEmpty = isDataValid(value) && !isRequired(row) && !row.first && !row.free;
  // What has more than it shows at first is asked with every change of the text.
  const Menu = from?.localFilter === false ? RemoteMenuTrigger : MenuTriggerView;
  return (
    <Emptiable title={title} onEmpty={canEmpty && takeBack}>
      <Menu
        data={options}
        url={from?.url}
        request={from && ((_, page) => host.loadOptions(from, searching(from, page)))}
        requestParams={from?.params}
        searchKeyName={from?.searchKey}
        localFilter={from?.localFilter}
        retDataKey={from && { list: from.list }}
        label={label}
        valueLabel={keeps}
        currentValue={value}
        onSelect={(option) => change(kept(option), option)}
        renderOptionRow={row.draw && ((option, _, isCurrent) => row.draw!(option, isCurrent))}
        showSearchBox={options ? options.length > searchFrom : !from?.noSearch}
        // "选择资料类型:" is searched for a "资料类型".
        placeholderSearch={`搜索${title?.replace(/^选择|[:：]$/g, '') ?? ''}`}
        closeClearFilter
        // Two options leave no gap below them.
        minHeight={options?.length ? 0 : undefined}
        ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
      >
        <RowFace
          row={row}
          isHasRightIcon={!canEmpty}
          content={text}
          {...(row.free && { showType: 'input', value: text, onChangeText: (typed) => change(typed) })}
        />
      </Menu>
    </Emptiable>
  );
}
