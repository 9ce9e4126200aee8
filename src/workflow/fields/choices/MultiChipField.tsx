import { useState } from 'react';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { optionText, type Option } from '@/kit/options';
import { Toast } from '@/ui/Toast';
import { FieldRow } from '../FieldRow';
import type { FormItem } from '../FormItem';
import { Chip, Chips } from './Chip';
import { optionsOf } from './optionsOf';

interface MultiChipFieldProps extends Partial<FormItem> {
  /** Where an option holds its text. */
  label?: string;
}

/** Several options of a few, up to `maxSelected`. `value` is only what is chosen at first. */
export function MultiChipField(item: MultiChipFieldProps) {
  const { subTitle, value, label = 'text' } = item;
  const textOf = (option: Option) => optionText(option, { label });
  const options = optionsOf(item);
  const [chosen, setChosen] = useState<Option[]>(() =>
    listOf<Option>(value).filter((one) => options.some((option) => textOf(option) === textOf(one))),
  );

  const press = (option: Option) => {
    const others = chosen.filter((other) => textOf(other) !== textOf(option));
    const adds = others.length === chosen.length;
    if (adds && item.maxSelected && chosen.length >= item.maxSelected) {
      return Toast.show(`最多选择${item.maxSelected}项`);
    }
    const next = adds ? [...chosen, option] : others;
    setChosen(next);
    item.onPress?.(next);
  };

  return (
    <FieldRow item={item} below hint={subTitle && `    ${subTitle}`}>
      <Chips>
        {options.map((option, index) => (
          <Chip
            key={index}
            several
            text={textOf(option)}
            hint={typeof option === 'object' ? option.textTips : undefined}
            chosen={chosen.some((other) => textOf(other) === textOf(option))}
            colors={[AppColor, '#fff']}
            disabled={item.disabled}
            onPress={() => press(option)}
          />
        ))}
      </Chips>
    </FieldRow>
  );
}
