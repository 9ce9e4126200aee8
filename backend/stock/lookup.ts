import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { productOf } from './products.ts';
import { asSaid } from './storage.ts';

/**
 * The products behind barcodes. A type, which is all but the last four characters, has one product; those that begin
 * with X have none, and those with F always fail.
 */
export const lookup = service('/stock', { token: inQuery }, (world: World) => ({
  query_url: (call) => {
    const type = call.value('procode').slice(0, -4);
    if (type.startsWith('F')) return refuse('服务器繁忙');
    if (type.startsWith('X'))
      return Response.json({ resultcode: 0, resultmsg: '未查询到条码商品', data: [] });
    return [asSaid(world, call, productOf(type))];
  },
}));
