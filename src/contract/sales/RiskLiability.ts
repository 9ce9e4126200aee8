import { ContractForm } from '../ContractForm';
import { filingRows } from '../filings';
import { specialInstructions } from '../plainRows';
import { noRates, rateRows, type RateFields } from './rateRows';
import { noResale, resaleRows, type ResaleFields } from './resaleRows';

interface Risk extends ResaleFields, RateFields {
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
      ...noResale,
      ...noRates,
      customerProvince: '',
      customerCity: '',
      customerArea: '',
      customerLinkAddr: '',
      customerLinkPhone: '',
      specialInstructions: '',
    },
    (values) => [
      ...resaleRows(this, '工程合同'),
      { kind: 'text', title: '工程名称', field: 'projectName' },
      ...filingRows(this),
      ...rateRows(values),
      {
        kind: 'region',
        title: '客户地址',
        field: ['customerProvince', 'customerCity', 'customerArea'],
        hint: '选择省市区',
        missing: '请选择省市区',
      },
      { kind: 'text', title: '客户详细地址', field: 'customerLinkAddr' },
      { kind: 'text', title: '客户手机号', field: 'customerLinkPhone', keyboard: 'phone-pad' },
      specialInstructions,
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
