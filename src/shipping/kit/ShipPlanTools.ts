import { failure, pending, success, type Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { BaseDropData, DropOption, PlanLine } from '../records';
import { shipping } from '../shipping';

/** By the work order of each part of a kit: what it costs now. */
export type PartPrices = Record<string, number | string>;

/** The bases and fittings to choose from, fetched once for each entry into shipping. */
let bases: Promise<BaseDropData | undefined> | undefined;

async function fetchBases(urls: Urls) {
  const reply = await new Api(shipping, () => urls).get<BaseDropData | null>('getJidiDrop');
  return reply.ok && reply.data ? reply.data : undefined;
}

/** What the screens of shipping ask the order system in common. What they count themselves stands in `lines.ts`. */
export const ShipPlanTools = {
  /** Lets the next call of `getJidiDropData` ask the server again. */
  clearTempStorage() {
    bases = undefined;
  },

  /** Undefined when they can't be had; the next call asks again. */
  async getJidiDropData(urls: Urls): Promise<BaseDropData | undefined> {
    const asked = (bases ??= fetchBases(urls));
    const data = await asked;
    if (!data && bases === asked) bases = undefined;
    return data;
  },

  /** The special requirements that a line may have; none when they can't be had. */
  async getTeshuRemark(urls: Urls): Promise<DropOption[]> {
    const reply = await new Api(shipping, () => urls).post<DropOption[] | null>('getDictDrop', [
      'delivery_car_remark',
    ]);
    return (reply.ok && reply.data) || [];
  },

  /** Splits the new price of a kit among its parts. */
  requestChildPrice: (api: Api, kit: PlanLine, price: number | string, remark: string): Pending<PartPrices> =>
    pending(async () => {
      const reply = await api.post<PartPrices | null>('woodenDoorPrice', {
        oebLot: kit.oebLot,
        proid: kit.proid,
        settlementPrice: price,
        settlementPriceRemark: remark,
        doorKitList: listOf(kit.doorKitList).map(({ oebLot, proid, originPrice, settlementPrice }) => ({
          oebLot,
          proid,
          originPrice,
          settlementPrice,
        })),
      });
      if (!reply.ok) return reply;
      return reply.data ? success(reply.data) : failure('');
    }),
};
