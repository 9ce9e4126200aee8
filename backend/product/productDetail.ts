/*
 * Builds what a customer sees of one library product and handles following and collecting it. The
 * detail looks the product up, adds the caller's own follow, album and favourite marks, and hands
 * out the URLs of the other endpoints here as operations. Those marks come from the id lists in
 * products.ts, which follow, unfollow and collectProduct change through enter. The page, guide and
 * picture pack answer with content of their own instead of data.
 */
import { zipSync } from 'fflate';
import type { Call } from '../call.ts';
import { on, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { anyHow, inPath, inQuery, noToken } from '../terms.ts';
import { webPage } from '../webPage.ts';
import {
  albumListOf,
  enter,
  favouriteProductsOf,
  findProduct,
  followedOf,
  type Product,
} from './products.ts';

const introduction = (picture: string) => `
  <p>门扇采用 <b>0.8 mm</b> 冷轧钢板，填充蜂窝铝，整体厚 90 mm。</p>
  <p><img src="${picture}" style="width:100%"></p>
  <ul><li>防盗等级：甲级</li><li>开启次数：10 万次</li><li>质保：五年</li></ul>`;

/**
 * The position in this list is the index in a guide's URL, so a new order changes what links
 * already handed out open. The second guide is index=1.
 */
const guides = ['安装演示', '颜色搭配'];

/** One product as it is shown to a customer, and what a user can do with it. */
export const productDetail = service('/platform/products', { token: inPath }, (world) => {
  const at = (name: string) => world.at(`/platform/products/${name}`);

  /** The first has everything, the second is one of the old kind, and the third has no page to share. */
  const operationsOf = ({ productid }: Product) => [
    ...(productid === 'p1' ? [{ label: 'download_pic', name: '下载宣传图集', url: at('picturePack') }] : []),
    ...(productid === 'p3' ? [] : [{ label: 'share', name: '分享', url: at('page') }]),
    { label: 'followAdd', name: '关注', url: at('follow') },
    { label: 'followCancel', name: '取消关注', url: at('unfollow') },
    { label: 'collect', name: '收藏', url: at('collectProduct') },
  ];

  const detail = ({ value, person }: Call) => {
    const product = findProduct(world, value('productid'));
    if (!product) return refuse('产品已下架');
    const { productid, productname, picurl, doorframe, surfacemode } = product;
    // These are door/3.jpg to door/5.jpg, whatever the product. The first two follow its own
    // picture in piclist, which stays empty without a picurl, as for p8.
    const pictures = [0, 1, 2].map((index) => world.at(`/platform/drawing/door/${index + 3}.jpg`));
    const isFull = productid === 'p1';
    // The answer is a list with a single entry, not a bare object.
    return [
      {
        productname,
        productremark: `${doorframe} ${surfacemode}`,
        piclist: picurl ? [picurl, ...pictures.slice(0, 2)] : [],
        product_video: isFull ? filesOf(world).sample('video').url : '',
        publicize_pics: isFull ? pictures : [],
        h5: isFull ? guides.map((name, index) => ({ name, url: `${at('guide')}?index=${index}` })) : [],
        selling_points: '加厚门扇，整体密封；一键上锁，掉电可用机械钥匙开启。',
        product_introduce: introduction(pictures[0]!),
        appver: productid === 'p2' ? 'v1' : 'v2',
        isFollow: followedOf(world, person).includes(productid),
        is_pick_share: albumListOf(world, person).includes(productid),
        iscollecting: favouriteProductsOf(world, person).includes(productid),
        operate: operationsOf(product),
      },
    ];
  };

  // Makes both handlers from one body: true puts the id on the user's list, false takes it off.
  const follow = (isWanted: boolean) =>
    on({ token: inQuery, values: ['query'] }, ({ value, person }: Call) => {
      // Has to come before the list is touched: lists are kept by uid, so callers without a person
      // would all share the one named 'undefined'.
      if (!person) return refuse('请先登录');
      // Removes the id before putting it in front, so following twice leaves one entry, and
      // unfollowing something not on the list changes nothing.
      enter(followedOf(world, person), value('productid'), isWanted);
      return null;
    });

  return {
    detail,
    getProductDetail: detail,
    follow: follow(true),
    unfollow: follow(false),

    collectProduct: ({ value, person }) => {
      if (!person) return refuse('请先登录');
      // Reads the id from 'collectingid', unlike follow and detail, which read 'productid'. It
      // only adds or moves to the front.
      enter(favouriteProductsOf(world, person), value('collectingid'), true);
      return null;
    },

    page: on(anyHow, ({ value }) => {
      const product = findProduct(world, value('productid'));
      return product
        ? webPage(product.productname, `<img src="${product.picurl}" style="width:100%">`)
        : refuse('产品已下架');
    }),

    guide: on(anyHow, ({ value }) =>
      webPage(
        guides[Number(value('index'))] ?? '',
        `<img src="${world.at('/platform/drawing/door/4.jpg')}" style="width:100%">`,
      ),
    ),

    picturePack: on({ token: noToken, values: ['path'] }, async () => {
      const names = ['door', 'site'] as const;
      // Each file becomes a pair of name and bytes, the shape that zipSync needs once the pairs
      // are an object. Both names must exist in the file store, and the two files need different
      // file names, or one entry would replace the other.
      const files = names.map(async (name) => {
        const file = filesOf(world).get(name)!;
        return [file.name, new Uint8Array(await file.arrayBuffer())] as const;
      });
      // zipSync works on finished bytes, so both reads must be awaited first.
      const pack = zipSync(Object.fromEntries(await Promise.all(files)));
      return new Response(pack as BodyInit, { headers: { 'Content-Type': 'application/zip' } });
    }),
  };
});
