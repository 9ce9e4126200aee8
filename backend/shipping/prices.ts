import type { PlanLine } from '../../src/shipping/records.ts';
import { ordersOf } from '../order/orders.ts';
import { orderSystem } from '../order/system.ts';
import { refuse, service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';

/** What the parts of a kit cost of it. */
const parts = [
  { productName: '门扇', share: 0.7 },
  { productName: '门套', share: 0.3 },
];

/** A wooden door is a kit of two parts, each with a work order of its own. Other doors are no kits. */
export const withParts = (line: PlanLine): PlanLine =>
  line.module !== '木门'
    ? line
    : {
        ...line,
        doorKitList: parts.map(({ productName, share }, index) => ({
          ...line,
          oebLot: `${line.oebLot}-${index + 1}`,
          proid: Number(line.proid) * 10 + index,
          productName: `${line.productName} ${productName}`,
          unitCube: Number(line.unitCube) * share,
          originPrice: Math.round(Number(line.originPrice) * share),
        })),
      };

/** Where a work order comes from, and what a piece of it costs; of a part only its share. */
function priced(world: World, lot: string) {
  const [whole, part] = lot.split('-');
  for (const { oea01: orderNo, lines } of ordersOf(world)) {
    const line = lines.find(({ oeb_lot }) => oeb_lot === whole);
    if (!line) continue;
    const price = Number(line.oeb13) * (part ? parts[Number(part) - 1]!.share : 1);
    return { orderNo, orderItem: line.oeb03, price };
  }
  return undefined;
}

/** Prices may fall by a tenth. */
const lowest = 0.9;

export const prices = service('/shipping', { ...orderSystem, token: inQuery }, (world) => ({
  validatePrice: ({ body }) => {
    const list = (body as PlanLine[]).flatMap(({ oebLot = '', settlementPrice }) => {
      const { price = 0, ...line } = priced(world, oebLot) ?? {};
      const limitPrice = Math.round(price * lowest);
      return Number(settlementPrice) < limitPrice
        ? [{ ...line, oebLot, price: settlementPrice, limitPrice }]
        : [];
    });
    return list.length ? refuse('以下工单修改的结算价低于限定价，请重新修改！', -1, { list }) : null;
  },

  /** The last part takes what rounding leaves. */
  woodenDoorPrice: ({ body }) => {
    const { settlementPrice, doorKitList } = body as PlanLine;
    const lots = (doorKitList ?? []).map(({ oebLot }) => oebLot!);
    let rest = Number(settlementPrice);
    return Object.fromEntries(
      lots.map((lot, index) => {
        const share = Math.round(Number(settlementPrice) * parts[index]!.share * 100) / 100;
        const price = index === lots.length - 1 ? Math.round(rest * 100) / 100 : share;
        rest -= share;
        return [lot, price];
      }),
    );
  },
}));
