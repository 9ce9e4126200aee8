import { failure, pending, success, type Pending } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { TreeSelectTools, type TreeNode } from '@/ui/pickers/tree/TreeSelectTools';
import type { Code } from '../kit/records';
import type { LeafletAssignEntry, LeafletAudience, LeafletDeptNode, LeafletStaffRecord } from './records';

/** Whom a form has chosen. */
export interface AudienceValues {
  /** The ids of the departments as texts, with all below them. */
  departments: string[];
  people: LeafletStaffRecord[];
}

/** "12-销售部", a department that the service gave no id, holds people of 12. */
const isSameDept = (id: Code | undefined, other: Code | undefined) =>
  parseInt(String(id), 10) === parseInt(String(other), 10);

/** What an earlier assignment has left on a person would go out with the next one. */
const withoutAssignment = ({
  leafletId: _,
  sharePeriodType: __,
  shareStartDate: ___,
  shareEndDate: ____,
  ...person
}: LeafletStaffRecord & Partial<LeafletAssignEntry>): LeafletStaffRecord => person;

/** The tree of the departments, and who belongs where. */
export class Departments {
  private readonly flat;

  constructor(readonly tree: TreeNode[]) {
    this.flat = TreeSelectTools.formatInitData(tree);
  }

  /** Without departments everybody who is chosen would seem to have left: that counts as a failure. */
  static load = (api: Api): Pending<Departments> =>
    pending(async () => {
      const reply = await api.get<LeafletDeptNode[] | null>('getErpDept');
      if (!reply.ok) return reply;
      return reply.data?.length ? success(new Departments(reply.data)) : failure('暂无数据');
    });

  /** As the service knows them. */
  idsOf = (departments: string[]): Code[] => departments.map((id) => this.flat.tempObj[id]?.deptId ?? id);

  /** Of these people those who belong to one of the departments. */
  peopleIn = (departments: string[], people: LeafletStaffRecord[]) =>
    people.filter(({ deptId }) => departments.some((id) => isSameDept(id, deptId)));

  /** A stored choice, as far as the tree still has its departments. */
  chosenBy({ deptId, person }: LeafletAudience): AudienceValues {
    const known = String(deptId ?? '')
      .split(',')
      .filter((id) => this.flat.tempObj[id]);
    const departments = [...TreeSelectTools.selectionOf(known, this.flat, 'deptId').keys()];
    return { departments, people: this.peopleIn(departments, listOf(person).map(withoutAssignment)) };
  }

  /** Tells of a person to which part of the house he belongs, where the service has left that out. */
  withTop<Person extends LeafletStaffRecord>(person: Person, departments: string[]): Person {
    const id = departments.find((one) => isSameDept(one, person.deptId));
    if (person.firstDeptName || id === undefined) return person;
    const { firstDeptId, firstDeptName } = this.flat.tempObj[id] ?? {};
    return { ...person, firstDeptId, firstDeptName };
  }
}
