/*
 * Counts and edits the list of product ids that albumListOf hands out for a person. Both handlers
 * work on that same array, so it is changed in place and never replaced.
 */
import { on, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import { albumListOf, productsOf } from './products.ts';

/** What the library and the albums share: the user's list of products for the next album. */
export const albumList = service('/platform/products', { token: inPath }, (world) => ({
  countTempShare: ({ person }) => ({ count: albumListOf(world, person).length }),

  addOrCancelToTempShare: on({ token: inPath, values: ['path', 'body'] }, ({ person, value }) => {
    const id = value('product_id');
    if (!person) return refuse('请先登录');
    if (!productsOf(world).some(({ productid }) => productid === id)) return refuse('产品不存在');
    const list = albumListOf(world, person);
    // Taking the id out first keeps it from appearing twice and moves a product added again to the
    // end: adding a to [a, b, c] gives [b, c, a]. A handelType other than 'add' just removes it.
    const others = list.filter((one) => one !== id);
    list.splice(0, list.length, ...others, ...(value('handelType') === 'add' ? [id] : []));
    return { count: list.length };
  }),
}));
