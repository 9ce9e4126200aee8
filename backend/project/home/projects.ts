/*
 * Seeds the projects of a world and gives access to them, as a whole or by id. Other services
 * change the project objects in place, so a handover shows up in later lists.
 */
import { dayBefore } from '../../clock.ts';
import { records } from '../../records.ts';
import type { World } from '../../world.ts';

const people = ['周敏', '刘芳', '孙丽'];
const sites: [name: string, type: number][] = [
  ['金华万达广场二期', 1],
  ['杭州绿城·桂花园三标段（含地下车库、配套幼儿园及社区服务中心）', 2],
  ['义乌国际商贸城酒店', 3],
  ['武义县人民医院', 4],
];

/** A project of every kind in front, and enough others for a second page. */
const seed = () =>
  Array.from({ length: 24 }, (_, index) => {
    // After the four fixed sites the names are numbered from 1: index 4 gives 1 标 with type 4 % 3
    // + 1 = 2.
    const [name, type] = sites[index] ?? [`永康城东安置房 ${index - 3} 标`, (index % 3) + 1];
    // `manager` is taken one place after `ywcharge`, so a seeded project has two different people
    // in these fields.
    return {
      projectid: 101 + index,
      project_name: name,
      project_type: type,
      ywcharge: people[index % 3]!,
      projectnum: `GC2027${String(index + 1).padStart(4, '0')}`,
      manager: people[(index + 1) % 3]!,
      project_xh: `XH${index + 1}`,
      create_time: `${dayBefore(index + 30)} 09:30:00`,
      install_number: index % 2 ? '' : `AZ${2700 + index}`,
    };
  });

export const projectsIn = (world: World) =>
  records(world, 'projects', seed, {
    key: 'projectid',
    search: 'searchkey',
    filters: ['project_type', 'projectid'],
    reply: ['list', 'count'],
  });

/**
 * Ids arrive as text, so the number is turned into a string to compare; the result is undefined if
 * no project matches.
 */
export const projectOf = (world: World, id: string) =>
  projectsIn(world)
    .all()
    .find(({ projectid }) => String(projectid) === id);
