import {
  commonCalls,
  ContractForm,
  copyRow,
  filingRows,
  noFiling,
  ourBodyRows,
  type FilingFields,
} from '@/contract/parts';

interface Notice extends FilingFields {
  sender: string;
  ccArr: string[];
  ourMainBody: string;
  dateOfIssue: string;
  buildingHeight: string;
  contactPhone: string;
  specialInstructions: string;
}

/** The model of a contract form. */
export class NoticeLetter extends ContractForm<Notice> {
  protected override calls = commonCalls;

  override form = this.contract(
    {
      ...noFiling,
      sender: '',
      ccArr: [''],
      ourMainBody: '',
      dateOfIssue: '',
      buildingHeight: '',
      contactPhone: '',
      specialInstructions: '',
    },
    (values) => [
      { kind: 'text', title: '主送单位', field: 'sender' },
      copyRow(values),
      ...filingRows(this),
      { kind: 'number', title: '建筑高度', field: 'buildingHeight', decimals: 2, unit: '米' },
      ourBodyRows(this)[0],
      { kind: 'date', title: '发函日期', field: 'dateOfIssue' },
      // A number would lose the zeros in front.
      { kind: 'text', title: '联系电话', field: 'contactPhone', keyboard: 'phone-pad' },
      { kind: 'text', title: '特殊说明', field: 'specialInstructions', hint: '选填', required: false },
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
