import {
  IndexList,
  ProcessDetailView,
  WorkflowApplyForm,
  WorkflowApprovalForm,
  WorkFlowIndex,
  type Card,
  type InstanceForm,
  type WorkflowProcess,
} from '@/workflow/parts';

/** Sales with an invoice. */
const tax: WorkflowProcess = {
  templateId: '6',
  title: '含税业务',
  list: 'taxList',
  form: 'taxBusinessAdd',
  approval: 'taxBusinessApproval',
  detail: 'taxBusinessDetail',
};

class TaxList extends IndexList {
  protected override card({ applyDept, createTime }: InstanceForm): Card {
    return {
      fields: [
        ['申请部门', applyDept],
        ['申请时间', createTime],
      ],
    };
  }
}

export class TaxBusiness extends WorkFlowIndex {
  protected override process = tax;
  protected override list = TaxList;
}

export class TaxBusinessAdd extends WorkflowApplyForm {
  protected override process = tax;
}

export class TaxBusinessApproval extends WorkflowApprovalForm {
  protected override process = tax;
}

export class TaxBusinessDetail extends ProcessDetailView {
  protected override process = tax;
}
