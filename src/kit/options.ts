import { isDataValid } from '@/base/isDataValid';

/** An item of a picker is a text, or a record whose text and id lie under names that the caller gives. */
export type Option = string | number | { [field: string]: any };

export interface OptionKeys {
  /** Where a record holds its text. */
  label?: string;
  /** Where a record holds its id; its text serves where this is left out. */
  selectLabel?: string;
}

type Maybe<T> = T | null | undefined;

const isRecord = (option: Maybe<Option>): option is Record<string, any> =>
  typeof option === 'object' && option !== null;

export const optionText = (option: Maybe<Option>, { label = 'name' }: OptionKeys = {}): string =>
  String((isRecord(option) ? option[label] : option) ?? '');

/** The id as the record holds it. */
export const optionValue = (
  option: Maybe<Option>,
  { label = 'name', selectLabel = label }: OptionKeys = {},
) => (isRecord(option) ? option[selectLabel] : option);

/** The id as a text. An option without one, such as "全部" at the head of a list, is known by its text. */
export function optionId(option: Maybe<Option>, keys?: OptionKeys): string {
  const id = optionValue(option, keys);
  return isDataValid(id) ? String(id) : optionText(option, keys);
}

/** Whether `option` is the one that `current` (an option, or just its id) stands for. */
export const isCurrent = (option: Option, current: Maybe<Option>, keys?: OptionKeys) =>
  isDataValid(optionId(current, keys)) && optionId(option, keys) === optionId(current, keys);

export const filterOptions = <O extends Option>(options: O[], search: string, keys?: OptionKeys) => {
  const wanted = search.trim();
  return wanted ? options.filter((option) => optionText(option, keys).includes(wanted)) : options;
};

/** Ids come as numbers or as texts. */
const asText = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/**
 * Whether a chosen option is this one. Two people may have one name: they differ in something else that both records
 * hold. A chosen text stands for every option of that text.
 */
export const isSameOption = (chosen: Option, option: Option, keys?: OptionKeys) =>
  optionText(chosen, keys) === optionText(option, keys) &&
  (!isRecord(chosen) ||
    !isRecord(option) ||
    Object.keys(chosen).every((key) => !(key in option) || asText(chosen[key]) === asText(option[key])));

/** Tells which choices of a stored record are no longer offered. */
export const withdrawnText = (titles: string[]) => `${titles.join('、')}的原选项已失效，请重新选择！`;
