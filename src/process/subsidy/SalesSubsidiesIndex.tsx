import { Text } from 'react-native';
import { text } from '@/ui/text';
import {
  ArrowLine,
  getVlaue,
  plainBadgeColors,
  RowCard,
  WorkFlowIndex,
  type WorkflowInstanceRow,
} from '@/workflow/parts';
import { CaseList } from '../quality/CaseList';
import { subsidyProcess, type Subsidy } from './subsidy';

const isUnderWay = ({ status }: Subsidy) => ![3, 4].includes(Number(status));

class SubsidyList extends CaseList<Subsidy> {
  private toInnerAdd(row: WorkflowInstanceRow<Subsidy>) {
    const url = this.params.urls.workflow.salesSubsidiesUpdateInnerInfo;
    void this.toOtherPage('SalesSubsidiesAddInnerInfo', row, { title: '内部信息填写', url });
  }

  override renderRow = (row: WorkflowInstanceRow<Subsidy>) => {
    const { form = {} } = row;
    return (
      <RowCard
        status={{ text: form.stateName || '未知状态', colors: plainBadgeColors(form.status) }}
        title={getVlaue(form.applyUser)}
        aside={<Text style={text.note}>{form.billNo || '-'}</Text>}
        fields={[
          ['申请部门', form.applyUserDept],
          ['申请日期', form.applyDate],
          ['产品类别', getVlaue(form.productType)],
          ['下单基地', getVlaue(form.orderBase)],
          ['补贴方式', getVlaue(form.subsidyMethods)],
        ]}
        onPress={() => this.toDetail(row)}
      >
        {this.renderStep(row)}
        {isUnderWay(form) && <ArrowLine words="【内部信息填写】" onPress={() => this.toInnerAdd(row)} />}
        {this.renderOperateView(row)}
      </RowCard>
    );
  };
}

export class SalesSubsidiesIndex extends WorkFlowIndex {
  protected override process = subsidyProcess;

  protected override renderTab = this.tabsOf(SubsidyList);
}
