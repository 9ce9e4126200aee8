/*
 * Keeps each user's favourite products, news and notices and answers their lists and
 * cancellations. The base address names the kinds with the address of each list, and for notices
 * also where to get their token. `of` fetches the lists of the calling user, filled by `collected`
 * at first; `pageOf` cuts a page from them and `cancel` takes a row out.
 */
import type { Call } from '../call.ts';
import { pageOf, refuse, service } from '../service.ts';

const doors = [
  '瑞安 甲级防盗门',
  '锦绣 智能指纹锁入户门',
  '云境 极简木门',
  '安盾 防火门（含门套、五金、静音锁体）',
];
const news = [
  '2027 春季订货会在杭州举行',
  '新品云境系列上市：门墙一体的设计与安装要点',
  '七大基地全部通过绿色工厂认证',
];
const notices = ['关于 2027 年春季订货会返利政策及备货要求的通知', '清明节发货安排', '智能锁固件升级说明'];

/**
 * Counts back from the 28th, so index 0 is the 28th and index 2 the 26th. The index must stay
 * below 28 to give a real day.
 */
const day = (index: number) => `2027-02-${String(28 - index).padStart(2, '0')} 09:30:00`;

/** What a user starts with. */
const collected = (platform: string) => ({
  products: Array.from({ length: 23 }, (_, index) => ({
    collectingid: `c${index + 1}`,
    productid: `p${index + 1}`,
    productname: `${doors[index % doors.length]} ${index + 1}号`,
    // One has no picture yet.
    picurl: index === 2 ? '' : `${platform}/drawing/door/${index}.jpg`,
    detail_url: `${platform}/products/detail`,
    cancel_collecting_url: `${platform}/favourites/cancelProduct`,
  })),
  news: news.map((title, index) => ({
    collectingid: `n${index + 1}`,
    title,
    posterurl: index === 1 ? '' : `${platform}/drawing/banner/${index}.jpg`,
    createtime: day(index),
    pv: 1280 - 300 * index,
    praisenum: 36 - 9 * index,
    urls: {
      detailurl: `${platform}/news/detail/id/${index + 1}`,
      cancelcollecturl: `${platform}/favourites/cancelNews`,
    },
  })),
  notices: notices.map((title, index) => ({
    id: index + 1,
    title,
    classname: ['销售政策', '物流', '技术'][index],
    noticetime: day(index),
    pvNumt: 860 - 200 * index,
    praiseNum: 12 + 14 * index,
    collectnum: 5 + 13 * index,
    iscollect: true,
    imgurl: index === 1 ? `${platform}/drawing/banner/2.jpg` : undefined,
    detailUrl: `${platform}/notices/detail`,
    cancelCollectUrl: `${platform}/favourites/cancelNotice`,
  })),
});

/**
 * Renames the total, since these lists send the number of all rows as `count`.
 */
const counted = <Row>({ list, total }: { list: Row[]; total: number }) => ({ list, count: total });

type Collected = ReturnType<typeof collected>;

/** A user's favourites, by kind. The notices have a token of their own. */
export const favourites = service('/platform/favourites', (world) => {
  const platform = () => `${world.origin}/demo/platform`;
  const own = () => `${platform()}/favourites`;

  // Hands out the kept lists themselves, not copies, which is what lets `cancel` change them for
  // later calls. The uid in the name keeps users apart.
  const of = ({ person }: Call): Collected =>
    world.shelf(`favourites of ${person?.uid}`, () => collected(platform()));

  // `idOf` says which field identifies a row, because products and news have a `collectingid` and
  // notices a plain `id`. The id is compared as text, as that of a notice is a number. A second
  // cancellation of the same row is refused.
  const cancel =
    <Kind extends keyof Collected>(kind: Kind, idOf: (row: Collected[Kind][number]) => unknown) =>
    (call: Call) => {
      const rows = of(call)[kind] as Collected[Kind][number][];
      const index = rows.findIndex((row) => String(idOf(row)) === call.value('id'));
      if (index < 0) return refuse('收藏不存在');
      rows.splice(index, 1);
    };

  // Looks for the prefix that `/noticeToken` puts before a token, so a caller has to fetch that
  // one before listing or cancelling notices.
  const forNotices = (answer: (call: Call) => unknown) => (call: Call) =>
    call.token.startsWith('notice-') ? answer(call) : refuse('通知令牌无效');

  return {
    '': ({ person }) =>
      person
        ? [
            { name: '产品', id: 1, url: `${own()}/products` },
            { name: '资讯', id: 2, url: `${own()}/news` },
            { name: '通知', id: 3, url: `${own()}/notices`, tokenUrl: `${own()}/noticeToken` },
          ]
        : refuse('请先登录'),
    '/noticeToken': ({ token }) => ({ token: `notice-${token}` }),

    '/products': (call) => counted(pageOf(of(call).products, call)),
    '/news': (call) => counted(pageOf(of(call).news, call)),
    '/notices': forNotices((call) => {
      // Unlike the other two lists, this one sends its rows as `data`.
      const { list, total } = pageOf(of(call).notices, call);
      return { data: list, count: total };
    }),

    '/cancelProduct': cancel('products', (row) => row.collectingid),
    '/cancelNews': cancel('news', (row) => row.collectingid),
    '/cancelNotice': forNotices(cancel('notices', (row) => row.id)),
  };
});
