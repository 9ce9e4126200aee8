import { isDataValid } from '@/base/isDataValid';
import type { Values } from '@/base/net/address';
import type { Option } from '@/kit/options';

/** A chosen option; the field that `valueLabel` names is what it stands for. */
interface PickedOption {
  valueLabel: string;
  [field: string]: unknown;
}

/** What is filled in, by field: a text, or an option that has a code. */
export type FilterValues = Record<string, string | PickedOption | undefined>;

export interface FilterField {
  title: string;
  key: string;
  /** It takes a whole row. */
  full?: boolean;
  /** Where a field to choose from has its options. Without it the field is typed. */
  options?: {
    /** A name in the endpoint table; the production bases come otherwise. */
    url?: 'borrowDrop' | 'getDeptList';
    query?: Values;
    label: string;
    /** The code of an option, if it is not known by its text. */
    value?: string;
  };
}

const attribute = (title: string, key: string, content: string, full?: boolean): FilterField => ({
  title,
  key,
  full,
  options: { url: 'borrowDrop', query: { content }, label: 'attriName' },
});

const category: FilterField = {
  title: '产品类别',
  key: 'productType',
  full: true,
  options: {
    url: 'borrowDrop',
    query: { content: '产品类别' },
    label: 'invoiceName',
    value: 'invoiceAlias',
  },
};

const attributes = [
  attribute('门框', 'doorFrame', 'MENKUANG'),
  attribute('规格', 'spec', 'GUIGE'),
  attribute('花色', 'designColor', 'HUASE'),
  attribute('开向', 'openTo', 'KAIXIANG'),
  attribute('锁具', 'lockSet', 'SUOJU', true),
  attribute('表面要求', 'surfaceRequirement', 'BIAOMIANTSYQ', true),
];

/** These can be chosen once the category is known. */
export const isAttribute = (field: FilterField) => attributes.includes(field);

export const borrowFields: FilterField[] = [
  { title: '工单号', key: 'oebLot', full: true },
  category,
  ...attributes,
];

export const baseStockFields: FilterField[] = [
  { title: '关键字', key: 'keyWords', full: true },
  { title: '订单号', key: 'orderNo' },
  { title: '工单号', key: 'oebLot' },
  {
    title: '订货部门',
    key: 'deptId',
    options: { url: 'getDeptList', query: { name: '总库' }, label: 'deptName', value: 'deptId' },
  },
  { title: '基地', key: 'productBase', options: { label: 'label', value: 'value' } },
  category,
  ...attributes,
];

const codeOf = (value: FilterValues[string]) => (typeof value === 'object' ? value[value.valueLabel] : value);

/** The code of the chosen category. */
export const doorTypeOf = ({ productType }: FilterValues) => String(codeOf(productType) ?? '');

/** What the form holds of a chosen option. */
const picked = ({ options }: FilterField, option: Option): FilterValues[string] => {
  if (typeof option !== 'object') return String(option);
  const { label, value } = options!;
  return value ? { ...option, valueLabel: value } : String(option[label] ?? '');
};

/** Another category has other attributes. */
export const withPicked = (values: FilterValues, field: FilterField, option: Option): FilterValues => {
  const others =
    field === category
      ? Object.fromEntries(
          Object.entries(values).filter(([key]) => !attributes.some((one) => one.key === key)),
        )
      : values;
  return { ...others, [field.key]: picked(field, option) };
};

/** What goes to the server: texts, and the codes of options. What is empty stays at home. */
export const doFilter = (values: FilterValues): Values =>
  Object.fromEntries(
    Object.entries(values)
      .map(([key, value]) => [key, typeof value === 'string' ? value.trim() : codeOf(value)])
      .filter(([, value]) => isDataValid(value)),
  );
