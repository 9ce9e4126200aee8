import type { Uploadable } from '@/base/tools/uploads';
import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import type { ProjectMenuParams } from '../../kit/menu';
import { storePicture } from '../../kit/storePicture';
import { ApprovalSteps } from './ApprovalSteps';
import {
  byWeChat,
  emptyItem,
  forSomebodyElse,
  stepsFor,
  type ApprovalStep,
  type Approver,
  type ClaimItem,
  type ReimbursementDefaults,
} from './claim';

interface Claim {
  apply_info: ClaimItem[];
  /** By the ids of their steps. */
  approvers: Record<string, Approver>;
}

const missing = '请录入完整信息';
const price = { kind: 'number', decimals: 2, maxLength: 10, hint: '请输入数字', missing } as const;
const choice = { kind: 'choice', label: 'name', keeps: 'name', missing } as const;

/** Claims what somebody spent for a project. */
export class Reimbursement extends RowFormScreen<ProjectMenuParams> {
  override title = '费用明细';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  protected override entry = this.loads<ReimbursementDefaults | null>(
    () => this.api.get('fetchDefaultInfo', undefined, { path: { appver: 'v1' } }),
    { isEmpty: () => false },
  );

  private store = (picture: Uploadable) => storePicture(this.endpoints?.uploadUrl, picture, '图片上传失败!');

  private readonly pictures = {
    kind: 'files' as const,
    max: 9,
    store: this.store,
    picker: { pickOption: { enableBase64: true }, showTxt: '上传图片(9张以内)' },
  };

  protected override form = this.rowForm<Claim>({ apply_info: [emptyItem], approvers: {} }, () => [
    {
      kind: 'lines',
      title: '费用明细',
      field: 'apply_info',
      line: emptyItem,
      add: '增加报销明细',
      heading: (number) => `费用明细(${number})`,
      rows: (item) => this.itemRows(item),
    },
    {
      kind: 'own',
      missing: this.steps.some((step) => !this.approverOf(step)) && '请选择审批人',
      render: () => (
        <ApprovalSteps steps={this.steps} approverOf={this.approverOf} onChoose={this.chooseApprover} />
      ),
    },
  ]);

  private itemRows({ apply_main_body, receiptMethod }: ClaimItem): Row<ClaimItem>[] {
    const options = this.entry.data ?? {};
    const isForOther = apply_main_body === forSomebodyElse;
    return [
      {
        kind: 'text',
        title: '费用报销人',
        field: 'principal',
        missing,
        hint: '费用实际产生人姓名或工号',
      },
      {
        ...choice,
        title: '报销主体',
        field: 'apply_main_body',
        options: options.apply_main_body,
        follows: (body: string) =>
          body === forSomebodyElse ? {} : { actual_apply_person: undefined, body_position: undefined },
      },
      {
        kind: 'text',
        title: '实际报销人',
        field: 'actual_apply_person',
        shown: isForOther,
        hint: '请输入实际报销人姓名',
        missing: '请填写实际报销人姓名',
      },
      {
        ...choice,
        title: '实际报销人职务',
        field: 'body_position',
        shown: isForOther,
        options: options.body_position,
        missing: '请选择实际报销人职务',
      },
      { ...choice, title: '一级部门', field: 'firstDept', options: options.firstDept },
      { ...price, title: '报销金额(元)', field: 'amount' },
      { ...price, title: '有票金额', field: 'have_ticket_amount' },
      { ...price, title: '无票金额', field: 'not_ticket_amount' },
      { ...choice, title: '费用类别', field: 'costType', options: options.cost_type },
      { ...choice, title: '收款方式', field: 'receiptMethod', options: options.receipt_method },
      {
        kind: 'text',
        title: '收款账号',
        field: 'receiptAccount',
        keyboard: 'numeric',
        missing,
        hint: '请输入支付宝，微信或银行卡号',
      },
      {
        kind: 'text',
        title: '费用明细',
        field: 'chargeDetails',
        multiline: true,
        missing,
        hint: '请输入费用明细描述',
      },
      {
        ...this.pictures,
        title: '微信收款二维码',
        field: 'wxpicVouchers',
        shown: receiptMethod === byWeChat,
        missing: '请上传微信收款二维码',
      },
      { ...this.pictures, title: '图片', field: 'picVouchers', required: false },
    ];
  }

  private get steps(): ApprovalStep[] {
    return stepsFor(this.form.values.apply_info, listOf(this.entry.data?.process));
  }

  private approverOf = ({ process_id }: ApprovalStep): Approver | undefined =>
    this.form.values.approvers[process_id];

  private chooseApprover = ({ process_id, approvers }: ApprovalStep) =>
    this.visit('selApprover', {
      approvers: listOf(approvers).map((approver) => ({ ...approver })),
      reBack: (approver: Approver) =>
        this.form.set({
          approvers: { ...this.form.values.approvers, [process_id]: { ...approver, process_id } },
        }),
    });

  private submit = this.sends(this.form, {
    wait: '上传中',
    send: ({ apply_info }) => {
      this.busy.show('提交中');
      const data = { apply_info, process: this.steps.map(this.approverOf) };
      return this.api.post('submitApply', { data }, { path: { projectid: this.params.pjId } });
    },
    done: '提交成功',
    then: () => {
      this.form.reset({ approvers: this.form.values.approvers });
      this.scrollToTop();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
