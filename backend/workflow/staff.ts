import type { WorkflowUser } from '../../src/workflow/records.ts';
import type { Person } from '../people.ts';
import type { World } from '../world.ts';

const departments = ['华东销售部', '外贸部', '单证部', '财务部', '仓储部'];
const surnames = '王李张刘陈杨黄赵吴周徐孙马朱胡';
const names = ['建国', '丽华', '志强', '晓燕', '伟', '秀英', '海涛'];

/** Colleagues who only stand in the address book. */
const colleagues: WorkflowUser[] = Array.from({ length: 45 }, (_, index) => {
  const dept = departments[index % departments.length]!;
  const name = surnames[index % surnames.length]! + names[index % names.length]!;
  return { userId: `c${index}`, username: `${name}(${dept})`, phone: String(13700000001 + index), dept };
});

/** A person as the workflow service knows him. */
export const userOf = ({ uid, name, phone, role }: Person): WorkflowUser => {
  const dept = role === 'staff' ? '华东销售部' : '杭州余杭旗舰店';
  return { userId: uid, username: `${name}(${dept})`, phone, dept };
};

/** Those who send each other applications: two of the staff, and a dealer. */
export function demoUsers(world: World) {
  const user = (uid: string) => userOf(world.people.find((person) => person.uid === uid)!);
  return { zhou: user('u1'), sun: user('u4'), chen: user('u2') };
}

/** Everybody who can decide something, the demo's people first. */
export const staffOf = (world: World) => [...world.people.map(userOf), ...colleagues];

export const colleague = (index: number) => colleagues[index % colleagues.length]!;

export const inDepartment = (world: World, dept: string) =>
  staffOf(world).filter((user) => user.dept === dept);

/** A person as the field of an applicant offers him. */
export const applicantOf = ({ userId, username, phone, dept }: WorkflowUser) => ({
  id: userId,
  text: username,
  phone,
  erpDeptName: dept,
});
