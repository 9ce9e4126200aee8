import { dayBefore } from '../clock.ts';
import type { Person } from '../people.ts';
import { picture } from '../picture.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';

/** The company achievements stand among the kinds of news, and "展会" has nothing but what is always on top. */
const kinds = [
  { id: 1, name: '企业动态' },
  { id: 2, name: '行业资讯', label: null },
  { id: 3, name: '公司业绩', label: 'achievement' },
  { id: 4, name: '新品' },
  { id: 5, name: '展会' },
  { id: 6, name: '服务' },
];

const titles: Record<number, string[]> = {
  1: [
    '2027 春季订货会在杭州举行',
    '新品云境系列上市：门墙一体的设计与安装要点',
    '七大基地全部通过绿色工厂认证',
    '永康生产基地三号涂装线投产',
  ],
  2: ['防盗门新国标解读', '精装房入户门配置的五个变化', '防火门验收常见问题'],
  4: ['锦绣系列智能指纹锁入户门', '安盾甲级防火门通过 90 分钟耐火检测'],
  5: ['永康国际门业博览会 展位 A12', '成都建材展现场回顾'],
  6: ['智能锁日常保养五步', '雨季入户门防潮指南'],
};

const counts: Record<number, number> = { 1: 45, 2: 23, 4: 8, 5: 2, 6: 3 };

export interface Article {
  id: number;
  kind: number;
  isTop: boolean;
  title: string;
  posterurl: string;
  createtime: string;
  pv: number;
  likes: string[];
}

const seed = (platform: string): Article[] =>
  Object.entries(counts)
    .flatMap(([kind, count]) => Array.from({ length: count }, (_, place) => ({ kind: Number(kind), place })))
    .map(({ kind, place }, index) => {
      const known = titles[kind]!;
      return {
        id: index + 1,
        kind,
        isTop: kind === 5 || (kind === 1 && place > 41),
        title: known[place] ?? `${known[place % known.length]}（${place + 1}）`,
        // One has no picture.
        posterurl: index === 3 ? '' : `${platform}/drawing/banner/${index}.jpg`,
        createtime: `${dayBefore(place + 1)} 09:30:00`,
        pv: 1280 - 20 * place,
        likes: Array.from({ length: 36 - (index % 30) }, (_, reader) => `reader${reader}`),
      };
    });

/** All news, which home, search, favourites and the news themselves show under the same ids. */
export const newsOf = (world: World) => world.shelf('news', () => seed(world.at('/platform')));

/** The ids of the news that a user has collected, the newest first. */
export const favouriteNewsOf = (world: World, person?: Person) =>
  world.shelf(`favourite news of ${person?.uid}`, () => (person ? [1, 2, 3] : []));

const escaped = (markup: string) =>
  markup.replace(/[&<>"]/g, (sign) => ({ '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' })[sign]!);

const textOf = (world: World, { id, title }: Article) =>
  escaped(`
    <p>本报讯　${title}。来自全国的经销商、工程客户与设计师齐聚一堂，共同了解新一年的产品与政策。</p>
    <p><img src="${world.at(`/platform/drawing/banner/${id}.jpg`)}"></p>
    <p>现场展示了门墙一体、静音锁体与智能指纹锁等十余项新工艺，安装团队逐一演示了收口与调试的要点。</p>
    <p><img src="${world.at(`/mmbiz/door/${id}?wx_fmt=jpeg&amp;tp=webp`)}"></p>
    <p>更多内容见<a href="${world.at('/h5/home/rebate')}">旺季备货返利</a>。</p>`);

/** The news of the platform. */
export const articles = service('/platform/news', { token: inPath }, (world) => {
  const urls = () => world.urls('/platform/news');

  const asRow = (article: Article, person?: Person) => {
    const { kind: _, isTop: __, likes, ...row } = article;
    return {
      ...row,
      praisenum: likes.length,
      ispraise: Number(likes.includes(person?.uid ?? '')),
      iscollect: Number(favouriteNewsOf(world, person).includes(article.id)),
      operate: [{ label: 'news', url: `${urls().detail}/id/${article.id}` }],
    };
  };

  const types = on({ token: inQuery }, () =>
    kinds.map((kind) => (kind.label ? { ...kind, urls: { getRoute: urls().achievements } } : kind)),
  );

  const list = on({ token: inPath }, (call) => {
    const { list: rows, total } = pageOf(
      newsOf(world).filter(
        ({ kind, isTop }) => kind === Number(call.value('typeid')) && isTop === (call.value('top') === '1'),
      ),
      call,
    );
    return { subitem: rows.map((article) => asRow(article, call.person)), counts: total };
  });

  const achievementToken = tokenOf('achievement', () => ({ url: world.urls('/achievements') }), inQuery);

  const find = (id: string) => newsOf(world).find((article) => article.id === Number(id));

  return {
    types,
    list,
    // Where the main configuration names no others.
    'index.php/Home/App/gettype': types,
    'index.php/home/App/news_list': list,
    achievements: on({ token: inQuery }, (call) =>
      call.person ? achievementToken(call) : refuse('登录后可查看公司业绩'),
    ),
    agencies: tokenOf('achievement', () => ({ url: world.urls('/agencies') }), inQuery),

    detail: ({ value, person }) => {
      const article = find(value('id'));
      if (!article) return refuse('该资讯不存在或已被删除');
      const { id } = article;
      return {
        subitem: [
          {
            ...asRow(article, person),
            text: textOf(world, article),
            new_iscollect: favouriteNewsOf(world, person).includes(id),
            operate: [
              { label: 'listcomment', url: `${urls().comments}/id/${id}` },
              { label: 'newshare', url: `${urls().shareData}/id/${id}` },
              { label: 'collect', name: '收藏', newurl: urls().collect },
            ],
          },
        ],
      };
    },
    /** The first one has many, every third none. */
    comments: (call) => {
      const id = Number(call.value('id'));
      const comments = Array.from({ length: id === 1 ? 45 : id % 3 }, (_, index) => ({ id: index + 1 }));
      const { list: subitem, total: count } = pageOf(comments, call);
      return { subitem, counts: count };
    },
    shareData: ({ value }) => {
      const article = find(value('id'));
      return (
        article && {
          title: article.title,
          imgurl: article.posterurl,
          shareurl: world.at(`/h5/news/article/id/${article.id}`),
        }
      );
    },
    collect: ({ value, person }) => {
      if (!person) return refuse('请先登录', -2);
      const mine = favouriteNewsOf(world, person);
      const id = Number(value('collectingid'));
      if (!mine.includes(id)) mine.unshift(id);
      return null;
    },
  };
});

/** The page behind a shared link. */
export const sharedArticles = service('/h5/news', {}, (world) => ({
  article: ({ value }) => {
    const article = newsOf(world).find(({ id }) => id === Number(value('id')));
    return article ? webPage(article.title, `<small>${article.createtime}</small>`) : refuse('该资讯不存在');
  },
}));

/** Pictures on the host of another platform, which wants them to be asked for by their plain address. */
export const articlePictures = service('/mmbiz', {}, () => ({
  '': ({ value }) =>
    value('door').endsWith('.jpg') ? picture('door', value('door')) : refuse('此图片来自其他平台'),
}));
