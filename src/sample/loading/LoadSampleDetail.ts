import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import {
  FormItemType,
  ProcessDetailView,
  type FieldValues,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { loading, type LoadSample } from './loading';

export class LoadSampleDetail extends ProcessDetailView<LoadSample> {
  protected override process = loading;

  /** A field without files is left out, any other without a value says so. */
  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    if (!item) return item;
    const { type, title, content } = item;
    if (type === FormItemType.fileList && !listOf(content).length) return undefined;
    return { ...item, title: title || 'unknow', content: isDataValid(content) ? content : '-' };
  }
}
