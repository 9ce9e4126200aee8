import { Text } from 'react-native';
import { text } from '@/ui/text';
import { WorkflowApplyForm } from '../form/WorkflowApplyForm';
import { WorkflowApprovalForm } from '../form/WorkflowApprovalForm';
import { getVlaue } from '../list/getVlaue';
import { IndexList } from '../list/IndexList';
import { RowCard } from '../list/RowCard';
import { plainBadgeColors } from '../list/StatusBadge';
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
  override renderRow = (row: WorkflowInstanceRow<DeclareForm>) => {
    const { form = {} } = row;
    const goods = form.lbGoodsList?.data ?? [];
    const open = () => this.toDetail(row);
    return (
      <RowCard
        status={{ text: form.stateName || '未知状态', colors: plainBadgeColors(form.status) }}
        title={getVlaue(form.applyUser)}
        aside={<Text style={text.note}>{form.billNo || '-'}</Text>}
        fields={[
          ['申请部门', form.applyDept],
          ['发货地', getVlaue(form.wfPlaceOfShipment)],
          ['货物', `${goods.length || '-'}项`],
        ]}
        onPress={open}
      >
        <GoodsStrip goods={goods} onPress={open} />
        {this.renderOperateView(row)}
      </RowCard>
    );
  };
}

export class DeclareIndex extends WorkFlowIndex {
  protected override process = declare;

  protected override renderTab = this.tabsOf(DeclareList);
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
