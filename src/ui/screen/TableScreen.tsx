import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Choice } from '@/kit/Choice';
import { colours } from '../colours';
import { Tick } from '../marks/Tick';
import { Touch } from '../press/Touch';
import type { TableColumn, TableRow } from '../table/columns';
import { columnsOf, PagedTable } from '../table/PagedTable';
import type { ScrollTableProps } from '../table/props';
import { PagedScreen } from './PagedScreen';

type DrawCell<Row> = (row: Row, column: TableColumn, index: number) => ReactNode;

/** Marks the columns that the screen draws itself. */
const drawnByScreen = (columns: TableColumn[], fields: string[]): TableColumn[] =>
  columns.map((column) => ({
    ...column,
    noText: column.noText || fields.includes(column.field!),
    children: column.children && drawnByScreen(column.children, fields),
  }));

/**
 * A screen that is a table of server rows, with the columns that the server names:
 *
 *     export class FreightTable extends TableScreen<Freight> {
 *       override title = '运费核对';
 *       list = this.paged({ load: (page) => this.api.get('freights', page) });
 *       choice = this.uses(new Choice<Freight>(({ code }) => code));
 *       cells = { paid: (row, column) => <EditedCell choice={this.choice} {...{ row, column }} /> };
 *     }
 */
export abstract class TableScreen<
  Row extends TableRow = TableRow,
  Params extends object = {},
  State = {},
> extends PagedScreen<Row, Params, State> {
  /** What the user ticks: with it a box stands in front of each row. */
  protected readonly choice?: Choice<Row, any>;
  /** Stands above the boxes. */
  protected readonly tickHeading: string = '';
  /** Cells that show more than their value, by field. */
  protected readonly cells: Record<string, DrawCell<Row>> = {};

  /** The columns, where the server does not name them. */
  protected columns(): TableColumn[] {
    return columnsOf(this.list);
  }

  /** Whether the boxes show, such as only to who may use them. */
  protected get showsTicks() {
    return true;
  }

  protected mayPick = (_row: Row) => true;

  /** The rows that "全选" means. */
  protected get pickable() {
    return this.list.rows.filter(this.mayPick);
  }

  /** What is special about the look of the table: widths, colours, what a tap on a row does. */
  protected tableLook(): Partial<ScrollTableProps> {
    return {};
  }

  private renderTick = (row: Row, choice: Choice<Row, any>) => {
    const mayPick = this.mayPick(row);
    const isOn = choice.has(row);
    return (
      <Touch
        role="checkbox"
        aria-checked={isOn}
        aria-label="选择"
        disabled={!mayPick}
        onPress={() => choice.toggle(row)}
        style={styles.tick}
      >
        <Tick isOn={isOn} emptyColor={mayPick ? undefined : colours.rule} />
      </Touch>
    );
  };

  protected override renderList(): ReactNode {
    const choice = this.showsTicks ? this.choice : undefined;
    const cells: Record<string, DrawCell<Row>> = {
      ...this.cells,
      ...(choice && { select: (row: Row) => this.renderTick(row, choice) }),
    };
    const columns = drawnByScreen(this.columns(), Object.keys(cells));
    const ticks: TableColumn | undefined = choice && {
      headerName: this.tickHeading,
      field: 'select',
      noText: true,
    };
    const { labelWidth, ...look } = this.tableLook();
    return (
      <PagedTable
        list={this.list}
        header={columns.length && ticks ? [ticks, ...columns] : columns}
        fixedHeader={ticks}
        itemChild={(row, column, index) => {
          const draw = cells[column.field!];
          return draw ? draw(row as Row, column, index) : row[column.field!];
        }}
        labelWidth={{ select: 40, ...labelWidth }}
        {...look}
      />
    );
  }
}

const styles = StyleSheet.create({
  tick: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', minHeight: 38 },
});
