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

interface ThirdParty {
  partyC: string;
  idCardNo: string;
}

/** A private person beside the two parties. */
export const thirdPartyRows: Row<ThirdParty>[] = [
  { kind: 'text', title: '丙方', field: 'partyC' },
  { kind: 'text', title: '丙方身份证号', field: 'idCardNo' },
];
