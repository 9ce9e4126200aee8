import type { TableColumn } from '@/ui/table/columns';
import type { ListBoxValue, WorkflowTemplateField } from '@/workflow/parts';

/** Captions that are longer than what stands below them. */
const inTwoLines = (columns: TableColumn[], caption: string, first: string) =>
  columns.map((column) =>
    column.headerName === caption
      ? { ...column, headerName: `${first}\n${caption.slice(first.length)}` }
      : column,
  );

const columnsOf = (fields: unknown): TableColumn[] =>
  (Array.isArray(fields) ? (fields as WorkflowTemplateField[]) : []).map(({ fieldName, showColumn }) => ({
    headerName: fieldName,
    field: showColumn,
  }));

/** Of a stored list of goods, or else of its field. */
export const storedColumns = (goods?: Partial<ListBoxValue<object>> | null, fields?: unknown) =>
  inTwoLines(goods?.header || columnsOf(fields), '折价报废数量', '折价报');

/** While the goods are being listed. */
export const editedColumns = (fields: unknown) => inTwoLines(columnsOf(fields), '账面结存', '账面');
