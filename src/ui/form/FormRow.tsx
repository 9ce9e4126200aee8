import { Component, type ComponentType, type ReactNode } from 'react';
import { View } from 'react-native';
import type { Pending } from '@/base/outcome';
import { looksSame } from '../looksSame';
import type { DateSettings } from '../pickers/DatePickerModal';
import { ChoiceRow } from './kinds/ChoiceRow';
import { ChoicesRow } from './kinds/ChoicesRow';
import { DateRow, PeriodRow } from './kinds/dates';
import { FilesRow } from './kinds/FilesRow';
import { LinesRow } from './kinds/LinesRow';
import { HeadingRow, OwnRow, PickRow, ShowRow, SwitchRow } from './kinds/plain';
import { RegionRow } from './kinds/RegionRow';
import { NumberRow, TextRow } from './kinds/texts';
import { TextsRow } from './kinds/TextsRow';
import { TreeRow } from './kinds/TreeRow';
import { FixedRow } from './RowFace';
import type { AnyRow, Kind, OptionSource, RowOf } from './rows';
import { fieldsOf, type Place, type RowSheet } from './rowSheet';

/** What the rows need of the screen that they stand on. */
export interface RowsHost {
  /** The form is only looked at. */
  readOnly: boolean;
  /** Where the rows stand, by their paths. */
  views: Map<string, View>;
  pickDate(now?: string, settings?: DateSettings): Promise<string | undefined>;
  /** The rows of a line, whose path begins with `around`. */
  drawRows(sheet: RowSheet, around: string): ReactNode;
  /** Tells what must be filled in first, and shows where. */
  stopAt(problem: string): void;
  loadOptions(source: OptionSource, page: Record<string, unknown>): Pending<any>;
}

export interface RowProps<K extends Kind> {
  row: RowOf<K>;
  values: Record<string, any>;
  sheet: RowSheet;
  host: RowsHost;
  path: string;
  /** The user gives the row's field another value. */
  change(value: unknown, option?: unknown): void;
  /** The same for a row with several fields. */
  changeFields(values: Record<string, unknown>): void;
}

const kinds: { [K in Kind]: ComponentType<RowProps<K>> } = {
  text: TextRow,
  texts: TextsRow,
  number: NumberRow,
  date: DateRow,
  period: PeriodRow,
  region: RegionRow,
  choice: ChoiceRow,
  choices: ChoicesRow,
  tree: TreeRow,
  switch: SwitchRow,
  pick: PickRow,
  files: FilesRow,
  lines: LinesRow,
  show: ShowRow,
  heading: HeadingRow,
  own: OwnRow,
};

/** These show more than a text, also when nothing can be changed. */
const drawnAlways: Kind[] = ['files', 'lines', 'tree', 'show', 'heading', 'own'];

interface FormRowProps {
  place: Place;
  /** As they are now: the sheet of the place always has the newest. */
  values: Record<string, any>;
  host: RowsHost;
}

/**
 * One row. A form describes all of its rows anew after every keystroke; this draws one only when it looks different,
 * and calls its functions as they are by then.
 */
export class FormRow extends Component<FormRowProps> {
  private readonly live: Record<string, (...args: unknown[]) => unknown> = {};

  private steady(row: AnyRow) {
    const steady: Record<string, unknown> = { ...row };
    for (const [name, value] of Object.entries(row)) {
      if (typeof value !== 'function') continue;
      steady[name] = this.live[name] ??= (...args) => (this.props.place.row as any)[name]?.(...args);
    }
    return steady as unknown as AnyRow;
  }

  override shouldComponentUpdate({ place: { row }, values, host }: FormRowProps) {
    const now = this.props;
    if (row.kind === 'lines' || row.kind === 'own' || host.readOnly !== now.host.readOnly) return true;
    return (
      fieldsOf(row).some((field) => values[field] !== now.values[field]) ||
      !looksSame(this.steady(row), this.steady(now.place.row))
    );
  }

  private change = (value: unknown, option?: unknown) => {
    const { row, sheet } = this.props.place as { row: RowOf<'text'>; sheet: RowSheet };
    const isSame = looksSame(value, sheet.values[row.field]);
    if (isSame && !option) return;
    const follows = row.follows?.(value as string, option) ?? {};
    // One person may sign for two companies: where what follows names the field as well, the option counts.
    if (isSame && !(row.field in follows)) return;
    sheet.set({ [row.field]: value }, follows);
  };

  private changeFields = (given: Record<string, unknown>) => {
    const { row, sheet } = this.props.place as { row: RowOf<'region'>; sheet: RowSheet };
    const isSame = Object.entries(given).every(([field, value]) => value === sheet.values[field]);
    // A period chosen once more sets again what follows from it.
    if (isSame && this.props.place.row.kind !== 'period') return;
    sheet.set(given, row.follows?.(given));
  };

  private keepView = (view: View | null) => {
    const { place, host } = this.props;
    if (view) host.views.set(place.path, view);
    else host.views.delete(place.path);
  };

  override render() {
    const { place, values, host } = this.props;
    const row = this.steady(place.row);
    const isFixed = !drawnAlways.includes(row.kind) && (host.readOnly || ('locked' in row && row.locked));
    const Drawn = (isFixed ? FixedRow : kinds[row.kind]) as ComponentType<RowProps<any>>;
    return (
      // Android leaves out views that draw nothing, and then nobody could scroll to the row.
      <View ref={this.keepView} collapsable={false}>
        <Drawn
          {...{ row, values, host, sheet: place.sheet, path: place.path }}
          change={this.change}
          changeFields={this.changeFields}
        />
      </View>
    );
  }
}
