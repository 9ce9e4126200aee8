import type { FileRef } from '@/base/records';
import { listOf } from '@/kit/listOf';
import type { AttributeClass, AttributeValue, ClassValues } from './records';

/** 1 = required, 0 = optional, -1 = a rule of the door type switches the class off. */
export type Requirement = 1 | 0 | -1;

/** An attribute class with what is loaded, picked and typed in it. A change makes a new record. */
export interface ConfigClass extends Omit<AttributeClass, 'is_required'> {
  is_required: Requirement;
  /** What the server says, whatever the rules make of it. */
  isNeeded: boolean;

  /** Its values are there. */
  loaded: boolean;
  data: AttributeValue[];
  total: number;
  /** The values shown, and how many there are for the present filter. */
  filterData: AttributeValue[];
  count: number;
  searchText: string;
  /** Shown in place of values when there are none. */
  toastText: string;
  loadingSearch: boolean;
  /** Its values could not be loaded. */
  fetchErr: boolean;
  /** The value grid is expanded. */
  isOpen: boolean;

  /** The picks: at most one, unless the class takes several. */
  selData: AttributeValue[];
  /** The user picked them, or they came with the door that he changes. Otherwise they were filled in. */
  isChosen: boolean;
  /** What was picked before its values failed to come. */
  missed?: AttributeValue[];
  /** What is typed instead, or the date of a date class. */
  inputValue: string;
  /** The pick that a typed value replaced. */
  lastSelData?: AttributeValue[];
  /** The uploaded drawing of the class `drawing_path`. */
  file?: FileRef;
}

type Described = Pick<
  AttributeClass,
  'class_id' | 'order_column_name' | 'multil_check' | 'is_input' | 'has_picture'
>;

const isOn = (flag: unknown) => flag === true || Boolean(Number(flag ?? 0));

export const isMultiple = ({ multil_check }: Described) => isOn(multil_check);
export const takesTyping = ({ is_input }: Described) => isOn(is_input);
export const showsPictures = ({ has_picture }: Described) => Number(has_picture) === 1;
export const isDate = ({ order_column_name }: Described) => order_column_name.includes('_date');
export const isDrawing = ({ order_column_name }: Described) => order_column_name === 'drawing_path';
export const isRemark = ({ order_column_name }: Described) => order_column_name === 'remark';
export const isSize = ({ order_column_name }: Described) => order_column_name === 'guige';
/** Its values carry the thickness of the door's front and back. */
export const isPanel = ({ class_id, order_column_name }: Described) =>
  class_id === 'banhou' || order_column_name === 'banhou';

/** Classes that offer values to pick from. */
export const hasValues = (row: Described) => !isDate(row) && !isDrawing(row) && !isRemark(row);

/** Several names in one text, as products and queries carry them. */
export const namesOf = (picks: AttributeValue[]) => picks.map(({ attri_name }) => attri_name).join('+');
export const splitNames = (text: unknown) =>
  String(text ?? '')
    .split('+')
    .filter(Boolean);

/** What the class says in a product: what is picked, else what is typed. */
export const valueOf = ({ is_required, selData, inputValue }: ConfigClass) =>
  is_required === -1 ? '' : namesOf(selData) || inputValue;

/** What is picked, also while the values that it was picked from are missing. */
export const heldPicks = ({ selData, inputValue, missed = [] }: ConfigClass) =>
  selData.length || inputValue ? selData : missed;

/** The same value: values without an id are known by their name. */
const isSame = (one: AttributeValue, other: AttributeValue) =>
  one.attri_name === other.attri_name || Boolean(one.attri_id && one.attri_id === other.attri_id);

export const isItemSel = ({ selData }: ConfigClass, value: AttributeValue) =>
  selData.some((pick) => isSame(value, pick));

export const chooseItemMutilCgeck = (picks: AttributeValue[], value: AttributeValue) =>
  picks.some((pick) => isSame(value, pick))
    ? picks.filter((pick) => !isSame(value, pick))
    : [...picks, value];

/** The class as it stands before its values have come. */
export const newClass = (described: AttributeClass): ConfigClass => {
  const isNeeded = Number(described.is_required) === 1;
  return {
    ...described,
    isNeeded,
    is_required: isNeeded ? 1 : 0,
    loaded: false,
    data: [],
    total: 0,
    filterData: [],
    count: 0,
    searchText: '',
    toastText: '',
    loadingSearch: false,
    fetchErr: false,
    isOpen: false,
    selData: [],
    isChosen: false,
    inputValue: '',
  };
};

/** What a class offers. Nobody could order a value without a name. */
export const valuesIn = (answer?: ClassValues | null) =>
  listOf(answer?.data).filter(({ attri_name }) => attri_name);

/** A class with its values from the server; without an answer it offers to be loaded again. */
export function withValues(answer?: ClassValues) {
  const data = valuesIn(answer);
  const total = Number(answer?.total ?? 0);
  const shown = { filterData: data, count: total, searchText: '', toastText: '' };
  return { data, total, ...shown, loaded: true, fetchErr: !answer };
}
