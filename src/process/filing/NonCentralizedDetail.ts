import { ProcessDetailView, type FieldValues, type WorkflowTemplateField } from '@/workflow/parts';
import { filing, type Filing } from './filing';
import { resultViews } from './results';

export class NonCentralizedDetail extends ProcessDetailView<Filing> {
  protected override readonly process = filing;

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    return item && { ...item, renderView: resultViews[field.showColumn] };
  }
}
