import {
  getVlaue,
  IndexList,
  NodeLine,
  plainBadgeColors,
  ProcessDetailView,
  RowCard,
  WorkflowApplyForm,
  WorkflowApprovalForm,
  WorkFlowIndex,
  type Choice,
  type WorkflowInstanceRow,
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
  override renderRow = (row: WorkflowInstanceRow) => {
    const { form = {} } = row;
    return (
      <RowCard
        status={{ text: form.stateName, colors: plainBadgeColors(form.status) }}
        title={getVlaue(form.applyUser as Choice | string)}
        fields={[
          ['编号', form.billNo],
          ['申请部门', form.applyDept],
          ['申请时间', form.createTime],
        ]}
        onPress={() => this.toDetail(row)}
      >
        <NodeLine node={row.currentNode} />
        {this.renderOperateView(row)}
      </RowCard>
    );
  };
}

export class TaxBusiness extends WorkFlowIndex {
  protected override process = tax;

  protected override renderTab = this.tabsOf(TaxList);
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
