import type { Row } from '@/ui/form/rows';
import { ContractForm } from '../ContractForm';
import { filingRows, noFiling, type FilingFields } from '../filings';
import { ourBodyRows } from '../ourBodies';
import { specialInstructions } from '../plainRows';
import { contactRows, copyRow, type ContactFields } from './letterRows';

/** How wide the openings for the doors of each use have to be, in mm. */
interface Widths {
  formHm?: string;
  formAqcktdm?: string;
  formScsswm?: string;
}

interface Prompt extends FilingFields, Widths, ContactFields {
  sender: string;
  ccArr: string[];
  projectName: string;
  buildingHeight: string;
  ourMainBody: string;
  dateOfIssue: string;
  specialInstructions: string;
}

const doors: { field: keyof Widths; use: string; clearWidth: string; advised: string }[] = [
  { field: 'formHm', use: '户门', clearWidth: '900', advised: '1030' },
  { field: 'formAqcktdm', use: '安全出口通道门', clearWidth: '900', advised: '1020' },
  { field: 'formScsswm', use: '首层疏散外门', clearWidth: '1100', advised: '1250' },
];

/** Reminds a building site of what its doors need to pass the acceptance. */
export class AccepPrompt extends ContractForm<Prompt> {
  protected override calls = { detail: 'getAcceptDetail', add: 'addAccept', update: 'updateAccept' };

  override form = this.contract(
    {
      sender: '',
      ccArr: [''],
      projectName: '',
      ...noFiling,
      formHm: '',
      formAqcktdm: '',
      formScsswm: '',
      buildingHeight: '',
      ourMainBody: '',
      dateOfIssue: '',
      ourContactUser: '',
      ourContactPhone: '',
      specialInstructions: '',
    },
    (values) => [
      { kind: 'text', title: '主送单位', field: 'sender' },
      copyRow(values),
      { kind: 'text', title: '项目名称', field: 'projectName' },
      ...filingRows(this),
      ...this.widthRows(values),
      { kind: 'number', title: '该项目建筑高度', field: 'buildingHeight', decimals: 2 },
      ourBodyRows(this)[0],
      { kind: 'date', title: '发函日期', field: 'dateOfIssue' },
      ...contactRows,
      specialInstructions,
    ],
  );

  protected override submit = this.sendsContract(this.form);

  private widthRows(widths: Widths): Row<Widths>[] {
    return doors.flatMap(({ field, use, clearWidth, advised }): Row<Widths>[] => {
      const shown = !this.readOnly || Boolean(widths[field]);
      return [
        { kind: 'show', title: '门产品类别', text: use, shown },
        { kind: 'show', title: '最低净宽度要求（mm）', text: clearWidth, shown },
        {
          kind: 'number',
          title: '最低洞口宽度要求（mm）',
          field,
          decimals: 2,
          hint: `填写不低于${advised}`,
          required: false,
          shown,
        },
      ];
    });
  }
}
