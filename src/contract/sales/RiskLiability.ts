import { ContractForm } from '../ContractForm';
import { filingRows, noFiling, type FilingFields } from '../filings';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { ourBodyRows } from '../ourBodies';
import { specialInstructions } from '../plainRows';
import { noRates, rateRows, type RateFields } from './rateRows';
import { taxedPriceRow, type TaxedFields } from './taxRows';

interface Risk extends IdCardFields, TaxedFields, FilingFields, RateFields {
  customerName: string;
  customerIdnum: string;
  ourMainBody: string;
  otherName: string;
  otherContractName: string;
  otherContractNo: string;
  projectName: string;
  customerProvince: string;
  customerCity: string;
  customerArea: string;
  customerLinkAddr: string;
  customerLinkPhone: string;
  specialInstructions: string;
}

/** A private customer answers for the risks of a project. */
export class RiskLiability extends ContractForm<Risk> {
  protected override calls = { detail: 'getRiskDetail', add: 'addRisk', update: 'updateRisk' };

  override form = this.contract(
    {
      customerName: '',
      customerIdnum: '',
      isIncludeTaxes: '',
      ourMainBody: '',
      otherName: '',
      otherContractName: '',
      otherContractNo: '',
      projectName: '',
      ...noFiling,
      ...noRates,
      customerProvince: '',
      customerCity: '',
      customerArea: '',
      customerLinkAddr: '',
      customerLinkPhone: '',
      specialInstructions: '',
    },
    (values) => [
      { kind: 'text', title: '客户姓名', field: 'customerName' },
      ...idCardRows(this, 'customerIdnum'),
      taxedPriceRow(values),
      ourBodyRows(this)[0],
      { kind: 'text', title: '第三方名称', field: 'otherName' },
      { kind: 'text', title: '工程合同名称', field: 'otherContractName' },
      { kind: 'text', title: '工程合同编号', field: 'otherContractNo' },
      { kind: 'text', title: '工程名称', field: 'projectName' },
      ...filingRows(this),
      ...rateRows(values),
      {
        kind: 'region',
        title: '客户地址',
        field: ['customerProvince', 'customerCity', 'customerArea'],
        hint: '请选择省市区',
      },
      { kind: 'text', title: '客户详细地址', field: 'customerLinkAddr' },
      { kind: 'text', title: '客户手机号', field: 'customerLinkPhone', keyboard: 'phone-pad' },
      specialInstructions,
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
