import type { ReactNode } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import type { Values as CallValues } from '@/base/net/address';
import type { Outcome, Pending } from '@/base/outcome';
import type { Uploadable } from '@/base/tools/uploads';
import type { Api } from '@/kit/Api';
import type { AttachmentPickerProps } from '../media/AttachmentPicker';
import type { MediaItem } from '../media/mediaItem';
import type { ChipColours } from '../pickers/Chip';
import type { Region } from '../pickers/regions/regionTree';
import type { TreeNode } from '../pickers/tree/TreeSelectTools';

/** What the rows of a described form say. `Row` at the end is all of them; `RowFormScreen` shows how to use them. */

type None = null | undefined;

/** The fields that take a value of this type. */
type Taking<Values, Type> = {
  [Field in keyof Values]-?: Type extends Values[Field] ? Field : never;
}[keyof Values];

/** Only a field that may be missing (`name?: string`) can be hidden, since what is hidden is not sent. */
type Hiding<Value> = undefined extends Value ? { shown?: boolean } : { shown?: undefined };

export interface FilledRow {
  title?: string;
  /** Small behind the title, such as "（最多5张）". */
  note?: string;
  /** Stands in the place of a missing value. */
  hint?: string;
  /** False for what may stay empty. */
  required?: boolean;
  /** Whether the value is enough, where having one is not. */
  filled?: boolean;
  /** Told when it is not filled in, if not the hint. */
  missing?: string;
  /** What is wrong with the value, told when nothing is missing. */
  wrong?: string | false | None;
  /** It can't be changed: for good, or as long as a tap on it tells why. */
  locked?: string | boolean | None;
  /** Its title is red, such as while it holds up the form: see `RowForm.told`. */
  marked?: boolean;
}

/** A row that fills one field. */
type FieldRow<Values, Field extends keyof Values, Settings> = Field extends keyof Values
  ? { field: Field } & Hiding<Values[Field]> &
      FilledRow &
      Settings & {
        /**
         * What else changes when the user gives it another value. With a choice comes its whole option, or an empty
         * record when he takes it back; with nodes of a tree come their records.
         */
        follows?(value: Values[Field], option?: any): Partial<Values>;
      }
  : never;

/** A row that fills several fields with texts. */
type TextFieldsRow<Values, Settings> = FilledRow &
  Settings & {
    /** What else changes with what the user gives: with all levels of a region, or with one end of a period. */
    follows?(given: Partial<Values>): Partial<Values>;
  } & (
    | { field: readonly Taking<Values, string>[]; shown?: undefined }
    | { field: readonly Taking<Values, string | undefined>[]; shown?: boolean }
  );

interface Text {
  kind: 'text';
  multiline?: boolean;
  /** With "phone-pad" it takes only what the keys of a telephone type. */
  keyboard?: KeyboardTypeOptions;
  maxLength?: number;
  /** What the input makes of a typed text. */
  typed?(text: string, before: string): string;
  /** Ends in an arrow like the rows around it. */
  arrow?: boolean;
  /** The user leaves the input, such as to have its text checked. */
  left?(text: string): void;
}

/** Texts of one kind, an input for each. There is always at least one input; what stays empty is not sent. */
interface Texts {
  kind: 'texts';
  keyboard?: KeyboardTypeOptions;
  maxLength?: number;
  /** What an input says, if not the title (with its number, from the second on) and the hint. */
  input?(number: number): { title?: string; hint?: string };
  /** Told instead of adding one, such as that the last one is still empty. */
  notYet?: string | false | None;
  /** The user leaves one of the inputs. */
  left?(text: string): void;
}

/** Whole and not below 0, unless it says otherwise. The field holds it as a text. */
interface NumberText {
  kind: 'number';
  decimals?: number;
  negative?: boolean;
  min?: number;
  max?: number;
  maxLength?: number;
  /** Stands behind it, such as "元". */
  unit?: string;
}

