import type { ReactNode, RefObject } from 'react';
import type { KeyboardTypeOptions, StyleProp, TextInput, TextStyle, ViewStyle } from 'react-native';
import type { Values } from '@/base/net/address';
import type { Option } from '@/kit/options';
import type { GlyphName } from '@/ui/icons/glyphs';
import type { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import type { MenuTriggerViewProps } from '@/ui/popups/MenuTriggerView';
import type { ListRowProps } from '@/ui/rows/ListRow';
import type { BoxRow, FieldKey, FieldValues, WorkflowFieldType, WorkflowFile } from '../records';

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
  /** A department of a tree, which the server has. */
  tree: 14,
  files: 10000,
  listBox: 10001,
  grid: 10002,
  /** Files in details; forms don't draw it. */
  fileList: 10003,
  orders: 10005,
} as const;

export type FormItemType = (typeof FormItemType)[keyof typeof FormItemType];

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
  [field: string]: unknown;
}

/** A file of the file service, or one that is not uploaded yet: its path, or a record with it. */
export type FileEntry = string | (WorkflowFile & { uri?: string });

/** What a test of a value tells about its message. */
export interface CheckReport {
  err: boolean;
  isSelect: boolean;
  title: string;
}

/** What is typed, into a line or a text area. */
interface TextSettings {
  /** Makes a line a text input. */
  edit?: boolean;
  keyboardType?: KeyboardTypeOptions;
  /** Most characters, or files. Of a number "10.2" also means at most 2 decimals. */
  maxLength?: number | string | null;
  /** A number may lie below 0. */
  signed?: boolean;
  isBankAccount?: boolean;
}

/** A line's look. */
interface LineSettings {
  valueNumberOfLines?: number;
  iconName?: GlyphName;
  iconColor?: string;
  iconStyle?: StyleProp<TextStyle>;
  noIcon?: boolean;
  /** Gives the room of a missing icon to the value. */
  noWap?: boolean;
  /** Drawn at the right end; gets access to the text input. */
  rightView?(getInput: () => TextInput | null): ReactNode;
}

/** Of a list row. */
interface ListRowSettings extends Pick<
  ListRowProps,
  'showType' | 'isHasRightIcon' | 'renderRightIcon' | 'menuList' | 'modalStyle' | 'disOnPress'
> {
  isHasBottom?: boolean;
  /** Where the entries of its menu, or several chips, hold their text. */
  label?: string;
}

/** How the list of options behind a field looks, and how it asks the server. */
type OptionListSettings = Pick<
  MenuTriggerViewProps,
  | 'requestType'
  | 'postContainData'
  | 'requestHeaders'
  | 'requestParams'
  | 'searchKeyName'
  | 'retDataKey'
  | 'tokenName'
  | 'tokenHeader'
  | 'localFilter'
  | 'defaultHeadData'
  | 'renderOptionRow'
  | 'showSearchBox'
  | 'placeholderSearch'
  | 'toastText'
  | 'closeClearFilter'
  | 'ContextMenuStyle'
  | 'itemStyle'
>;

interface ChoiceSettings extends OptionListSettings {
  /** The options, or the entries of a grid. */
  data?: unknown;
  /** Where an option holds its text; "text" where left out. */
  labelName?: string;
  /** Where the options come from. */
  url?: string | null;
  /** Of chips: brings the options of `url` in place of the workflow service. */
  fetchData?(url: string, query: {}): Promise<Option[]> | Option[];
  /** Of chips of which several can be chosen. */
  maxSelected?: number;
  /** Locks a select in place of `disabled`; gets `formData`. */
  disabledFun?(formData: unknown): boolean;
  /** A tap on a locked select. */
  disabledToast?(formData: unknown): void;
  formData?: unknown;
  /** Of a select into which the user can type: where an option holds its text and its value. */
  valueMap?: { label: string; value: string };
  /** Of a select of several: finds the options. True only keeps the list from changing while the user types. */
  doSearch?: ((text: string) => Option[]) | boolean;
  /** Of a select of several: what else its address is asked with. */
  getParam?(): Values;
  hasAllLabel?: boolean;
}

