import { StyleSheet } from 'react-native';
import { today } from '@/base/tools/days';
import { tokenInQuery } from '@/kit/Api';
import type { PeriodEnd } from '@/kit/period';
import { NavSearchDateBar } from '@/ui/NavSearchDateBar';
import { MutilTreeSelect, type TreeNode } from '@/ui/pickers/MutilTreeSelect';
import { Sheet, SheetButton, SheetHeader } from '@/ui/pickers/Sheet';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableRow } from '@/ui/table/columns';
import type { TablePage } from '@/ui/table/PagedTable';
import type { OrderRouteTable } from '../records';

/** The addresses of the table and of its departments, if not those of the endpoint table. */
export interface OrderTableParams {
  url?: string;
  deptUrl?: string;
  urls?: OrderRouteTable;
}

interface StatisticsPage extends TablePage {
  /** Stands above the rows. */
  sum?: TableRow | null;
}

type Wanted = {
  startDate: string;
  endDate: string;
  /** A department with all below it. */
  deptId?: string;
};

/** How many doors were ordered in a period, by department. */
export class OrderTablePage extends TableScreen<TableRow, OrderTableParams, { isTreeShown: boolean }> {
  override state = { isTreeShown: false };
  protected override backend = 'order' as const;
  protected override searchWait = '加载中…';

  list = this.paged<Wanted, StatisticsPage | null>({
    size: 50,
    query: { startDate: today(), endDate: today() },
    load: (query) => this.api.get(this.params.url || 'statistics', query, tokenInQuery),
  });
  private readonly departments = this.loads<TreeNode[]>(() =>
    this.api.get(this.params.deptUrl || 'order_statisticsdept', undefined, tokenInQuery),
  );

  /** The department of the table, and the one that is ticked in the tree: it counts once it is confirmed. */
  private dept?: TreeNode;
  private ticked?: TreeNode;

  private editDate = (end: PeriodEnd) => {
    this.closeTree();
    void this.changeDate(end);
  };

  private openTree = () => {
    this.ticked = this.dept;
    this.setState({ isTreeShown: true });
    if (this.departments.phase !== 'ready') void this.departments.reload();
  };

  private closeTree = () => this.setState({ isTreeShown: false });

  private confirmTree = () => {
    // Without a tick a chosen department is given up.
    if (!this.ticked && !this.dept) return this.tell('请选择部门');
    this.dept = this.ticked;
    this.closeTree();
    void this.list.filter({ deptId: this.dept && String(this.dept.deptId) });
  };

  protected override renderNavBar() {
    const { startDate, endDate } = this.list.query;
    return (
      <NavSearchDateBar
        goback={this.back}
        leftTitle="订单汇总"
        startDate={startDate}
        endDate={endDate}
        changeDate={this.editDate}
        rightTitle={this.dept?.deptName ?? '部门'}
        onRightPress={this.openTree}
      />
    );
  }

  protected override renderFooter() {
    return (
      <Sheet visible={this.state.isTreeShown} onClose={this.closeTree} share={0.6}>
        <SheetHeader
          title="选择部门"
          left={<SheetButton text="取消" onPress={this.closeTree} />}
          right={<SheetButton text="确定" onPress={this.confirmTree} />}
        />
        {this.renderLoadable(this.departments, (departments) => (
          <MutilTreeSelect
            isSingle
            data={departments}
            defaultSelArray={this.dept ? [this.dept] : []}
            onChangeSelect={(selection) => ([this.ticked] = selection.values())}
          />
        ))}
      </Sheet>
    );
  }

  protected override tableLook() {
    const { sum } = this.list.reply ?? {};
    return {
      headerBorderColor: '#CAD6E1',
      headBgColor: '#CDE8EF',
      bgLightColor: '#F8F9FA',
      borderColor: '#CAD6E1',
      fixedData: sum ? [sum] : undefined,
      fixedDataStyle: styles.fixed,
    };
  }
}

const styles = StyleSheet.create({ fixed: { backgroundColor: '#d9d9d9' } });
