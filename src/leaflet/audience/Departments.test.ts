/*
 * Checks how `Departments` matches stored choices and people against a small tree, in which one
 * department has no id and takes its key from its parent's id and its own name.
 */
import { Departments } from './Departments';

const all = new Departments([
  {
    deptId: 1,
    deptName: '华东大区',
    children: [
      { deptId: 12, deptName: '浙江办事处', children: [{ deptName: '销售部' }] },
      { deptId: 13, deptName: '江苏办事处' },
    ],
  },
]);

test('a stored choice brings what is below its departments, and only people who are still in them', () => {
  // Only A stays: B is in 13, which wasn't chosen, 120 merely begins like 12, and D has no
  // department.
  const people = [
    { jobNum: 'A', deptId: '12' },
    { jobNum: 'B', deptId: 13 },
    { jobNum: 'C', deptId: 120 },
    { jobNum: 'D' },
  ];
  // 99 isn't in the tree and is dropped, while 12 brings its child along.
  const { departments, people: kept } = all.chosenBy({ deptId: '12,99', person: people });
  expect(departments).toEqual(['12', '12-销售部']);
  expect(kept).toEqual([people[0]]);
  expect(all.idsOf(departments)).toEqual([12, '12-销售部']);
  expect(all.chosenBy({ person: people })).toEqual({ departments: [], people: [] });
});

test('a department without an id has the people of the one above it', () => {
  // Only the leading number is compared, so "12-销售部" matches 12.
  expect(all.peopleIn(['12-销售部'], [{ jobNum: 'A', deptId: 12 }])).toHaveLength(1);
});

test('only who does not know his part of the house is told it', () => {
  expect(all.withTop({ deptId: 13 }, ['13'])).toMatchObject({ firstDeptId: 1, firstDeptName: '华东大区' });
  const known = { deptId: 13, firstDeptId: 7, firstDeptName: '总部' };
  // The very same object has to come back, not a copy.
  expect(all.withTop(known, ['13'])).toBe(known);
});