interface FileSettings {
  /** Stands out above the other hint. */
  tipsOrangeText?: string;
  /** "video" takes videos alone. */
  mideaType?: string;
  /** Anything but "all" takes pictures alone. */
  fileTypeImg?: string;
  returnType?: 'obj' | 'str';
}

interface OrderSettings {
  /** Whose orders the user chooses from at first. */
  customer?: string;
}

interface GridSettings {
  /** Where the entries hold their result; "checked" where left out. */
  itemValue?: string;
  /** The two answers. */
  btns?: string[];
  gridIconMap?: Record<string, string>;
}

/**
 * A field of a form, as the screen builds it from the template for the form view. Its value lies in `content` in the
 * shape of its type; the screen, or the row of the list box, keeps it.
 *
 * With the form of a process its keys and the rows of its list boxes are known: `FormItem<Payment>`.
 */
export interface FormItem<Form = FieldValues>
  extends
    TextSettings,
    LineSettings,
    ListRowSettings,
    ChoiceSettings,
    FileSettings,
    OrderSettings,
    GridSettings {
  type: FormItemType | (number & {});
  /** Key of the value in the form, or in a row of a list box. */
  postLabel?: FieldKey<Form>;
  /** Key of the field's addresses in the screen's `urls`. */
  fieldLabel?: string;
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
  showContent?: number;
  onlyRead?: number;
  /**
   * Leaves the item out: it is neither drawn nor asked for, and posted without a value. In a list box it is asked for
   * each row, and may change the item of that row, such as its `notRequired`.
   */
  checkIsHidden?(row?: BoxRow<Form>, item?: FormItem<Form>, rows?: BoxRow<Form>[]): boolean | undefined;
  /** Draws the item in place of the component of its type. */
  renderView?(item: FormItem<Form>, row?: BoxRow<Form>, rows?: BoxRow<Form>[]): ReactNode;
  hasBottomLine?: boolean | number;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  valueColor?: string;
  /** A new block starts here. */
  newDataBlock?: boolean;

  content?: unknown;
  /** The text of the chosen option; of several chips the options chosen at the start. */
  value?: unknown;
  /** In a list box: what a row starts with. */
  initValue?: unknown;
  /** The items of a list box. */
  listFiled?: FormItem<Form>[];

  /** Tests the value in place of the usual rules; in a list box it gets the row. */
  checkValue?(value: unknown, item: FormItem<Form>, rows: BoxRow<Form>[], report: CheckReport): boolean;
  /** "candidate": all people on offer are taken. */
  checkMode?: string;

  // What a process hangs on these may name the type of the value that its field gives.
  onChangeText?(value: unknown): void;
  onclick?(value: unknown): void;
  onSelect?(value: unknown): void;
  onPress?(value?: unknown): void;
  onBlur?(): void;
  onFocus?(): void;

  /** In a list box: after a choice, after an input was left, and with "" after a row was added or deleted. */
  eventBlur?(value: unknown, row: BoxRow<Form>, rows: BoxRow<Form>[], item: FormItem<Form>): void;
  /** In a list box: after each change of a text. */
  onBoxChange?(value: unknown, row: BoxRow<Form>, rows: BoxRow<Form>[], item: FormItem<Form>): void;
  /** In a list box: the item was pressed, where `value` is what the row holds and `given` what the field tells. */
  onPressListBox?(
    item: FormItem<Form>,
    row: BoxRow<Form>,
    rows: BoxRow<Form>[],
    value: unknown,
    given?: unknown,
  ): void;

  /** What a process keeps with the item for itself. */
  kept?: FieldValues;
}

/** An item with what the form view knows and its component needs. */
export interface DrawnItem extends FormItem {
  /** Serves the search of a select. */
  searchUrl?: string;
  /** The form view's own way to look through the options. */
  changeFilterKey?(text: string): Option[];
  datePicker?: RefObject<DatePickerModal | null>;
}
