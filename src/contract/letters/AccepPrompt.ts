import type { Row } from '@/ui/form/rows';
import { ContractForm } from '../ContractForm';
import { ourBodyRows } from '../ourBodies';
import { addressRows, closingRows, noLetter, type LetterFields } from './letterRows';

/** How wide the openings for the doors of each use have to be, in mm. */
interface Widths {
  formHm?: string;
  formAqcktdm?: string;
  formScsswm?: string;
}

interface Prompt extends LetterFields, Widths {
  buildingHeight: string;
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
    { ...noLetter, formHm: '', formAqcktdm: '', formScsswm: '', buildingHeight: '' },
    (values) => [
      ...addressRows(this),
      ...this.widthRows(values),
      { kind: 'number', title: '该项目建筑高度', field: 'buildingHeight', decimals: 2 },
      ourBodyRows(this)[0],
      ...closingRows('请输入联系人联系方式'),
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
