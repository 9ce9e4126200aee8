/*
 * Finds staff by department, post or text and assigns leaflets to them. The staff list is built
 * once on loading, from the demo's people and made-up names placed in the department tree.
 * Assigning writes to the shared assignments, from which the leaflet lists take their appoint
 * flag. Whether someone has shared a leaflet is not kept with the assignment but read from the
 * leaflet's sharedBy, by phone.
 */
import type {
  LeafletDeptNode,
  LeafletGroupRecord,
  LeafletStaffRecord,
} from '../../src/leaflet/audience/records.ts';
import { people } from '../people.ts';
import { records } from '../records.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { assignmentsOf, jobNumOf, leafletsOf, leafletTerms, type Assignment } from './store.ts';

const tree: LeafletDeptNode[] = [
  {
    deptId: 1,
    deptName: '华东大区',
    children: [
      { deptId: 11, deptName: '华东销售部' },
      // The service leaves out the id of what belongs to the office itself.
      { deptId: 12, deptName: '浙江办事处', children: [{ deptName: '销售部' }] },
      { deptId: 13, deptName: '江苏办事处' },
    ],
  },
  { deptId: 2, deptName: '华南大区', children: [{ deptId: 21, deptName: '广东办事处' }] },
  { deptId: 3, deptName: '市场部' },
];

const posts = ['销售经理', '业务员', '大客户经理', '内勤', '市场专员'];
const workplaces = [11, 12, 13, 21, 3];
/**
 * Spread into 18 single characters, which with five given names make 90 different names: index 0
 * is 王伟, 18 is 王静 and 89 is 何志远.
 */
const surnames = [...'王李张刘陈杨黄赵吴周徐孙马朱胡林郭何'];
const givenNames = ['伟', '静', '建军', '雪梅', '志远'];

/**
 * Finds the top department of itself or of a direct child: 12 leads to 1, and 3 to 3. The id has
 * to be on one of these two levels, or the result is undefined in spite of its type.
 */
const topOf = (deptId: number) =>
  tree.find((top) => top.deptId === deptId || top.children?.some((dept) => dept.deptId === deptId))!;

/**
 * Compares as text, so 11 and "11" are the same. An id like "12-销售部" finds nothing and leaves the
 * name undefined.
 */
const deptNameOf = (deptId: unknown) =>
  tree.flatMap((top) => [top, ...(top.children ?? [])]).find((dept) => String(dept.deptId) === String(deptId))
    ?.deptName;

/** The demo's own people come first, with a namesake in their department. */
const staff: LeafletStaffRecord[] = [
  ...people.map((person) => ({ jobNum: jobNumOf(person), userName: person.name, phone: person.phone })),
  { jobNum: 'ZL00099', userName: '周敏', phone: '13900000099' },
  ...Array.from({ length: 90 }, (_, index) => ({
    jobNum: `ZL${10100 + index}`,
    userName: `${surnames[index % 18]}${givenNames[Math.floor(index / 18)]}`,
    phone: `139${String(10000100 + index)}`,
  })),
].map((person, index) => {
  // From index 5 on the workplaces take turns: 5 goes to 11, 6 to 12 and 9 to 3.
  const deptId = index < 5 ? 11 : workplaces[index % workplaces.length]!;
  const top = topOf(deptId);
  return {
    ...person,
    dutyGradeName: posts[index % posts.length],
    deptId,
    // Of some the service doesn't say to which they belong.
    ...(index % 4 && { firstDeptId: top.deptId, firstDeptName: top.deptName }),
  };
});

/**
 * No ids means everyone. parseInt reads the leading number, so "12-销售部" picks the staff of 12. A
 * top department doesn't bring in its children: 1 matches just a deptId of 1.
 */
const isIn = (deptIds: unknown[], { deptId }: LeafletStaffRecord) =>
  !deptIds.length || deptIds.some((id) => parseInt(String(id), 10) === deptId);

/** Who a leaflet is for: staff, departments, assignments and their groups. */
export const audience = service('/leaflets/people', leafletTerms, (world) => {
  const groups = records<LeafletGroupRecord>(world, 'leafletGroups', () => [
    {
      id: 1,
      groupName: '华东骨干',
      deptId: '11,12,12-销售部',
      // Made from an old assignment, of which the service has kept everything.
      person: staff.slice(0, 7).map((person) => ({
        ...person,
        leafletId: 2,
        sharePeriodType: 2,
        shareStartDate: '2020-01-01',
        shareEndDate: '2020-01-31',
      })),
    },
  ]);

  return {
    getErpDept: () => tree,
    getPositionList: () => posts.map((value) => ({ value })),
    getUserBydept: on({ token: inQuery, values: ['query', 'body'] }, (call) => {
      const { body, value } = call;
      const found = staff.filter(
        (person) =>
          isIn(body, person) &&
          ['', person.dutyGradeName].includes(value('dutyGradeName')) &&
          `${person.jobNum}${person.userName}${person.phone}`.includes(value('searchKey')),
      );
      return pageOf(found, call);
    }),

    assignLeaflet: (call) => {
      const sent: (Assignment & LeafletStaffRecord)[] = call.body;
      const stored = assignmentsOf(world);
      for (const entry of sent) {
        const { leafletId, userNo, userName, userPhone, sharePeriodType, shareStartDate, shareEndDate } =
          entry;
        const assignment = {
          leafletId: Number(leafletId),
          userNo,
          userName,
          userPhone,
          sharePeriodType,
          shareStartDate,
          shareEndDate,
          deptName: deptNameOf(entry.deptId),
          isCancel: '0' as const,
        };
        // Leaflet and userNo together identify an assignment. leafletId was made a number above,
        // because === wouldn't match text with the stored number.
        const before = stored
          .all()
          .find((one) => one.leafletId === assignment.leafletId && one.userNo === userNo);
        // Assigning again keeps the record's id and view count, takes over the new period even
        // where its dates are undefined, and revives a cancelled record with isCancel "0".
        if (before) Object.assign(before, assignment);
        else stored.add(call, assignment);
      }
    },
    assignDetailList: (call) => {
      const { value } = call;
      const leaflet = leafletsOf(world)
        .all()
        .find(({ id }) => String(id) === value('leafletId'));
      // An unknown leaflet leaves the id undefined, so no row passes the first filter and sharedBy
      // isn't read from a missing leaflet.
      const rows = assignmentsOf(world)
        .all()
        .filter(({ leafletId }) => leafletId === leaflet?.id)
        .map((one) => ({ ...one, isShare: leaflet!.sharedBy.includes(one.userPhone) ? '1' : '0' }))
        .filter(
          ({ isShare, userNo, userName, userPhone }) =>
            ['', isShare].includes(value('state')) &&
            `${userNo}${userName}${userPhone}`.includes(value('searchKey')),
        );
      return pageOf(rows, call);
    },
    // The record stays and is marked, so assignDetailList still shows it while the leaflet lists
    // stop counting it.
    cancelAssign: ({ value }) => {
      const assignment = assignmentsOf(world)
        .all()
        .find(({ id }) => String(id) === value('leafletDetailsId'));
      if (!assignment) return refuse('该派单不存在或已被取消');
      assignment.isCancel = '1';
    },

    getLeafletGroupList: groups.list,
    addLeafletGroup: groups.save,
    updateLeafletGroup: groups.save,
  };
});
