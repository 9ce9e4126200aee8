import { StyleSheet, Text, View } from 'react-native';
import { tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import { columnsOf, type TablePage } from '@/ui/table/PagedTable';
import { textOf } from '@/ui/table/textOf';
import { text } from '@/ui/text';
import type { JournalParams } from './record';

export interface ProcessInfoParams extends JournalParams {
  /** Begins with this project; without it with all of them. */
  projectNumber?: string;
  /** Closes the reminder that led here. */
  closeCallback?(): void;
}

interface ProjectProgress extends TableRow {
  /** The column of the process that the project has reached. */
  currentProcess?: string;
  overdue?: unknown;
}

/** They say which project it is; all other columns are processes, in their order. */
const information = ['projectNumber', 'projectXh', 'projectCode', 'projectName', 'projectDeptName'];

/** How far the projects are: what is done is tinted, what is late stands out. */
export class ConsJournalProcessInfo extends TableScreen<ProjectProgress, ProcessInfoParams> {
  override title = '工序详情';
  protected override backend = 'project' as const;
  protected override searchBox = { placeholder: '搜索项目序号…' };

  list = this.paged<{ searchKey: string }, TablePage | null>({
    size: 20,
    query: { searchKey: this.params.projectNumber ?? '' },
    load: ({ page, pagesize: pageSize, searchKey: projectNumber }) =>
      this.api.get('getProcessRemindDetail', { page, pageSize, projectNumber }, tokenInQuery),
  });

  protected override opened() {
    this.params.closeCallback?.();
  }

  protected override columns() {
    const drawn = columnsOf(this.list).map((column) => ({ ...column, noText: true }));
    return drawn.length ? [{ headerName: '序号', field: 'place', noText: true }, ...drawn] : [];
  }

  private lookOf({ currentProcess, overdue }: ProjectProgress, field = '') {
    if (field === 'place' || information.includes(field)) return { color: colours.ink };
    const fields = columnsOf(this.list).map((column) => column.field);
    const place = fields.indexOf(field);
    const current = fields.indexOf(currentProcess);
    if (!currentProcess || place > current) return { color: '#CAD6E1' };
    const reached = overdue ? '#FFD7C1' : '#A3DEE0';
    return { color: colours.ink, backgroundColor: place === current ? reached : '#DAF2F2' };
  }

  private renderCell = (row: ProjectProgress, { field }: TableColumn, index: number) => {
    const { color, backgroundColor } = this.lookOf(row, field);
    return (
      <View style={[styles.cell, { backgroundColor }]}>
        <Text numberOfLines={2} style={[text.note, { color }]}>
          {field === 'place' ? index + 1 : textOf(row[field!])}
        </Text>
      </View>
    );
  };

  protected override tableLook() {
    return { labelWidth: widths, itemChild: this.renderCell, textViewStyle: styles.outer };
  }
}

const widths = { place: 44, projectNumber: 80, projectName: 150 };

const styles = StyleSheet.create({
  outer: { paddingHorizontal: 0 },
  cell: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', height: 40 },
});
