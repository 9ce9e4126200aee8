import type { ReactNode } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import type { Values as CallValues } from '@/base/net/address';
import type { Outcome } from '@/base/outcome';
import type { Uploadable } from '@/base/tools/uploads';
import type { AttachmentPickerProps } from '../media/AttachmentPicker';
import type { MediaItem } from '../media/mediaItem';
import type { ChipColours } from '../pickers/Chip';
import type { Region } from '../pickers/regions/regionTree';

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
        /** What else changes when the user gives it another value. With a choice comes its whole option. */
        follows?(value: Values[Field], option?: any): Partial<Values>;
      }
  : never;

/** A row that fills several fields with texts. */
type TextsRow<Values, Settings> = FilledRow &
  Settings &
  (
    | { field: readonly Taking<Values, string>[]; shown?: undefined }
    | { field: readonly Taking<Values, string | undefined>[]; shown?: boolean }
  );

interface Text {
  kind: 'text';
  multiline?: boolean;
  keyboard?: KeyboardTypeOptions;
  maxLength?: number;
  /** What the input makes of a typed text. */
  typed?(text: string, before: string): string;
  /** Ends in an arrow like the rows around it. */
  arrow?: boolean;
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
  /** The server knows no search: it looks through what is loaded. */
  localFilter?: true;
  /** Where a reply that is no bare list holds them. */
  list?: string;
}

type Options<Value> =
  | { options: readonly Value[] | None; label?: keyof Value & string; keeps?: undefined; from?: undefined }
  /** Of a chosen record only the field `keeps` goes into the form. */
  | { options: readonly object[] | None; label: string; keeps: string; from?: undefined }
  | ({ from: OptionSource; label: string; options?: undefined } & (Value extends object
      ? { keeps?: undefined }
      : { keeps: string }));

/** One of several. A choice that may be missing is taken back by a second tap on its chip. */
type Choice<Value> = Options<Value> & {
  kind: 'choice';
  chips?: boolean;
  /** Of the chips, where the chosen one is a warning. */
  colours?: ChipColours;
  /** The first option counts until the user chooses one. */
  first?: boolean;
  /** The user may type something else as well. */
  free?: string extends Value ? boolean : undefined;
  /** Reads so, where the field holds no text and the options are not there yet. */
  text?: string;
  /** Draws an option of the menu that shows more than its text. */
  draw?(option: any, isCurrent: boolean): ReactNode;
};

interface Choices<Item> {
  kind: 'choices';
  options: readonly Item[] | None;
  label?: keyof Item & string;
  chips?: boolean;
}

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
  /** Stands above a line, if not the title with its number behind it. */
  heading?(number: number): string;
  /** The text of a button that adds one. Without it the first line has a plus. */
  add?: string;
  /** Told instead of adding one, such as that the last one is still empty. */
  notYet?: string | false | None;
  /** The only line has a minus, too, which empties it. */
  clears?: boolean;
  max?: number;
}

/** Shows something and fills nothing. */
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
  render(): ReactNode;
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
    | FieldRow<Values, Field, Choice<NonNullable<Values[Field]>>>
    | FieldRow<Values, Field, Picked>
    | ListRow<Values, Field, ItemOf<NonNullable<Values[Field]>>>;
}[keyof Values];

/** One row of a form with these values. A misspelt field, or one that the row can't fill, does not compile. */
export type Row<Values> =
  | FieldRow<Values, Taking<Values, string>, Text | NumberText | DateText>
  | FieldRow<Values, Taking<Values, boolean>, Switch>
  | FieldRow<Values, Taking<Values, MediaItem[]>, Files>
  | EachField<Values>
  | TextsRow<Values, Period | RegionTexts>
  | Shown
  | Heading
  | Own<Values>;

/** A row as the drawing of every form sees it. */
export type AnyRow = Row<Record<string, any>>;
export type Kind = AnyRow['kind'];
export type RowOf<K extends Kind> = Extract<AnyRow, { kind: K }>;
/** The rows that fill something. */
export type ValueRow = Exclude<AnyRow, { kind: 'show' | 'heading' | 'own' }>;
