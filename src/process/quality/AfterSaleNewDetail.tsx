import { CaseOrders, type WorkOrderColumn, type WorkOrderEntry } from '@/aftersale/parts';
import { listOf } from '@/kit/listOf';
import { CaseDetail, lineOf } from './CaseDetail';
import { qualityProcess, type CaseOrder } from './quality';

interface WorkOrderReply {
  header?: WorkOrderColumn[];
  list?: (WorkOrderEntry & { workOrderNo?: string; quantity?: number })[];
}

/** A quality case with the work orders of its orders. */
export class AfterSaleNewDetail extends CaseDetail {
  protected override readonly process = qualityProcess(this.params.templateId);
  private columns?: WorkOrderColumn[];
  /** By the number of their order. */
  private readonly workOrders: Record<string, WorkOrderEntry[] | undefined> = {};

  private loadWorkOrders = (orderNo: string) =>
    this.run({
      reads: true,
      wait: '',
      send: () =>
        this.api.get<WorkOrderReply | null>(this.urls.workflow?.afterSaleNewQueryOrderItems ?? '', {
          orderNo,
        }),
      failed: (text) => `获取订单详情失败：${text}`,
      then: (reply) => {
        this.columns = reply?.header;
        this.workOrders[orderNo] = listOf(reply?.list).map((one) => ({
          ...one,
          number: one.workOrderNo,
          amount: one.quantity,
        }));
        this.redraw();
      },
    });

  protected override renderOrders(orders: CaseOrder[]) {
    return (
      <CaseOrders
        lines={orders.map((order) => ({ ...lineOf(order), gdh_detail: this.workOrders[order.orderNo] }))}
        load={({ orderNum }) => void this.loadWorkOrders(orderNum)}
        columns={this.columns}
      />
    );
  }
}
