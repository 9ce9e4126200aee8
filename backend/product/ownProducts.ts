/*
 * Keeps the doors that users add for themselves and takes in their pictures. One record store,
 * kept per user, backs listing, detail, saving and removing. The list answers with a shortened
 * view of each row, while the detail hands out the row itself. The list and the upload bring token
 * terms of their own in place of the service's.
 */
import { randomUUID } from 'node:crypto';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { inPath, inQuery, noToken } from '../terms.ts';

/** The products that a user has added for himself. */
export const ownProducts = service('/platform/products', { token: inPath }, (world) => {
  const picture = (index: number) => world.at(`/platform/drawing/door/${index}.jpg`);
  const seed = () => [
    {
      id: 1,
      product_name: '展厅样门 子母门',
      price: '3680',
      product_remark: '展厅入口左侧的样门，含门套与智能锁。',
      piclist: [picture(4), picture(5)],
      attribue: ['门框:平框', '花色:胡桃木', '锁体:霸王锁', '开向:外右开', '厚度:90 mm'].map((text) => {
        // '厚度:90 mm' becomes attribute '厚度' and param '90 mm'. Only the first two parts are kept,
        // so a value must not hold a colon itself.
        const [attribute, param] = text.split(':');
        return { attribute, param };
      }),
    },
    { id: 2, product_name: '老款仿铜门', price: '', product_remark: '', piclist: [], attribue: [] },
  ];
  const mine = records(world, 'own products', seed, {
    search: 'query',
    perUser: true,
    reply: ['list', 'count'],
    // The prefix keeps these apart from library ids: row 1 is 'own1', the library's first product
    // 'p1'. A row without pictures gets an empty picurl.
    view: ({ id, product_name, piclist }) => ({
      id,
      productid: `own${id}`,
      productname: product_name,
      picurl: piclist[0] ?? '',
    }),
  });

  return {
    getCustomizeProductList: on({ token: inQuery }, mine.list),
    getCustomizeProductDetail: (call) => {
      const [row] = mine.named(call);
      if (!row) return refuse('产品不存在');
      const { attribue, ...product } = row;
      return { product, attribue };
    },
    addOrUpdateCustomizeProduct: mine.save,
    delCustomizeProduct: mine.remove,

    /** Takes a picture as data. */
    uploadcontent: on({ token: noToken }, ({ body }) => {
      // Without a match exec gives null, and the empty array then leaves type and data undefined,
      // so one check covers it. 'data:image/png;base64,…' yields type 'image/png' and a name
      // ending in '.png'.
      const [, type, data] = /^data:(image\/\w+);base64,(.+)$/.exec(body.data) ?? [];
      if (!type || !data) return refuse('图片格式错误');
      const name = `${randomUUID()}.${type.split('/')[1]}`;
      return { url: filesOf(world).keep(new File([Buffer.from(data, 'base64')], name)).url };
    }),
  };
});
