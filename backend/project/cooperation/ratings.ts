import { records } from '../../records.ts';
import { pageOf, refuse, type Answer } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { roleOf } from './bids.ts';
import { inspectionsIn } from './inspections.ts';
import { scoreOf } from './scores.ts';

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
      reply: ['subitem', 'count'],
      only: ({ phone }, { person }) => roleOf(person) !== '1' || phone === person?.phone,
    },
  );
  const inspected = () => inspectionsIn(world).all();
  return {
    // A subcontractor asks for himself, and for no page.
    getFbsList: (call) =>
      call.value('page') ? subcontractors.list(call) : { subitem: subcontractors.found(call) },
    getFjProjectsList: (call) => {
      const own = inspected().filter(
        ({ biduserphone, projectName }) =>
          biduserphone === call.value('customerphone') && projectName.includes(call.value('searchkey')),
      );
      const { list, total: count } = pageOf(own, call);
      const subitem = list.map(({ id: checkid, projectName, score, checkusername, jctime }) => ({
        checkid,
        projectName,
        score,
        fjPerson: checkusername,
        fjDate: jctime,
      }));
      return { subitem, count };
    },
    getFeiJianDetail: ({ value }) => {
      const inspection = inspected().find(({ id }) => id === value('id'));
      if (!inspection) return refuse('该飞检记录不存在');
      return {
        scoreItem: inspection.scoreItem.map((section) => ({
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
