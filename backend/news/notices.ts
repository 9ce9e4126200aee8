import { dayBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import type { Person } from '../people.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { inQuery, noToken } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';

/** Nothing was published in the last one yet. */
const classes = [
  { id: 3, name: '销售政策' },
  { id: 2, name: '物流' },
  { id: 1, name: '技术' },
  { id: 4, name: '培训' },
  { id: 5, name: '人事' },
];

const known = [
  { classid: 3, title: '关于 2027 年春季订货会返利政策及备货要求的通知' },
  { classid: 2, title: '清明节发货安排' },
  { classid: 1, title: '智能锁固件升级说明' },
  { classid: 1, title: '云境系列安装要点与配套资料' },
];

const topics: Record<number, string[]> = {
  1: ['铰链调试要点更新', '锁体型号对照表', '门框密封条更换方法'],
  2: ['承运商联系方式调整', '基地装车时间安排', '雨季运输包装要求'],
  3: ['指导价调整', '上样补贴申请办法', '旺季备货返利'],
  4: ['新店长线上课程', '安装师傅认证考试'],
};

interface Notice {
  id: number;
  classid: number;
  title: string;
  noticetime: string;
  views: number;
  likes: string[];
  collectors: number;
}

const readers = (count: number) => Array.from({ length: count }, (_, reader) => `reader${reader}`);

const seed = (): Notice[] =>
  Array.from({ length: 131 }, (_, index) => {
    const classid = (index % 4) + 1;
    const names = topics[classid]!;
    const notice = known[index] ?? {
      classid,
      title: `${names[Math.floor(index / 4) % names.length]}（第 ${33 - Math.floor(index / 4)} 期）`,
    };
    return {
      id: index + 1,
      ...notice,
      noticetime: `${dayBefore(index + 1)} 09:30:00`,
      views: 860 - ((200 * index) % 700),
      likes: readers((12 + 14 * index) % 97),
      collectors: (5 + 13 * index) % 61,
    };
  });

/** All notices, which lists, favourites and messages show under the same ids. */
const noticesOf = (world: World) => world.shelf('notices', seed);

/** The ids of those that a user has collected, the newest first. */
const collectedOf = (world: World, person?: Person) =>
  world.shelf(`collected notices of ${person?.uid}`, () => (person ? [1, 2, 3] : []));

/** The staff has much to catch up with. */
const readOf = (world: World, person?: Person) =>
  world.shelf(
    `read notices of ${person?.uid}`,
    () =>
      new Set(
        noticesOf(world)
          .map(({ id }) => id)
          .filter((id) => (person?.role === 'dealer' ? ![4, 5, 6].includes(id) : id <= 3)),
      ),
  );

export const unreadNotices = (world: World, person?: Person) =>
  noticesOf(world).length - readOf(world, person).size;

/** The first number is what it starts with, for everybody. */
const collectorsOf = (world: World, { id, collectors }: Notice, person?: Person) =>
  collectors + Number(collectedOf(world, person).includes(id)) - Number(id <= 3);

const asRow = (world: World, notice: Notice, person?: Person) => {
  const { id, classid, title, noticetime, views, likes } = notice;
  const urls = world.urls('/platform/notices');
  return {
    id,
    title,
    noticetime,
    classname: classes.find((one) => one.id === classid)!.name,
    pvNumt: views,
    praiseNum: likes.length,
    collectnum: collectorsOf(world, notice, person),
    iscollect: collectedOf(world, person).includes(id),
    isread: readOf(world, person).has(id),
    imgurl: id % 5 === 2 ? world.at(`/platform/drawing/banner/${id}.jpg`) : undefined,
    detailUrl: urls.detail,
    collectUrl: urls.collect,
    cancelCollectUrl: urls.cancelCollect,
  };
};

/** Those that a user has collected, as the favourites list them. */
export function collectedNotices(world: World, call: Call) {
  const mine = collectedOf(world, call.person).map((id) => noticesOf(world).find((one) => one.id === id)!);
  const { list, total: count } = pageOf(mine, call);
  const cancelCollectUrl = world.at('/platform/favourites/cancelNotice');
  return { data: list.map((notice) => ({ ...asRow(world, notice, call.person), cancelCollectUrl })), count };
}

/** Takes the notice that a call names out of the user's favourites. */
export function giveUpNotice(world: World, { person, value }: Call) {
  const mine = collectedOf(world, person);
  const place = mine.indexOf(Number(value('id')));
  if (place < 0) return refuse('该通知不在收藏中');
  mine.splice(place, 1);
  return null;
}

const isFound =
  ({ value }: Call) =>
  ({ classid, title }: Notice) =>
    ['', String(classid)].includes(value('classid')) &&
    (['', 'null'].includes(value('keyword')) || title.includes(value('keyword')));

/** A file of each kind. */
const enclosures = { prices: '返利明细.xlsx', report: '产品检测报告.pdf', door: '门样.jpg' } as const;

const textOf = (world: World, { id, title }: Notice) => `
  <p>各经销商、各基地：</p>
  <p>${title}现予以发布，请组织门店和安装人员学习，并于收到后三个工作日内落实。</p>
  <p><img src="${world.at(`/platform/drawing/banner/${id}.jpg`)}"></p>
  ${Array.from(
    { length: id === 4 ? 8 : 1 },
    (_, part) =>
      `<h3>${part + 1}、执行要求</h3><p>以系统内公布的内容为准，此前发布的同类通知同时废止。如有疑问，请与所在区域的客户经理联系。</p>`,
  ).join('')}
  <p><img src="${world.at(`/platform/drawing/door/${id}.jpg`)}"></p>`;

/** The notices of the maker, with a token of their own. */
export const notices = service(
  '/platform/notices',
  { token: { path: 'token' }, system: 'notice' },
  (world) => {
    const urls = () => world.urls('/platform/notices');

    const forNotice = (answer: (notice: Notice, call: Call) => unknown) => (call: Call) => {
      const notice = noticesOf(world).find(({ id }) => String(id) === call.value('id'));
      return notice ? answer(notice, call) : refuse('该通知不存在或已被删除');
    };

    const collect = forNotice(({ id }, { person }) => {
      const mine = collectedOf(world, person);
      if (!mine.includes(id)) mine.unshift(id);
    });
    const cancelCollect = (call: Call) => giveUpNotice(world, call);

    return {
      token: tokenOf('notice', () => ({
        new_route: {
          classurl: urls().classes,
          listurl: urls().list,
          collecturl: world.at('/platform/favourites'),
        },
      })),
      /** For who comes from a message. */
      messageToken: tokenOf('notice', undefined, inQuery),

      classes: () => classes,
      list: (call) => {
        const { list, total: count } = pageOf(noticesOf(world).filter(isFound(call)), call);
        return { data: list.map((notice) => asRow(world, notice, call.person)), count };
      },
      collect,
      cancelCollect,

      detail: on(
        { system: 'notice', token: inQuery },
        forNotice((notice, { person }) => {
          const { id, title, noticetime, likes } = notice;
          readOf(world, person).add(id);
          return {
            id,
            title,
            noticetime,
            text: textOf(world, notice),
            enclosure_name:
              id === 2
                ? []
                : Object.entries(enclosures).map(([file, name], index) => ({
                    id: `${id}${index}`,
                    name,
                    url: filesOf(world).sample(file as keyof typeof enclosures).url,
                  })),
            enclosure_link: urls().enclosure,
            isPraise: likes.includes(person?.uid ?? ''),
            iscollect: collectedOf(world, person).includes(id),
            praiseUrl: urls().praise,
            collectUrl: urls().collectOne,
            cancelCollectUrl: urls().cancelCollectOne,
            username: person?.name,
            imgurl: world.at(`/platform/drawing/banner/${id}.jpg`),
            shareUrl: world.at('/h5/notice'),
            recordSign: `n${id}`,
          };
        }),
      ),
      praise: on(
        { system: 'notice', token: inQuery },
        forNotice(({ likes }, { person }) => {
          if (likes.includes(person!.uid)) return refuse('您已经点过赞了');
          likes.push(person!.uid);
          return null;
        }),
      ),
      collectOne: on({ system: 'notice', token: inQuery }, collect),
      cancelCollectOne: on({ system: 'notice', token: inQuery }, cancelCollect),
      enclosure: on({ system: 'notice', token: inQuery }, ({ value }) => {
        const file = Object.keys(enclosures)[Number(value('id').slice(-1))];
        return file ? new Response(filesOf(world).get(file)) : refuse('附件不存在');
      }),
    };
  },
);

/** The page behind a shared link. */
export const sharedNotices = service('/h5/notice', { token: noToken, values: ['query'] }, (world) => ({
  '': ({ value }) => {
    const notice = noticesOf(world).find(({ id }) => `n${id}` === value('recordSign'));
    return notice ? webPage(notice.title, `<small>${notice.noticetime}</small>`) : refuse('该通知不存在');
  },
}));
