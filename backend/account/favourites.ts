import { dayBefore } from '../order/orders.ts';
import { records } from '../records.ts';
import { refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';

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

const day = (index: number) => `${dayBefore(index + 1)} 09:30:00`;

/** What a user starts with. */
const products = (platform: string) =>
  Array.from({ length: 23 }, (_, index) => ({
    collectingid: `c${index + 1}`,
    productid: `p${index + 1}`,
    productname: `${doors[index % doors.length]} ${index + 1}号`,
    // One has no picture yet.
    picurl: index === 2 ? '' : `${platform}/drawing/door/${index}.jpg`,
    detail_url: `${platform}/products/detail`,
    cancel_collecting_url: `${platform}/favourites/cancelProduct`,
  }));

const articles = (platform: string) =>
  news.map((title, index) => ({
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
  }));

const collectedNotices = (platform: string) =>
  notices.map((title, index) => ({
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
  }));

const settings = { key: 'collectingid', reply: ['list', 'count'], perUser: true } as const;

/** A user's favourites, by kind. */
export const favourites = service('/platform/favourites', { token: inPath }, (world) => {
  const platform = () => world.at('/platform');
  const myProducts = records(world, 'favourite products', () => products(platform()), settings);
  const myNews = records(world, 'favourite news', () => articles(platform()), settings);
  return {
    '': ({ person }) => {
      const urls = world.urls('/platform/favourites');
      return person
        ? [
            { name: '产品', id: 1, url: urls.products },
            { name: '资讯', id: 2, url: urls.news },
            { name: '通知', id: 3, url: urls.notices, tokenUrl: urls.noticeToken },
          ]
        : refuse('请先登录');
    },
    products: myProducts.list,
    news: myNews.list,
    cancelProduct: myProducts.remove,
    cancelNews: myNews.remove,
    noticeToken: tokenOf('notice'),
  };
});

export const favouriteNotices = service(
  '/platform/favourites',
  { token: inPath, system: 'notice' },
  (world) => {
    const mine = records(world, 'favourite notices', () => collectedNotices(world.at('/platform')), {
      reply: ['data', 'count'],
      perUser: true,
    });
    return { notices: mine.list, cancelNotice: mine.remove };
  },
);
