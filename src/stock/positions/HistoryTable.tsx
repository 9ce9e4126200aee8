import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { Screen } from '@/ui/screen/Screen';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import { ScrollTable } from '@/ui/table/ScrollTable';
import { NavSubTitleBar } from './NavSubTitleBar';
import type { StoragePosition } from './PositionCard';

export interface HistoryTableParams {
  rowData?: StoragePosition;
}

interface PositionHistory {
  header?: TableColumn[];
  list?: TableRow[];
}

/** How many columns share the screen. Where they stand in groups, those count. */
export function sharing(sent?: TableColumn[]) {
  const header = listOf(sent);
  const count = header[0]?.children?.length
    ? header.reduce((sum, { children }) => sum + (children?.length ?? 0), 0)
    : header.length;
  return Math.min(Math.max(count, 1), 5);
}

/** How a storage position was used, month by month. */
export class HistoryTable extends Screen<HistoryTableParams> {
  override title = '专属仓位历史使用情况（月度）';
  private readonly history = this.loads<PositionHistory | null>(() =>
    this.api.get('getHistoryList', { storeId: this.params.rowData?.storeId }),
  );

  protected override renderNavBar() {
    return <NavSubTitleBar title={this.title} rowData={this.params.rowData} onLeftButtonPress={this.leave} />;
  }

  protected override renderContent() {
    return this.renderLoadable(this.history, ({ header, list }) => (
      <ScrollTable header={header} data={list} width={screenWidth / sharing(header)} />
    ));
  }
}
