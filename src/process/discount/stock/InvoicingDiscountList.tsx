import {
  ContentIndexList,
  ContentWorkFlowIndex,
  type ExtraInfo,
  type RowCode,
  type WorkflowInstanceRow,
} from '@/workflow/parts';
import { ScrapRow } from './ScrapRow';
import { stockScrap, type StockScrap } from './stockScrap';

export class InviicingDiscountContentIndexList extends ContentIndexList<StockScrap> {
  protected override get operations(): RowCode[] {
    return ['check', ...super.operations];
  }

  protected override toOtherPage(
    route: string,
    row?: WorkflowInstanceRow<StockScrap>,
    extra?: ExtraInfo,
    isAgainUp?: boolean,
  ) {
    const { statusMap } = this.params;
    return super.toOtherPage(route, row, { statusMap, ...extra }, isAgainUp);
  }

  /** Where the list doesn't come, its forms wouldn't either. */
  protected override renderAddButton() {
    return this.list.errorText ? null : super.renderAddButton();
  }

  override renderRow = (row: WorkflowInstanceRow<StockScrap>) => {
    const { form = {} } = row;
    const { statusMap, statusName } = this.params;
    return (
      <ScrapRow
        form={form}
        statusName={statusMap[String(form.status)] || statusName}
        actions={this.getOperateList(row)}
        onPress={() => this.toDetail(row)}
      />
    );
  };
}

export class InvoicingDiscountList extends ContentWorkFlowIndex {
  override title = '折价报废申请';
  protected override process = stockScrap;
  protected override list = InviicingDiscountContentIndexList;
}
