import { dayBefore } from '../../order/orders.ts';
import { records } from '../../records.ts';
import { refuse, type Answer } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { roleOf } from './bids.ts';
import { deductions, scoreOf } from './scores.ts';

const reply = ['subitem', 'count'] as const;

export const ratings = (world: World): Record<string, Answer> => {
  const subcontractors = records(
    world,
    'subcontractors',
    () =>
      Array.from({ length: 46 }, (_, index) => ({
        fbsName: index ? `${'李张刘王'[index % 4]}师傅安装队${index}` : '陈国强',
        phone: `138${String(index + 2).padStart(8, '0')}`,
        fbsHeadImg: index ? '' : filesOf(world).sample('site').url,
        lastLevel: 'ABC'[index % 3],
        lastMark: 90 - index,
        thisLevel: 'AB'[index % 2],
        thisMark: index % 5 === 3 ? '' : 91.5 - index,
      })),
    {
      filters: [],
      search: 'searchkey',
      reply,
      only: ({ phone }, { person }) => roleOf(person) !== '1' || phone === person?.phone,
    },
  );
  const projects = records(
    world,
    'inspectedProjects',
    () =>
      Array.from({ length: 44 }, (_, index) => ({
        checkid: `k${index + 1}`,
        projectName: `滨江花园${index + 1}号楼`,
        fjDate: dayBefore(14),
        score: scoreOf(deductions[index % 2]!),
        fjPerson: index % 2 ? '孙丽' : '周敏',
      })),
    {
      key: 'checkid',
      filters: [],
      search: 'searchkey',
      reply,
      only: (_, { value }) => value('customerphone') !== 'null',
    },
  );
  return {
    // A subcontractor asks for himself, and for no page.
    getFbsList: (call) =>
      call.value('page') ? subcontractors.list(call) : { subitem: subcontractors.found(call) },
    getFjProjectsList: projects.list,
    getFeiJianDetail: (call) => {
      const position = projects.all().findIndex(({ checkid }) => checkid === call.value('id'));
      if (position < 0) return refuse('该飞检记录不存在');
      return {
        scoreItem: deductions[position % 2]!.map((section) => ({
          scoreType: section.scoreType,
          totalScoreSum: section.scoreSum,
          scoreSum: scoreOf([section]),
          items: section.items.map(({ scoreItemName, getScore }) => ({
            scoreItemName,
            score: -getScore || 0,
          })),
        })),
      };
    },
  };
};
