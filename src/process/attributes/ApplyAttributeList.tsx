import { listOf } from '@/kit/listOf';
import { getVlaue, type Card } from '@/workflow/parts';
import type { AttributeForm } from './attributes';
import { SearchedList, shortened } from './SearchedList';

const application = '43';
const board = '44';

export class ApplyAttributeList extends SearchedList<AttributeForm> {
  protected override searchFields = ['bill_no', 'wf_apply_user', 'wf_contacts', 'wf_apply_reason'];

  private getDetailInfo({ wfSourceCompany, wfExpressDelivery, wfApplyDetail }: AttributeForm) {
    if (this.params.templateId === board) return `${wfSourceCompany ?? ''} ${wfExpressDelivery ?? ''}`;
    return listOf(wfApplyDetail?.data)
      .map(({ lbProductBase, lbProductType, lbAttributeName }) =>
        [lbProductBase, lbProductType, lbAttributeName].map(getVlaue).join('-'),
      )
      .map((line) => `${line}；`)
      .join('');
  }

  protected override card(form: AttributeForm): Card {
    const { templateId } = this.params;
    const isApplication = templateId === application;
    const name = getVlaue(isApplication ? form.wfApplyUser : form.applyUser);
    return {
      title: templateId === board ? `${name}/ ${getVlaue(form.wfApplyReason)}` : name,
      fields: [
        templateId === board && ['申请部门', getVlaue(form.wfApplyUserDept)],
        ['联系电话', getVlaue(form.wfContacts)],
        isApplication && ['申请事由', shortened(form.wfApplyReason)],
        [isApplication ? '申请事项' : '甲方色板', this.getDetailInfo(form)],
      ],
    };
  }
}
