import type { Person } from '../people.ts';
import { refuse, on, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';

const departments = ['永康经营部', '金华经营部', '杭州经营部'].map((deptName, index) => ({
  deptId: String(101 + index),
  deptName,
}));

/** The department that a keeper works for at present. */
export const departmentOf = (world: World, person?: Person) =>
  world.shelf(`stock department of ${person?.uid}`, () => ({ ...departments[0]! }));

export const changesOfDepartment = service('/stock', { token: inPath }, (world: World) => ({
  getChangeDeptList: () => departments,
  refreshDept: on({ token: inQuery, values: ['query', 'body'] }, ({ person, value }) => {
    const wanted = departments.find(({ deptId }) => deptId === value('deptId'));
    if (!wanted) return refuse('部门不存在');
    Object.assign(departmentOf(world, person), wanted);
  }),
}));
