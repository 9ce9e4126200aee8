import type { Outcome } from '@/base/outcome';
import { getOwn, setOwn } from '@/base/storage/store';
import { today } from '@/base/tools/days';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import {
  WorkflowApplyForm,
  type Ending,
  type FieldKey,
  type FieldValues,
  type FormItem,
  type StatusEntry,
  type WorkflowNode,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { isCompanyAccount } from './companyAccount';
import { PayerField } from './PayerField';
import { projectChoice, withNoProject } from './projects';
import { rememberedPayers } from './remembered';
import { kinds, transfer, type Handover, type Payment, type Project, type Transfer } from './transfer';

const { white, orange, red } = colours;

const buttons = {
  end: { style: { color: orange }, bgstyle: { borderWidth: 1, borderColor: orange, backgroundColor: white } },
  goOn: { style: { color: white }, bgstyle: { backgroundColor: red } },
};

/** What the forms of all records have in common: who paid, whose turn it is next, and that they go out at once. */
export abstract class TransferForm<Form extends Handover> extends WorkflowApplyForm<Form> {
  protected override readonly sendsAtOnce = true;
  protected override readonly longestText = 128;
  protected abstract readonly kinds: StatusEntry[];
  protected readonly payers = this.uses(rememberedPayers());
  /** Why nothing was saved. */
  private refusal = '';
  /** What was changed is saved, whatever becomes of the next step. */
  private isSaved = false;

  /** The payers that are filled in. */
  protected abstract get filledPayers(): unknown[];

  protected override isFirstNode(node?: WorkflowNode | null) {
    return Number(node?.nodeId) % 10 === 1;
  }

  protected override initStateData() {
    const kind = this.kinds.find(({ dictValue }) => String(dictValue) === this.templateId);
    const transType = { id: this.templateId, text: kind?.dictName ?? this.params.title };
    return { form: { transType } as Form };
  }

  protected override async getRowDataState() {
    await super.getRowDataState();
    const last = await getOwn('transFileNext');
    // With the people that it has by now.
    const node = listOf(this.preCheckData?.nextNodeList).find(({ nodeId }) => nodeId === last?.nodeId);
    if (node) this.selectSingle(node, 'next_check_next' as FieldKey<Form>);
  }

  /** The options of a project as the form offers them. */
  protected override async getOptionsFormExternalUrl(field: WorkflowTemplateField, saved: FieldValues) {
    const options = listOf(field.fieldOptionalValue);
    if (options.length && /^(lb|wf)ProjectNo$/.test(field.showColumn)) return withNoProject(options);
    return super.getOptionsFormExternalUrl(field, saved);
  }

  protected override selectSingle(value: unknown, key: FieldKey<Form>, item?: FormItem): void {
    const isOther = (value as { id?: unknown } | undefined)?.id !== this.form.transType?.id;
    if (key === 'transType' && this.changesSaved && isOther) return this.tell('类型不能修改!');
    super.selectSingle(value, key, item);
  }

  /** A payer is typed, or one of those who have paid before. */
  protected renderPayer = (item: Pick<FormItem, 'title' | 'notRequired' | 'content' | 'onChangeText'>) => (
    <PayerField
      title={item.title ?? ''}
      hint={`输入或选择${item.title}`}
      required={!item.notRequired}
      value={String(item.content ?? '')}
      onChangeValue={(payer) => {
        this.markFilledIn();
        item.onChangeText?.(payer);
      }}
      history={this.payers}
    />
  );

  protected override async send(): Promise<Outcome<Ending>> {
    await setOwn('transFileNext', this.getPostFormData().nextNode);
    for (const payer of this.filledPayers) {
      if (typeof payer === 'string' && payer.trim()) await this.payers.remember(payer);
    }
    const sent = await super.send();
    if (sent.ok || sent.unanswered || this.isSaved) return sent;
    this.refusal = sent.text;
    // It is told in a prompt, with a way to try again.
    return { ...sent, text: '' };
  }

  /** Who gets a copy is a field of the form like any other. */
  protected override get savedWith() {
    const { currentNode, ...source } = super.savedWith;
    const { ccUserList: _, ...step } = currentNode;
    return { currentNode: step, ...source };
  }

  protected override getPostFormData() {
    const { formData, nextNode } = super.getPostFormData();
    return { formData, nextNode: nextNode ?? {} };
  }

  protected override passOn(...[{ currentNode }, nextNode]: Parameters<WorkflowApplyForm<Form>['passOn']>) {
    this.isSaved = true;
    return super.passOn({ currentNode }, nextNode);
  }

  protected override async submit(): Promise<boolean> {
    this.refusal = '';
    this.isSaved = false;
    const isSent = await super.submit();
    if (this.refusal) this.offerRetry();
    return isSent;
  }

  private offerRetry() {
    this.prompt.current?.show({
      title: this.isEdit ? '修改失败' : '提交失败',
      content: this.refusal,
      btns: [
        { ...buttons.end, text: '结束认领', callback: this.giveUp },
        { ...buttons.goOn, text: '继续认领', callback: () => void this.submit() },
      ],
    });
  }

  private giveUp = () => {
    this.isFilledIn = false;
    this.reset();
    this.params.callback?.();
    this.goBack();
  };
}

/** Asked for in a row whose payment went to the company. */
const companyFields = ['lbPaymentType', 'lbIsInvoiceAlready', 'lbProjectName', 'lbProjectNo'];

/** A record of a day. */
export class TransFileAdd extends TransferForm<Transfer> {
  protected override process = transfer;
  protected override readonly kinds = kinds;

  protected override get filledPayers() {
    const { cashDetail = [], cashGoodsDetail = [] } = this.listBoxInfo;
    return [...cashDetail, ...cashGoodsDetail].map(({ fmPayer }) => fmPayer);
  }

  protected override async getRowDataState() {
    await super.getRowDataState();
    for (const row of this.listBoxInfo.cashDetail ?? []) {
      if (row.lbProjectName === '无' && !row.lbProjectNo) row.lbProjectName = '';
    }
  }

  protected override buildEvent(item: FormItem<Transfer>, form: Transfer, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    const { postLabel = '' } = item;
    if (postLabel === 'fmPayer' && !item.disabled) item.renderView = this.renderPayer;
    if (postLabel === 'fmPayDate') item.initValue = today();
    if (postLabel === 'fmBusinessHandler') item.initValue ||= this.userInfo.text;
    if (companyFields.includes(postLabel)) {
      item.checkIsHidden = (row, cell) => {
        cell!.notRequired = Boolean(item.disabled) || !isCompanyAccount(row?.fmCollectionAccount);
        return false;
      };
    }
    if (postLabel === 'lbProjectNo') {
      Object.assign(item, projectChoice(item));
      item.eventBlur = (project, row: Payment) => {
        row.lbProjectName = (project as Project | undefined)?.projectName ?? '';
      };
    }
  }
}
