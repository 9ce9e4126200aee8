import { AfterSaleNewApproval } from '../quality/AfterSaleNewApproval';
import { subsidyProcess } from './subsidy';

/** What somebody decides on a subsidy. */
export class SalesSubsidiesApproval extends AfterSaleNewApproval {
  protected override process = subsidyProcess;
  protected override readonly postsForm = false;
  protected override readonly checksOptionalRows = false;
  protected override readonly longestText = 8000;
  protected override readonly optionRequests = {
    lb_product_category: 'category',
    nf_receive_base2203: 'category',
    wf_after_sales_dept: 'alone',
    nf_problem_level2203: 'later',
    nf_responsibility_detail: 'later',
  } as const;
  protected override readonly periods = [
    { start: 'nfProcessingStartDate', end: 'nfProcessingEndDate', cycle: 'nfProcessingCycle' },
  ];
  protected override readonly countsFirstDay = false;
  protected override readonly endsByToday = false;

  /** Everybody on offer gets a copy, unless the user thinks otherwise. */
  protected override async getData() {
    const loaded = await super.getData();
    const { ccUserList } = this.currentNode;
    if (loaded.ok && this.templateId === this.process.templateId) this.cc_user ??= ccUserList ?? [];
    return loaded;
  }
}
