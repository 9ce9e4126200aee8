/*
 * Offers the people and departments to choose from, then writes the chosen name into the selected
 * projects. Both handover urls come from one factory and differ only in the field they overwrite,
 * so handing over `manager` leaves `ywcharge` as it was.
 */
import type { Call } from '../../call.ts';
import { records } from '../../records.ts';
import { service } from '../../service.ts';
import { projectSystem } from '../system.ts';
import { projectsIn } from './projects.ts';

/**
 * The keys are the values a request may send as `type`; the lookup has no fallback for others.
 */
const persons: Record<string, string[]> = {
  isProHandover: ['刘芳', '孙丽', '王建国'],
  isBusinessHandover: ['周敏', '陈晓东'],
};

const allDepartments = () =>
  Array.from({ length: 23 }, (_, index) => ({ dept_name: `工程${index + 1}科`, domain_id: index + 1 }));

/** Gives projects to other managers. */
export const handover = service('/project/handover', projectSystem, (world) => {
  const departments = records(world, 'projectDepartments', allDepartments, {
    key: 'domain_id',
    search: 'searchkey',
    reply: ['list', 'count'],
  });
  const handOver = (manager: 'manager' | 'ywcharge') => (call: Call) => {
    // Ids without a project are passed over; if none match, nothing changes.
    const given = projectsIn(world)
      .all()
      .filter(({ projectid }) => call.body.data.projects.includes(projectid));
    for (const project of given) project[manager] = call.value('name');
  };
  return {
    getPersonList: ({ value }) =>
      persons[value('type')]!.map((name, index) => ({ name, phone: `1380000010${index}` })),
    getDeptList: departments.list,
    proHandoverUrl: handOver('manager'),
    businessHandoverUrl: handOver('ywcharge'),
  };
});
