/*
 * Lists what a user has collected, by kind, and takes single entries out again. The entry handler
 * hands out the addresses of the lists. Products and news are kept as ids and resolved to full
 * records for the answer, while notices are left to the notice module. Two services share the path
 * /platform/favourites, because notices need the token of another system.
 */
import { favouriteNewsOf, newsOf, type Article } from '../news/articles.ts';
import { collectedNotices, giveUpNotice } from '../news/notices.ts';
import { enter, favouriteProductsOf, findProduct, type Product } from '../product/products.ts';
import { pageOf, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';

const collected = (platform: string, { productid, productname, picurl }: Product) => ({
  collectingid: productid,
  productid,
  productname,
  picurl,
  detail_url: `${platform}/products/detail`,
  cancel_collecting_url: `${platform}/favourites/cancelProduct`,
});

const asFavourite = (platform: string, { id, likes, title, posterurl, createtime, pv }: Article) => ({
  collectingid: id,
  title,
  posterurl,
  createtime,
  pv,
  praisenum: likes.length,
  urls: {
    detailurl: `${platform}/news/detail/id/${id}`,
    cancelcollecturl: `${platform}/favourites/cancelNews`,
  },
});

/** A user's favourites, by kind. */
export const favourites = service('/platform/favourites', { token: inPath }, (world) => {
  const platform = () => world.at('/platform');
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
    // Pages the ids first, so products are looked up for the requested page only.
    products: (call) => {
      const { list, total } = pageOf(favouriteProductsOf(world, call.person), call);
      return { list: list.map((id) => collected(platform(), findProduct(world, id)!)), count: total };
    },
    news: (call) => {
      const ids = favouriteNewsOf(world, call.person);
      const mine = ids.map((id) => newsOf(world).find((article) => article.id === id)!);
      const { list, total } = pageOf(mine, call);
      return { list: list.map((article) => asFavourite(platform(), article)), count: total };
    },
    cancelProduct: ({ value, person }) => {
      enter(favouriteProductsOf(world, person), value('id'), false);
      return null;
    },
    // Changes the user's own array in place. The ids in it are numbers but text in the request,
    // hence Number(). An unknown id gives place -1 and has to be refused, since splice(-1, 1)
    // would remove the last favourite.
    cancelNews: ({ value, person }) => {
      const ids = favouriteNewsOf(world, person);
      const place = ids.indexOf(Number(value('id')));
      if (place < 0) return refuse('该记录不存在或已被删除');
      ids.splice(place, 1);
      return null;
    },
    noticeToken: tokenOf('notice'),
  };
});

export const favouriteNotices = service(
  '/platform/favourites',
  { token: inPath, system: 'notice' },
  (world) => ({
    notices: (call) => collectedNotices(world, call),
    cancelNotice: (call) => giveUpNotice(world, call),
  }),
);
