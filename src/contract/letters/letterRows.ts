import type { Row } from '@/ui/form/rows';
import { filingRows, noFiling } from '../filings';
import { specialInstructions } from '../plainRows';

/** What a letter to a building site starts with. */
export const noLetter = {
  sender: '',
  ccArr: [''],
  projectName: '',
  ...noFiling,
  ourMainBody: '',
  dateOfIssue: '',
  ourContactUser: '',
  ourContactPhone: '',
  specialInstructions: '',
};

export type LetterFields = typeof noLetter;

/** Who gets a copy of a letter. An input that was added must be filled in, or taken away again. */
export function copyRow({ ccArr }: { ccArr: string[] }): Row<{ ccArr: string[] }> {
  const hint = (number: number) => `请输入抄送单位${number}`;
  const gap = ccArr.findIndex((unit) => !unit.trim());
  return {
    kind: 'texts',
    title: '抄送单位',
    field: 'ccArr',
    input: (number) => ({ title: number > 1 ? '' : '抄送单位', hint: hint(number) }),
    filled: gap < 0,
    missing: hint(gap + 1),
  };
}

/** Whom the letter goes to, about which project. */
export const addressRows = (host: { form: { values: LetterFields } }): Row<LetterFields>[] => [
  { kind: 'text', title: '主送单位', field: 'sender' },
  copyRow(host.form.values),
  { kind: 'text', title: '项目名称', field: 'projectName' },
  ...filingRows(host),
];

/** When it goes out, and who answers for it. */
export const closingRows = (phoneHint?: string): Row<LetterFields>[] => [
  { kind: 'date', title: '发函日期', field: 'dateOfIssue' },
  { kind: 'text', title: '我方联系人', field: 'ourContactUser' },
  {
    kind: 'text',
    title: '我方联系人联系方式',
    field: 'ourContactPhone',
    // It may be any text, which "phone-pad" doesn't take.
    keyboard: 'numeric',
    hint: phoneHint,
    missing: '请输入我方联系人联系方式',
  },
  specialInstructions,
];
