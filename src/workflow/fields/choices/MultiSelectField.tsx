import { listOf } from '@/kit/listOf';
import { isSameOption, optionText, type Option } from '@/kit/options';
import { ChoiceRow } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { optionsOf } from './optionsOf';
import { RecordPopupSelect } from './RecordPopupSelect';
import { besideRow } from './SelectField';

/** Several options of a list that the form holds. */
export function MultiSelectField(item: Partial<FormItem>) {
  const { labelName: label = 'text', content } = item;
  const options = optionsOf(item);
  const chosen: Option[] = listOf(content);
  return (
    <RecordPopupSelect
      multiCheck
      showChildren
      data={options}
      label={label}
      selDataArr={chosen}
      localFilter={options.length > 20}
      ContextMenuStyle={besideRow}
      disabled={Boolean(item.disabled)}
      // In the order of the options, whichever was ticked first.
      onSelect={(ticked: Option[]) =>
        item.onSelect?.(
          options.filter((option) => ticked.some((one) => isSameOption(one, option, { label }))),
        )
      }
    >
      <ChoiceRow item={item} chosen={chosen.map((option) => optionText(option, { label })).join(';')} />
    </RecordPopupSelect>
  );
}
