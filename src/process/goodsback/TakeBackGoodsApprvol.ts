import { WorkflowApprovalForm, type FormItem } from '@/workflow/parts';
import { goodsReturn, type GoodsReturn } from './goodsReturn';

export class TakeBackGoodsApprvol extends WorkflowApprovalForm<GoodsReturn> {
  protected override process = goodsReturn;
  protected override blockStyle = { marginHorizontal: 0, borderRadius: 0 };
  /** Only the applicant need not say anything. */
  private readonly remarkMustRequired = Number(this.rowData.currentNode?.nodeId) % 100 > 1;

  protected override buildEvent(item: FormItem<GoodsReturn>) {
    if (item.title === '会签意见') item.notRequired = !this.remarkMustRequired;
  }

  protected override navBar() {
    const bar = super.navBar();
    // Nobody has to look up what he has just filled in.
    return this.params.listPageKey ? { title: bar.title } : bar;
  }
}
