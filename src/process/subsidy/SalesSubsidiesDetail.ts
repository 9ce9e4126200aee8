import { WorkflowDetailView } from '@/workflow/parts';
import { CaseDetail } from '../quality/CaseDetail';
import { subsidyProcess } from './subsidy';

export class SalesSubsidiesDetail extends CaseDetail {
  protected override readonly process = subsidyProcess;
}

/** The same for those who fill in the internal information. It names orders by their numbers. */
export class SalesSubsidiesInnerInfoDetail extends WorkflowDetailView {
  protected override readonly process = subsidyProcess;
  protected override readonly shownKinds = [0, 3];
  protected override readonly emptyText = '-';
}
