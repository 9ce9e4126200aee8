import { isDataValid } from '@/base/isDataValid';
import type { FileRef } from '@/base/records';
import type { ConfiguredProduct } from '../records';
import {
  isDate,
  isDrawing,
  isMultiple,
  isPanel,
  isSize,
  splitNames,
  takesTyping,
  type ConfigClass,
} from './ConfigClass';
import type { AttributeValue } from './records';

/** What a stored product says of a class, as picks. */
export function getDefaultValue(row: ConfigClass, product: ConfiguredProduct = {}): AttributeValue[] {
  const stored = product[row.order_column_name];
  if (!isDataValid(stored)) return [];
  if (isMultiple(row)) return splitNames(stored).map((attri_name) => ({ attri_name }));
  const value = { attri_name: String(stored) };
  if (isSize(row)) return [{ ...value, attri_id: product.guige_id }];
  if (!isPanel(row)) return [value];
  const { qmenbhd, hmenbhd } = product as Record<string, string>;
  return [{ ...value, qmenbhd, hmenbhd }];
}

/** Whether the stored value of a class was typed: it has no id, and is not among the values. */
export function isSetDefaultIput(row: ConfigClass, product?: ConfiguredProduct) {
  const [stored] = getDefaultValue(row, product);
  const isOffered = row.data.some(({ attri_name }) => attri_name === stored?.attri_name);
  return Boolean(stored && !stored.attri_id && !isOffered) && takesTyping(row) && !isMultiple(row);
}

/** The stored date or drawing, which no server has to offer. */
export function storedInput(row: ConfigClass, product: ConfiguredProduct = {}): Partial<ConfigClass> {
  const stored = product[row.order_column_name];
  if (!isDataValid(stored)) return {};
  if (isDate(row)) return { inputValue: String(stored) };
  return isDrawing(row) ? { file: stored as FileRef } : {};
}
