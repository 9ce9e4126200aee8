import { useEffect } from 'react';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { isCurrent, type Option } from '@/kit/options';
import { MenuTriggerView } from '../../popups/MenuTriggerView';
import { ASSingleBox } from '../../rows/ASSingleBox';
import type { RowProps } from '../FormRow';
import { isRequired } from '../problems';
import { BoxTitle, RowFace } from '../RowFace';
import { textOf } from '../texts';

/** More options than this are searched. */
const searchFrom = 10;

export function ChoiceRow({ row, values, host, sheet, change }: RowProps<'choice'>) {
  const { label, keeps, from, title } = row;
  const options = row.options as Option[] | undefined;
  const value = values[row.field];
  const kept = (option: any) => (keeps ? option[keeps] : option);

  const [first] = row.first && !isDataValid(value) && options ? options : [];
  useEffect(() => {
    const start = first === undefined ? undefined : kept(first);
    // It is nothing that the user gave, so it is set as what follows.
    if (isDataValid(start)) sheet.set({}, { [row.field]: start, ...row.follows?.(start, first) });
  });

  if (row.chips) {
    const keys = { label, selectLabel: keeps ?? 'id' };
    const choose = (option: Option) => {
      const takesBack = !isRequired(row) && isCurrent(option, value, keys);
      change(takesBack ? (typeof value === 'string' ? '' : undefined) : kept(option), option);
    };
    return (
      <ASSingleBox
        title={title && <BoxTitle row={row} />}
        data={options}
        {...keys}
        {...row.colours}
        selectValue={value}
        onclick={choose}
        style={{ marginBottom: 1 }}
      />
    );
  }
  const text = textOf(row, values);
  return (
    <MenuTriggerView
      data={options}
      url={from?.url}
      request={from && ((_, page) => host.loadOptions(from, page))}
      requestParams={from?.params}
      searchKeyName={from?.searchKey}
      localFilter={from?.localFilter}
      retDataKey={from && { list: from.list }}
      label={label}
      valueLabel={keeps}
      currentValue={value}
      onSelect={(option) => change(kept(option), option)}
      renderOptionRow={row.draw && ((option, _, isCurrent) => row.draw!(option, isCurrent))}
      showSearchBox={options && options.length > searchFrom}
      placeholderSearch={`搜索${title ?? ''}`}
      closeClearFilter
      ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
    >
      <RowFace
        row={row}
        isHasRightIcon
        content={text}
        {...(row.free && { showType: 'input', value: text, onChangeText: (typed) => change(typed) })}
      />
    </MenuTriggerView>
  );
}
