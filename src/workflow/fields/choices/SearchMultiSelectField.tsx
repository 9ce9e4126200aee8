import { listOf } from '@/kit/listOf';
import { optionText, type Option } from '@/kit/options';
import { ChoiceRow } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { optionsOf } from './optionsOf';
import { RemotePopupSelect } from './RemotePopupSelect';

/** Several options of a list that can come from the server. */
export function SearchMultiSelectField(item: Partial<FormItem>) {
  const { labelName: label = 'text' } = item;
  const options = optionsOf(item);
  const chosen: Option[] = listOf(item.content);
  return (
    <RemotePopupSelect
      {...item}
      multiCheck
      showChildren
      style={undefined}
      data={options}
      url={item.url ?? undefined}
      label={label}
      selDataArr={chosen}
      localFilter={options.length > 20}
      ContextMenuStyle={{ width: '90%', marginLeft: 0 }}
      disabled={Boolean(item.disabled)}
    >
      <ChoiceRow item={item} chosen={chosen.map((option) => optionText(option, { label })).join(';')} />
    </RemotePopupSelect>
  );
}
