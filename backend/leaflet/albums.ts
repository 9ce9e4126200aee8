/*
 * Turns a user's temporary list of products into a saved album, then shows it among his own, in
 * the bin or among the recommended ones. Both services read one record store by its name, so a
 * page opened from a shared link shows the album as it stands at that moment. An album holds
 * product ids, and the products are looked up whenever it is shown. The lists differ by the filter
 * given to listOf, while changes go through the unfiltered store.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import type { SharedAlbumRow } from '../../src/leaflet/albums/records.ts';
import type { Call } from '../call.ts';
import { people, type Person } from '../people.ts';
import { albumListOf, findProduct, productsOf } from '../product/products.ts';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import { inPath, inQuery, noToken } from '../terms.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';
import { tracksOf } from './music.ts';
import { jobNumOf } from './store.ts';

interface Album extends SharedAlbumRow {
  id: number;
  /** Its maker, and where it lies: 1 on his list, 2 in his bin. */
  owner: string;
  place: '1' | '2';
  /**
   * The pages show the products in this order. product_num is their count, stored beside them, so
   * the two have to change together.
   */
  productIds: string[];
  recommend_class_id?: number;
}

const classes = ['防盗门精选', '木门精选', '庭院门', '智能锁'].map((name, index) => ({
  recommend_class_id: index + 1,
  recommend_class_name: name,
}));
const areas = ['本部门', '华东大区', '全公司'].map((name, index) => ({
  recommend_area_id: index + 1,
  recommend_area_name: name,
}));

const remarks = [
  '滨江花园样板间',
  '',
  '春季新品推荐',
  '庭院门方案（含门套、五金、静音锁体），请客户先看第三款',
];

/**
 * The first 80 of the 90 belong to people[0], the last ten to people[3]. Index 12 gets id 188,
 * place "2" because 12 % 13 is 12, and the products at positions 3 to 6. Index 8 is recommended
 * because 8 % 6 is 2, and takes classes[0] since 8 / 2 % 4 is 0.
 */
const albumAt = (world: World, index: number): Album => {
  const owner = people[index < 80 ? 0 : 3]!;
  const productIds = productsOf(world)
    .slice(index % 9, (index % 9) + 2 + (index % 10))
    .map(({ productid }) => productid);
  return {
    id: 200 - index,
    owner: owner.uid,
    place: index % 13 === 12 ? '2' : '1',
    productIds,
    product_num: productIds.length,
    create_time: `${dayBefore(index + 1)} 10:${String(index % 60).padStart(2, '0')}`,
    remark: remarks[index % remarks.length],
    link_phone: owner.phone,
    jobnum: jobNumOf(owner),
    is_recommend: index % 6 === 2 ? 1 : 2,
    ...(index % 6 === 2 && classes[((index / 2) % classes.length) | 0]),
  };
};

const mayRecommend = (person?: Person) => person?.uid === 'u1' || person?.uid === 'u4';

/** The albums that `only` lets through. All services see the same ones. */
const albumsOf = (world: World, only?: (album: Album, call: Call) => boolean) =>
  records<Album>(world, 'albums', () => Array.from({ length: 90 }, (_, index) => albumAt(world, index)), {
    only,
    reply: ['list', 'count'],
  });

/**
 * An id that finds no product drops out, so the result can be shorter than product_num. Order is
 * kept, and missing ids give an empty list.
 */
const productsBy = (world: World, ids: string[] = []) => ids.flatMap((id) => findProduct(world, id) ?? []);

