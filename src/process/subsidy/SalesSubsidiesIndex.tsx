import { ArrowLine, getVlaue, WorkFlowIndex, type Card, type WorkflowInstanceRow } from '@/workflow/parts';
import { CaseList } from '../quality/CaseList';
import { subsidyProcess, type Subsidy } from './subsidy';

const isUnderWay = ({ status }: Subsidy) => ![3, 4].includes(Number(status));

class SubsidyList extends CaseList<Subsidy> {
  private toInnerAdd(row: WorkflowInstanceRow<Subsidy>) {
    const url = this.params.urls.workflow.salesSubsidiesUpdateInnerInfo;
    void this.toOtherPage('SalesSubsidiesAddInnerInfo', row, { title: '内部信息填写', url });
  }

  protected override card(form: Subsidy): Card {
    return {
      fields: [
        ['申请部门', form.applyUserDept],
        ['申请日期', form.applyDate],
        ['产品类别', getVlaue(form.productType)],
        ['下单基地', getVlaue(form.orderBase)],
        ['补贴方式', getVlaue(form.subsidyMethods)],
      ],
    };
  }

  protected override below(row: WorkflowInstanceRow<Subsidy>) {
    return (
      <>
        {super.below(row)}
        {isUnderWay(row.form ?? {}) && (
          <ArrowLine words="【内部信息填写】" onPress={() => this.toInnerAdd(row)} />
        )}
      </>
    );
  }
}

export class SalesSubsidiesIndex extends WorkFlowIndex {
  protected override process = subsidyProcess;
  protected override list = SubsidyList;
}
