import type { Field } from '@/ui/Fields';
import {
  getVlaue,
  ProcessDetailView,
  WorkflowApplyForm,
  WorkflowApprovalForm,
  WorkFlowIndex,
  type Card,
  type Choice,
  type InstanceForm,
  type WorkflowProcess,
} from '@/workflow/parts';
import { SearchedList, shortened } from '../attributes/SearchedList';

/** Bids and contracts with a partner who is not what he should be. */
const authorisation: WorkflowProcess = {
  templateId: '-1',
  title: '工作流申请',
  list: 'queryPageListApp',
  form: 'AuthorisationAdd',
  approval: 'AuthorisationApproval',
  detail: 'AuthorisationDetail',
};

interface Authorisation extends InstanceForm {
  wfApplyUser?: Choice;
  wfApplyUserPhone?: string;
  wfApplyDept?: string;
  wfBusinessType?: Choice;
  wfProductType?: Choice;
  wfBusinessDevelopment?: string;
  wfApplyReason?: string;
  wfReason?: string;
}

class AuthorisationList extends SearchedList<Authorisation> {
  protected override searchFields = [
    'bill_no',
    'wf_apply_user',
    'wf_apply_user_phone',
    'wf_apply_dept',
    'wf_reason',
    'wf_area',
    'wf_company_a',
    'wf_project_name',
  ];

  protected override card(form: Authorisation): Card {
    const title = getVlaue(form.wfApplyUser);
    const department: Field = ['申请部门', getVlaue(form.wfApplyDept)];
    if (this.params.templateId !== '47') {
      const phone: Field = ['申请人电话', getVlaue(form.wfApplyUserPhone)];
      return { title, fields: [department, phone, ['申请原因', shortened(form.wfReason)]] };
    }
    return {
      title,
      fields: [
        department,
        ['业务类型', getVlaue(form.wfBusinessType)],
        ['产品类型', getVlaue(form.wfProductType)],
        ['业务开发需求', getVlaue(form.wfBusinessDevelopment)],
        ['申请原因', shortened(form.wfApplyReason)],
      ],
    };
  }
}

export class AuthorisationIndex extends WorkFlowIndex {
  protected override process = authorisation;
  protected override list = AuthorisationList;
}

export class AuthorisationAdd extends WorkflowApplyForm<Authorisation> {
  protected override process = authorisation;
}

export class AuthorisationDetail extends ProcessDetailView<Authorisation> {
  protected override readonly process = authorisation;
}

export class AuthorisationApproval extends WorkflowApprovalForm<Authorisation> {
  protected override process = authorisation;
}
