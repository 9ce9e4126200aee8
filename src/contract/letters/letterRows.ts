import type { Row } from '@/ui/form/rows';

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

export interface ContactFields {
  ourContactUser: string;
  ourContactPhone: string;
}

export const contactRows: Row<ContactFields>[] = [
  { kind: 'text', title: '我方联系人', field: 'ourContactUser' },
  { kind: 'text', title: '我方联系人联系方式', field: 'ourContactPhone', keyboard: 'phone-pad' },
];
