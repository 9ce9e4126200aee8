import { dayBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { visitsOf } from '../customer/visits.ts';
import { leafletsOf } from '../leaflet/store.ts';
import { unreadNotices } from '../news/notices.ts';
import type { Person } from '../people.ts';
import { picture } from '../picture.ts';
import { productsOf } from '../product/products.ts';
import { bidsOf } from '../project/cooperation/bids.ts';
import { on, pageOf, service } from '../service.ts';
import { inPath, inQuery, noToken } from '../terms.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';
import { customerAccountOf } from './customerAccount.ts';
import { modulesOf, tags } from './menu.ts';

const sentBefore = (days: number) => dayBefore(days).slice(5);

const dealerMessages = [
  {
    type: 'projectCooperation',
    otherid: 'b7',
    title: '项目合作',
    intro: '滨江花园三期入户门采购及安装',
    createtime: sentBefore(1),
  },
  {
    type: 'visit',
    otherid: 'v40',
    title: '拜访记录',
    intro: '客户经理周敏的拜访待评价',
    createtime: sentBefore(4),
  },
  {
    type: 'visit',
    otherid: 'v38',
    title: '拜访记录',
    intro: '客户经理刘芳的拜访待评价',
    createtime: sentBefore(6),
  },
];

const staffMessages = [
  {
    type: 'projectCooperation',
    otherid: 'b7',
    state: 1,
    title: '项目合作',
    intro: '滨江花园三期入户门采购及安装',
    createtime: sentBefore(1),
  },
  {
    type: 'projectCooperation',
    otherid: 'b5',
    state: 4,
    title: '项目合作',
    intro: '城南安置房防火门',
    createtime: sentBefore(2),
  },
  {
    type: 'visit',
    otherid: 'v39',
    title: '拜访记录',
    intro: '杭州余杭陈国强已评价',
    createtime: sentBefore(3),
  },
  {
    type: 'projectCooperation',
    otherid: 'b4',
    state: 3,
    title: '项目合作',
    intro: '苏州工业园区人才公寓钢质进户门',
    createtime: sentBefore(4),
  },
  {
    type: 'visit',
    otherid: 'v40',
    title: '拜访记录',
    intro: '杭州余杭陈国强待评价',
    createtime: sentBefore(4),
  },
  {
    type: 'visit',
    otherid: 'v36',
    title: '拜访记录',
    intro: '杭州余杭陈国强已评价',
    createtime: sentBefore(5),
  },
  {
    type: 'visit',
    otherid: 'v38',
    title: '拜访记录',
    intro: '杭州余杭陈国强待评价',
    createtime: sentBefore(6),
  },
];

const ratedVisits = (world: World) =>
  visitsOf(world)
    .all()
    .filter(({ finished }) => finished === '已完成')
    .map(({ recordId }) => recordId);

const messagesForStaff = (world: World) => {
  const rated = ratedVisits(world);
  return staffMessages.map((message) =>
    rated.includes(message.otherid)
      ? { ...message, intro: message.intro.replace('待评价', '已评价') }
      : message,
  );
};

/** A project stands as he has left it, and a visit to him is mentioned until he has rated it. */
const messagesForDealer = (world: World, call: Call) => {
  const bids = bidsOf(world).all(call);
  const rated = ratedVisits(world);
  const own = visitsOf(world)
    .found(call)
    .map(({ recordId }) => recordId);
  return dealerMessages
    .filter(({ type, otherid }) => type !== 'visit' || (own.includes(otherid) && !rated.includes(otherid)))
    .map((message) => ({
      ...message,
      state: bids.find(({ id }) => id === message.otherid)?.projectState,
    }));
};

/** The platform service: what the home shows. */
export const home = service('/platform', { token: inPath }, (world) => {
  const demo = () => world.at('');
  const own = () => `${demo()}/platform/vkq.php/api/Home`;

  const banners = () => [
    { postpicpath: `${demo()}/platform/drawing/banner/0.jpg`, pageid: 'products', url: `${demo()}/products` },
    { postpicpath: `${demo()}/platform/drawing/banner/1.jpg`, outlink: `${demo()}/h5/home/rebate` },
    {
      postpicpath: `${demo()}/platform/drawing/banner/2.jpg`,
      pageid: 'orderList',
      newjumpurl: `${demo()}/order/token`,
      needlogin: 1,
    },
  ];

  const forUsers = (person: Person) => ({
    isInnerUser: person.role === 'staff',
    cg_module_recently: [{ viewmodel: '订单管理' }, { viewmodel: '发货管理' }, { viewmodel: '仓储管理' }],
    home_scroll_url: `${own()}/messages`,
    unreadurl: `${own()}/unread`,
    zjgl_unreadurl: `${own()}/unhandled`,
    getMicroleafletBanner: `${own()}/leaflets`,
    customerAccount: customerAccountOf(world, person),
  });

  return {
    'vkq.php/api/Home/index': ({ person }) => ({
      function: modulesOf(world, person),
      cg_module_tag: person
        ? tags.filter(({ id }) => modulesOf(world, person).some((module) => module.tags.includes(id)))
        : [],
      adpic2: banners(),
      information: {
        more_information: `${demo()}/platform/news/list`,
        new_zixun_gettype: `${demo()}/platform/news/types`,
      },
      newqvzkrecommend: `${own()}/recommend`,
      new_search_url: `${own()}/search`,
      ...(person && forUsers(person)),
    }),

    'vkq.php/api/Home/recommend': (call) => {
      const { list, total } = pageOf(productsOf(world), call);
      return { list, count: total };
    },
    'vkq.php/api/Home/unread': on({ token: noToken, values: ['path'] }, ({ value }) =>
      unreadNotices(
        world,
        world.people.find(({ phone }) => phone === value('phone')),
      ),
    ),
    'vkq.php/api/Home/unhandled': on({ token: inQuery }, ({ person }) => ({
      count: person?.role === 'staff' ? 6 : 1,
    })),
    'vkq.php/api/Home/messages': on({ token: inQuery }, (call) => {
      const isStaff = call.person?.role === 'staff';
      return {
        list: isStaff ? messagesForStaff(world) : messagesForDealer(world, call),
        urls: {
          projectCooperation: world.urls('/cooperation'),
          visit: world.urls('/visits'),
        },
        unread: isStaff ? '2' : '0',
      };
    }),
    'vkq.php/api/Home/notices': on({ token: inQuery }, () => ({
      list: [{ title: '关于 2027 年春季订货会返利政策及备货要求的通知', typeId: 3 }],
    })),
    'vkq.php/api/Home/leaflets': on({ token: noToken, values: ['query', 'body'] }, () => ({
      list: leafletsOf(world)
        .all()
        .filter(({ state }) => state === '1')
        .slice(0, 5)
        .map(({ imgList, typeName, name, createTime }) => ({ imgList, typeName, name, createTime })),
    })),
  };
});

/** Pictures of the demo. */
export const drawings = service('/platform/drawing', {}, () => ({
  '': ({ value }) => {
    const kind = (['banner', 'door', 'icon', 'style'] as const).find(value)!;
    return picture(kind, value(kind));
  },
}));

const pages: Record<string, [title: string, text: string]> = {
  stores: ['门店地图', '杭州余杭旗舰店　良渚大道 88 号'],
  genuine: ['防伪查询', '请扫描门框内侧的防伪码。'],
  statement: ['电子对账单', '上月对账单已生成。'],
  rebate: ['旺季备货返利', '3 月 31 日前订货满 50 樘，每樘立减 30 元。'],
  oa: ['公司OA', '请联系信息部获取安装包。'],
};

/** The web pages that the home leads to. */
export const homePages = service('/h5/home', {}, () =>
  Object.fromEntries(
    Object.entries(pages).map(([path, [title, text]]) => [
      path,
      () => webPage(title, `<p>${text}</p>`, path === 'statement' ? 'fillsScreen' : undefined),
    ]),
  ),
);
