import { StyleSheet, Text, View } from 'react-native';
import { RetryBar } from '@/ui/RetryView';
import { text } from '@/ui/text';
import { WorkFlowFormView, type Choice, type FormItem, type WorkflowTemplateField } from '@/workflow/parts';
import type { AttributeForm, AttributeRow, Constraints } from './attributes';

/** What a form knows of the cells of its lists. */
interface ConstraintForm {
  /** The item of a column. */
  buildCell(column: WorkflowTemplateField, row: AttributeRow): FormItem;
  /** The hint of a column that shows the attribute's value, so that nobody fills it in. */
  givenHint(column: WorkflowTemplateField, row: AttributeRow): string | undefined;
  /** Brings the columns of a row. */
  load(row: AttributeRow): unknown;
  redraw(): void;
  onGive(): void;
}

/**
 * A field of a row that is a small list itself. Its columns depend on what was chosen beside it, so the service brings
 * them for each row. They lie in the row, where null stands for those that could not be loaded.
 */
export class ConstraintList {
  constructor(
    readonly key: 'lbLbConstraintList' | 'lbLbCodeConf',
    private readonly form: ConstraintForm,
  ) {}

  columnsIn = (row: AttributeRow) => row[`${this.key}field`] as WorkflowTemplateField[] | null | undefined;

  private linesIn = (row: AttributeRow) => (row[this.key] as Constraints | undefined)?.data ?? [];

  /** Other columns are to come. What was chosen under the old ones goes with them. */
  clear(row: AttributeRow) {
    row[this.key] = row[`${this.key}field`] = undefined;
  }

  /** Gives an empty list its first line, and to given cells what follows from the row. */
  private settle(row: AttributeRow) {
    const columns = this.columnsIn(row);
    if (!columns?.length) return;
    if (!this.linesIn(row).length) {
      const header = columns.map(({ fieldName = '', showColumn: field }) => ({
        headerName: fieldName,
        field,
      }));
      row[this.key] = { header, data: [{}] };
    }
    const { lbAttributeValue: given } = row;
    for (const line of this.linesIn(row)) {
      for (const column of columns) {
        const { showColumn: key } = column;
        if (this.form.givenHint(column, row)) line[key] = given ? { id: given, text: given } : null;
        else if (!line[key]?.text) line[key] = null;
      }
    }
  }

  /** Makes the item of the field one that is drawn and checked cell by cell. */
  takeOver(item: FormItem<AttributeForm>, rows: AttributeRow[]) {
    rows.forEach((row) => this.settle(row));
    item.renderView = this.render;
    item.checkValue = (row, { notRequired }, _, report) => {
      if (notRequired) return true;
      const missing = this.linesIn(row as AttributeRow)
        .flatMap((line) => this.cellsOf(row as AttributeRow, line))
        .find((cell) => !cell.notRequired && !cell.disabled && !cell.value);
      if (missing) Object.assign(report, { err: true, isSelect: !missing.edit, title: missing.title });
      return !missing;
    };
  }

  private cellsOf(row: AttributeRow, line: Record<string, Choice | null>) {
    return (this.columnsIn(row) ?? []).map((column): FormItem => {
      const { showColumn: key } = column;
      const cell = this.form.buildCell(column, row);
      const change = (value: unknown) => {
        line[key] = (value as Choice | undefined) ?? null;
        this.form.redraw();
      };
      const typed = (value: unknown) => change(value ? { id: String(value), text: String(value) } : null);
      const content = line[key];
      const placeholder = this.form.givenHint(column, row);
      return {
        ...cell,
        content,
        value: content?.text,
        onSelect: change,
        onclick: change,
        onChangeText: typed,
        blockTitle: undefined,
        ...(placeholder && { placeholder, disabled: true, notRequired: true }),
      };
    });
  }

  private render = (item: FormItem<AttributeForm>, given?: object) => {
    const row = given as AttributeRow;
    const columns = this.columnsIn(row);
    if (!columns?.length) {
      return (
        <View style={styles.list}>
          <Text style={text.label}>{item.title}</Text>
          {columns === null && <RetryBar text="数据获取失败" onRetry={() => this.form.load(row)} />}
        </View>
      );
    }
    const lines = this.linesIn(row);
    return lines.map((line, index) => (
      <View key={index} style={styles.list}>
        <Text style={text.label}>{`${item.title}${lines.length > 1 ? index + 1 : ''}`}</Text>
        <WorkFlowFormView
          data={[this.cellsOf(row, line)]}
          onGive={this.form.onGive}
          blockStyle={styles.line}
        />
      </View>
    ));
  };
}

const styles = StyleSheet.create({
  list: { gap: 8, paddingVertical: 12 },
  line: { marginTop: 0, marginHorizontal: 0, borderWidth: 1, borderColor: '#9FC8FF' },
});
