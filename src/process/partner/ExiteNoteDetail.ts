import { listOf } from '@/kit/listOf';
import {
  FormItemType,
  ProcessDetailView,
  WorkflowApprovalForm,
  type FieldValues,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { exitNote, type ExitNote } from './exitNote';

const goodsText = (goods: ExitNote['lbGoodsDetails']) =>
  listOf(goods?.data)
    .filter(({ lbLbGoodsName }) => lbLbGoodsName)
    .map(({ lbLbGoodsName, lbLbGoodsQuality }) => `${lbLbGoodsName} : ${lbLbGoodsQuality ?? ''}`)
    .join('\n');

export class ExiteNoteDetail extends ProcessDetailView<ExitNote> {
  protected override readonly process = exitNote;

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    if (!item || field.showColumn !== 'lbGoodsDetails') return item;
    return { ...item, type: FormItemType.line, content: goodsText(this.detailData.lbGoodsDetails) || '-' };
  }
}

export class ExiteNoteApproval extends WorkflowApprovalForm<ExitNote> {
  protected override process = exitNote;
}
