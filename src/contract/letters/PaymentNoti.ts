/*
 * Form for a notice that tells a customer where to pay. Its type decides between two layouts: a
 * person gives a name and an ID card number, a company gives its name and a customer chosen in a
 * row of its own. Both put the payer's name into customerCompany, and submit fills in customerName
 * for a person before sending.
 */
import { isNumber } from '@/base/tools/checks';
import { ContractForm } from '../ContractForm';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { ourBodyRows } from '../ourBodies';
import { customerRow, specialInstructions } from '../plainRows';

interface Payment extends IdCardFields {
  ourMainBody: string;
  customerName: string;
  /**
   * Holds a person's name as well as a company's; only the title of the row differs.
   */
  customerCompany: string;
  customerIdcard: string;
  openingBank: string;
  accountName: string;
  accountNumber: string;
  dateOfIssue: string;
  specialInstructions: string;
}

/** Tells a customer, a "person" or a company, which account to pay into. */
export class PaymentNoti extends ContractForm<Payment> {
  protected override calls = { detail: 'getPaymentDetail', add: 'addPayment', update: 'updatePayment' };
  /**
   * Read by the rows and again by submit, so that both go by the same case. Every type but
   * "person" is treated as a company.
   */
  private readonly isPerson = this.params.type === 'person';

  override form = this.contract(
    {
      ourMainBody: '',
      customerName: '',
      customerCompany: '',
      customerIdcard: '',
      openingBank: '',
      accountName: '',
      accountNumber: '',
      dateOfIssue: '',
      specialInstructions: '',
    },
    ({ accountNumber }) => [
      ourBodyRows(this)[0],
      ...(this.isPerson ? [] : [customerRow]),
      { kind: 'text', title: this.isPerson ? '客户姓名' : '客户公司', field: 'customerCompany' },
      ...(this.isPerson ? idCardRows(this, 'customerIdcard') : []),
      { kind: 'text', title: '开户行', field: 'openingBank' },
      { kind: 'text', title: '户名', field: 'accountName' },
      {
        kind: 'text',
        title: '账号',
        field: 'accountNumber',
        keyboard: 'numeric',
        missing: '请输入正确的账号',
        wrong: !isNumber(accountNumber) && '请输入正确的账号',
      },
      {
        kind: 'date',
        title: '付款通知函日期',
        field: 'dateOfIssue',
        hint: '请选择发函日期',
        missing: '请选择付款通知函日期',
      },
      specialInstructions,
    ],
  );

  /**
   * The form for a person has no customer row, so customerName would go out empty; it gets the
   * name typed into customerCompany. A company's notice is sent as it stands.
   */
  protected override submit = this.sendsContract(this.form, {
    // A private person is his own customer.
    body: (notice) => (this.isPerson ? { ...notice, customerName: notice.customerCompany } : notice),
  });
}
