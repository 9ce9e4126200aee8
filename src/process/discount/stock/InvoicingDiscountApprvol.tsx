import type { WorkflowTemplateField } from '@/workflow/parts';
import { askDictionary } from '../../transfer/askDictionary';
import { ScrapApproval } from '../ScrapApproval';
import { asksLikeForm } from './dictionary';
import { ScrapProductTable } from './ScrapProductTable';
import { stockScrap, type StockScrap } from './stockScrap';

export class InvoicingDiscountApprvol extends ScrapApproval<StockScrap> {
  protected override process = stockScrap;

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    return askDictionary(this.templateId, field, { instanceId: this.apply_id, form: this.rowData.form });
  }

  protected override buildObj(field: WorkflowTemplateField, inListBox = false) {
    return asksLikeForm(super.buildObj(field, inListBox), this.getFieldHttpParams(field));
  }

  /** Most applications go on to the first of the next steps. */
  protected override getRowDataState(source: object, fields?: WorkflowTemplateField[]) {
    this.next_check = this.nextNodes[0];
    return super.getRowDataState(source, fields);
  }

  private toHorpageViewDetail = () => {
    const { status, id } = this.rowData.form ?? {};
    this.push('InvoicingHorScreenViewPro', { status, apply_id: this.apply_id || id });
  };

  protected override renderGoods({ applyDetail }: StockScrap) {
    return <ScrapProductTable {...applyDetail} toHorpageViewDetail={this.toHorpageViewDetail} />;
  }
}