interface DateText {
  kind: 'date';
  /** With the time of day. */
  time?: boolean;
  earliest?: Date;
  latest?: Date;
}

/** From one date to another: `field: ['start', 'end']`. */
interface Period {
  kind: 'period';
  /** Stand in the place of the two dates. */
  ends?: readonly [start: string, end: string];
  /**
   * Told of a start after the end, and of an end before the start. `false` lets both pass, such as where a period of
   * last year becomes one of the next.
   */
  order?: readonly [start: string, end: string] | false;
  /** Stands behind the second date. */
  tail?: string;
}

/** `field` names the levels in their order: province, city, county, town. */
interface RegionTexts {
  kind: 'region';
  /** Stands between the levels. */
  separator?: string;
  /** In place of the usual ones. */
  regions?: Region[];
}

/** Options that come page by page, with a search. */
export interface OptionSource {
  /** A name in the endpoint table, or an address. */
  url: string;
  params?: CallValues;
  post?: boolean;
  /** Under which name a search travels. */
  searchKey?: string;
  /**
   * Whether a search only looks through what is loaded, since the server knows none. Where the server answers a bare
   * list, that is taken for all there are; `false` says that it has more, and is asked with every change of the text.
   */
  localFilter?: boolean;
  /** The server knows no search, and nobody needs one. */
  noSearch?: true;
  /** What is searched for while nothing is typed. */
  firstSearch?: string;
  /** Where a reply that is no bare list holds them. */
  list?: string;
  /** Asks for them where the usual call would not do. */
  load?(api: Api, page: CallValues): Pending<any>;
}

type Options<Value> =
  | { options: readonly Value[] | None; label?: keyof Value & string; keeps?: undefined; from?: undefined }
  /** Of a chosen record only the field `keeps` goes into the form. */
  | { options: readonly object[] | None; label: string; keeps: string; from?: undefined }
  | ({ from: OptionSource; label: string; options?: undefined } & (Value extends object
      ? { keeps?: undefined }
      : { keeps: string }));

/** One of several. A choice that may be missing is taken back by a second tap on its chip, or by a cross. */
type Choice<Value> = Options<Value> & {
  kind: 'choice';
  chips?: boolean;
  /** Of the chips, where the chosen one is a warning. */
  colours?: ChipColours;
  /** The first option counts until the user chooses one. */
  first?: boolean;
  /** A second tap on its chip takes it back, although one must be chosen. */
  clears?: '' extends Value ? boolean : undefined;
  /** The user may type something else as well. */
  free?: string extends Value ? boolean : undefined;
  /** Reads so, where the field holds no text and the options are not there yet. */
  text?: string;
  /** Draws an option of the menu that shows more than its text. */
  draw?(option: any, isCurrent: boolean): ReactNode;
};

/** Whoever reads a record relies on it, unless its field may be missing: then the user must not take it back. */
type Emptying<Value> = [undefined] extends [Value]
  ? {}
  : '' extends Value
    ? {}
    : { required?: true } | { first: true };

interface Choices<Item> {
  kind: 'choices';
  options: readonly Item[] | None;
  label?: keyof Item & string;
  chips?: boolean;
}

/**
 * Nodes of a tree, by their ids as texts; a node without an id has its path for one, such as "浙江-金华-永康". One that is
 * chosen among `several` brings all below it, and all of them lie in the field.
 */
type Tree = {
  kind: 'tree';
  /** Columns side by side, as for regions, in place of an indented tree. */
  columns?: boolean;
  /** Where a node holds its id and its text, if not under `id` and `name`. */
  id?: string;
  label?: string;
  /** Reads so as long as the tree isn't there. */
  text?: string;
} & ({ nodes: TreeNode[] | None; from?: undefined } | { from: OptionSource; nodes?: undefined });

interface Switch {
  kind: 'switch';
}

