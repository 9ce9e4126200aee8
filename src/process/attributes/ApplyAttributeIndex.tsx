import { WorkFlowIndex } from '@/workflow/parts';
import { ApplyAttributeList } from './ApplyAttributeList';
import { attributes } from './attributes';

export class ApplyAttributeIndex extends WorkFlowIndex {
  protected override process = attributes;
  protected override list = ApplyAttributeList;
}
