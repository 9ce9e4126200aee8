import { WorkFlowIndex, type IndexListParams, type StatusEntry } from '@/workflow/parts';
import { ApplyAttributeList } from './ApplyAttributeList';
import { attributes } from './attributes';

export class ApplyAttributeIndex extends WorkFlowIndex {
  protected override process = attributes;

  protected override renderTab(_: StatusEntry, params: IndexListParams) {
    return this.renderPart(ApplyAttributeList, params);
  }
}