/** The screen lets the user pick the value, such as a person on another screen, and sets it. */
interface Picked {
  kind: 'pick';
  /** What the row reads, where the field holds no text. */
  text?: string;
  pick(): unknown;
}

interface Files {
  kind: 'files';
  max?: number;
  /**
   * Brings a file to the server before the form is sent, and gives what the form holds of it from then on. What is on
   * the server already it gives back as it is.
   */
  store?(file: Uploadable, position: number): Promise<Outcome<MediaItem>>;
  picker?: Omit<AttachmentPickerProps, 'imageArray' | 'callback' | 'maxLength' | 'disabled'>;
}

/** Rows that repeat, such as those of a line of goods. There is always at least one line. */
interface Lines<Line> {
  kind: 'lines';
  /** An empty one. */
  line: Line;
  rows(line: Line, position: number): Row<Line>[];
  /** Stands above a line, if not the title with its number behind it. One with an empty heading can't be removed. */
  heading?(number: number): string;
  /** The text of a button that adds one. Without it the first line has a plus. */
  add?: string;
  /** Told instead of adding one, such as that the last one is still empty. */
  notYet?: string | false | None;
  /** The only line has a minus, too, which empties it. */
  clears?: boolean;
  /** So many lines stay; with the same `max` they are all there are. */
  min?: number;
  max?: number;
}

/** Shows something. What is worked out from other values names its field, and is sent as it reads. */
interface Shown {
  kind: 'show';
  title: string;
  text: string | number | None;
  shown?: boolean;
}

/** Stands above the rows that belong together. */
interface Heading {
  kind: 'heading';
  title: string;
  shown?: boolean;
}

/** The screen draws it. `field` says what it fills, if that is one of the form's. */
type Own<Values> = {
  kind: 'own';
  /** `set` changes the form or, in a line, that line. */
  render(set: (changes: Partial<Values>) => void): ReactNode;
  /** What is missing, or wrong. */
  missing?: string | false | None;
} & ({ field?: keyof Values; shown?: undefined } | { field?: Taking<Values, undefined>; shown?: boolean });

/** What a list holds; of `any`, anything. */
type ItemOf<List> = 0 extends 1 & List ? any : List extends readonly (infer Item)[] ? Item : never;

type ListRow<Values, Field extends keyof Values, Item> = [Item] extends [never]
  ? never
  : | FieldRow<Values, Field, Choices<Item>>
    | (Item extends object ? FieldRow<Values, Field, Lines<Item>> : never);

type EachField<Values> = {
  [Field in keyof Values]-?:
    | FieldRow<Values, Field, Choice<NonNullable<Values[Field]>> & Emptying<Values[Field]>>
    | FieldRow<Values, Field, Picked>
    | ListRow<Values, Field, ItemOf<NonNullable<Values[Field]>>>;
}[keyof Values];

/** One row of a form with these values. A misspelt field, or one that the row can't fill, does not compile. */
export type Row<Values> =
  | FieldRow<Values, Taking<Values, string>, Text | NumberText | DateText>
  | FieldRow<Values, Taking<Values, string[]>, Texts | (Tree & { several: true })>
  | FieldRow<Values, Taking<Values, string>, Tree & { several?: undefined }>
  | FieldRow<Values, Taking<Values, boolean>, Switch>
  | FieldRow<Values, Taking<Values, MediaItem[]>, Files>
  | EachField<Values>
  | TextFieldsRow<Values, Period | RegionTexts>
  | (Shown & { field?: Taking<Values, string> })
  | Heading
  | Own<Values>;

/** A row as the drawing of every form sees it. */
export type AnyRow = Row<Record<string, any>>;
export type Kind = AnyRow['kind'];
export type RowOf<K extends Kind> = Extract<AnyRow, { kind: K }>;
/** The rows that fill something. */
export type ValueRow = Exclude<AnyRow, { kind: 'show' | 'heading' | 'own' }>;
