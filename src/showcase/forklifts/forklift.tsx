import {
  ArrowLine,
  getVlaue,
  IndexList,
  ProcessDetailView,
  TemplateFieldsForm,
  WorkflowApplyForm,
  WorkflowApprovalForm,
  WorkFlowIndex,
  type Card,
  type Choice,
  type InstanceForm,
  type RowCode,
  type WorkflowInstanceRow,
  type WorkflowProcess,
} from '@/workflow/parts';

/** The repair of a forklift. */
const repair: WorkflowProcess = {
  templateId: '90',
  title: '叉车维修',
  list: 'forkliftRepairList',
  form: 'forkliftForm',
  approval: 'forkliftApproval',
  detail: 'forkliftDetail',
  transfer: 'step',
  folder: '叉车维修',
};

interface Repair extends InstanceForm {
  wfForklift?: Choice;
  wfFault?: string;
}

class RepairList extends IndexList<Repair> {
  protected override get operations(): RowCode[] {
    return [...super.operations, 'again'];
  }

  private toCost(row: WorkflowInstanceRow<Repair>) {
    const url = this.params.urls.workflow.salesSubsidiesUpdateInnerInfo;
    void this.toOtherPage('forkliftCost', row, { title: '维修费用', url });
  }

  protected override card({ wfForklift, wfFault }: Repair): Card {
    return { title: getVlaue(wfForklift), fields: [['故障', wfFault]] };
  }

  protected override below(row: WorkflowInstanceRow<Repair>) {
    return (
      <>
        {super.below(row)}
        <ArrowLine words="【费用填写】" onPress={() => this.toCost(row)} />
      </>
    );
  }
}

export class ForkliftIndex extends WorkFlowIndex {
  protected override process = repair;
  protected override list = RepairList;
}

export class ForkliftForm extends WorkflowApplyForm<Repair> {
  protected override process = repair;
}

/** The same, but its applications are on their way as soon as they are sent. */
export class UrgentForkliftIndex extends ForkliftIndex {
  protected override process = { ...repair, title: '叉车抢修', form: 'urgentForkliftForm' };
}

export class UrgentForkliftForm extends ForkliftForm {
  protected override sendsAtOnce = true;
}

export class ForkliftApproval extends WorkflowApprovalForm<Repair> {
  protected override process = repair;
  protected override postsForm = true;
}

export class ForkliftDetail extends ProcessDetailView<Repair> {
  protected override process = repair;
}

export class ForkliftCost extends TemplateFieldsForm<Repair> {
  protected override process = repair;
  protected override edited = { nfCost: { mustHaveValue: 1 }, nfCostFiles: {} };
}
