/** The bases that ship from the central store. */
export const bases = [
  { deptid: '201', dname: '永康基地' },
  { deptid: '202', dname: '成都基地' },
];

/** The offices with the bases that ship to them. The first is that of the planner. */
export const offices = [
  { office_id: '101', office_name: '杭州办事处', store_houses: bases },
  { office_id: '102', office_name: '宁波办事处', store_houses: bases.slice(1) },
  { office_id: '103', office_name: '温州办事处', store_houses: bases.slice(0, 1) },
];
