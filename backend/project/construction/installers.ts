/*
 * Keeps the installers and decides which projects they work in. There is one list of people for
 * all projects, and each person carries the ids of his projects. Being listed, taken off or bound
 * to a project therefore turns on that array, while the person himself stays in the list. Adding
 * and modifying share one handler, which tells them apart by whether the id is known.
 */
import { records } from '../../records.ts';
import { on, service } from '../../service.ts';
import type { World } from '../../world.ts';
import { projectSystem } from '../system.ts';
import { forProject } from './terms.ts';

/**
 * The roleId comes from the position, 1 to 3, and people refer to it as text, such as '1'.
 */
const roles = ['安装工', '班组长', '质检员'].map((role, index) => ({ roleId: index + 1, role }));
const names = ['赵铁柱', '钱大勇', '孙小虎', "O'Neil", '李建军', '吴 & 郑', '王师傅'];

interface Installer {
  id: number;
  /** 1 = the project's own team, 0 = another one. */
  type: string;
  name: string;
  age: number | string;
  cardid: string;
  mobile: string;
  province: string;
  city: string;
  county: string;
  address: string;
  role?: string;
  replace_check?: string;
  /** Where he works. */
  projects: string[];
}

/** Some work in the first project; the others can be brought there. */
const seed = (): Installer[] =>
  Array.from({ length: 40 }, (_, index) => ({
    id: index + 1,
    type: index % 4 === 3 ? '0' : '1',
    age: 25 + index,
    name: names[index % 7]! + (index < 7 ? '' : index + 1),
    cardid: `33078419${80 + (index % 20)}0512${String(1000 + index)}`,
    mobile: `139000000${String(index + 1).padStart(2, '0')}`,
    province: '浙江省',
    city: '金华市',
    county: '永康市',
    address: '江南街道',
    ...(index < 5 ? { role: String((index % 3) + 1), replace_check: index ? '0' : '1' } : {}),
    projects: index < 5 ? ['101'] : [],
  }));

/**
 * Uses the same name and seed as the records below, which page and filter these people.
 */
const everybody = (world: World) => world.shelf('installers', seed);

export const installersOf = (world: World, project: string) =>
  everybody(world).filter(({ projects }) => projects.includes(project));

export const installers = service('/project/installerInfo', projectSystem, (world) => {
  // True gives those who work in the project asked for, false those who could still be brought
  // there.
  const people = (isHere: boolean) =>
    records(world, 'installers', seed, {
      search: 'search',
      filters: ['type'],
      reply: ['list', 'count'],
      // Comparing with isHere lets one test serve both lists: someone with projects ['101'] is in
      // the first for 101 and in the second for 102.
      only: ({ projects }, { value }) => projects.includes(value('projectid')) === isHere,
    });
  const here = people(true);

  const enter = (entered: any, project: string) => {
    // The form sends the card number as 'no', and projectid is taken out so that it does not end
    // up as a field of the person.
    const { no: cardid, projectid: _, ...fields } = entered;
    const person = everybody(world).find(({ id }) => String(id) === String(fields.id));
    // The stored id is put back because the form may send it as text, and setbangdingUrl compares
    // ids strictly. The projects are not touched by the names unpacked here.
    if (person) return void Object.assign(person, { ...fields, id: person.id, cardid });
    // Works because nobody is dropped from the list, only from projects: after the 40 seeded
    // people the next is 41.
    const id = everybody(world).length + 1;
    // The id stands after the fields so that an empty one from the form cannot win.
    everybody(world).unshift({ ...fields, id, cardid, projects: [project] });
  };
  const save = on(forProject, (call) => enter(call.body.data, call.value('projectid')));

  return {
    listurl: here.list,
    delurl: on(forProject, (call) => {
      for (const { projects } of here.named(call))
        projects.splice(projects.indexOf(call.value('projectid')), 1);
    }),
    addUrl: save,
    modifyurl: save,
    roleUrl: () => roles,
    getbangdingUrl: people(false).list,
    setbangdingUrl: on(forProject, ({ body: { data } }) => {
      // Each id must be the number of a known installer, and he should come from getbangdingUrl,
      // since the project is pushed without a look at whether it is already there.
      for (const { id, role, replace_check } of data.list) {
        const person = everybody(world).find((one) => one.id === id)!;
        Object.assign(person, { role, replace_check });
        person.projects.push(String(data.projectid));
      }
    }),
  };
});
