import { listOf } from '@/kit/listOf';
import { WorkflowApplyForm } from '../form/WorkflowApplyForm';
import { WorkflowApprovalForm } from '../form/WorkflowApprovalForm';
import { getVlaue } from '../list/getVlaue';
import { IndexList } from '../list/IndexList';
import type { Card } from '../list/RowCard';
import { WorkFlowIndex } from '../list/WorkFlowIndex';
import type { WorkflowProcess } from '../process';
import type { Choice, InstanceForm, ListBoxValue, WorkflowInstanceRow } from '../records';
import { GoodsStrip, type Goods } from './GoodsStrip';

/** A customs declaration. */
const declare: WorkflowProcess = {
  templateId: '33',
  title: '报关申请',
  list: 'customhouseList',
  form: 'DeclareAdd',
  approval: 'DeclareApproval',
  detail: 'DeclareDetail',
};

interface DeclareForm extends InstanceForm {
  wfPlaceOfShipment?: Choice;
  lbGoodsList?: ListBoxValue<Goods>;
  /** The shipping companies of all goods. */
  extraLbInternalShippingCompany?: string;
}

class DeclareList extends IndexList<DeclareForm> {
  protected override card({ applyDept, wfPlaceOfShipment, lbGoodsList }: DeclareForm): Card {
    return {
      fields: [
        ['申请部门', applyDept],
        ['发货地', getVlaue(wfPlaceOfShipment)],
        ['货物', `${listOf(lbGoodsList?.data).length || '-'}项`],
      ],
    };
  }

  protected override below({ form }: WorkflowInstanceRow<DeclareForm>) {
    return <GoodsStrip goods={listOf(form?.lbGoodsList?.data)} />;
  }
}

export class DeclareIndex extends WorkFlowIndex {
  protected override process = declare;
  protected override list = DeclareList;
}

export class DeclareAdd extends WorkflowApplyForm<DeclareForm> {
  protected override process = declare;

  protected override getPostFormData() {
    const posted = super.getPostFormData();
    const companies = (this.listBoxInfo.lbGoodsList ?? []).map(
      ({ lbInternalShippingCompany: company }) => company?.text ?? '',
    );
    posted.formData.extraLbInternalShippingCompany = companies.join(',');
    return posted;
  }
}

export class DeclareApproval extends WorkflowApprovalForm<DeclareForm> {
  protected override process = declare;
}
