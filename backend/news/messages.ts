import { dayBefore } from '../clock.ts';
import type { Person } from '../people.ts';
import { pageOf, refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';

interface Message {
  id: number;
  type: string;
  otherid: string;
  state: '0' | '1';
  title: string;
  intro: string;
  createtime: string;
  content?: string;
}

type Subject = Pick<Message, 'type' | 'otherid' | 'title' | 'intro' | 'content'>;

const newNotice: Subject = {
  type: 'notice',
  otherid: '4',
  title: '新通知',
  intro: '云境系列安装要点与配套资料',
};

const forDealers: Subject[] = [
  newNotice,
  { type: 'order', otherid: 'DD2027030122', title: '订单进度', intro: '订单 DD2027030122 已开始生产' },
  {
    type: 'invoice',
    otherid: 'jhd1',
    title: '发货通知',
    intro: '发货计划 FH2027010100 已制单，请留意装车时间',
  },
  { type: 'workflow@38', otherid: '1', title: '暂存退货', intro: '您提交的暂存商品退回未通过，请修改' },
];

/** One of every type, and one that the app doesn't know. */
const forStaff: Subject[] = [
  newNotice,
  { type: 'taxApply', otherid: '1', title: '含税业务', intro: '杭州余杭旗舰店的含税业务申请待处理' },
  {
    type: 'progdoor_daylog',
    otherid: '101,RB20270001',
    title: '安装日报',
    intro: '张师傅安装队已提交 1 幢的日报',
    content: '金华万达广场二期',
  },
  ...forDealers.slice(1, 3),
  {
    type: 'OpenPlan',
    otherid: 'XQ20270101045,101',
    title: '开放计划',
    intro: '需求计划 XQ20270101045 待审核',
  },
  { type: 'zhaoshang', otherid: '1', title: '招商包干', intro: '丽水市的包干申请有新进展' },
  { type: 'workflow@33', otherid: '1', title: '报关申请', intro: '出口俄罗斯的报关申请待您审批' },
  { type: 'survey', otherid: '7', title: '满意度调查', intro: '新版本中可以参加' },
  {
    type: 'notice',
    otherid: '',
    title: '系统维护',
    intro: '周六 22:00 至 24:00 暂停服务，不影响已提交的订单',
  },
];

/** The dealer's orders that are in stock. */
const finished = [33, 34, 36, 37, 39, 40, 42, 43].map((number): Subject => {
  const otherid = `DD20270301${number}`;
  return { type: 'order', otherid, title: '订单进度', intro: `订单 ${otherid} 已入库` };
});

const seed = (person: Person): Message[] => {
  const subjects = person.role === 'dealer' ? forDealers : forStaff;
  const unread = person.role === 'dealer' ? 1 : 3;
  return [...subjects, ...finished].map((subject, index) => ({
    id: index + 1,
    ...subject,
    state: index < unread ? '0' : '1',
    // Finished doors have come into the stock four days ago.
    createtime: `${dayBefore(Math.min(index, 4))} 08:${40 - index}`,
  }));
};

const messagesOf = (world: World, person: Person) =>
  world.shelf(`messages of ${person.uid}`, () => seed(person));

export const unreadMessages = (world: World, person?: Person) =>
  person ? messagesOf(world, person).filter(({ state }) => state === '0').length : 0;

/** What the main configuration says of the messages, also to guests. */
export const messageUrls = (world: World) => ({
  msg_getlist: world.at('/platform/messages/list'),
  msg_getdetail: world.at('/platform/messages/detail'),
  jump_urls: {
    taxApply: { token: world.at('/workflow') },
    notice: {
      url: world.at('/platform/notices/detail'),
      token: world.at('/platform/notices/messageToken'),
    },
    delivery: { token: world.at('/order/token'), queryJhdDetail: world.at('/shipping/queryJhdDetail') },
    order: { token: world.at('/order/token') },
    progdoor_daylog: world.urls('/project/IDIndex'),
    open_store: { open_store: world.at('/centerstore/setup') },
  },
});

/** What the platform tells its users. */
export const messages = service('/platform/messages', { token: inQuery }, (world) => ({
  list: (call) => {
    if (!call.person) return refuse('请先登录');
    const { list: data, total: count } = pageOf(messagesOf(world, call.person), call);
    return { data, count, count_noread: unreadMessages(world, call.person) };
  },
  /** Marks a message read, or all of them. */
  detail: ({ person, value }) => {
    if (!person) return refuse('请先登录');
    for (const message of messagesOf(world, person)) {
      if (value('type') === '2' || String(message.id) === value('id')) message.state = '1';
    }
    return null;
  },
}));
