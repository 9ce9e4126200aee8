import type { ReactNode } from 'react';
import type { KeyboardTypeOptions, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { Values } from '@/base/net/address';
import type { StorageKey } from '@/base/storage/keys';
import type { WorkflowFieldType, WorkflowFile } from '../records';

/** Which component draws an item. The numbers mean something else in other modules. */
export const FormItemType = {
  /** A value, a row to press, or with `edit` a text input. */
  line: 1,
  select: 2,
  listRow: 3,
  chips: 5,
  address: 6,
  multiSelect: 7,
  searchMultiSelect: 71,
  dateRange: 8,
  /** Chips of which several can be chosen. */
  multiChips: 9,
  switch: 11,
  textArea: 12,
  /** An option, or a text that the user types. */
  inputSelect: 13,
  files: 10000,
  listBox: 10001,
  grid: 10002,
  /** Files in details; forms don't draw it. */
  fileList: 10003,
} as const;

export type FormItemType = (typeof FormItemType)[keyof typeof FormItemType];

/** The values of one row of a list box, by the `postLabel` of its items. */
export type BoxRow = Record<string, any>;

export interface AddressValue {
  province?: string;
  city?: string;
  county?: string;
  detail?: string;
}

/** Texts "yyyy-MM-dd". */
export interface DateRangeValue {
  startDate?: string;
  endDate?: string;
}

export type SwitchValue = { id: '2'; text: '是' } | { id: '1'; text: '否' };

/** One thing that a grid asks to check. Its result lies under the item's `itemValue`: "1" normal, "-1" abnormal. */
export interface CheckEntry {
  id?: number | string;
  text?: string;
  checked?: string;
  /** 1 normal, 2 abnormal, 3 not yet checked. */
  selected?: number;
  [field: string]: any;
}

/** A file of the file service, or one that is not uploaded yet: its path, or a record with it. */
export type FileEntry = string | (WorkflowFile & { uri?: string; [field: string]: any });

/** What a test of a value tells about its message. */
export interface CheckReport {
  err: boolean;
  isSelect: boolean;
  title: string;
}

/**
 * A field of a form, as the screen builds it from the template for the form view. Its value lies in `content` in the
 * shape of its type; the screen, or the row of the list box, keeps it.
 */
export interface FormItem {
  type: FormItemType | (number & {});
  /** Key of the value in the form, or in a row of a list box. */
  postLabel?: string;
  /** Key of the field's addresses in the screen's `urls`. */
  fieldLabel?: string;
  showColumn?: string;
  fieldType?: WorkflowFieldType | (string & {});

  /** Of the first item: the title of the block. In a list box also that of a row, or of the items that follow. */
  blockTitle?: string;
  title?: string;
  subTitle?: string;
  placeholder?: string;
  notRequired?: boolean;
  disabled?: boolean | number;
  /** Drawn when 0 or 4. */
  showOrHide?: number;
  /** 0 = the value is kept from this user. */
  showContent?: number | boolean;
  /** Leaves the item out. In a list box it is asked for each row, and may change the item of that row. */
  checkIsHidden?(row?: BoxRow, item?: FormItem, rows?: BoxRow[]): boolean | undefined;
  /** Draws the item in place of the component of its type. */
  renderView?(item: FormItem, row?: BoxRow, rows?: BoxRow[]): ReactNode;
  hasBottomLine?: boolean | number;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  valueColor?: string;
  /** Of the rows in a list of options. */
  itemStyle?: StyleProp<ViewStyle>;
  /** A new block starts here. */
  newDataBlock?: boolean;

  content?: any;
  /** The text of the chosen option; of `multiChips` the options chosen at the start. */
  value?: any;
  selectValue?: any;
  /** The options, or the entries of a grid. */
  data?: any;
  /** Where an option holds its text; "text" where left out. */
  labelName?: string;
  /** Where the entries of a grid hold their result; "checked" where left out. */
  itemValue?: string;
  /** In a list box: what a row starts with. */
  initValue?: any;
  /** The items of a list box. */
  listFiled?: FormItem[];
  /** Where the options come from. */
  url?: string | null;
  requestParams?: Values;
  tokenName?: StorageKey;
  tokenHeader?: boolean;

  /** Makes a line a text input. */
  edit?: boolean;
  keyboardType?: KeyboardTypeOptions;
  /** Most characters, or files. Of a number "10.2" also means at most 2 decimals. */
  maxLength?: number | string | null;
  isBankAccount?: boolean;
  maxSelected?: number;

  /** Tests the value in place of the usual rules; in a list box it gets the row. */
  checkValue?(value: any, item: FormItem, rows: BoxRow[], report: CheckReport): boolean;
  checkMode?: string;
  onlyRead?: number;

  onChangeText?(value: any): void;
  onclick?(value: any): void;
  onSelect?(value: any): void;
  onPress?(value?: any): void;
  onBlur?(): void;
  onFocus?(): void;

  /** In a list box: after a choice, after an input was left, and with "" after a row was added or deleted. */
  eventBlur?(value: any, row: BoxRow, rows: BoxRow[], item: FormItem): void;
  /** In a list box: after each change of a text. */
  onBoxChange?(value: any, row: BoxRow, rows: BoxRow[], item: FormItem): void;
  /** In a list box: the item was pressed, where `value` is what the row holds and `given` what the field tells. */
  onPressListBox?(item: FormItem, row: BoxRow, rows: BoxRow[], value: any, given?: any): void;

  /** Settings of single components, and what a screen keeps with its item. */
  [setting: string]: any;
}
