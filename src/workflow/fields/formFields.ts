import type { ComponentType } from 'react';
import { AddressField } from './AddressField';
import { BusinessDeptPicker } from './choices/BusinessDeptPicker';
import { InputSelectField } from './choices/InputSelectField';
import { MultiChipField } from './choices/MultiChipField';
import { MultiSelectField } from './choices/MultiSelectField';
import { SearchMultiSelectField } from './choices/SearchMultiSelectField';
import { SelectField } from './choices/SelectField';
import { SelectView } from './choices/SelectView';
import { OrderLinesField } from '../orders/OrderLinesField';
import { DateRangeField } from './DateRangeField';
import { FormItemType } from './FormItem';
import { GridView } from './GridView';
import { FilesField } from './FilesField';
import { ItemView } from './ItemView';
import { ListRowField } from './ListRowField';
import { SwitchField } from './SwitchField';
import { TextAreaField } from './TextAreaField';

/** The component of each item type; it gets the item as its properties. */
export type FieldTable = Record<number, ComponentType<any> | undefined>;

export const formFields: FieldTable = {
  [FormItemType.line]: ItemView,
  [FormItemType.select]: SelectField,
  [FormItemType.listRow]: ListRowField,
  [FormItemType.chips]: SelectView,
  [FormItemType.address]: AddressField,
  [FormItemType.multiSelect]: MultiSelectField,
  [FormItemType.searchMultiSelect]: SearchMultiSelectField,
  [FormItemType.dateRange]: DateRangeField,
  [FormItemType.multiChips]: MultiChipField,
  [FormItemType.switch]: SwitchField,
  [FormItemType.textArea]: TextAreaField,
  [FormItemType.inputSelect]: InputSelectField,
  [FormItemType.tree]: BusinessDeptPicker,
  [FormItemType.files]: FilesField,
  [FormItemType.grid]: GridView,
  [FormItemType.orders]: OrderLinesField,
};
