import { isDataValid } from '@/app/isDataValid';

/** An item of a picker is a text, or a record whose text and id lie under names that the caller gives. */
export type Option = string | number | { [field: string]: any };

export interface OptionKeys {
  /** Where a record holds its text. */
  label?: string;
  /** Where a record holds its id; its text serves where this is left out. */
  selectLabel?: string;
}

const isRecord = (option: Option | null | undefined): option is Record<string, any> =>
  typeof option === 'object' && option !== null;

export const optionText = (option: Option | null | undefined, { label = 'name' }: OptionKeys = {}): string =>
  String((isRecord(option) ? option[label] : option) ?? '');

export const optionId = (
  option: Option | null | undefined,
  { label = 'name', selectLabel }: OptionKeys = {},
) => String((isRecord(option) ? option[selectLabel ?? label] : option) ?? '');

/** Whether `option` is the one that `current` (an option, or just its id) stands for. */
export const isCurrent = (option: Option, current: Option | null | undefined, keys?: OptionKeys) =>
  isDataValid(optionId(current, keys)) && optionId(option, keys) === optionId(current, keys);

export const filterOptions = <O extends Option>(options: O[], search: string, keys?: OptionKeys) => {
  const wanted = search.trim().toLowerCase();
  return wanted
    ? options.filter((option) => optionText(option, keys).toLowerCase().includes(wanted))
    : options;
};