/** The albums of products, from the user's list for the next one to what his colleagues recommend. */
export const albums = service('/album', { token: inPath }, (world) => {
  const all = albumsOf(world);
  const shareUrls = () => ({
    turnPages: world.at('/h5/album/turnPages'),
    longPic: world.at('/h5/album/longPic'),
    topPic: world.at('/platform/drawing/door/1.jpg'),
  });

  // Each list puts its own filter on the shared store. These answers take the token from the
  // query, where the default of this service is the path.
  const listOf = (wanted: (album: Album, call: Call) => boolean) => {
    const { list } = albumsOf(world, wanted);
    return on({ token: inQuery }, (call) => ({
      ...list(call),
      shareUrls: shareUrls(),
      jobnum: call.person && call.person.role === 'staff' ? jobNumOf(call.person) : '',
      set_recommand_auth: mayRecommend(call.person),
    }));
  };
  const isOwn = ({ owner }: Album, { person }: Call) => owner === person?.uid;

  return {
    getTempShareList: ({ person }) => {
      const list = productsBy(world, albumListOf(world, person)).map((product) => ({
        ...product,
        classify_name: product.classes.at(-1),
      }));
      return { list, count: list.length, set_recommand_auth: mayRecommend(person) };
    },
    clearTempShare: ({ person }) => void albumListOf(world, person).splice(0),
    sortTempShare: ({ body, person }) => {
      const list = albumListOf(world, person);
      const sorted: string[] = body.data;
      // Checked before anything moves, so an unknown id leaves the order as it was.
      if (!Array.isArray(sorted) || sorted.some((id) => !list.includes(id))) return refuse('产品不存在');
      // Ids that weren't sent follow in their old order: a, b, c with c, a sent becomes c, a, b.
      // The filter still sees the full list, because arguments are worked out before splice
      // empties it.
      list.splice(0, list.length, ...sorted, ...list.filter((id) => !sorted.includes(id)));
      return null;
    },

    getAlbumClass: () => ({ class_info: classes, dept_info: areas }),
    getBgmList: () => ({ list: tracksOf(world) }),
    saveShareData: (call) => {
      const { productids, class_info, ...input } = call.body.data;
      const { person } = call;
      if (!person) return refuse('请先登录');
      if (!productids?.length) return refuse('请选择产品');
      // What is set here comes after the sent fields and wins over them. Sending class_info also
      // makes the album a recommended one.
      all.add(call, {
        ...input,
        ...class_info,
        owner: person.uid,
        place: '1',
        productIds: productids,
        product_num: productids.length,
        create_time: timeBefore().slice(0, 16),
        jobnum: person.role === 'staff' ? jobNumOf(person) : '',
        is_recommend: class_info ? 1 : 2,
      });
      // The new album is read back for its id, which relies on add putting it first.
      const { id, jobnum } = all.all()[0]!;
      const { turnPages, longPic, topPic } = shareUrls();
      return {
        shareUrls: { turnPages: `${turnPages}?id=${id}`, longPic: `${longPic}?id=${id}`, topPic },
        jobnum,
      };
    },
    updRemark: on(
      { token: inPath, values: ['path', 'body'] },
      all.change(({ body }) => ({ remark: body.data.remark })),
    ),

    getShareDataList: listOf((album, call) => isOwn(album, call) && album.place === '1'),
    getRecycleBinList: listOf((album, call) => isOwn(album, call) && album.place === '2'),
    getRecommendDataList: listOf(
      (album, { value }) =>
        album.place === '1' &&
        album.is_recommend === 1 &&
        ['', String(album.recommend_class_id)].includes(value('class_id')),
    ),
    getShareDataDetail: on({ token: inQuery }, (call) => {
      const [album] = all.named(call);
      return album ? { productList: productsBy(world, album.productIds) } : refuse('图册不存在或已被删除');
    }),
    hideShowAbulmShare: all.change(({ value }) => ({ place: value('type') })),
    delShareData: all.remove,
    setRecommend: all.change(({ body: { data } }) =>
      data.class_info
        ? { is_recommend: 1, ...data.class_info }
        : { is_recommend: 2, recommend_class_id: undefined, recommend_class_name: '' },
    ),
  };
});

/** What the receiver of an album sees. */
export const albumPages = service('/h5/album', { token: noToken }, (world) => {
  // An unknown album and one whose products can't be found both end in an empty string, which
  // shows 图册不存在 in place of pictures.
  const page = (call: Call) => {
    const [album] = albumsOf(world).named(call);
    const pictures = productsBy(world, album?.productIds).map(
      ({ picurl, productname }) =>
        `<section><img src="${picurl}" width="100%"><p>${productname}</p></section>`,
    );
    return webPage('产品电子图册', pictures.join('') || '图册不存在');
  };
  return { turnPages: page, longPic: page };
});
