import {
  commonCalls,
  ContractForm,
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
    ({ ccArr }) => {
      const gap = ccArr.findIndex((unit) => !unit.trim());
      return [
        { kind: 'text', title: '主送单位', field: 'sender' },
        {
          kind: 'texts',
          title: '抄送单位',
          field: 'ccArr',
          input: (number) => ({ title: number > 1 ? '' : '抄送单位', hint: `请输入抄送单位${number}` }),
          filled: gap < 0,
          missing: `请输入抄送单位${gap + 1}`,
        },
        ...filingRows(this),
        { kind: 'number', title: '建筑高度', field: 'buildingHeight', decimals: 2, unit: '米' },
        ourBodyRows(this)[0],
        { kind: 'date', title: '发函日期', field: 'dateOfIssue' },
        // A number would lose the zeros in front.
        { kind: 'text', title: '联系电话', field: 'contactPhone', keyboard: 'phone-pad' },
        { kind: 'text', title: '特殊说明', field: 'specialInstructions', hint: '选填', required: false },
      ];
    },
  );

  protected override submit = this.sendsContract(this.form);
}
