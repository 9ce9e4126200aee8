import { dayBefore } from '../../clock.ts';
import { records } from '../../records.ts';
import { refuse, type Answer } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';
import { keepPicture } from '../keepPicture.ts';
import { deductions, scoreOf, template } from './scores.ts';

const names = ['滨江花园三期', '金华万达广场', "O'Neil & 合生中心", '宁波东部新城医院'];

const winners = [
  { bidder: '陈国强', biduserphone: '13800000002' },
  { bidder: '张师傅安装队1', biduserphone: '13800000003' },
];

/** The projects that somebody has won. */
const projects = Array.from({ length: 45 }, (_, index) => ({
  projectid: 2001 + index,
  name: `${names[index % names.length]}${index > 3 ? index : ''}`,
  addr: '浙江省杭州市滨江区江南大道588号',
  ...winners[index % 4 === 1 ? 1 : 0]!,
  projectPrice: index % 4 ? `${index * 8000}.00` : '',
  typenames: index % 2 ? '防火门' : '入户门,防火门',
}));

const seed = (world: World) => () =>
  Array.from({ length: 100 }, (_, index) => {
    const { name, bidder, ...project } = projects[index % projects.length]!;
    const scoreItem = deductions[index % 2]!;
    return {
      ...project,
      id: `f${index + 1}`,
      projectName: name,
      bidder,
      scoreItem,
      inspector: index % 2 ? 'u4' : 'u1',
      checkusername: index % 2 ? '孙丽' : '周敏',
      state: index % 3 ? '1' : '2',
      stateChin: index % 3 ? '已飞检' : '待复检',
      enableEdit: index % 4 ? 0 : 1,
      releaseDate: dayBefore(14),
      score: scoreOf(scoreItem),
      fjNum: index % 5,
      remark: index % 3 ? '' : '三层两樘门闭门器待调整，复检时一并查看',
      build: `${(index % 9) + 1}号楼`,
      floor: '3层',
      pjPerson: '李工',
      jctime: dayBefore(14),
      img: index % 2 ? [] : [filesOf(world).sample('site').url],
      /** The scoring template is a newer one. */
      isOld: index === 4,
    };
  });

export const inspectionsIn = (world: World) =>
  records(world, 'inspections', seed(world), {
    filters: [],
    search: 'searchkey',
    reply: ['subitem', 'count'],
    only: ({ inspector }, { value, person }) => value('isMine') !== '1' || inspector === person?.uid,
  });

export const inspections = (world: World): Record<string, Answer> => {
  const all = inspectionsIn(world);
  const found = records(world, 'wonProjects', () => projects, {
    key: 'projectid',
    filters: [],
    search: 'searchkey',
    reply: ['subitem', 'count'],
  });

  return {
    getFjList: all.list,
    getProjects: found.list,
    getType_Score: () => ({
      typeData: ['入户门', '防火门', '管井门'].map((typeName) => ({ typeName })),
      scoreItem: template,
    }),
    getFjDetail: (call) => {
      const [one] = all.named(call);
      if (!one) return refuse('该飞检记录不存在');
      if (call.value('appver')) {
        const mustAsk = one.isOld && call.value('operate') === 'edit' && !call.value('answer');
        return mustAsk ? { isChanged: 1 } : one;
      }
      const { projectName, addr, typenames, projectPrice, jctime, score, scoreItem, remark } = one;
      const history = {
        jctime,
        score,
        scoreItem,
        remark,
        jcperson: one.checkusername,
        pjperson: one.pjPerson,
      };
      return {
        projectName,
        projectPlace: addr,
        productType: typenames,
        projectMoney: projectPrice,
        thirdinfo: [{ title: '中标人', value: one.bidder }],
        feijianInfo: Array.from({ length: Number(one.fjNum) || 1 }, (_, earlier) => ({
          ...history,
          jctime: earlier ? `202${6 - Math.floor(earlier / 3)}-1${earlier % 3}-10` : jctime,
        })),
      };
    },
    add_editFeijian: (call) => {
      const { id, projectId, jcDate, ...form } = call.body.data;
      const score = scoreOf(form.scoreItem);
      if (id) return all.change({ ...form, score, jctime: jcDate, isOld: false })(call);
      const project = projects.find(({ projectid }) => projectid === projectId);
      return all.add(call, {
        ...project,
        ...form,
        score,
        jctime: jcDate,
        releaseDate: jcDate,
        fjNum: 1,
        enableEdit: 1,
        state: '1',
        stateChin: '已飞检',
        inspector: call.person?.uid,
        checkusername: call.person?.name,
      });
    },
    uploadUrl: keepPicture(world, '飞检.jpg'),
  };
};
