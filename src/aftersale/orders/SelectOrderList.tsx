import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { Choice } from '@/kit/Choice';
import { listOf } from '@/kit/listOf';
import type { Period } from '@/kit/period';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FilterRow } from '@/ui/FilterRow';
import { PeriodBar } from '@/ui/PeriodBar';
import { FootButton } from '@/ui/press/FootButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { doors, type DoorUrls } from '../service';
import { OrderCard } from './OrderCard';
import { getOrderNumTotal, withShippingDate, type AfterSaleOrderLine } from './orderLine';
import { WorkOrderDetailView } from './WorkOrderDetailView';
import type { WorkOrderColumn } from './workOrderColumns';

export interface SelectOrderParams {
  urls: DoorUrls;
  /** Whose orders it begins with. */
  customer?: string;
  /** What was chosen before. */
  selectOrderList?: AfterSaleOrderLine[];
  callback(lines: AfterSaleOrderLine[], total: number): void;
}

interface OrderPage {
  list?: AfterSaleOrderLine[] | null;
  header_oeb?: WorkOrderColumn[];
}

const hints = { startDate: '起始日期', endDate: '结束日期' };

/** Chooses the orders that a case is about. The choice outlives every search. */
export class SelectOrderList extends ListScreen<AfterSaleOrderLine, SelectOrderParams> {
  override title = '选择订单';
  protected override backend = doors;
  protected override hasFreePeriod = true;
  protected override searchWait = '';
  private readonly orderinfoModal = createRef<WorkOrderDetailView>();

  list = this.paged<Period & { searchKey: string }, OrderPage | null>({
    size: 20,
    query: { searchKey: this.params.customer ?? '' },
    load: ({ startDate, endDate, searchKey, ...page }) =>
      this.api.get('getOrder', { ...page, sdate: startDate, edate: endDate, customer: searchKey }),
    rows: (reply) => listOf(reply?.list).map(withShippingDate),
  });

  private readonly choice = this.uses(new Choice<AfterSaleOrderLine>(({ orderNum }) => orderNum));

  protected override opened() {
    for (const line of this.params.selectOrderList ?? []) this.choice.set(line, true);
  }

  private submit = () => {
    const { rows } = this.choice;
    this.params.callback(rows, getOrderNumTotal(rows));
    this.back();
  };

  protected override renderHeader() {
    return (
      <>
        <PeriodBar period={this.list.query} onPress={this.changeDate} hints={hints} style={styles.dates} />
        <FilterRow list={this.list} placeholder="搜索客户姓名" />
      </>
    );
  }

  override renderRow = (line: AfterSaleOrderLine) => (
    <OrderCard
      line={line}
      isChosen={this.choice.has(line)}
      onChoose={() => this.choice.toggle(line)}
      showDetail={(workOrder) => this.orderinfoModal.current?.show(this.list.reply?.header_oeb, workOrder)}
    />
  );

  protected override renderFooter() {
    if (this.list.phase === 'failed') return null;
    return (
      <>
        <ChoiceBar
          choice={this.choice}
          rows={this.list.rows}
          note={`已选订单总数 ${getOrderNumTotal(this.choice.rows)}`}
        >
          <FootButton text="重置" onPress={() => this.choice.clear()} />
          <FootButton filled text="保存" onPress={this.submit} />
        </ChoiceBar>
        <WorkOrderDetailView ref={this.orderinfoModal} />
      </>
    );
  }
}

const styles = StyleSheet.create({ dates: { marginBottom: 0 } });
