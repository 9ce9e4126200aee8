import { isDataValid } from '@/base/isDataValid';
import { today } from '@/base/tools/days';
import {
  FormItemType,
  type Choice,
  type FieldKey,
  type FieldValues,
  type FormItem,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { askDictionary } from '../transfer/askDictionary';
import { isCompanyAccount } from '../transfer/companyAccount';
import { projectChoice } from '../transfer/projects';
import { TransferForm } from '../transfer/TransFileAdd';
import type { Project } from '../transfer/transfer';
import { claims, kinds, type Claim } from './claims';

const companyFund = '公司户资金';

/** What the claimed record of a company payment knows by itself. */
const ofPayment = ['wfPayer', 'wfPayDate', 'wfCollectionAmount', 'wfCollectionAccount'];

/** Asked for where the payment went to the company. */
const companyFields = ['wfPaymentType', 'wfIsInvoiceAlready', 'wfProjectName', 'wfProjectNo'];

const isCompanyFund = ({ wfFundNature }: Claim) => wfFundNature?.text === companyFund;

/** A payment to claim: one into a company account by its record, any other by what is typed. */
export class TransFileAddNew extends TransferForm<Claim> {
  protected override process = claims;
  protected override readonly kinds = kinds;
  /** The payment of a claim is offered to nobody any more. */
  protected override readonly keepsChoices = true;

  protected override get filledPayers() {
    return [this.form.wfPayer];
  }

  protected override offerCopyUsers() {}

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    // Its options depend on the nature of the money.
    if (field.showColumn === 'wfCollectionAccount') return { method: 'none' as const };
    return askDictionary(this.templateId, field);
  }

  protected override selectSingle(value: unknown, key: FieldKey<Claim>, item?: FormItem) {
    const { form } = this;
    const { text } = (value ?? {}) as Choice;
    if (key === 'wfFundNature' && text !== form.wfFundNature?.text) {
      form.wfCollectionAccount = undefined;
      if (text === companyFund) form.wfPayer = form.wfPayDate = form.wfCollectionAmount = undefined;
      else form.wfFundSerialNumber = undefined;
    }
    if (key === 'wfProjectNo') form.wfProjectName = (value as Project | undefined)?.projectName ?? '';
    super.selectSingle(value, key, item);
  }

  protected override buildEvent(item: FormItem<Claim>, form: Claim, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    const { postLabel = '' } = item;
    const isFixed = this.isEdit || this.isAgainUp;
    if (postLabel === 'wfFundNature') item.disabled = isFixed;
    if (postLabel === 'wfFundSerialNumber') {
      item.disabled = isFixed;
      item.notRequired = false;
      item.checkIsHidden = () => !isCompanyFund(form);
      item.placeholderSearch = '搜索打款公户关键字2个字以上...';
    }
    if (ofPayment.includes(postLabel)) this.shapePayment(item, form);
    if (companyFields.includes(postLabel)) {
      item.notRequired = Boolean(item.disabled) || !isCompanyAccount(form.wfCollectionAccount);
    }
    if (postLabel === 'wfProjectNo') Object.assign(item, projectChoice(item));
    this.choosePreset(item, form);
  }

  /** Who paid what, when and whereto: fixed where the claimed record knows it. */
  private shapePayment(item: FormItem<Claim>, form: Claim) {
    const { postLabel, fieldLabel = '' } = item;
    if (isCompanyFund(form)) {
      const fixed = { type: FormItemType.line, disabled: true, edit: false, notRequired: true };
      return void Object.assign(item, fixed, { placeholder: '-' });
    }
    item.disabled = false;
    if (postLabel === 'wfPayer') item.renderView = this.renderPayer;
    if (postLabel === 'wfCollectionAmount') item.edit = true;
    if (postLabel === 'wfPayDate') form.wfPayDate ||= today();
    if (postLabel === 'wfCollectionAccount') {
      item.url = this.urls[fieldLabel] as string | undefined;
      item.requestParams = { accountNature: form.wfFundNature?.text ?? null };
    }
  }

  /** What was left empty goes out with the value that its field offers in the place of options. */
  protected override getPostFormData() {
    const posted = super.getPostFormData();
    const values = posted.formData as FieldValues;
    for (const { showColumn, fieldType, fieldOptionalValue: offered } of this.dropDownData) {
      const isPlain = ['string', 'number'].includes(typeof offered) && !String(offered).includes('YYYY');
      if (values[showColumn] === null && fieldType !== 'float' && isPlain)
        values[showColumn] = offered || null;
    }
    return posted;
  }

  /** An option that the service marks is chosen by itself. */
  private choosePreset({ type, data, postLabel }: FormItem<Claim>, form: Claim) {
    if (type !== FormItemType.select || !Array.isArray(data) || isDataValid(form[postLabel!])) return;
    const preset = data.find(({ selected }) => selected === 1);
    if (preset) Object.assign(form, { [postLabel!]: preset });
  }
}
