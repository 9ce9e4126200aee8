import { ContentWorkFlowIndex } from '../list/ContentWorkFlowIndex';
import type { WorkflowProcess } from '../process';

/** Goods that were damaged while they were shipped. Its forms are not built yet. */
const discountScrap: WorkflowProcess = {
  templateId: '34',
  title: '折价报废申请',
  list: 'discountedList',
  form: 'FahuoDiscountedScrapAdd',
  approval: 'FahuoDiscountedScrapApprvol',
  detail: 'FahuoDiscountedScrapDetail',
};

export class FahuoDiscountedScrap extends ContentWorkFlowIndex {
  protected override process = discountScrap;
}
