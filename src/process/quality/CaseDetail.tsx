import type { ReactNode } from 'react';
import { CaseOrders, type AfterSaleOrderLine } from '@/aftersale/parts';
import { listOf } from '@/kit/listOf';
import {
  DetailItemView,
  storedOrder,
  WorkflowDetailView,
  type FieldValues,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import type { Case, CaseOrder, Problem } from './quality';

export const lineOf = ({ orderNo, orderDate, orderAmount, shipDate }: CaseOrder): AfterSaleOrderLine => ({
  orderNum: orderNo,
  order_date: orderDate,
  order_count: orderAmount,
  outstoreDate: shipDate,
});

/** An application about faulty products, with a table of the orders of each problem. */
export abstract class CaseDetail extends WorkflowDetailView<Case> {
  override title = '详情';
  protected override readonly shownKinds: readonly number[] = [0, 3];
  protected override readonly emptyText = '-';

  protected renderOrders(orders: CaseOrder[]): ReactNode {
    return <CaseOrders isClosed lines={orders.map(lineOf)} />;
  }

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    const orders = listOf((values as Problem).lbOrder?.data).map(storedOrder);
    if (!item || field.showColumn !== 'lbOrder' || !orders.length) return item;
    const renderView = () => (
      <>
        <DetailItemView title="订单信息" />
        {this.renderOrders(orders)}
      </>
    );
    return { ...item, renderView };
  }
}
