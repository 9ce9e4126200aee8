import { ContentWorkFlowIndex } from '@/workflow/parts';
import { shippingScrap } from './shippingScrap';

export class FahuoDiscountedScrap extends ContentWorkFlowIndex {
  protected override process = shippingScrap;
}
