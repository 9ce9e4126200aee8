import { dayBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { refuse, service, type Service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';

/** How a user's sign-up stands, from none to lost, as each of the two platforms has it. */
const results = ['未报名', '已报名', '竞标成功', '竞标失败'];

interface LumpSum {
  id: number;
  projectid: string;
  name: string;
  types: string;
  address: string;
  amount: string | number;
  money: string | number;
  published: string;
  /** 0 while one can sign up. */
  state: number | null;
  /** How many others have signed up. */
  others: number;
  /** By the id of the user. */
  signUps: Record<string, number>;
}

const places = [
  ['滨江花园三期', '浙江省杭州市滨江区江南大道288号'],
  ['苏州工业园区人才公寓（一期至四期）', '江苏省苏州市工业园区星湖街218号'],
  ["O'Neil & 合生中心", '广东省广州市天河区珠江新城华夏路10号'],
  ['成都天府国际学校', '四川省成都市天府新区科学城北路'],
  ['宁波东部新城安置房', '浙江省宁波市鄞州区海晏北路'],
] as const;
const works = ['入户门', '防火门', '单元门', '室内木门'];
const types = ['甲级防火门,钢质入户门', '装甲门', '单元门,管井门,设备间门', ''];

const open = 46;
const own = { 1: 1, [open]: 2, [open + 1]: 3, [open + 2]: 1 } as Record<number, number>;

const seed = () =>
  Array.from({ length: open + 14 }, (_, index): LumpSum => {
    const [place, address] = places[index % places.length]!;
    const result = own[index] ?? 0;
    return {
      id: index + 1,
      projectid: `BG${2027001 + index}`,
      name: `${place}${works[index % works.length]}${index < places.length ? '' : ` ${index + 1} 标段`}`,
      types: types[index % types.length]!,
      address,
      amount: index % 3 ? `${120 + 10 * index}樘` : 260 + index,
      money: index % 2 ? 356000 + 1000 * index : `${35.6 + index}万元`,
      published: `${dayBefore(2 + index)} 09:30:00`,
      state: index === 4 ? null : index < open ? 0 : 1,
      others: index % 9,
      signUps: Object.fromEntries(['u1', 'u2', 'u3', 'u4'].map((uid) => [uid, result])),
    };
  });

const stateName = (state: LumpSum['state']) => (state === null ? '待定' : ['招标中', '已招标'][state]!);

/** The same projects under the names of one platform. */
function platform(
  base: string,
  view: (project: LumpSum, result: number) => object,
  asked: (call: Call) => { state: string; name: string; isMine?: boolean },
): Service {
  return service(base, { token: inQuery }, (world: World) => {
    const resultOf = ({ signUps }: LumpSum, { person }: Call) => signUps[person?.uid ?? ''] ?? 0;
    const listed = (isOwn = false) =>
      records<LumpSum, object>(world, 'lumpSums', seed, {
        filters: [],
        only: (project, call) => {
          const id = call.value('id');
          if (id) return id === project.projectid;
          const { state, name, isMine = isOwn } = asked(call);
          return (
            state === String(project.state ?? 0) &&
            project.name.includes(name.trim()) &&
            (!isMine || resultOf(project, call) > 0)
          );
        },
        view: (project, call) => view(project, resultOf(project, call)),
      });
    const projects = listed();

    const change = (call: Call, id: string, result: 0 | 1) => {
      const project = projects.all().find((one) => String(one.id) === id);
      if (!project || !call.person) return refuse('该项目不存在或已撤销');
      if (project.state !== 0) return refuse('该项目已结束招标');
      if (resultOf(project, call) === result) return refuse(result ? '您已报名该项目' : '您尚未报名该项目');
      project.signUps[call.person.uid] = result;
    };

    return {
      listUrl: projects.list,
      myListUrl: listed(true).list,
      signUrl: (call) => change(call, call.value('projectId'), Number(call.value('enrollState')) ? 1 : 0),
      cancelSign: (call) => change(call, call.value('id'), 0),
    };
  });
}

const signedUp = ({ others }: LumpSum, result: number) => others + (result ? 1 : 0);

export const generalPlatform = platform(
  '/lumpsum/general',
  (project, result) => ({
    id: project.id,
    projectid: project.projectid,
    projectname: project.name,
    typenames: project.types,
    projectAddress: project.address,
    amount: project.amount,
    money: project.money,
    createtime: project.published,
    totalParticipants: signedUp(project, result),
    state: project.state,
    stateName: stateName(project.state),
    signUp: result ? results[result] : '',
  }),
  ({ value }) => ({ state: value('state'), name: value('keyMap'), isMine: value('label') === '1' }),
);

export const investPlatform = platform(
  '/lumpsum/invest',
  (project, result) => ({
    id: project.id,
    projectid: project.projectid,
    projectName: project.name,
    projectTypeList: project.types.split(',').map((typeName) => ({ typeName })),
    fullAddress: project.address,
    amount: project.amount,
    money: project.money,
    createTime: project.published,
    enrollPersons: signedUp(project, result),
    projectState: project.state,
    projectStateName: stateName(project.state),
    enrollState: result ? 1 : 0,
    enrollStateName: result ? '已报名' : '报名',
    enrollResultState: result,
    enrollResultStateName: results[result],
  }),
  ({ value }) => ({
    state: value('bidStatus') === '招标中' ? '0' : '1',
    name: value('keyWord'),
  }),
);
