import {
  getVlaue,
  IndexList,
  NodeLine,
  plainBadgeColors,
  RowCard,
  WorkFlowIndex,
  type WorkflowInstanceRow,
} from '@/workflow/parts';
import { filing, type Filing } from './filing';

class FilingList extends IndexList<Filing> {
  override renderRow = (row: WorkflowInstanceRow<Filing>) => {
    const { form = {} } = row;
    return (
      <RowCard
        status={{ text: form.stateName, colors: plainBadgeColors(form.status) }}
        title={getVlaue(form.applyUser)}
        fields={[
          ['业务区域', getVlaue(form.wfBusinessArea)],
          ['业务合同金额', form.wfContractAmount],
          ['居间费', form.wfIntermediaryFee],
          ['备案状态', form.wfFilingStatus],
        ]}
        onPress={() => this.toDetail(row)}
      >
        <NodeLine node={row.currentNode} />
        {this.renderOperateView(row)}
      </RowCard>
    );
  };
}

export class NonCentralizedIndex extends WorkFlowIndex {
  protected override process = filing;

  protected override renderTab = this.tabsOf(FilingList);
}
