import type { Row } from '@/ui/form/rows';
import type { ProjectFields } from '../projectRows';

interface Host {
  form: { values: ProjectFields; hasFilled(name: 'projectName'): boolean };
}

/** Comes with the number of the project. The user types it where that has none. */
export const projectNameRow = ({ form }: Host) => {
  const { projectNo, projectName } = form.values;
  const isTyped = projectNo && (!projectName || form.hasFilled('projectName'));
  return {
    kind: 'text',
    title: '工程名称',
    field: 'projectName',
    hint: isTyped ? '请输入工程名称' : '工程名称',
    missing: '请输入工程名称',
    locked: !isTyped && '请选择项目序号',
  } as const;
};

/** What a form starts with for one of our companies, a partner, and a private person beside them. */
export const noParties = { partyA: '', signAddress: '', partyB: '', partyC: '', idCardNo: '' };

export type Parties = typeof noParties;

export const thirdPartyRows: Row<Parties>[] = [
  { kind: 'text', title: '丙方', field: 'partyC' },
  { kind: 'text', title: '丙方身份证号', field: 'idCardNo' },
];
