/*
 * Keeps who works on each project, chosen from fixed teams. The map from project to people is
 * shared by reading and setting, and setting replaces the whole list of a project.
 */
import { on, service } from '../../service.ts';
import { projectSystem } from '../system.ts';
import { forProject } from './terms.ts';

const teams: Record<string, string[]> = {
  项目经理: ['刘芳', '王建国'],
  业务经理: ['周敏', '陈晓东', '孙丽'],
  安装主管: ['王建国', '何志强', '徐海波', '马晓燕'],
  资料员: [],
};

/**
 * Someone in two teams is kept once and so has one gonghao in both.
 */
const people = [...new Set(Object.values(teams).flat())];
/**
 * The first name gets TS1001, the third TS1003. Names must come from the teams, and a new one in
 * the middle shifts the numbers after it.
 */
const personOf = (name: string) => ({ gonghao: `TS${1001 + people.indexOf(name)}`, name });

/** Who works on a project. */
export const staff = service('/project/usermanager', projectSystem, (world) => {
  const staffed = world.shelf('projectStaff', () => new Map([['101', [personOf('刘芳'), personOf('周敏')]]]));
  return {
    listurl: ({ value }) => staffed.get(value('projectid')) ?? [],
    RoleUserUrl: () =>
      Object.entries(teams).map(([rolename, names]) => ({ rolename, subarr: names.map(personOf) })),
    SetUserUrl: on(forProject, ({ body: { data } }) => {
      // Keyed by gonghao, so a person sent twice is stored once, with the later data.
      const users = new Map(data.users.map((user: { gonghao: string }) => [user.gonghao, user]));
      staffed.set(String(data.projectid), [...users.values()] as ReturnType<typeof personOf>[]);
    }),
  };
});
