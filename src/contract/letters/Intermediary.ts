/*
 * Form for the contract that pays an intermediary a fee. The rows are a function of the values, so
 * checks such as the limit on the fee follow what is typed, and the rows for a project appear only
 * if the contract's type calls for them. ContractForm loads and sends the values through the
 * addresses named in calls; submit passes them on without reshaping. Fields are set from top to
 * bottom, so submit must stand below form.
 */
import { isNumber } from '@/base/tools/checks';
import { times } from '@/kit/money';
import { ContractForm } from '../ContractForm';
import { filingRows, noFiling, type FilingFields } from '../filings';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { ourBodyRows } from '../ourBodies';
import { customerRow, specialInstructions } from '../plainRows';

interface Intermediation extends IdCardFields, FilingFields {
  intermediary: string;
  idcard: string;
  ourMainBody: string;
  customerName: string;
  projectName: string;
  thirdParty: string;
  companyProfit: string;
  remuneration: string;
  unit: string;
  accountNameOfPartyB: string;
  accountNumberOfPartyB: string;
  openingBankOfPartyB: string;
  specialInstructions: string;
}

/**
 * One text for two cases: the account number is empty, or it has something in it that isNumber
 * doesn't accept.
 */
const wrongNumber = '请输入正确的乙方指定账户的账号';

/** A fee for who has brought a deal about, with a project of its own or ("unContain") without. */
export class Intermediary extends ContractForm<Intermediation> {
  protected override calls = { detail: 'getInterDetail', add: 'addInter', update: 'updateInter' };
  /**
   * Whatever isn't exactly "unContain" counts as having a project, a missing type included.
   * Without one, projectName and the filing fields keep their empty starting values, as no row
   * asks for them.
   */
  private readonly hasProject = this.params.type !== 'unContain';

  /**
   * The fee may reach half of the profit but not pass it. With a profit of 1000, a fee of 500
   * doubles to 1000 and is accepted, while 500.01 doubles to 1000.02 and is refused. Doubling the
   * fee avoids a division.
   */
  override form = this.contract(
    {
      intermediary: '',
      idcard: '',
      ourMainBody: '',
      customerName: '',
      projectName: '',
      ...noFiling,
      thirdParty: '',
      companyProfit: '',
      remuneration: '',
      unit: '樘',
      accountNameOfPartyB: '',
      accountNumberOfPartyB: '',
      openingBankOfPartyB: '',
      specialInstructions: '',
    },
    ({ companyProfit, remuneration, accountNumberOfPartyB }) => [
      { kind: 'text', title: '居间人', field: 'intermediary' },
      ...idCardRows(this, 'idcard', { title: '居间人身份证号', missing: '请输入正确的居间人身份证号' }),
      ourBodyRows(this)[0],
      customerRow,
      ...(this.hasProject
        ? [{ kind: 'text', title: '工程名称', field: 'projectName' } as const, ...filingRows(this)]
        : []),
      { kind: 'text', title: '第三方', field: 'thirdParty' },
      { kind: 'number', title: '公司利润', field: 'companyProfit', decimals: 2 },
      {
        kind: 'number',
        title: '居间报酬',
        field: 'remuneration',
        decimals: 2,
        hint: '不能超过公司利润的50%',
        missing: '请输入正确的居间报酬',
        wrong: times(remuneration, 2) > Number(companyProfit) && '居间报酬不能超过公司利润的50%',
      },
      { kind: 'choice', title: '居间报酬计量单位', field: 'unit', options: ['樘', '㎡'] },
      {
        kind: 'text',
        title: '乙方指定账户的账户名',
        field: 'accountNameOfPartyB',
        hint: '请输入指定账户的账户名',
        missing: '请输入乙方指定账户的账户名',
      },
      {
        kind: 'text',
        title: '乙方指定账户的账号',
        field: 'accountNumberOfPartyB',
        keyboard: 'numeric',
        hint: '请输入指定账户的账号',
        missing: wrongNumber,
        wrong: !isNumber(accountNumberOfPartyB) && wrongNumber,
      },
      {
        kind: 'text',
        title: '乙方指定账户的开户行',
        field: 'openingBankOfPartyB',
        hint: '请输入指定账户的开户行',
        missing: '请输入乙方指定账户的开户行',
      },
      specialInstructions,
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
