import { ProcessDetailView, type FieldValues, type WorkflowTemplateField } from '@/workflow/parts';
import { filing, type Filing } from './filing';
import { conditionViews, resultColor, standards } from './results';

export class NonCentralizedDetail extends ProcessDetailView<Filing> {
  protected override readonly process = filing;

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    if (!item) return item;
    const valueColor = standards.includes(field.showColumn) ? resultColor(item.content) : undefined;
    return { ...item, valueColor, renderView: conditionViews[field.showColumn] };
  }
}
