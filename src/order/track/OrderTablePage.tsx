import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { Format } from '@/base/constStr';
import { PagedList } from '@/kit/PagedList';
import { NavSearchDateBar } from '@/ui/NavSearchDateBar';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { MutilTreeSelect, type TreeNode } from '@/ui/pickers/MutilTreeSelect';
import { Sheet, SheetButton, SheetHeader } from '@/ui/pickers/Sheet';
import { Screen } from '@/ui/screen/Screen';
import type { TableRow } from '@/ui/table/columns';
import { PagedTable, type TablePage } from '@/ui/table/PagedTable';
import { tokenInQuery } from '../OrderApi';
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

const today = () => Format(new Date(), 'yyyy-MM-dd');

/** How many doors were ordered in a period, by department. */
export class OrderTablePage extends Screen<OrderTableParams, { isTreeShown: boolean }> {
  override state = { isTreeShown: false };
  protected override backend = 'order' as const;
  private readonly datePicker = createRef<DatePickerModal>();

  private readonly list = this.uses(
    new PagedList<TableRow, Wanted, StatisticsPage | null>({
      size: 50,
      query: { startDate: today(), endDate: today() },
      load: (query) => this.api.get(this.params.url || 'statistics', undefined, { ...tokenInQuery, query }),
      onFailure: this.tell,
    }),
  );
  private readonly departments = this.loads<TreeNode[]>(() =>
    this.api.get(this.params.deptUrl || 'order_statisticsdept', undefined, tokenInQuery),
  );

  /** What is ticked in the tree; it counts once it is confirmed. */
  private chosenDept?: string;

  protected override opened() {
    void this.list.reload();
  }

  private show(query: Partial<Wanted>) {
    void this.busy.during(this.list.search(query), '加载中…');
  }

  private changeDate = (end: 'startDate' | 'endDate') => {
    const current = this.list.query[end];
    this.setState({ isTreeShown: false });
    this.datePicker.current?.show(current, (date) => date !== current && this.show({ [end]: date }));
  };

  private openTree = () => {
    this.setState({ isTreeShown: true });
    if (this.departments.phase !== 'ready') void this.departments.reload();
  };

  private closeTree = () => this.setState({ isTreeShown: false });

  private confirmTree = () => {
    this.closeTree();
    const { chosenDept: deptId } = this;
    if (deptId !== this.list.query.deptId) this.show({ deptId });
  };

  protected override renderNavBar() {
    const { startDate, endDate } = this.list.query;
    return (
      <NavSearchDateBar
        goback={this.back}
        leftTitle="订单汇总"
        startDate={startDate}
        endDate={endDate}
        changeDate={this.changeDate}
        rightTitle="部门"
        onRightPress={this.openTree}
      />
    );
  }

  private renderTree() {
    const { deptId } = this.list.query;
    return (
      <Sheet visible={this.state.isTreeShown} onClose={this.closeTree} share={0.6}>
        <SheetHeader
          title="选择部门"
          left={<SheetButton text="取消" onPress={this.closeTree} />}
          right={<SheetButton text="确定" onPress={this.confirmTree} />}
        />
        {this.renderLoadable(this.departments, () => (
          <MutilTreeSelect
            isSingle
            data={this.departments.data!}
            defaultSelArray={deptId ? [deptId] : []}
            onChangeSelect={(selection) => ([this.chosenDept] = selection.keys())}
          />
        ))}
      </Sheet>
    );
  }

  protected override renderContent() {
    const { sum } = this.list.reply ?? {};
    return (
      <>
        <PagedTable
          list={this.list}
          headerBorderColor="#CAD6E1"
          headBgColor="#CDE8EF"
          bgLightColor="#F8F9FA"
          borderColor="#CAD6E1"
          fixedData={sum ? [sum] : undefined}
          fixedDataStyle={styles.fixed}
        />
        {this.renderTree()}
        <DatePickerModal ref={this.datePicker} />
      </>
    );
  }
}

const styles = StyleSheet.create({ fixed: { backgroundColor: '#d9d9d9' } });
