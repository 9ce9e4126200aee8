/*
 * Offers projects for bidding and lets a user join or leave them. The rows are seeded once per
 * user, so reading and joining mark only his own copy. Everything turns on projectState, which
 * decides the list a bid appears in, which fields are filled and whether joining or leaving is
 * allowed. The handlers share one record store, so a change of state moves a bid between lists.
 */
import { dayBefore } from '../../clock.ts';
import type { Person } from '../../people.ts';
import { records } from '../../records.ts';
import { refuse, type Answer } from '../../service.ts';
import type { World } from '../../world.ts';
import { deductions, scoreOf } from './scores.ts';

/** What a person is on the platform: a subcontractor, one of the managers' customers, or a business partner. */
export const roleOf = (person?: Person) =>
  person?.role === 'dealer' ? '1' : person?.uid === 'u4' ? '4' : '2';

/**
 * These names are joined and searched for in projectPlace, so they must be written exactly as in
 * the addresses below.
 */
const regions = [
  { name: '浙江省', city: ['杭州市', '金华市', '宁波市'].map((name) => ({ name })) },
  { name: '江苏省', city: ['南京市', '苏州市'].map((name) => ({ name })) },
  { name: '上海市', city: [{ name: '上海市' }] },
];

const sites = [
  ['滨江花园三期入户门采购及安装', '浙江省杭州市滨江区江南大道588号', '入户门'],
  ["O'Neil & 合生中心防火门", '上海市浦东新区世纪大道100号', '防火门'],
  ['城南安置房防火门', '浙江省金华市婺城区宾虹路211号', '防火门'],
  [
    '苏州工业园区人才公寓（一期至四期）钢质进户门、管井门及地下车库防火卷帘采购安装一体化项目',
    '江苏省苏州市工业园区星湖街',
    '进户门',
  ],
  ['宁波东部新城医院', '浙江省宁波市鄞州区百丈东路', '医用门'],
] as const;

/**
 * State 3 is in both lists: a bid the user has joined that is still open. Joining moves 1 to 3,
 * leaving moves it back.
 */
const open = [1, 3];
const entered = [3, 4, 5];

/**
 * Position 0 lies 35 days back, position 1 only 5. A type's total is its scoreSum less what its
 * items deduct: 10 with deductions of 1 and 0.5 gives 8.5, and the items show -1 and -0.5. The '||
 * 0' turns the -0 of an item without deduction into 0.
 */
const inspected = (position: number) => ({
  time: `${dayBefore(35 - 30 * position)} 10:20`,
  score: scoreOf(deductions[position]!),
  scoreDetail: deductions[position]!.map(({ scoreType, scoreSum, items }) => ({
    type: scoreType,
    totalScore: scoreSum - items.reduce((sum, { getScore }) => sum + getScore, 0),
    list: items.map(({ scoreItemName, getScore }) => ({ title: scoreItemName, score: -getScore || 0 })),
  })),
  checkuser: '周敏',
  pjperson: '李工',
  remark: position ? '' : '三层两樘门闭门器待调整',
});

const seed = () =>
  Array.from({ length: 110 }, (_, index) => {
    // The messages on the home tell of these two.
    const site = { 4: 2, 6: 0 }[index] ?? index % sites.length;
    // Rows 4 and 6 are pinned to sites 2 and 0, the others go round the five. The '??' matters for
    // row 6, whose site 0 would be passed over by '||'.
    const [name, projectPlace, productType] = sites[site]!;
    // The same two rows have fixed states, 4 and 1, where the cycle of eight would give 5 and 2.
    const projectState = index === 4 ? 4 : index === 6 ? 1 : [1, 1, 2, 3, 5, 1, 2, 4][index % 8]!;
    const isOpen = open.includes(projectState);
    return {
      id: `b${index + 1}`,
      projectState,
      projectName: `${name}${index > 6 ? index : ''}`,
      productType,
      projectPlace,
      projectMoney: `${((index + 3) * 12.5).toFixed(2)}万`,
      customercode: isOpen ? '' : projectState === 4 ? '永康市恒达门业安装有限公司' : '宁波华业门窗有限公司',
      score: isOpen ? '' : 17.5,
      fjNum: isOpen ? 0 : 2,
      isread: index % 3 ? '0' : '1',
      productNum: `${(index + 1) * 12}樘`,
      tel: '13800000002',
      applyedDate: `${dayBefore(5)} 09:00`,
      releaseDate: `${dayBefore(9)} 14:00`,
      reMark: '需现场踏勘后报价',
      applyNum: (index % 5) + (entered.includes(projectState) ? 1 : 0),
      thirdinfo: [
        { title: '付款方式', value: '月进度70%' },
        { title: '质保金', value: '3%', intro: '质保期两年，期满后无息退还', border: 1 },
        { title: '工期', value: '90天', border: 1 },
        { title: '联系部门', value: '工程事业部' },
      ],
      checkInfo: isOpen ? [] : [inspected(0), inspected(1)],
    };
  });

export const bidsOf = (world: World) =>
  records(world, 'bids', seed, {
    perUser: true,
    filters: [],
    search: 'searchkey',
    reply: ['subitem', 'count'],
    // State '1' asks for open bids and any other value for the rest; isMine '1' narrows either to
    // those entered, so both together leave only state 3. '浙江省' and '杭州市' join to '浙江省杭州市', which
    // the address must contain. With both empty, each place matches.
    only: ({ projectState, projectPlace }, { value }) =>
      open.includes(projectState) === (value('state') === '1') &&
      (value('isMine') !== '1' || entered.includes(projectState)) &&
      projectPlace.includes(value('sheng') + value('shi')),
  });

export const bids = (world: World): Record<string, Answer> => {
  const all = bidsOf(world);
  return {
    getAreaUrl: () => regions,
    getlist: (call) => ({ ...all.list(call), urls: world.urls('/cooperation') }),
    detailUrl: (call) => {
      const bid = all.all(call).find(({ id }) => id === call.value('id'));
      if (!bid) return refuse('该项目不存在或已撤回');
      // Marked before the row is spread into the answer, so this reply already shows it as read.
      bid.isread = '1';
      const managers = ['13905790001', '13905790002'].map((handlerPhone) => ({ handlerPhone }));
      // The managers' phone numbers go only to role '4'; others get an empty list.
      return { ...bid, handlerInfo: roleOf(call.person) === '4' ? managers : [] };
    },
    operateUrl: (call) => {
      const bid = all.all(call).find(({ id }) => id === call.value('id'));
      const joins = call.value('isJoin') === '1';
      // Joining needs state 1 and leaving state 3, which also stops a second join from counting
      // twice. An unknown id has no state and is refused here too.
      if (bid?.projectState !== (joins ? 1 : 3)) return refuse(joins ? '该项目不在招标中' : '您还没有报名');
      bid.projectState = joins ? 3 : 1;
      // Keeps the count in step with the state. The seed already counts the user in for entered
      // bids: row 3 starts at 3 + 1 = 4 and falls to 3 when he leaves.
      bid.applyNum += joins ? 1 : -1;
      return null;
    },
  };
};
