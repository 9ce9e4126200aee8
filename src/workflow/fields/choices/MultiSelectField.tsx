import { optionText } from '@/kit/options';
import { PopupSelect } from '@/ui/popups/PopupSelect';
import { ChoiceRow } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { optionsOf } from './optionsOf';
import { besideRow } from './SelectField';

/** Several options of a list that the form holds. */
export function MultiSelectField(item: Partial<FormItem>) {
  const { labelName: label = 'text', content } = item;
  const options = optionsOf(item);
  const chosen = (Array.isArray(content) ? content : []).map((option) => optionText(option, { label }));
  return (
    <PopupSelect
      multiCheck
      showChildren
      data={options}
      label={label}
      selDataArr={chosen}
      localFilter={options.length > 20}
      ContextMenuStyle={besideRow}
      disabled={Boolean(item.disabled)}
      onSelect={(texts: string[]) =>
        item.onSelect?.(options.filter((option) => texts.includes(optionText(option, { label }))))
      }
    >
      <ChoiceRow item={item} chosen={chosen.join(';')} />
    </PopupSelect>
  );
}
