import type { Row } from '@/ui/form/rows';

/** Comes with the number of the project. */
export const projectNameRow = {
  kind: 'text',
  title: '工程名称',
  field: 'projectName',
  hint: '工程名称',
  missing: '请输入工程名称',
  locked: '请选择项目序号',
} as const;

/** What a form starts with for one of our companies, a partner, and a private person beside them. */
export const noParties = { partyA: '', signAddress: '', partyB: '', partyC: '', idCardNo: '' };

export type Parties = typeof noParties;

export const thirdPartyRows: Row<Parties>[] = [
  { kind: 'text', title: '丙方', field: 'partyC' },
  { kind: 'text', title: '丙方身份证号', field: 'idCardNo' },
];
