import { dayBefore } from '../clock.ts';
import type { VisitRecord } from '../../src/customer/visits/visit.ts';
import { records } from '../records.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';

interface DemoVisit extends VisitRecord {
  /** Who was visited, and rates it. */
  customer: string;
}

const managers = [
  { managerName: '周敏', jobName: '客户经理', phoneManager: '13800000001' },
  { managerName: '刘芳', jobName: '', phoneManager: '138 0000 0003' },
  { managerName: '欧阳建国', jobName: '区域销售总监兼工程渠道负责人', phoneManager: '0571-88001234' },
];

const purposes = [
  '了解门店春季备货情况\n核对上月对账单\n收集对新款云境系列的意见',
  '查看样品陈列，协助更换旧样门',
  '沟通滨江花园三期项目的安装进度',
];

const opinions = ['样品更换及时，讲解清楚', '希望缩短非标门的交期', '服务很好，建议多组织安装培训'];

/** The newest first: the visits of these numbers are still to be rated. */
const open = [40, 38, 37, 35, 18];

const visit = (number: number): DemoVisit => {
  const isOpen = open.includes(number);
  return {
    recordId: `v${number}`,
    ...managers[(number + 2) % managers.length],
    visitDate: `${dayBefore(44 - number)} 14:30`,
    visitPurpose: purposes[number % purposes.length],
    starLevel: isOpen ? 0 : 5 - (number % 5) / 2,
    // One of them has been begun elsewhere.
    feedbackCustomer: isOpen && number !== 35 ? '' : opinions[number % opinions.length],
    finished: isOpen ? '未完成' : '已完成',
    userInfo: { id: 'u2' },
    customer: '陈国强',
  };
};

/** A customer has those that were made to him, and rates them. The staff have all, to read. */
export const visitsOf = (world: World) =>
  records<DemoVisit>(world, 'visits', () => Array.from({ length: 26 }, (_, index) => visit(40 - index)), {
    key: 'recordId',
    filters: [],
    only: ({ customer }, { person }) => person?.role === 'staff' || person?.name === customer,
    view: (row, { person }) => (person?.name === row.customer ? row : { ...row, finished: '已完成' }),
  });

/** Visits of the maker's managers. */
export const visits = service('/visits', { token: inQuery }, (world) => {
  const made = visitsOf(world);
  return {
    getVisitList: made.list,
    getDetail: made.detail,
    addSuggest: ({ body, person }) => {
      const rated = body as VisitRecord[];
      const known = rated.map(({ recordId }) => made.all().find((one) => one.recordId === recordId));
      if (known.some((one) => one?.finished !== '未完成')) return refuse('拜访记录不存在或已评价');
      if (known.some((one) => one?.customer !== person?.name)) return refuse('只有被拜访的客户可以评价');
      if (rated.some(({ starLevel, feedbackCustomer }) => !starLevel || !feedbackCustomer)) {
        return refuse('请填写满意度和意见');
      }
      rated.forEach(({ starLevel, feedbackCustomer }, index) =>
        Object.assign(known[index]!, { starLevel, feedbackCustomer, finished: '已完成' }),
      );
    },
  };
});
